/*
 * Shows one item amount: `show` hands the icon a copy with isClickShowInfo set and has the bag
 * service turn the item's id into its name.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

/** Something that a gift is bought for, with its name. */
@component('openspecialGiftItem')
export class openspecialGiftItem extends DizaView<ItemAmount> {
  protected show(item: ItemAmount): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
    this.$ui._name.$i18nLabel.init(Invoke.Bag.GetNameById(item.id));
  }
}
