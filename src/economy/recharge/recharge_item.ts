import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { DizaView } from '@/ui/screens/DizaView';
import { redsOf } from './rechargeTabs';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.rechargePrefab_select]: [tab: number];
  }
}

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
    Invoke.Event.emit(EventKeyEnum.rechargePrefab_select, this.data!.id);
  }
}
