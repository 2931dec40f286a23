/*
 * Writes the workshop's current speeds into numbered icon and label pairs, at the start and again
 * on each workshop_updateResourcesSpeed event. The place in the list decides the slot.
 */
import { itemIconMinClick } from '@/bag/itemIconMinClick';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { workshopHelper } from './workshopHelper';

/** What the workshop produces in each minute, for up to five items. */
@component('workshopSupplySpeed')
export class workshopSupplySpeed extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.workshop_updateResourcesSpeed, this.updateUI, this);
    this.updateUI();
  }

  private updateUI(): void {
    for (const [i, { id, num }] of workshopHelper.getResourcesSpeedList().entries()) {
      const icon = this.$ui[`_img_icon_${i}`];
      // The list may be longer than the screen has slots: with icons 0 to 4, a sixth entry ends
      // the loop here.
      if (!icon) return;
      icon.addComponent(itemIconMinClick).id = id;
      this.$ui[`_lab_speed_${i}`].$Label.string = `${num}/m`;
    }
  }
}
