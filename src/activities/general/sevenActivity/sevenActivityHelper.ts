import type { ItemAmount } from '@/bag/ItemAmount';
import { getActivityOpenDay } from '@/core/Util';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';

export interface SignDay {
  id: number;
  /** One item: there is room for no more. */
  reward: ItemAmount[];
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.sevenActivity]: {
      data: { sevenDay: SignDay[] };
      /** The ids of the days that the player has claimed. */
      state: { exchangeArr: number[] };
    };
  }
}

/** The sign-in over some days: each day brings a reward, which can also be claimed later. */
export class sevenActivityHelper {
  /** Up to and including today. */
  static getOpenDays({ startTime }: ActivityInfo): number {
    return startTime ? getActivityOpenDay(startTime) : 0;
  }

  static sevenActivityRed(activityId: number): number {
    const activity = ActivityHelper.getActivityInfoById<ActivityType.sevenActivity>(activityId);
    if (!activity || ActivityHelper.isEnded(activityId)) return 0;
    const claimed = ActivityHelper.getActivityData(activity.type, activityId)?.exchangeArr?.length ?? 0;
    const days = Math.min(sevenActivityHelper.getOpenDays(activity), activity.dataList.sevenDay?.length ?? 0);
    return claimed < days ? 1 : 0;
  }
}

activityPanel(ActivityType.sevenActivity, 'mainScene/prefabs/ActivityPrefab/sevenActivity/sevenActivity');
countActivity(Red.ActivitySevenGift, sevenActivityHelper.sevenActivityRed, ActivityType.sevenActivity);
