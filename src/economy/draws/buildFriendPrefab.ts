/*
 * Shows the friend pool, where a single draw may be free once a day. `buildHelper` decides that
 * both for the label and for the tap, and recounts the two red dots bound here after each
 * successful draw.
 */
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { buildHelper, Pool } from './buildHelper';
import { DrawPage } from './DrawPage';
import { costOf } from './drawPrice';
import { showContents } from './showContents';

/** The pool for the tickets that friends give each other. */
@component('buildFriendPrefab')
export class buildFriendPrefab extends DrawPage {
  protected get cost() {
    return costOf(Pool.friend);
  }

  start(): void {
    const { _wishOne, _wishTen, _rewards } = this.$ui;
    _wishOne.$Reminder.refreshReminder(Red.BuildFirendFree);
    _wishTen.$Reminder.refreshReminder(Red.BuildFirendEnable10, '');
    showContents(_rewards, Pool.friend);
    super.start();
  }

  protected writePrices(): void {
    super.writePrices();
    const { _labFree, _oneMoney, _oneSp } = this.$ui;
    _labFree.active = buildHelper.isFriendFree();
    // Price and free label exclude each other, so this runs after the base class has written the
    // prices.
    _oneMoney.active = _oneSp.active = !_labFree.active;
  }

  _onWishOneTouchEnd(): void {
    this.draw(1, buildHelper.isFriendFree());
  }
}
