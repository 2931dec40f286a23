/*
 * Opens the detail preview on the last envelope of the current red gift activity.
 */
import { redGiftHelper } from '@/activities/general/redGift/redGiftHelper';
import { redGiftSendDetailPrefab } from '@/activities/general/redGift/redGiftSendDetailPrefab';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.redGift)!;
  // at(-1) takes the last entry, so the activity needs at least one envelope.
  const envelope = redGiftHelper.getEnvelopes(activityId).at(-1)!;
  node.getComponent(redGiftSendDetailPrefab)!.setData({ envelope, activityId });
});
