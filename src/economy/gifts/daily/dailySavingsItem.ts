/*
 * Draws one row of the savings steps: its rewards, its claim buttons and, for the current day, how
 * far today's payments have come. The state is worked out afresh in show from the player's record,
 * so a claim only has to redraw the row.
 */
import { ClaimRow } from '@/bag/ClaimRow';
import { getItems } from '@/bag/getItems';
import { Invoke } from '@/core/services';
import { rechargePrefab } from '@/economy/recharge/rechargePrefab';
import { RechargeTab } from '@/economy/recharge/rechargeTabs';
import { component } from '@/engine';
import { dailySavingsHelper, type SavingsStep } from './dailySavingsHelper';

/** A step of the daily savings. */
@component('dailySavingsItem')
export class dailySavingsItem extends ClaimRow<SavingsStep> {
  protected show({ days, drop, pay }: SavingsStep): void {
    const { _day, _pro, _btnReceive, _btnReceive1, _unlocked, _btnJump } = this.$ui;
    const current = dailySavingsHelper.getdailySavingsDay();
    const paid = Invoke.userData.getUserInfo().payEveryDayAmount ?? 0;
    // Earlier steps were reached on their own days, whatever is paid today: on day 3, steps 1 and
    // 2 count at once, step 3 only when paid is at least pay.
    const isReached = days < current || (days === current && paid >= pay);
    const isReceived = isReached && dailySavingsHelper.isReceived(days);
    _day.$i18nLabel.init('2_halfMoonGift_1', [days]);
    this.showRewards(Invoke.Bag.getRewardsByDropGroupId(drop), isReceived);
    this.showClaim(
      { isAchieve: isReached && !isReceived, isReceived },
      [_btnReceive, _btnReceive1, _unlocked, _btnJump],
      days === current,
    );
    _pro.active = days === current && !isReceived;
    // Paying 200 of 600 cents fills a third; more than enough stops at 1, and a pay of 0 counts as
    // full instead of dividing by zero.
    _pro.$ProgressBar.progress = pay ? Math.min(1, paid / pay) : 1;
    this.$ui._num.$Label.string = `${paid / 100} / ${pay / 100}`;
  }

  _onBtnReceiveTouchEnd(): void {
    dailySavingsHelper.receiveDailySavings(this.data!.days, (getItemList) => {
      getItems.show({ getItemList });
      this.updateUI();
    });
  }

  _onBtnJumpTouchEnd(): void {
    rechargePrefab.show(RechargeTab.gifts);
  }
}
