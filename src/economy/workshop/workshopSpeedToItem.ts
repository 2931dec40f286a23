/*
 * Fills one row with an item's icon and its two speeds. Both numbers arrive ready in the data,
 * which workshopUpgradeSucc builds by looking each item up at the new level and the one below.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemIconMinClick } from '@/bag/itemIconMinClick';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** How much of an item the workshop produced before, and does now. */
@component('workshopSpeedToItem')
export class workshopSpeedToItem extends DizaView<ItemAmount & { lastNum: number }> {
  protected show({ id, num, lastNum }: ItemAmount & { lastNum: number }): void {
    const { _imgIcon, _labLastSpeed, _labSpeed } = this.$ui;
    _imgIcon.addComponent(itemIconMinClick).id = id;
    _labLastSpeed.$Label.string = `${lastNum}/m`;
    _labSpeed.$Label.string = `${num}/m`;
  }
}
