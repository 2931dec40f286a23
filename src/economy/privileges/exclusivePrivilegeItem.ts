/*
 * Draws one entry of `getExclusivePrivileges` and handles its two buttons: buying orders the
 * product in the row's `data`, receiving asks the server for the reward of the day. Whether it is
 * in force comes with the entry as `isBuy`, whereas the claimed mark and the end are read from the
 * player's record. The buttons change when `exclusivePrivilegePrefab` sets its list anew.
 */
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { priceText } from '@/pay/GiftBuy';
import { netPayHelper } from '@/pay/netPayHelper';
import { newPrivilegeHelper } from '@/pay/newPrivilegeHelper';
import { priceOf } from '@/pay/priceOf';
import { DizaView } from '@/ui/screens/DizaView';
import type { ExclusivePrivilege } from './exclusivePrivilegePrefab';
import { daysLeft } from './privilegeHelper';

/** A privilege with what it gives, sold for money; while it is in force it brings a reward every day. */
@component('exclusivePrivilegeItem')
export class exclusivePrivilegeItem extends DizaView<ExclusivePrivilege> {
  protected show({ id, client_right, isBuy }: ExclusivePrivilege): void {
    const { data = 0, day_drop } = Invoke.Config.getRowInfo('chargePrivilege2', 'id', id) ?? {};
    const { _labName, _labText, _items, _btnBuy, _labPrice, _btnReceive, _received, _labTime } = this.$ui;
    // The first id in `client_right` picks the row that holds the name and text; without such a
    // row both stay blank.
    const line = Invoke.Config.getRowInfo('chargePrivilegeC2', 'id', client_right[0]);
    _labName.$i18nLabel.string = line?.name ?? '';
    _labText.$i18nLabel.string = line?.text ?? '';
    _items.$ScrollViewE.setScrollviewDatas(explained(day_drop || []));
    const info = newPrivilegeHelper.getInfoById(id);
    _btnBuy.active = !isBuy;
    _labPrice.$i18nLabel.init(...priceText(priceOf(data)));
    // One of three nodes is visible: buy while not in force, receive while `dayDrop` is unset,
    // received after that.
    _btnReceive.active = Boolean(isBuy) && !info?.dayDrop;
    _received.active = Boolean(isBuy) && Boolean(info?.dayDrop);
    if (isBuy) _labTime.$i18nLabel.init('3_chargePrivilege2', [daysLeft(info?.effectiveTime ?? 0)]);
    else _labTime.$i18nLabel.string = 'privilege_daily';
  }

  _onBtnBuyTouchEnd(): void {
    netPayHelper.pay(Invoke.Config.getRowAttr('chargePrivilege2', 'id', this.data!.id, 'data')!);
  }

  _onBtnReceiveTouchEnd(): void {
    // The callback just shows the rewards, under whichever of the two names the reply carries
    // them.
    newPrivilegeHelper.receive(this.data!.id, ({ result }) =>
      getItems.show({ getItemList: result?.rewards ?? result?.rewardData }),
    );
  }
}
