/*
 * Sets up the preview dialog with sample data, loading the helper before the dialog needs it.
 */
import { halfMonthGiftHelper } from '@/economy/gifts/halfMonth/halfMonthGiftHelper';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { giving, sample } from '../../../../../tools/preview/sample';

const prepare = () => {
  // The `!` is compile-time only: without such an activity, this destructuring throws.
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.halfMoonGiftBag)!;
  halfMonthGiftHelper.setActivityData({}, activityId);
};

export default sample(giving(1), { prepare });
