/*
 * Marks its activity as opened, shows the time it has left and sends the player on to the gifts
 * tab of the recharge window; nothing is claimed or paid in this panel itself.
 */
import { rechargePrefab } from '@/economy/recharge/rechargePrefab';
import { RechargeTab } from '@/economy/recharge/rechargeTabs';
import { component } from '@/engine';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityInfo, ActivityType } from '@/timed/activityTypes';

/** Tells of a gift for those who pay while the festival lasts. */
@component('BlackFiveFirstPrefab')
export class BlackFiveFirstPrefab extends ActivityPanel<ActivityType.diaRecharge> {
  protected opened(activity: ActivityInfo<ActivityType.diaRecharge>): void {
    this.markOpened(activity);
  }

  protected show(): void {
    this.showTimeLeft(this.$ui._timeCoutdown);
  }

  _onBtnGoTouchEnd(): void {
    rechargePrefab.show(RechargeTab.gifts, 4);
  }
}
