/*
 * Previews the limited draw page with an activity id of ten times its type number.
 */
import { buildActivityLimitPrefab } from '@/economy/draws/activity/buildActivityLimitPrefab';
import { ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(buildActivityLimitPrefab)!.setActivityId(ActivityType.limitBuild * 10),
);
