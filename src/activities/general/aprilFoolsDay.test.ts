import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { ActivityHelper, type ActivityInfo, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { aprilFoolsDayHelper } from './aprilFoolsDayHelper';

await useDemo();
beforeAll(() => login());

test.each([
  ['nothing was drawn yet', 20, {}, 1],
  ['a young player', 19, {}, 0],
  ["today's gift was taken", 20, { status: 1 }, 0],
  ['one kind is left', 20, { exchangeMap: { 1: 2 } }, 1],
  ['all kinds are used up', 20, { exchangeMap: { 1: 2, 2: 1 } }, 0],
])('the daily gift calls while there is something to draw: %s', (_, level, state, dot) => {
  const activity = { activityId: 9, type: ActivityType.christmasGift, tag: ActivityTag.mainEntrance };
  ActivityHelper.activityList = [{ ...activity, dataList: { sum: 1 } } as ActivityInfo];
  Object.assign(Invoke.userData.getUserInfo(), { level, activityData: { '516-9': state } });
  vi.spyOn(Invoke.Config, 'getRowInfos').mockReturnValue([
    { id: 1, gift_id: 1, limit: 2 },
    { id: 1, gift_id: 2, limit: 1 },
  ]);
  expect(aprilFoolsDayHelper.christmasEverdayGift()).toBe(dot);
  vi.restoreAllMocks();
});
