import { ActivityHelper, ActivityType } from '@/activities/framework/ActivityHelper';
import { activityPanel } from '@/activities/framework/ActivityUIManager';
import { countActivity } from '@/activities/framework/activityDots';
import { activityRows } from '@/activities/framework/activityRows';
import { hasClaimable, type TaskMap, taskClaim } from '@/activities/framework/claims';
import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';

declare module '@/core/tables' {
  interface Tables {
    /** The combat to reach; `order` is the key of each step. */
    event_power_reward: { id: number; order: number; power: number; reward: ItemAmount[] };
  }
}

declare module '@/activities/framework/activityTypes' {
  interface ActivityKinds {
    [ActivityType.growthMotivation]: { state: { taskMap: TaskMap } };
  }
}

export type PowerStep = ReturnType<typeof growthMotivationHelper.getConfig>[number];

/** Rewards for reaching more and more combat. */
export class growthMotivationHelper {
  static getConfig(activityId: number) {
    const { taskMap } = ActivityHelper.getActivityData(ActivityType.growthMotivation, activityId) ?? {};
    return activityRows(activityId, 'event_power_reward').map(({ order, power, reward }) => ({
      order,
      power,
      reward,
      ...taskClaim(taskMap, order, power),
    }));
  }

  static sweepRed(activityId: number): number {
    return hasClaimable(growthMotivationHelper.getConfig(activityId));
  }
}

activityPanel(
  ActivityType.growthMotivation,
  'mainScene/prefabs/ActivityPrefab/growthMotivation/growthMotivationPrefab',
);
countActivity(Red.growthMotivation, growthMotivationHelper.sweepRed);
