import { useDemo } from '@demo/testing';
import { beforeAll, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { PRIVILEGID } from '@/pay/newPrivilegeHelper';
import { login } from '@/testing/login';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { limitTimeHeroHelper } from './limitTimeHeroHelper';

await useDemo();
beforeAll(() => login());

/** The sample asks for more than stage 5-10, 3 days, the monthly card, and then all of these. */
test.each([
  ['a stage has to be passed, days only reached', 10_510, 3, 0, [], [2]],
  ['beyond the stage', 10_601, 2, 0, [], [1]],
  ['the card is in force', 10_510, 1, 1, [], [3]],
  ['the card has run out', 10_510, 1, -1, [], []],
  ['all others are claimed', 10_601, 3, 1, [1, 2, 3], [4]],
  ['all are claimed', 10_601, 3, 1, [1, 2, 3, 4], []],
])('%s', (_, threadId, loginDayCount, hoursLeft, exchangeArr, claimable) => {
  const { activityId, type } = ActivityHelper.getActivityInfoByType(ActivityType.limitTimeHero)!;
  const effectiveTime = Invoke.userData.getServerTime() + hoursLeft * 3_600_000;
  Object.assign(Invoke.userData.getUserInfo(), {
    threadData: { threadId },
    loginDayCount,
    privilegeData: hoursLeft ? { [PRIVILEGID.MONTHLYCARD2]: { effectiveTime } } : {},
    activityData: { [`${type}-${activityId}`]: { exchangeArr } },
  });
  const goals = limitTimeHeroHelper.getGoals(activityId).filter(({ isAchieve }) => isAchieve);
  expect(goals.map(({ id }) => id)).toEqual(claimable);
  expect(limitTimeHeroHelper.limitTimeHeroRed(activityId)).toBe(Number(claimable.length > 0));
});
