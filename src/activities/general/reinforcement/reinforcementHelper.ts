import { accumulatedPointsData } from '@/activities/general/points/accumulatedPointsData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { offerOf } from '@/pay/GiftBuy';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, type ActivityInfo, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { hasClaimable } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** The gifts of the points activity; `refresh` is set for those that are sold anew every day. */
    activityAccumulatedPointsGift: PointGift;
  }
}

export interface PointGift {
  id: number;
  payId: number;
  limit: number;
  reward: ItemAmount[];
  refresh: number | '';
}

/** The tabs of the points activity. */
export enum REINFORCEMENR {
  score = 0,
  gift = 1,
  rank = 2,
}

/** The points of the activity are counted, and its gifts sold, until so long before its end. */
export const CLOSES_BEFORE = 1_800_000;

/** The activity around points: their rewards, gifts and a ranking. There is one at a time. */
export class reinforcementHelper {
  static getActivity(): ActivityInfo<ActivityType.reinforcement> | undefined {
    const [activity] = ActivityHelper.getActivityListByTag(ActivityTag.reinforcement);
    return activity as ActivityInfo<ActivityType.reinforcement> | undefined;
  }

  static getGifts(): PointGift[] {
    return Invoke.Config.getRowInfos('activityAccumulatedPointsGift');
  }

  /** How often a gift can still be bought. */
  static getLeft({ id, limit }: PointGift): number {
    const { activityId = 0 } = reinforcementHelper.getActivity() ?? {};
    const { payExchangeMap } = ActivityHelper.getActivityData(ActivityType.reinforcement, activityId) ?? {};
    return Math.max(0, limit - (payExchangeMap?.[id] ?? 0));
  }

  /** Whether a gift costs nothing and can still be taken today. */
  static hasFreeGift(): boolean {
    const { activityId = 0 } = reinforcementHelper.getActivity() ?? {};
    if (!ActivityHelper.isUnlockTagByActivityId(activityId) || ActivityHelper.isEnded(activityId, CLOSES_BEFORE)) {
      return false;
    }
    const { getGifts, getLeft } = reinforcementHelper;
    return getGifts().some((gift) => offerOf(gift.payId).price === 0 && getLeft(gift) > 0);
  }

  static reinforcementRed(): number {
    const { activityId = 0 } = reinforcementHelper.getActivity() ?? {};
    return ActivityHelper.isEnded(activityId) ? 0 : hasClaimable(accumulatedPointsData.getConfig(activityId));
  }
}

ReminderProxy.registerCommand(Red.AccumulatedPointReward, reinforcementHelper.reinforcementRed);
ReminderProxy.registerCommand(Red.AccumulatedPointGift, reinforcementHelper.hasFreeGift);
