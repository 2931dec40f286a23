/*
 * Opens the pack chooser on the first pack of the activity, with one choice already made.
 */
import { newYearsHelper } from '@/activities/festival/panels/customPacks/newYearsHelper';
import { newYearsOptionalPrefab } from '@/activities/festival/panels/customPacks/newYearsOptionalPrefab';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.newyearsSet)!;
  // With no packs this is undefined, and `setData` would receive it as such.
  const pack = newYearsHelper.getPacks(activityId)[0];
  // The last argument is an empty callback, so completing the choice has no further effect here.
  node.getComponent(newYearsOptionalPrefab)!.setData(pack, 0, { 0: 1 }, () => {});
});
