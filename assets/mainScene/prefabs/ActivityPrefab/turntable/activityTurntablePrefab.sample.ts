/*
 * Opens the turntable on the first limited time activity of its type.
 */
import { activityTurntablePrefab } from '@/activities/turntable/activityTurntablePrefab';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  // Needs at least one such activity: with an empty list, reading activityId below throws.
  const [activity] = ActivityHelper.getActivitysInfoByType(ActivityType.turnTable, ActivityTag.limitTimeActivity);
  node.getComponent(activityTurntablePrefab)!.setActivityId(activity.activityId);
});
