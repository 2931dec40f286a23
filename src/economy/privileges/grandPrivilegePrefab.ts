/*
 * Sells and renews a single privilege, whose row in `chargePrivilege2` gives the product, the
 * benefits to list and the daily award. `show` runs on every redraw by `OfferPanel` and switches
 * between the buy button and the remaining time. Both payment buttons order the same product.
 */
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { priceText } from '@/pay/GiftBuy';
import { netPayHelper } from '@/pay/netPayHelper';
import { newPrivilegeHelper, PRIVILEGID } from '@/pay/newPrivilegeHelper';
import { priceOf } from '@/pay/priceOf';
import { OfferPanel } from '../recharge/OfferPanel';
import './grandPrivilegeItem';
import { daysLeft } from './privilegeHelper';

/**
 * The grand privilege goes by this name in `PRIVILEGID`.
 */
const ID = PRIVILEGID.EXCLUSIVEPRIVILEGE;

/** The privilege that helps in many places. */
@component('grandPrivilegePrefab')
export class grandPrivilegePrefab extends OfferPanel {
  private get row() {
    return Invoke.Config.getRowInfo('chargePrivilege2', 'id', ID)!;
  }

  protected show(): void {
    const { _btnBuy, _time, _labTime, _labPrice, _labRenew, _scrollview } = this.$ui;
    const { data, client_right } = this.row;
    const isInForce = newPrivilegeHelper.isInForce(ID);
    _btnBuy.active = !isInForce;
    _time.active = isInForce;
    if (isInForce)
      _labTime.$i18nLabel.init('3_chargePrivilege2', [daysLeft(newPrivilegeHelper.getEffectiveTimeById(ID))]);
    _labPrice.$i18nLabel.init(...priceText(priceOf(data)));
    // The text has its own currency sign and takes whole units: a price of 9800 cents reads "Renew
    // ￥98".
    _labRenew.$i18nLabel.init('privilege_renew', [priceOf(data) / 100]);
    // The list gets bare ids; `grandPrivilegeItem` looks up the rows.
    _scrollview.$ScrollViewE.setScrollviewDatas(client_right);
  }

  _onBtnBuyTouchEnd(): void {
    netPayHelper.pay(this.row.data);
  }

  _onBtnRenewTouchEnd(): void {
    netPayHelper.pay(this.row.data);
  }

  _onBtnLookTouchEnd(): void {
    // The last award of the day is the one shown; an empty list gives undefined and opens nothing.
    const award = this.row.day_award.at(-1);
    if (award) itemInfoPrefab.show({ id: award.id, idAlias: '' });
  }

  _onBtnDescTouchEnd(): void {
    this.$ui._desc.active = !this.$ui._desc.active;
  }
}
