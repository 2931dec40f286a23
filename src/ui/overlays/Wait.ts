import {
  checkWaitShow,
  delayHideWait,
  getWaitParent,
  hideWait,
  openWaits,
  resetWaits,
  showWait,
  waitDelayShow,
} from '@/core/waits';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

const CHECK_SECONDS = 1;
const TURN_SECONDS = 0.2;
const TURN_DEGREES = 36;

/**
 * The overlay that keeps the player's fingers off while something is under way. It stays until the last entry is
 * closed or out of time; a spinner shows only when one takes long.
 *
 *     const id = Wait.show('openChest', 8);   // closes by itself after 8 seconds
 *     openChest(() => Wait.hide(id));
 *
 * The connection and the loader do this for every request and screen.
 */
@component('Wait')
export class Wait extends Diza {
  static readonly show = showWait;
  static readonly hide = hideWait;
  static readonly delayHide = delayHideWait;
  static readonly reset = resetWaits;
  static readonly getWaitParent = getWaitParent;
  static readonly checkWaitShow = checkWaitShow;

  start(): void {
    this.refresh();
  }

  /** The timers rest while nobody waits. */
  onEnable(): void {
    this.schedule(this.refresh, CHECK_SECONDS);
    this.schedule(this.turn, TURN_SECONDS);
  }

  readonly refresh = (): void => {
    if (!this.isStarted) return;
    const now = Date.now();
    this.$ui._nodes.active = openWaits().some(({ time, bDelayHide }) => !bDelayHide && now - time > waitDelayShow);
  };

  private readonly turn = (): void => {
    this.$ui._nodes.angle -= TURN_DEGREES;
  };
}
