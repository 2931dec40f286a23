/*
 * Previews the Christmas gift page with the first gift activity tagged for Christmas and its
 * packs.
 */
import { christmasGiftPrefab } from '@/activities/festival/panels/gifts/christmasGiftPrefab';
import { limitTimeGiftHelper } from '@/activities/general/limitTimeGift/limitTimeGiftHelper';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  // Needs at least one match: with an empty result, reading activityId would throw.
  const [activity] = ActivityHelper.getActivitysInfoByType(ActivityType.limitTimeGift1, ActivityTag.christmas);
  const { activityId } = activity;
  node.getComponent(christmasGiftPrefab)!.setActivityId(activityId, limitTimeGiftHelper.getPacks(activityId));
});
