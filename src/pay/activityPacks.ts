import type { ItemAmount } from '@/bag/ItemAmount';
import type { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ActivityHelper } from '@/timed/ActivityHelper';
import type { ActivityType } from '@/timed/activityTypes';
import { offerOf } from './GiftBuy';

/** A pack that an activity sells beside what it is about. */
export interface ActivityGiftRow {
  /** The text key. */
  name: string;
  /** Its key in the player's purchases, `buyLimitMap`. */
  order: number;
  /** 0 for any number. */
  limit_buy: number;
  /** Set for packs that are sold for an item, the first of `dia_cost`; the others for money. */
  pay_type: number | string;
  dia_cost: readonly ItemAmount[];
  payid: number;
  reward: readonly ItemAmount[];
}

interface Source {
  packs(activityId: number): readonly ActivityGiftRow[];
  /** Calls for packs that are free. */
  red?: ReminderProfessionType;
}

/**
 * Where the list of packs finds those of a kind of activity; whoever has some adds them:
 *
 *     activityPacks.set(ActivityType.limitBuild, { packs: packsOf, red: Red.buildLimitGift });
 */
export const activityPacks = new Map<ActivityType, Source>();

interface Purchases {
  buyLimitMap?: Record<string, number>;
}

/** How many of a pack the player can still buy. */
export function packsLeft(activityId: number, { limit_buy, order }: ActivityGiftRow): number {
  if (!limit_buy) return Number.POSITIVE_INFINITY;
  const activity = ActivityHelper.getActivityInfoById(activityId);
  const state = activity && (ActivityHelper.getActivityData(activity.type, activityId) as Purchases | undefined);
  return Math.max(0, limit_buy - (state?.buyLimitMap?.[order] ?? 0));
}

const isFree = ({ pay_type, dia_cost, payid }: ActivityGiftRow): boolean =>
  (pay_type ? dia_cost[0]?.num : offerOf(payid).price) === 0;

/** Whether a pack costs nothing and can still be taken. */
export function hasFreePack(activityId: number): number {
  const { type } = ActivityHelper.getActivityInfoById(activityId) ?? {};
  if (!type || ActivityHelper.isEnded(activityId)) return 0;
  const packs = activityPacks.get(type)?.packs(activityId) ?? [];
  return Number(packs.some((pack) => pack.limit_buy > 0 && isFree(pack) && packsLeft(activityId, pack) > 0));
}
