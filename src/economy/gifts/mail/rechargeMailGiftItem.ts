import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { openSellerOf } from '@/pay/rechargeScreens';
import type { MailGift } from './rechargeMailGiftHelper';

/** So much paid, and what comes by mail for it. */
@component('rechargeMailGiftItem')
export class rechargeMailGiftItem extends ClaimRow<MailGift> {
  protected show(gift: MailGift): void {
    const { _title, _daily, _reached, _blackBg, _btnGo } = this.$ui;
    const { rmb, paid, reward, isDaily, isReceived } = gift;
    _title.$i18nLabel.init('9_activity_3', [rmb / 100, paid / 100, rmb / 100]);
    _daily.active = isDaily;
    this.showClaim(gift, [_reached, _blackBg, _btnGo]);
    this.showRewards(reward, isReceived);
  }

  _onBtnGoTouchEnd(): void {
    openSellerOf(this.other!);
  }
}
