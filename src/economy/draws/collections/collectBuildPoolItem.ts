import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { collectPreview } from '@/units/collections/room/collectPreview';

/** A piece of a pool; `odds` counts in ten-thousandths. */
@component('collectBuildPoolItem')
export class collectBuildPoolItem extends DizaView<{ id: number; odds: number }> {
  protected show({ id, odds }: { id: number; odds: number }): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id });
    this.$ui._labName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    this.$ui._labOdds.$Label.string = `${odds / 100}%`;
  }

  _onTouchEnd(): void {
    openScreen<collectPreview>('mainScene/prefabs/collect/collectRoom/collectPreview', 'Canvas', { id: this.data!.id });
  }
}
