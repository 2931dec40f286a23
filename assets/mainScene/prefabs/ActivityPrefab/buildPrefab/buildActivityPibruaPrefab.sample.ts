/*
 * Previews the companion draw page with ten times the pibruaBuild type as its activity id.
 */
import { buildActivityPibruaPrefab } from '@/economy/draws/activity/buildActivityPibruaPrefab';
import { ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(buildActivityPibruaPrefab)!.setActivityId(ActivityType.pibruaBuild * 10),
);
