/*
 * Previews the purchase dialog with a made-up order of one item for 240 diamonds, tied to the
 * current `limitBuild` activity.
 */
import { farSailBuyPrefab, type SailBuyOrder } from '@/activities/general/packs/farSailBuyPrefab';
import { SailShop } from '@/activities/general/packs/sailShop';
import { DIAMOND } from '@/core/currency';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.limitBuild)!;
  // The annotation checks the fields here, because the `as never` cast below switches off checking
  // against `setData`'s own parameter.
  const order: SailBuyOrder = {
    id: 2,
    goods: { id: 1103, num: 1 },
    price: { id: DIAMOND, num: 240 },
    limit_type: 3,
    limitNum: 3,
    activityId,
    type: SailShop.packs,
  };
  node.getComponent(farSailBuyPrefab)!.setData(order as never);
});
