/*
 * Shows an item as an icon that tells more when clicked, with a light that can flash over it.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { flash } from './flash';

/** Something that a treasure box may hold. */
@component('guildAdventureBoxItemIconPrefab')
export class guildAdventureBoxItemIconPrefab extends DizaView<ItemAmount> {
  protected show(item: ItemAmount): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
  }

  playAni(): void {
    // Does nothing before the view has started; later calls begin the fade of 0.35 seconds anew.
    if (this.isStarted) flash(this.$ui._spineAni, 0.35);
  }

  hideAni(): void {
    this.$ui._spineAni.active = false;
  }
}
