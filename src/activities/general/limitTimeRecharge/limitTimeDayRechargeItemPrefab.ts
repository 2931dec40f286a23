import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { openRecharge } from '@/pay/rechargeScreens';
import { claim } from '@/timed/claim';
import { limitTimeDayRechargeData, type RechargeDay } from './limitTimeDayRechargeData';

/** A day on which so much has to be paid. */
@component('limitTimeDayRechargeItemPrefab')
export class limitTimeDayRechargeItemPrefab extends ClaimRow<RechargeDay> {
  protected show(day: RechargeDay): void {
    const { _title, _btnReceive, _blackBg, _btnGo, _ahead } = this.$ui;
    _title.$i18nLabel.init(day.text);
    // What is paid counts for the present day alone.
    const today = limitTimeDayRechargeData.getToday(this.other!);
    this.showClaim(day, [_btnReceive, _blackBg, _ahead, _btnGo], day.day === today);
    _ahead.$i18nLabel.init(day.day < today ? '5_contiCharge3' : '8_dailySavings_2');
    this.showRewards(day.reward, day.isReceived);
  }

  _onBtnReceiveTouchEnd(): void {
    claim(this.other!, { taskId: this.data!.day });
  }

  _onBtnGoTouchEnd(): void {
    openRecharge();
  }
}
