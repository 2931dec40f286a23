/*
 * Previews the limited page with an activity id built as the limitBuild type times 10.
 */
import { buildLimitPrefab } from '@/economy/draws/limited/buildLimitPrefab';
import { ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(buildLimitPrefab)!.setActivityId(ActivityType.limitBuild * 10));
