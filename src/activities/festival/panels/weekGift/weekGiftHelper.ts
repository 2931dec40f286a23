import { type SignDay, sevenActivityHelper } from '@/activities/general/sevenActivity/sevenActivityHelper';
import { ActivityHelper, type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { countActivity } from '@/timed/activityDots';
import { hasClaimable, stepClaim } from '@/timed/claims';
import '@/activities/open_server/weekGift/openWeekGiftHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';

export interface WeekGiftDay extends SignDay {
  isAchieve: boolean;
  isReceived: boolean;
}

/** The cards of festivals: once bought, they bring something on each day. */
export class weekGiftHelper {
  static isBought(activityId: number): boolean {
    return Boolean(ActivityHelper.getActivityData(ActivityType.weekGift, activityId)?.status);
  }

  static getDays(activityId: number): WeekGiftDay[] {
    const activity = ActivityHelper.getActivityInfoById<ActivityType.weekGift>(activityId);
    if (!activity) return [];
    const today = weekGiftHelper.isBought(activityId) ? sevenActivityHelper.getOpenDays(activity as ActivityInfo) : 0;
    const { exchangeArr } = ActivityHelper.getActivityData(ActivityType.weekGift, activityId) ?? {};
    return (activity.dataList.sevenDay ?? []).map((day) => ({
      ...day,
      ...stepClaim(day.id <= today, exchangeArr, day.id),
    }));
  }

  static weekGiftRed(activityId: number): number {
    return ActivityHelper.isEnded(activityId) ? 0 : hasClaimable(weekGiftHelper.getDays(activityId));
  }
}

countActivity(Red.WeekGift, weekGiftHelper.weekGiftRed, ActivityType.weekGift);
