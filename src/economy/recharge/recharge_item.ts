import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { getOpenServerDay } from '@/net/openServer';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { DizaView } from '@/ui/screens/DizaView';
import { RechargeTab, redsOf } from './rechargeTabs';

/** A tab of the recharge screen. */
@component('recharge_item')
export class recharge_item extends DizaView<{ id: number; curId: number }> {
  protected readonly showsOnlyData = true;

  protected show({ id, curId }: { id: number; curId: number }): void {
    const { _on, _labName, _labOn, _red } = this.$ui;
    const [reds, params] = redsOf(id);
    _red.$Reminder.refreshReminder(reds, params);
    const name = Invoke.Config.getRowAttr('rechargeShopConfig', 'id', id, 'menu_1_text') ?? '';
    _labName.$i18nLabel.string = _labOn.$i18nLabel.string = name;
    _on.active = _labOn.active = id === curId;
    _labName.active = id !== curId;
  }

  _onTouchEnd(): void {
    const { id } = this.data!;
    if (id === RechargeTab.royalSupply) rememberSupplies();
    Invoke.Event.emit(EventKeyEnum.rechargePrefab_select, id);
  }
}

/** The red dot of the supplies waits for a visit on each day of the server. */
function rememberSupplies(): void {
  const { userData } = Invoke;
  StorageEx.set(`user_${userData.getUserInfo().userId}_royalsupply`, getOpenServerDay(userData.getGameId()));
  ReminderProxy.changeValue(Red.royalSupplyRed);
}
