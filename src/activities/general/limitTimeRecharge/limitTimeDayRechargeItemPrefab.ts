import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { openRecharge } from '@/pay/rechargeScreens';
import { claim } from '@/timed/claim';
import type { RechargeDay } from './limitTimeDayRechargeData';

/** A day on which so much has to be paid. */
@component('limitTimeDayRechargeItemPrefab')
export class limitTimeDayRechargeItemPrefab extends ClaimRow<RechargeDay> {
  protected show(day: RechargeDay): void {
    const { _title, _btnReceive, _blackBg, _btnGo } = this.$ui;
    _title.$i18nLabel.init(day.text);
    this.showClaim(day, [_btnReceive, _blackBg, _btnGo]);
    this.showRewards(day.reward, day.isReceived);
  }

  _onBtnReceiveTouchEnd(): void {
    claim(this.other!, { taskId: this.data!.day });
  }

  _onBtnGoTouchEnd(): void {
    openRecharge();
  }
}
