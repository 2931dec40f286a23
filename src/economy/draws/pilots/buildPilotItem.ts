import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

/** A pilot and the chance to draw him. */
@component('buildPilotItem')
export class buildPilotItem extends DizaView<ItemAmount & { per: number }> {
  protected show(entry: ItemAmount & { per: number }): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData(entry);
    this.$ui._labRate.$i18nLabel.init('6_build_10010', [entry.per / 100]);
  }
}
