import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import { hasClaimable, type TaskMap, taskClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** The combat to reach; `order` is the key of each step. */
    event_power_reward: { id: number; order: number; power: number; reward: ItemAmount[] };
  }
}

declare module '@/timed/activityTypes' {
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
countActivity(Red.growthMotivation, growthMotivationHelper.sweepRed, ActivityType.growthMotivation);
