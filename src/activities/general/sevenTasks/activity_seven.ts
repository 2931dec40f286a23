/*
 * Shows a task activity that is split into days. The chosen day is the state kept here: opening
 * sets it to the latest open day, a tap on a tab changes it through an event, and each redraw
 * picks the tasks and the joint reward by it. Claims and task progress arrive as events too and
 * redraw the panel.
 */
import { clamp } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { claim } from '@/timed/claim';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { inFront } from '@/ui/screens/inFront';
import { activitySevenTaskHelper } from './activitySevenTaskHelper';
import './activity_seven_item';
import './activity_seven_reward_item';

type Seven = ActivityInfo<ActivityType.ActivitySeven>;

/** The days at the left, the tasks of one of them, and what they bring together. */
@component('activity_seven')
export class activity_seven extends ActivityPanel<ActivityType.ActivitySeven> {
  protected readonly drawsAtReturn = true;
  private day = 1;

  start(): void {
    Invoke.Event.on(EventKeyEnum.update_activity_seven_list, inFront(this, this.chooseDay), this);
    Invoke.Event.on(EventKeyEnum.update_activity_bigReward, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateUI, this);
    super.start();
  }

  protected opened({ dataList }: Seven): void {
    const days = activitySevenTaskHelper.getConfigDaySum(dataList.sum).length;
    // Starts at the last open day but stays within the table: with 7 days, open day 9 gives 7 and
    // open day 0 gives 1. The inner maximum keeps the upper bound at 1 when the table has no rows.
    this.day = clamp(activitySevenTaskHelper.getActivityStartDay(this.activityId), 1, Math.max(1, days));
  }

  private chooseDay(day: number): void {
    // Tabs send their event for closed days too, so the check is made here and the chosen day
    // stays as it was.
    if (day > activitySevenTaskHelper.getActivityStartDay(this.activityId)) {
      TooltipText.i18nShow('8_sevenActivity_3');
      return;
    }
    this.day = day;
    this.updateUI();
    this.$ui._tasks.$ScrollViewE.refreshScrollview();
  }

  protected show({ dataList }: Seven): void {
    // Has to come before the tabs are filled: they ask for their red dots by day alone, and the
    // helper then looks up the activity that is set here.
    activitySevenTaskHelper.setActivityId(this.activityId);
    const { _days, _tasks, _timeCoutdown } = this.$ui;
    const days = activitySevenTaskHelper.getConfigDaySum(dataList.sum).map(({ day }) => day);
    const open = activitySevenTaskHelper.getActivityStartDay(this.activityId);
    _days.$ScrollViewE.setScrollviewDatas(days, { selected: this.day, open });
    const tasks = activitySevenTaskHelper.getConfigTask(dataList.sum).filter(({ day }) => day === this.day);
    _tasks.$ScrollViewE.setScrollviewDatas(tasks, this.activityId);
    this.showTimeLeft(_timeCoutdown);
    this.showDayReward(dataList.sum);
  }

  private showDayReward(sum: number | undefined): void {
    const { _labDay, _rewards, _btnDay } = this.$ui;
    const reward = activitySevenTaskHelper.getConfigDaySum(sum).find(({ day }) => day === this.day);
    const isClaimed = Boolean(reward && this.state.exchangeArr?.includes(reward.goal_id));
    _labDay.$i18nLabel.init('activitySeven_day', [this.day]);
    _rewards.$ScrollViewE.setScrollviewDatas(reward?.reward, isClaimed);
    _btnDay.active = activitySevenTaskHelper.isDayDue(this.activityId, this.day);
  }

  _onBtnDayTouchEnd(): void {
    const rewards = activitySevenTaskHelper.getConfigDaySum(this.activity?.dataList.sum);
    // The row is there because the button shows only when isDayDue has found one for this day.
    // Mode 2 claims what the day brings together; single tasks are claimed with mode 1.
    claim(this.activityId, { taskId: rewards.find(({ day }) => day === this.day)!.goal_id, mode: 2 });
  }
}
