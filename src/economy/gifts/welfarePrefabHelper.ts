import { ActivityType } from '@/activities/framework/ActivityHelper';
import { activityRule } from '@/activities/framework/activityRules';
import { Invoke } from '@/core/services';

const [SUNDAY, MONDAY, SATURDAY] = [0, 1, 6];

/** The gifts that every player finds in the welfare centre. */
export class welfarePrefabHelper {
  static showWeekendGift(): boolean {
    return [SATURDAY, SUNDAY, MONDAY].includes(Invoke.userData.getServerRefreshMoment().day());
  }
}

activityRule(ActivityType.localWeekGift, { isListed: welfarePrefabHelper.showWeekendGift });
