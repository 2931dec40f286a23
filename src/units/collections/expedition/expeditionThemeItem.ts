/*
 * Draws one theme as a row with its task, progress, reward and claim button. Name, task text and
 * reward come from the row itself, the state from expeditionThemeHelper, and showTask is given the
 * numbers and the nodes for the possible states.
 */
import { ClaimRow } from '@/bag/ClaimRow';
import { getItems } from '@/bag/getItems';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { expeditionThemeHelper, type ThemeRow } from './expeditionThemeHelper';

/** A theme and its task. */
@component('expeditionThemeItem')
export class expeditionThemeItem extends ClaimRow<ThemeRow> {
  protected show({ id, name, task, reward }: ThemeRow): void {
    const { _title, _text, _btnReceive, _received, _ahead } = this.$ui;
    const num = expeditionThemeHelper.getProgressValue(id);
    const need = expeditionThemeHelper.getTotalProgress(id);
    _title.$i18nLabel.init(name);
    _text.$i18nLabel.init(task, [need]);
    const isReceived = expeditionThemeHelper.isReceive(id);
    const isAchieve = expeditionThemeHelper.isEnableReceive(id);
    this.showTask({ num, need, reward, isAchieve, isReceived }, [_btnReceive, _received, _ahead]);
    _btnReceive.$Reminder.refreshReminder(Red.expeditionThemeId, id);
    // Read only after showTask, which is handed this node; the text then tells an open theme with
    // an unfinished task from one that is still locked.
    if (_ahead.active)
      _ahead.$i18nLabel.init(expeditionThemeHelper.isUnlockTheme(id) ? 'activity_ahead' : 'theme_locked');
  }

  _onBtnReceiveTouchEnd(): void {
    expeditionThemeHelper.receive({ id: this.data!.id }, ({ result }) =>
      getItems.show({ getItemList: result?.rewards }),
    );
  }
}
