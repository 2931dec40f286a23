/*
 * Joins the rows of `event_active_login` with the claims kept in the activity's state, giving one
 * entry for each day and at most one task for today. The panel draws both, and the red dot counts
 * over the same two lists, so buttons and dot rest on the same claim flags. Loading the module
 * also registers the panel and the dot, so it has to be imported for either to exist.
 */
import type { Claim } from '@/bag/ClaimRow';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { getActivityOpenDay } from '@/core/Util';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity, recountWithItem } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import { hasClaimable, stepClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** What a day brings, and what else for so many points of activity on it. */
    event_active_login: {
      id: number;
      day: number;
      type: number;
      reward: readonly ItemAmount[];
      quest_reward: readonly ItemAmount[];
      param: number;
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** The days that were claimed, and those whose task was. */
    [ActivityType.tenDaySign]: { state: { dayList: number[]; taskRewards: number[] } };
  }
}

/** What the day's tasks bring beside their rewards. */
const ACTIVITY_POINTS = 11;

export type SignInDay = ReturnType<typeof tenDaySignHelper.getDays>[number];

/** The task of today: so many points of activity. */
export interface DayTask extends Claim {
  day: number;
  points: number;
  param: number;
  reward: readonly ItemAmount[];
}

/** The sign-in of a new server's first days. */
export class tenDaySignHelper {
  private static getState(activityId: number) {
    return ActivityHelper.getActivityData(ActivityType.tenDaySign, activityId) ?? {};
  }

  /**
   * Gives 0 while the activity or its start is unknown, so no row with a positive day counts as
   * reached.
   */
  static getToday(activityId: number): number {
    const { startTime } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    return startTime ? getActivityOpenDay(startTime) : 0;
  }

  static getDays(activityId: number) {
    const { dayList } = tenDaySignHelper.getState(activityId);
    const today = tenDaySignHelper.getToday(activityId);
    // Days up to today can be claimed, missed ones too: on day 3 the rows 1, 2 and 3 pass the test
    // and row 4 does not.
    return activityRows(activityId, 'event_active_login').map((row) => ({
      ...row,
      ...stepClaim(row.day <= today, dayList, row.day),
    }));
  }

  /** Nothing on days that have no task. */
  static getTask(activityId: number): DayTask | undefined {
    const day = tenDaySignHelper.getToday(activityId);
    const row = activityRows(activityId, 'event_active_login').find((sign) => sign.day === day);
    if (!row) return undefined;
    // Capped at the need, so that 130 points against a `param` of 100 read 100/100; the test
    // `points >= param` below still holds.
    const points = Math.min(Invoke.Bag.getPropertyCount(ACTIVITY_POINTS), row.param);
    const { taskRewards } = tenDaySignHelper.getState(activityId);
    const { param, quest_reward: reward } = row;
    // Task claims are kept in `taskRewards`, apart from `dayList`, so claiming a day leaves its
    // task open and the other way round.
    return { day, points, param, reward, ...stepClaim(points >= param, taskRewards, day) };
  }

  static signRed(activityId: number): number {
    // An ended activity shows no dot, even with rewards left unclaimed.
    if (ActivityHelper.isEnded(activityId)) return 0;
    const task = tenDaySignHelper.getTask(activityId);
    return hasClaimable([...tenDaySignHelper.getDays(activityId), ...(task ? [task] : [])]);
  }
}

activityPanel(ActivityType.tenDaySign, 'mainScene/prefabs/ActivityPrefab/tenDaySign/tenDaySignPrefab');
countActivity(Red.tenDaySign, tenDaySignHelper.signRed, ActivityType.tenDaySign);
recountWithItem(Red.tenDaySign, () => ACTIVITY_POINTS);
