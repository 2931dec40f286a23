/*
 * Works out what the dialog for the paid line offers, while PassSale draws it and handles the
 * payment. That base asks for the sale once to draw it and again at the tap, so the offer is
 * computed from the present state and keeps nothing itself.
 */
import { component } from '@/engine';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { activityPassHelper, levels } from './activityPassHelper';
import { PassSale } from './PassSale';

/** So many levels ahead count as near. */
const NEAR = 5;

/** Sells the paid line of the activity's pass. Its data is the activity's id. */
@component('activityPassUnLockPrefab')
export class activityPassUnLockPrefab extends PassSale<number> {
  protected saleOf(activityId: number) {
    const payId = activityPassHelper.getConfig()?.unlock_param_1;
    // Without a product there is no sale, and PassSale then draws nothing and ignores the tap.
    if (!payId) return undefined;
    const { level = 0, exchangeArr = [], exchangeArr2 = [] } = activityPassHelper.getActivityData(activityId);
    const all = levels();
    // At level 3 this takes the levels up to 8; near the top it simply ends with the last row.
    const near = all.filter((row) => row.level <= level + NEAR);
    // An ended activity has no run, which makes the tap close the dialog instead of paying. The
    // number of claims stands for the highest level claimed: with 2 free claims, free rewards
    // count from level 3 on.
    return {
      run: ActivityHelper.isEnded(activityId) ? undefined : ActivityHelper.getRun(activityId),
      title: ActivityHelper.getActivityInfoById(activityId)?.name ?? '',
      payId,
      now: near.flatMap((row) => [
        ...(exchangeArr.length < row.level ? row.reward_0.slice(0, 1) : []),
        ...(exchangeArr2.length < row.level ? row.reward_1 : []),
      ]),
      all: all.flatMap((row) => row.reward_1),
      upTo: near.at(-1)?.level,
    };
  }
}
