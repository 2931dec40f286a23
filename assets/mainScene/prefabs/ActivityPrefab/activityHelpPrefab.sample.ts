/*
 * Opens the help dialog in the preview with the id of the turntable activity, which must exist in
 * the preview's data.
 */
import { activityHelpPrefab } from '@/activities/turntable/activityHelpPrefab';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.turnTable)!;
  node.getComponent(activityHelpPrefab)!.setData(activityId);
});
