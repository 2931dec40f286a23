import type { ItemAmount } from '@/bag/ItemAmount';
import type { RowOf } from '@/core/tables';
import { offerOf } from '@/pay/GiftBuy';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { activityReds } from '@/timed/activityReds';
import { activityRows } from '@/timed/activityRows';
import { hasClaimable, markedIn, stepClaim } from '@/timed/claims';
import { type CapsuleCosts, capsuleKinds } from './capsuleKinds';

declare module '@/core/tables' {
  interface Tables {
    event_gacha_config: CapsuleCosts & {
      /** How many draws a day can be paid with diamonds. */
      daily_dia: number;
      /** After so many draws the grand prize is certain. */
      grand_prize_count: number;
    };
    /** Rewards for all draws together. */
    event_gacha_sum: { id: number; order: number; need: number; reward: readonly ItemAmount[] };
    /** The prizes, with their chances in hundredths of a percent. */
    event_gacha_pool: { id: number; reward: readonly ItemAmount[]; probability: number };
    event_gacha_exchange: {
      id: number;
      order: number;
      reward: readonly ItemAmount[];
      cost: readonly ItemAmount[];
      /** 0 for any number. */
      exchange_num: number;
    };
    event_gacha_pack: {
      id: number;
      order: number;
      payid: number;
      refresh: number | string;
      limit_buy: number;
      reward: readonly ItemAmount[];
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.capsuleToys]: { state: CapsuleState };
  }
}

interface CapsuleState {
  /** Draws towards the grand prize, and in all. */
  count: number;
  totalCount: number;
  /** Diamond draws of today. */
  diamondCount: number;
  /** The rewards for all draws that were claimed. */
  exchangeMap2: Record<number, unknown>;
  exchangeMap: Record<number, number>;
  packBuyCountMap: Record<number, number>;
}

/** What the server is asked for. */
export enum ToyMode {
  draw = 1,
  claim = 3,
}

export type CapsulePack = RowOf<'event_gacha_pack'>;
export type CapsuleStep = RowOf<'event_gacha_sum'> & { isAchieve: boolean; isReceived: boolean };

/** The capsule machines of festivals. */
export class HalloweenHelper {
  static getState(activityId: number): Partial<CapsuleState> {
    return ActivityHelper.getActivityData(ActivityType.capsuleToys, activityId) ?? {};
  }

  static getRow(activityId: number): RowOf<'event_gacha_config'> | null {
    return activityRows(activityId, 'event_gacha_config')[0] ?? null;
  }

  static getSteps(activityId: number): CapsuleStep[] {
    const { totalCount = 0, exchangeMap2 } = HalloweenHelper.getState(activityId);
    const claimed = markedIn(exchangeMap2);
    return activityRows(activityId, 'event_gacha_sum').map((step) => {
      return { ...step, ...stepClaim(step.need <= totalCount, claimed, step.order) };
    });
  }

  /** How many draws until the grand prize. */
  static getDrawsLeft(activityId: number): number {
    const { count = 0 } = HalloweenHelper.getState(activityId);
    return Math.max(0, (HalloweenHelper.getRow(activityId)?.grand_prize_count ?? 0) - count);
  }

  /** How often a pack can still be bought. */
  static getPacksLeft(activityId: number, { limit_buy, payid }: CapsulePack): number {
    const { packBuyCountMap = {} } = HalloweenHelper.getState(activityId);
    return limit_buy ? Math.max(0, limit_buy - (packBuyCountMap[payid] ?? 0)) : Number.POSITIVE_INFINITY;
  }

  /** Whether a pack costs nothing and can still be taken. */
  static hasFreePack(activityId: number): boolean {
    const isFree = ({ limit_buy, payid }: CapsulePack): boolean => limit_buy > 0 && offerOf(payid).price === 0;
    const packs = ActivityHelper.isEnded(activityId) ? [] : activityRows(activityId, 'event_gacha_pack');
    return packs.some((pack) => isFree(pack) && HalloweenHelper.getPacksLeft(activityId, pack) > 0);
  }

  static capsuleToysReward(activityId: number): number {
    const activity = ActivityHelper.getActivityInfoById(activityId);
    if (!activity || ActivityHelper.isEnded(activityId)) return 0;
    // The machine of the winter festival has no rewards for all draws.
    const steps = activity.tag === ActivityTag.christmas ? [] : HalloweenHelper.getSteps(activityId);
    return hasClaimable(steps) || Number(HalloweenHelper.hasFreePack(activityId));
  }
}

capsuleKinds[ActivityType.capsuleToys] = {
  word: 'capsuleToys',
  countsEachDraw: true,
  asksForTickets: true,
  isQuick: true,
  rowOf: HalloweenHelper.getRow,
  getDiamondDraws(activityId) {
    const { diamondCount = 0 } = HalloweenHelper.getState(activityId);
    return Math.max(0, (HalloweenHelper.getRow(activityId)?.daily_dia ?? 0) - diamondCount);
  },
  argsOf: (_num, colName) => ({ mode: ToyMode.draw, colName }),
};

ReminderProxy.registerCommand(Red.CapsuleToys, HalloweenHelper.capsuleToysReward);
activityReds[ActivityType.capsuleToys] = Red.CapsuleToys;
