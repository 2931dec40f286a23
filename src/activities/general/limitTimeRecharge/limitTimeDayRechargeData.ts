import type { ItemAmount } from '@/bag/ItemAmount';
import { getActivityOpenDay } from '@/core/Util';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityRows } from '@/timed/activityRows';
import { type TaskMap, taskClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** What each day asks for; `text` is the key of the row's title. */
    event_day_charge: { id: number; day: number; need: number; reward: ItemAmount[]; text: string };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** The tasks are days. */
    [ActivityType.accumulateRecharge]: { state: { taskMap: TaskMap } };
  }
}

export type RechargeDay = ReturnType<typeof limitTimeDayRechargeData.getConfig>[number];

/** Rewards for each day on which a player pays enough. */
export class limitTimeDayRechargeData {
  static getToday(activityId: number): number {
    const { startTime } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    return startTime ? getActivityOpenDay(startTime) : 0;
  }

  static getConfig(activityId: number) {
    const { taskMap } = ActivityHelper.getActivityData(ActivityType.accumulateRecharge, activityId) ?? {};
    return activityRows(activityId, 'event_day_charge').map(({ day, need, reward, text }) => ({
      day,
      need,
      reward,
      text,
      ...taskClaim(taskMap, day, need),
    }));
  }
}
