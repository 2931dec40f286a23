/*
 * Previews the wheel page with a spring festival turntable activity.
 */
import { sfActivityTurntablePrefab } from '@/activities/festival/panels/turntable/soActivityTurntablePrefab';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  // Takes the first match; at least one must exist, since its id is read next.
  const [activity] = ActivityHelper.getActivitysInfoByType(ActivityType.turnTable, ActivityTag.springFestival);
  node.getComponent(sfActivityTurntablePrefab)!.setActivityId(activity.activityId);
});
