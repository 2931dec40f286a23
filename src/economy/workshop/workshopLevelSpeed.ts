import { itemIconMinClick } from '@/bag/itemIconMinClick';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** How much of an item a level of the workshop produces. */
@component('workshopLevelSpeed')
export class workshopLevelSpeed extends DizaView<{ id: number; speed: number }> {
  protected show({ id, speed }: { id: number; speed: number }): void {
    this.$ui._imgIcon.addComponent(itemIconMinClick).id = id;
    this.$ui._labSpeed.$Label.string = `${speed}/m`;
  }
}
