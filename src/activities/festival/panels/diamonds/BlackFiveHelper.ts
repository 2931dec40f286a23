import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import { hasClaimable, markedIn, stepClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** What players get for spending diamonds; a `reset_type` means that only today counts. */
    eventDiaConsume: {
      id: number;
      reward_id: number;
      reward_item: readonly ItemAmount[];
      need_cost: number;
      reset_type: number | '';
    };
    /** The steps in which diamonds can be invested, from 1 on. */
    eventDiaInvest: {
      id: number;
      reward_id: number;
      /** What has to be paid today before, in cents; 0 for nothing. */
      pay_limit: number | '';
      need_cost: number;
      reward_range: readonly [least: number, most: number];
      /** In ten-thousandths. */
      extra_reward_ratio: number;
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.diaConsume]: {
      state: { diamondConsume: number; dayDiamondConsume: number; receiveMap: Record<string, unknown> };
    };
    /** The last step that was taken. */
    [ActivityType.diaInvest]: { state: { curInvestRewardId: number } };
  }
}

export type ConsumeStep = ReturnType<typeof BlackFiveHelper.getConfig>[number];

/** The activities around the diamonds that players spend. */
export class BlackFiveHelper {
  static getConfig(activityId: number) {
    const state = ActivityHelper.getActivityData(ActivityType.diaConsume, activityId) ?? {};
    const claimed = markedIn(state.receiveMap);
    return activityRows(activityId, 'eventDiaConsume').map((step) => {
      const num = (step.reset_type ? state.dayDiamondConsume : state.diamondConsume) ?? 0;
      return { ...step, num, ...stepClaim(num >= step.need_cost, claimed, step.reward_id) };
    });
  }

  static diaConsumeRed(activityId: number): number {
    return ActivityHelper.isEnded(activityId) ? 0 : hasClaimable(BlackFiveHelper.getConfig(activityId));
  }
}

countActivity(Red.DiaConsume, BlackFiveHelper.diaConsumeRed, ActivityType.diaConsume);
