/*
 * Shows the charge privilege either as for sale or with its remaining days. The end comes from
 * `privilegeTime` in the player's data, the product from the first row of `chargePrivilege`.
 * `OfferPanel` calls `show` again after changes and deliveries, so buying needs no redraw here.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { priceText } from '@/pay/GiftBuy';
import { netPayHelper } from '@/pay/netPayHelper';
import { priceOf } from '@/pay/priceOf';
import { OfferPanel } from '../recharge/OfferPanel';
import './chargePrivilegeItem';
import { daysLeft } from './privilegeHelper';

/** Sells the charge privilege. */
@component('chargePrivilegePrefab')
export class chargePrivilegePrefab extends OfferPanel {
  /**
   * The lines come from the tables and not from the player, so they are set once instead of in
   * `show`.
   */
  onLoad(): void {
    const lines = Invoke.Config.getRowInfos('chargePrivilegeC').map(({ id }) => id);
    this.$ui._scrollview.$ScrollViewE.initScrollview(lines, 'chargePrivilegeItem');
  }

  private get payId(): number {
    return Invoke.Config.get('chargePrivilege')!.getRow(0)!.getValFromColName('id');
  }

  protected show(): void {
    const { _btnBuy, _time, _labTime, _labPrice, _labRenewPrice } = this.$ui;
    const { privilegeTime = 0 } = Invoke.userData.getUserInfo();
    // A player without `privilegeTime` gets 0 and so counts as over; at the very millisecond of
    // the end it is still in force.
    const isOver = Invoke.userData.getServerTime() > privilegeTime;
    _btnBuy.active = isOver;
    _time.active = !isOver;
    if (!isOver) _labTime.$i18nLabel.init('3_chargePrivilege2', [daysLeft(privilegeTime)]);
    const price = priceOf(this.payId);
    for (const label of [_labPrice, _labRenewPrice]) label.$i18nLabel.init(...priceText(price));
  }

  _onBtnBuyTouchEnd(): void {
    netPayHelper.pay(this.payId);
  }

  /**
   * Renewing orders the same product as buying.
   */
  _onBtnRenewTouchEnd(): void {
    this._onBtnBuyTouchEnd();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
