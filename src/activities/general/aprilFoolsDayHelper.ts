import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { activityReds } from '@/timed/activityReds';
import { activityRows } from '@/timed/activityRows';

declare module '@/core/tables' {
  interface Tables {
    event_random_gift: { id: number; gift_id: number; limit: number; reward: readonly ItemAmount[] };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.christmasGift]: {
      state: {
        /** Today's gift was taken. */
        status: number | boolean;
        /** How often the player has drawn each gift. */
        exchangeMap: Record<string, number>;
      };
    };
  }
}

const LEVEL = 20;

/** The gift that a festival draws for the player every day. */
export class aprilFoolsDayHelper {
  private static getActivityId(): number {
    const [activity] = ActivityHelper.getActivitysInfoByType(ActivityType.christmasGift, ActivityTag.mainEntrance);
    return activity?.activityId ?? 0;
  }

  /** How often the player has drawn a gift. */
  static getCount(activityId: number, giftId: number): number {
    return ActivityHelper.getActivityData(ActivityType.christmasGift, activityId)?.exchangeMap?.[giftId] ?? 0;
  }

  /** Whether any gift can still be drawn. */
  static getChristmasEverdayGift(): boolean {
    const activityId = aprilFoolsDayHelper.getActivityId();
    if (!ActivityHelper.getActivityData(ActivityType.christmasGift, activityId)?.exchangeMap) return true;
    return activityRows(activityId, 'event_random_gift').some(
      ({ gift_id, limit }) => aprilFoolsDayHelper.getCount(activityId, gift_id) < limit,
    );
  }

  static christmasEverdayGift(): number {
    const activityId = aprilFoolsDayHelper.getActivityId();
    if (Invoke.userData.getLevel() < LEVEL || ActivityHelper.isEnded(activityId)) return 0;
    const isTaken = ActivityHelper.getActivityData(ActivityType.christmasGift, activityId)?.status;
    return Number(!isTaken && aprilFoolsDayHelper.getChristmasEverdayGift());
  }
}

ReminderProxy.registerCommand(Red.ChristmasEverdayGift, aprilFoolsDayHelper.christmasEverdayGift);
activityReds[ActivityType.christmasGift] = Red.ChristmasEverdayGift;
