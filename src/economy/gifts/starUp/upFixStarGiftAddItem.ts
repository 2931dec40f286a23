import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

/** A unit that can be chosen for an event, whether the player has it or not. */
@component('upFixStarGiftAddItem')
export class upFixStarGiftAddItem extends DizaView<number, number> {
  protected show(id: number): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id });
    this.$ui._img_select.active = id === this.other;
    this.$ui._img_mask.active = false;
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.UPSTARGIFTITEMOPTIONAL, 'updateSelectHero', this.data!);
  }
}
