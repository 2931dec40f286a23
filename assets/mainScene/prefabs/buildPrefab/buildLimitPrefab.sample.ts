import { ActivityType } from '@/activities/framework/ActivityHelper';
import { buildLimitPrefab } from '@/economy/draws/limited/buildLimitPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(buildLimitPrefab)!.setActivityId(ActivityType.limitBuild * 10));
