/*
 * Checks the order of recharge steps, their dot, and when the activity leaves its list. The tests
 * write totalAmount and exchangeArr straight into the user's activityData, under the type and id
 * of the activity. The last one also leaves the activity with styleType 2, which a test added
 * after it would see.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { limitTimeRechargeData } from './limitTimeRecharge/limitTimeRechargeData';
import { limitTimeRechargeHelper } from './limitTimeRecharge/limitTimeRechargeHelper';

await useDemo();
beforeAll(() => login());

/** The sample has four steps, of 600, 3000, 9800 and 19800 cents, and a fifth that waits for them. */
test.each([
  ['nothing was paid yet', 0, [], [1, 2, 3, 4], 0],
  ['a step is reached exactly', 3_000, [1], [2, 3, 4, 1], 1],
  ['the first tier is complete', 19_800, [2, 1, 4, 3], [5, 1, 2, 3, 4], 0],
  ['all is reached', 64_800, [1, 2, 3], [4, 5, 1, 2, 3], 1],
])('steps stand in the order in which they matter: %s', (_, totalAmount, exchangeArr, order, dot) => {
  const { activityId, type } = ActivityHelper.getActivityInfoByType(ActivityType.limitTimeRecharge)!;
  Invoke.userData.getUserInfo().activityData![`${type}-${activityId}`] = { totalAmount, exchangeArr };
  // With 3000 cents paid and step 1 claimed, step 2 can be claimed and leads, 3 and 4 are still
  // out of reach, and the claimed 1 comes last. In these cases step 5 is listed only from 19800
  // cents on, when the other four are reached.
  expect(limitTimeRechargeData.getConfig(activityId).map(({ id }) => id)).toEqual(order);
  expect(limitTimeRechargeHelper.limitTimeRechargeRed(activityId)).toBe(dot);
});

test('the look without an end leaves the list with its last reward', () => {
  const activity = ActivityHelper.getActivityInfoByType(ActivityType.limitTimeRecharge)!;
  const states = Invoke.userData.getUserInfo().activityData!;
  const isListed = (): boolean =>
    ActivityHelper.getActivityListByTag(ActivityTag.limitTimeActivity).includes(activity as never);
  activity.styleType = 2;
  states[`${activity.type}-${activity.activityId}`] = { totalAmount: 99_999, exchangeArr: [1, 2, 3, 4] };
  expect(isListed()).toBe(true);
  // The amount is the same as before and only the claim of step 5 is new, so that claim is what
  // takes the activity off the list.
  states[`${activity.type}-${activity.activityId}`] = { totalAmount: 99_999, exchangeArr: [1, 2, 3, 4, 5] };
  expect(isListed()).toBe(false);
});
