import { ActivityHelper, ActivityType } from '@/activities/framework/ActivityHelper';
import { rentHeroPrefab } from '@/activities/general/rentHero/rentHeroPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.rentHero)!;
  node.getComponent(rentHeroPrefab)!.setData(activityId);
});
