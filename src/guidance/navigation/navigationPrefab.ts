import '@/player/Reminder';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, TouchType } from '@/engine';
import { type ReminderProfessionType, ReminderShowType } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityTag } from '@/timed/ActivityHelper';
import { Diza } from '@/ui/screens/Diza';
import { openWanted } from '@/ui/screens/openScreen';
import { AREAS, HOME, MAIN_LINE } from './areas';

declare module '@/engine/core/node' {
  interface Node {
    readonly $navigationPrefab: navigationPrefab;
  }
}

/**
 * The bar that leads from one area of the game to the next. An area's screen says which button is its own:
 *
 *     this.$ui._navigationPrefab.$navigationPrefab.switch('_btnMujian');
 */
@component('navigationPrefab')
export class navigationPrefab extends Diza {
  switchName = HOME.node;
  is_registerReminder = false;

  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.login_succ, this.registerReminder, this);
    Invoke.Event.on(EventKeyEnum.NEW_WORLD_CHANGE, this.refreshUI, this);
    this.registerReminder();
  }

  start(): void {
    for (const { node, screen } of [...AREAS, MAIN_LINE]) this.$ui[node].on(TouchType.End, () => this.go(screen!()));
    this.switch(this.switchName);
  }

  /** Marks the button of the area that the bar stands in; taps leave the mark where it is. */
  switch(node: string): void {
    this.switchName = node;
    if (this.isStarted) this.$ui[node].$Toggle.isChecked = true;
  }

  /** Once per bar, and not before somebody is logged in. */
  private registerReminder(): void {
    if (this.is_registerReminder || !Invoke.Net.isLogin()) return;
    this.is_registerReminder = true;
    for (const { node, reds } of AREAS) this.$ui[node].$Reminder.refreshReminder(reds);
    this.registerHome();
    this.refreshUI();
  }

  /** Each activity is counted by its id, everything else as a whole. */
  private registerHome(): void {
    const reds: ReminderProfessionType[] = [];
    const ids: number[] = [];
    const tags = [ActivityTag.wonderfulActivity, ActivityTag.limitTimeOpenServerActivity];
    const activities = [
      ...ActivityHelper.getLimitTimeActivityList(),
      ...tags.flatMap((tag) => ActivityHelper.getActivityListByTag(tag)),
    ];
    for (const { type, activityId } of activities) {
      const red = ActivityHelper.getReminderTypeByActivityType(type);
      if (red === null) continue;
      reds.push(red);
      ids.push(activityId);
    }
    const { $Reminder } = this.$ui[HOME.node];
    // The sum of everything would tell nobody anything.
    $Reminder.showType = ReminderShowType.RedPoint;
    $Reminder.refreshReminder([...reds, ...HOME.reds], ids, true);
  }

  @isComponentValid()
  refreshUI(): void {
    this.$ui._btnMainLine.active = true;
    this.$ui._btnNewWorld.active = false;
    this.$ui[MAIN_LINE.node].$Reminder.refreshReminder(MAIN_LINE.reds);
  }

  _onBtnHallTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
  }

  private go(path: string | null): void {
    if (path) openWanted(path, 'TopFullScreen', () => this.closeOtherDlg(path));
  }

  /** Areas don't pile up: the new one takes the place of all that was open. */
  private closeOtherDlg(path: string): void {
    const { Loader } = Invoke;
    Loader.nodeTopDestroyExcept(Loader.getScreens().filter((node) => node.__prefabPath === path));
  }
}
