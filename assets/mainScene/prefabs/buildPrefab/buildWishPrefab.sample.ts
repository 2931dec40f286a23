/*
 * Previews the wish page with an activity id built as the wishBuild type times 10.
 */
import { buildWishPrefab } from '@/economy/draws/wish/buildWishPrefab';
import { ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(buildWishPrefab)!.setActivityId(ActivityType.wishBuild * 10));
