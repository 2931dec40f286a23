/*
 * Shows one key and value of the base's attributes as a line. It also listens for the event that
 * the tab emits after a level-up and plays an effect on itself then, apart from the drawing of its
 * data.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/attrLine';
import { playOnce } from '@/ui/motion/playOnce';
import { DizaView } from '@/ui/screens/DizaView';

/** An attribute of the base, which lights up when the base has grown. */
@component('reinforceBaseAttr')
export class reinforceBaseAttr extends DizaView<{ key: string; value: number }> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.REINFORCEBOND_LEVELUP_SUCCESS, this.shine, this);
    super.start();
  }

  protected show({ key, value }: { key: string; value: number }): void {
    this.$ui._attr.$attrLine.setData({ name: key, value });
  }

  private shine(): void {
    playOnce(this.$ui._effect, 'spine/uiSpine/0055_sxsx');
  }
}
