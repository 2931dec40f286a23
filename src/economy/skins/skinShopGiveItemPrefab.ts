/*
 * Hands an item that comes with a skin to the item icon as a copy with `isClickShowInfo` added,
 * leaving the original object unchanged.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

/** What comes with a skin. */
@component('skinShopGiveItemPrefab')
export class skinShopGiveItemPrefab extends DizaView<ItemAmount> {
  protected show(item: ItemAmount): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
  }
}
