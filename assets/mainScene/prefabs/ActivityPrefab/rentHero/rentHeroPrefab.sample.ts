/*
 * Previews the trial dialog for the activity found by type; one must exist, because its id is
 * taken from the result straight away.
 */
import { rentHeroPrefab } from '@/activities/general/rentHero/rentHeroPrefab';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.rentHero)!;
  node.getComponent(rentHeroPrefab)!.setData(activityId);
});
