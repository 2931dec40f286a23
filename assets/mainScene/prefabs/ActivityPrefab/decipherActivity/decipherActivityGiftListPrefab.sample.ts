/*
 * Previews the pack dialog with the id of the current `limitBuild` activity.
 */
import { decipherActivityGiftListPrefab } from '@/activities/general/packs/decipherActivityGiftListPrefab';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  // Needs such an activity to exist, since destructuring undefined throws.
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.limitBuild)!;
  node.getComponent(decipherActivityGiftListPrefab)!.setData(activityId);
});
