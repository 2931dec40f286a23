import { ActivityType } from '@/activities/framework/ActivityHelper';
import { activityRule } from '@/activities/framework/activityRules';
import { Invoke } from '@/core/services';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The refund for draws; `endTime` is in milliseconds, 0 before it has begun. */
    activityBuildData: { endTime?: number };
  }
}

/** Gives something back for the number of draws. */
export class activityBuildHelper {
  static isOpen(): boolean {
    const end = Invoke.userData.getUserInfo().activityBuildData?.endTime ?? 0;
    return end > Invoke.userData.getServerTime();
  }
}

activityRule(ActivityType.limitTimeBuildHero, { isOpen: activityBuildHelper.isOpen });
