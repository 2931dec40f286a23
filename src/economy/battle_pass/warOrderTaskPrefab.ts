import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onMissed } from '@/net/missed';
import { ActivityHelper } from '@/timed/ActivityHelper';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { Diza } from '@/ui/screens/Diza';
import './passBoard';
import { DAILY, SCREEN_REDS } from './passFamilies';
import { warOrderHelper } from './warOrderHelper';

/** The daily pass, which stands among the tasks that bring it on. */
@component('warOrderTaskPrefab')
export class warOrderTaskPrefab extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.REFRESH_WARORDER, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.UPDATE_WARORDER, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.recharge_succ, this.reload, this);
    onMissed(this, this.reload);
    this.$ui._btnAll.$Reminder.refreshReminder(SCREEN_REDS);
    this.$ui._board.active = false;
    this.reload(() => this.$ui._board.$passBoard.showNext());
    // The player has seen that the base line could be opened.
    ActivityHelper.saveLastOpenTime(DAILY);
    ReminderProxy.changeValue(Red.WarOrderDaily);
  }

  private reload(then?: unknown): void {
    warOrderHelper.warMakesList({ openType: null }, () => {
      this.updateUI();
      if (typeof then === 'function') then();
    });
  }

  @isComponentValid()
  private updateUI(): void {
    const pass = warOrderHelper.getWarOrderData(DAILY);
    this.$ui._board.active = pass !== undefined;
    this.$ui._board.$passBoard.setData(pass);
  }

  _onBtnAllTouchEnd(): void {
    warOrderHelper.openUI();
  }
}
