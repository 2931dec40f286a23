/*
 * Opens the purchase dialog on a real pack from the activity's configuration instead of invented
 * data.
 */
import { limitTimeGiftBuy } from '@/activities/general/limitTimeGift/limitTimeGiftBuy';
import { limitTimeGiftHelper } from '@/activities/general/limitTimeGift/limitTimeGiftHelper';
import { offerOf } from '@/pay/GiftBuy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../../tools/preview/sample';

/** A pack for diamonds; the one of `rechargeGiftBuy` is sold for money. */
export default sample((node) => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.limitTimeGift1)!;
  // Takes the first pack with a truthy `pay_type`; a pack where it is 0 or missing is passed over.
  const pack = limitTimeGiftHelper.getPacks(activityId).find(({ pay_type }) => pay_type)!;
  // Order matters: fields from `offerOf` replace those of the same name in the pack, and the ones
  // written below replace both.
  node.getComponent(limitTimeGiftBuy)!.setData({
    ...pack,
    ...offerOf(pack.payId),
    itemList: pack.item,
    levelNum: limitTimeGiftHelper.getLeft(activityId, pack),
    activityId,
    iconPath: 'mainScene/img/city/specialGift',
  });
});
