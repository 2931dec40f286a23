import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { ActivityHelper } from '@/timed/ActivityHelper';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { askUntilKnown } from '@/ui/askUntilKnown';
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
    whenOutdated(this, this.reload);
    this.$ui._btnAll.$Reminder.refreshReminder(SCREEN_REDS);
    this.$ui._board.active = false;
    this.reload();
    // The player has seen that the base line could be opened.
    ActivityHelper.saveLastOpenTime(DAILY);
    ReminderProxy.changeValue(Red.WarOrderDaily);
  }

  private reload(): void {
    askUntilKnown(this, (answered) =>
      warOrderHelper.warMakesList({ openType: null }, () => answered() && this.updateUI()),
    );
  }

  @isComponentValid()
  private updateUI(): void {
    const { _board } = this.$ui;
    const pass = warOrderHelper.getWarOrderData(DAILY);
    const isNew = pass !== undefined && !_board.active;
    _board.active = pass !== undefined;
    _board.$passBoard.setData(pass);
    if (isNew) _board.$passBoard.showNext();
  }

  _onBtnAllTouchEnd(): void {
    warOrderHelper.openUI();
  }
}
