import type { Claim } from '@/bag/ClaimRow';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { RankRewardBand } from '@/rankings/rankList';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { claimableFirst, stepClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** The rewards for points, the same in every activity of the kind. */
    activityAccumulatedPoints: { id: number; integral: number; reward: ItemAmount[] };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.reinforcement]: {
      /** What places in its ranking bring. */
      data: { rankReward?: readonly RankRewardBand[] };
      state: {
        point: number;
        /** The rewards that were claimed. */
        exchangeArr: number[];
        /** How often each gift was bought. */
        payExchangeMap: Record<string, number>;
      };
    };
  }
}

export interface PointStep extends Claim {
  id: number;
  integral: number;
  reward: ItemAmount[];
  activityId: number;
}

/** The points that a player has collected, and what they bring. */
export class accumulatedPointsData {
  static getConfig(activityId: number): PointStep[] {
    const { exchangeArr } = ActivityHelper.getActivityData(ActivityType.reinforcement, activityId) ?? {};
    const points = accumulatedPointsData.getPoint(activityId);
    const steps = Invoke.Config.getRowInfos('activityAccumulatedPoints').map((row) => ({
      ...row,
      activityId,
      ...stepClaim(points >= row.integral, exchangeArr, row.id),
    }));
    return claimableFirst(steps);
  }

  static getPoint(activityId: number): number {
    return ActivityHelper.getActivityData(ActivityType.reinforcement, activityId)?.point ?? 0;
  }
}
