/*
 * Opens the purchase dialog in the preview with a real good of the exchange activity.
 */
import { activityBuyPrefab } from '@/activities/general/activityBuyPrefab';
import { limitTimeExchangeHelper } from '@/activities/general/exchange/limitTimeExchangeHelper';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const { activityId, type: activityType } = ActivityHelper.getActivityInfoByType(ActivityType.exchangeActivity)!;
  // Takes the second good, so the activity needs at least two.
  const good = limitTimeExchangeHelper.getGoods(activityId)[1];
  // `haveNum` comes after the spread, so 0 wins over a value in the good.
  node.getComponent(activityBuyPrefab)!.setData({ ...good, activityId, activityType, haveNum: 0 });
});
