import { ActivityHelper, ActivityType } from '@/activities/framework/ActivityHelper';
import { activityHelpPrefab } from '@/activities/turntable/activityHelpPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.turnTable)!;
  node.getComponent(activityHelpPrefab)!.setData(activityId);
});
