import type { ItemAmount } from '@/bag/ItemAmount';
import { activitySpeedUps } from '@/economy/workshop/speedUps';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import { hasClaimable, type TaskMap, taskClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** `order` is the key of each task; `target_ui` leads to where it can be done, if that isn't empty. */
    event_quick_produce: { id: number; order: number; need: number; reward: ItemAmount[]; target_ui: number | '' };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.accumulateSweep]: { state: { taskMap: TaskMap } };
  }
}

export type SweepTask = ReturnType<typeof accumulateSweepHelper.getConfig>[number];

/** The activity that speeds up what the space station produces, and rewards those who use it. */
export class accumulateSweepHelper {
  static readonly getSpeedConfig = activitySpeedUps;

  static getConfig(activityId: number) {
    const { taskMap } = ActivityHelper.getActivityData(ActivityType.accumulateSweep, activityId) ?? {};
    return activityRows(activityId, 'event_quick_produce').map(({ order, need, reward, target_ui }) => ({
      order,
      need,
      reward,
      target_ui,
      ...taskClaim(taskMap, order, need),
    }));
  }

  static sweepRed(activityId: number): number {
    return hasClaimable(accumulateSweepHelper.getConfig(activityId));
  }
}

activityPanel(ActivityType.accumulateSweep, 'mainScene/prefabs/ActivityPrefab/accumulateSweep/accumulateSweepPrefab');
countActivity(Red.accumulateSweep, accumulateSweepHelper.sweepRed, ActivityType.accumulateSweep);
