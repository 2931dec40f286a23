import { ActivityType } from '@/activities/framework/ActivityHelper';
import { activityRule } from '@/activities/framework/activityRules';
import { Invoke } from '@/core/services';
import { getOpenServerDay } from '@/net/openServer';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** When the star-up gift ends, in milliseconds; 0 for never. */
    upStarGiftMap: { lastsTime?: number };
  }
}

const FIRST_DAY = 8;

/** Gifts for the stars that a chosen unit reaches. */
export class upStarGiftHelper {
  static isOpen(): boolean {
    const end = Invoke.userData.getUserInfo().upStarGiftMap?.lastsTime ?? 0;
    if (getOpenServerDay(Invoke.userData.getGameId()) < FIRST_DAY) return false;
    return end === 0 || Invoke.userData.getServerTime() < end;
  }
}

activityRule(ActivityType.upStarGift, { isOpen: upStarGiftHelper.isOpen });
