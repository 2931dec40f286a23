import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';

declare module '@/core/tables' {
  interface Tables {
    /** The tasks of each day: rows of table `task`. `id` is the activity's, as in `daysum`. */
    taskday: SevenTask;
    /** What all tasks of a day bring together; `goal_id` is the key of that reward. */
    daysum: DaySum;
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** The rewards of whole days that were claimed. */
    [ActivityType.ActivitySeven]: { state: { exchangeArr: number[] } };
  }
}

export interface SevenTask {
  id: number;
  day: number;
  goal_id: number;
}

export interface DaySum {
  id: number;
  day: number;
  goal_id: number;
  reward: ItemAmount[];
}

/** The tasks of seven days. Each day opens a whole day after the one before, whatever the daily reset. */
@ofPlayer
export class activitySevenTaskHelper {
  /** What is shown just now; the red dots of days are asked without an activity. */
  private static activityId = 0;

  static setActivityId(activityId: number): void {
    activitySevenTaskHelper.activityId = activityId;
  }

  static getActivityId(): number {
    return activitySevenTaskHelper.activityId;
  }

  /** The last day that is open; 0 before the first. */
  static getActivityStartDay(activityId = activitySevenTaskHelper.activityId): number {
    const { startTime } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    if (!startTime) return 0;
    return Math.ceil((Invoke.userData.getServerTime() - Invoke.userData.getActivityTime(startTime)) / DAY);
  }

  static getConfigTask(sum: number | undefined): SevenTask[] {
    return sum ? Invoke.Config.getRowInfos('taskday', 'id', sum) : [];
  }

  static getConfigDaySum(sum: number | undefined): DaySum[] {
    return sum ? Invoke.Config.getRowInfos('daysum', 'id', sum) : [];
  }

  /** All tasks of the day are done and claimed, but not what they bring together. */
  static isDayDue(activityId: number, day: number): boolean {
    const sum = ActivityHelper.getActivitySum(activityId);
    const tasks = activitySevenTaskHelper.getConfigTask(sum).filter((task) => task.day === day);
    const reward = activitySevenTaskHelper.getConfigDaySum(sum).find((row) => row.day === day);
    const { exchangeArr } = ActivityHelper.getActivityData(ActivityType.ActivitySeven, activityId) ?? {};
    return (
      reward !== undefined &&
      !exchangeArr?.includes(reward.goal_id) &&
      tasks.length > 0 &&
      tasks.every(({ goal_id }) => Invoke.taskData.isReceiveByTaskId(goal_id))
    );
  }

  /** Whether the player has claimed what each of the days brings. */
  static isDone(activityId: number): boolean {
    const days = activitySevenTaskHelper.getConfigDaySum(ActivityHelper.getActivitySum(activityId));
    const { exchangeArr } = ActivityHelper.getActivityData(ActivityType.ActivitySeven, activityId) ?? {};
    return days.length > 0 && days.every(({ goal_id }) => exchangeArr?.includes(goal_id));
  }

  static activitySevenRed(activityId: number): number {
    if (ActivityHelper.isEnded(activityId)) return 0;
    const open = activitySevenTaskHelper.getActivityStartDay(activityId);
    return Number(hasClaimable(activityId, (day) => day <= open) || activitySevenTaskHelper.isDayDue(activityId, open));
  }

  static activitySevenByDayRed(day: number): number {
    const { activityId } = activitySevenTaskHelper;
    const open = activitySevenTaskHelper.getActivityStartDay();
    if (day > open) return 0;
    const isDue = day === open && activitySevenTaskHelper.isDayDue(activityId, day);
    return Number(isDue || hasClaimable(activityId, (each) => each === day));
  }
}

const hasClaimable = (activityId: number, isMeant: (day: number) => boolean): boolean =>
  activitySevenTaskHelper
    .getConfigTask(ActivityHelper.getActivitySum(activityId))
    .some(({ day, goal_id }) => isMeant(day) && Invoke.taskData.isEnableReceiveByTaskId(goal_id));

const at = (panel: string): string => `mainScene/prefabs/ActivityPrefab/activity_seven/${panel}`;

activityPanel(ActivityType.ActivitySeven, at('activity_seven'));
activityPanel(ActivityType.ActivitySeven, at('activity_seven1'), { styleType: 1 });
countActivity(Red.ActivitySeven, activitySevenTaskHelper.activitySevenRed, ActivityType.ActivitySeven);
ReminderProxy.registerCommand(Red.ActivitySevenByDay, activitySevenTaskHelper.activitySevenByDayRed);
EventManager.Event.on(EventKeyEnum.notify_updateTaskProgress, () => {
  for (const red of [Red.ActivitySeven, Red.ActivitySevenByDay]) ReminderProxy.changeValue(red);
});
