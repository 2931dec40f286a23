import type { ItemAmount } from '@/bag/ItemAmount';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityRows } from '@/timed/activityRows';
import { claimableFirst, stepClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    activityAccrualRecharge: RechargeRow;
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.limitTimeRecharge]: { state: { totalAmount: number; exchangeArr: number[] } };
  }
}

interface RechargeRow {
  activityID: number;
  id: number;
  /** What has to be paid in all, in cents. */
  rmb: number;
  reward: ItemAmount[];
  /** Its tier, from 0: a tier shows once those below it are complete. */
  show: number;
}

export type RechargeStep = ReturnType<typeof limitTimeRechargeData.getConfig>[number];

/** Rewards for what a player pays in all while the activity lasts. */
export class limitTimeRechargeData {
  static getConfig(activityId: number) {
    const { totalAmount: total = 0, exchangeArr } =
      ActivityHelper.getActivityData(ActivityType.limitTimeRecharge, activityId) ?? {};
    const steps = activityRows(activityId, 'activityAccrualRecharge', 'activityID').map((row) => {
      const isComplete = total > 0 && total >= row.rmb;
      return {
        ...row,
        activityId,
        isComplete,
        totalAmount: isComplete ? row.rmb : total,
        ...stepClaim(isComplete, exchangeArr, row.id),
      };
    });
    return claimableFirst(limitTimeRechargeData.showHideListItem(steps));
  }

  /** Without the tiers above the first one that isn't complete. */
  static showHideListItem<T extends { show: number; isComplete: boolean }>(steps: readonly T[]): T[] {
    const tier = Math.min(...steps.filter(({ isComplete }) => !isComplete).map(({ show }) => show));
    return steps.filter(({ show }) => show <= tier);
  }
}
