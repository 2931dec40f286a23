import type { SignDay } from '@/activities/general/sevenActivity/sevenActivityHelper';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { getActivityOpenDay } from '@/core/Util';
import { getOpenServerTime } from '@/net/openServer';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { activityRows } from '@/timed/activityRows';
import { activityRule } from '@/timed/activityRules';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The week gift of a new server; `status` is 1 once it is bought, `day` counts from then on. */
    openWeekGift: { day?: number; status?: number };
  }
}

declare module '@/core/tables' {
  interface Tables {
    openWeekGift: { id: string; value: readonly number[] };
    event_timed_weekcard_2: {
      id: number;
      /** What it gives at once, and what comes by mail. */
      drop: ItemAmount[];
      maildrop: ItemAmount[];
      payid: number;
      /** The best of it. */
      show: ItemAmount[];
      /** On how many days it is sold. */
      lasts: number;
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.weekGift]: {
      data: { sevenDay: SignDay[] };
      /** Set once the gift is bought: the days that were claimed. */
      state: { status: number; exchangeArr: number[] };
    };
    [ActivityType.weekGift2]: { state: { bBuy: number } };
  }
}

/** The gifts that give something on each day of a week. */
export class openWeekGiftHelper {
  static isOpen(): boolean {
    return openWeekGiftHelper.getLevelTime() > 0;
  }

  static buyDay(): number {
    return Invoke.userData.getUserInfo().openWeekGift?.day ?? 0;
  }

  static isBuy(): boolean {
    return Invoke.userData.getUserInfo().openWeekGift?.status === 1;
  }

  /** How long the gift of a new server goes on, or can still be bought. */
  static getLevelTime(): number {
    const lasts = Invoke.Config.getRowAttr('openWeekGift', 'id', 'lasts', 'value', true)?.[0] ?? 0;
    const now = Invoke.userData.getServerTime();
    const left = lasts - openWeekGiftHelper.buyDay() + 1;
    const end = openWeekGiftHelper.isBuy()
      ? TimeTool.getRefreshTimeByTimeAddDay(now, Math.max(0, left))
      : TimeTool.getRefreshTimeByTimeAddDay(getOpenServerTime(Invoke.userData.getGameId()), lasts);
    return Math.max(0, end - now);
  }

  static getCard(activityId: number) {
    return activityRows(activityId, 'event_timed_weekcard_2')[0];
  }

  static isCardBought(activityId: number): boolean {
    return Boolean(ActivityHelper.getActivityData(ActivityType.weekGift2, activityId)?.bBuy);
  }

  /** A week card is offered for some days only. */
  static isActivityEnable2(activityId: number): boolean {
    const { startTime } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    const { lasts = 0 } = openWeekGiftHelper.getCard(activityId) ?? {};
    return startTime !== undefined && getActivityOpenDay(startTime) <= lasts;
  }

  /** When it is no longer sold, or for those who have it, when it ends. */
  static getLevelTime2(activityId: number): number {
    const { startTime, endTime } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    if (!startTime || !endTime) return 0;
    if (openWeekGiftHelper.isCardBought(activityId)) return Invoke.userData.getActivityTime(endTime);
    const { lasts = 0 } = openWeekGiftHelper.getCard(activityId) ?? {};
    return TimeTool.getRefreshTimeByTimeAddDay(Invoke.userData.getActivityTime(startTime), lasts);
  }
}

activityRule(ActivityType.openWeekGift, { isOpen: openWeekGiftHelper.isOpen });
activityRule(ActivityType.weekGift2, {
  isListed: ({ activityId }) => openWeekGiftHelper.isActivityEnable2(activityId),
});

/** At the festival the gift can only be bought on its first day. */
activityRule(ActivityType.weekGift, {
  isListed({ type, activityId, startTime }, tag) {
    if (tag !== ActivityTag.dragonBoatFestival || !startTime) return true;
    const isBought = Boolean(ActivityHelper.getActivityData(type, activityId)?.status);
    return isBought || Invoke.userData.getServerTime() - Invoke.userData.getActivityTime(startTime) <= DAY;
  },
});

activityPanel(ActivityType.weekGift, 'mainScene/prefabs/ActivityPrefab/openWeekGift/openWeekGift1');
activityPanel(ActivityType.weekGift2, 'mainScene/prefabs/ActivityPrefab/openWeekGift/openWeekGift2');
