import type { ActivityType } from '@/activities/framework/activityTypes';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import type { ReminderProfessionType } from '@/player/ReminderProfessionType';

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
