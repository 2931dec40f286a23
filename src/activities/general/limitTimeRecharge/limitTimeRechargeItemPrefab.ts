import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { openRecharge, openSellerOf } from '@/pay/rechargeScreens';
import { ActivityHelper, ActivityTag } from '@/timed/ActivityHelper';
import { claim } from '@/timed/claim';
import type { RechargeStep } from './limitTimeRechargeData';

/** So much paid in all, and what it brings. */
@component('limitTimeRechargeItemPrefab')
export class limitTimeRechargeItemPrefab extends ClaimRow<RechargeStep> {
  protected show(step: RechargeStep): void {
    const { _title, _btnReceive, _blackBg, _btnGo } = this.$ui;
    const { rmb, totalAmount, reward, isReceived } = step;
    _title.$i18nLabel.init('9_activity_3', [rmb / 100, totalAmount / 100, rmb / 100]);
    this.showClaim(step, [_btnReceive, _blackBg, _btnGo]);
    this.showRewards(reward, isReceived);
  }

  _onBtnReceiveTouchEnd(): void {
    claim(this.data!.activityId, { id: this.data!.id });
  }

  _onBtnGoTouchEnd(): void {
    const { activityId } = this.data!;
    if (ActivityHelper.getActivityInfoById(activityId)?.tag === ActivityTag.labourDay) openSellerOf(activityId);
    else openRecharge();
  }
}
