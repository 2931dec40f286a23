/*
 * Previews the wish draw page with ten times the wishBuild type as its activity id.
 */
import { buildActivityWishPrefab } from '@/economy/draws/activity/buildActivityWishPrefab';
import { ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(buildActivityWishPrefab)!.setActivityId(ActivityType.wishBuild * 10));
