import type { ItemAmount } from '@/bag/ItemAmount';
import { itemIconMinClick } from '@/bag/itemIconMinClick';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** How much of an item the workshop produces; the unit stands beside the number. */
@component('workshopSpeedItem')
export class workshopSpeedItem extends DizaView<ItemAmount> {
  protected show({ id, num }: ItemAmount): void {
    this.$ui._imgIcon.addComponent(itemIconMinClick).id = id;
    this.$ui._lab_speed.$Label.string = `${num}/`;
  }
}
