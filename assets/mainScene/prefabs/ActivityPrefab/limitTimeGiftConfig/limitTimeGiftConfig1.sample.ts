/*
 * Hands the page an activity id and its packs, as the page has no other source for them in this
 * sample.
 */
import { limitTimeGiftConfig1 } from '@/activities/general/limitTimeGift/limitTimeGiftConfig1';
import { limitTimeGiftHelper } from '@/activities/general/limitTimeGift/limitTimeGiftHelper';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.limitTimeGift1)!;
  // Both arguments derive from the same id, so the packs belong to the activity shown.
  node.getComponent(limitTimeGiftConfig1)!.setActivityId(activityId, limitTimeGiftHelper.getPacks(activityId));
});
