import { ActivityType } from '@/activities/framework/ActivityHelper';
import { buildActivityPibruaPrefab } from '@/economy/draws/activity/buildActivityPibruaPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(buildActivityPibruaPrefab)!.setActivityId(ActivityType.pibruaBuild * 10),
);
