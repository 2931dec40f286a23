import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activity_seven } from './sevenTasks/activity_seven';
import { activitySevenTaskHelper as helper } from './sevenTasks/activitySevenTaskHelper';

const DAY = 86_400_000;

await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

const activity = () => ActivityHelper.getActivityInfoByType(ActivityType.ActivitySeven)!;

/** The sample has claimed all tasks of its first two days and the reward of the first; of the next two days some are done. */
test.each([
  [0, 0, 0],
  [0.5, 1, 0],
  [1, 1, 0],
  [1.5, 2, 1],
  [2.5, 3, 1],
])('%d days after the start, day %d is open, with a red dot: %d', (passed, day, dot) => {
  const { activityId, startTime } = activity();
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(Invoke.userData.getActivityTime(startTime) + passed * DAY);
  expect([helper.getActivityStartDay(activityId), helper.activitySevenRed(activityId)]).toEqual([day, dot]);
});

test('what earlier days left is claimed from their tabs', async () => {
  const PANEL = 'mainScene/prefabs/ActivityPrefab/activity_seven/activity_seven';
  const REWARDS = 'public/prefabs/getItems';
  await stage(PANEL, REWARDS);
  const { activityId } = activity();
  const { $ui } = (
    await open(PANEL, 'Canvas', (node) => node.getComponent(activity_seven)!.setActivityId(activityId))
  ).getComponent(activity_seven)!;
  run(0.1);
  const choose = (day: number): void => {
    tap($ui._days.$ScrollViewE.getNodeItemByIndex(day - 1)!.getChildByName('_btn')!);
    run(0.1);
  };
  const take = async (button: Node): Promise<void> => {
    tap(button);
    (await opened(REWARDS)).destroy();
    run(0.1);
  };
  choose(2);
  expect($ui._btnDay.active).toBe(true);
  await take($ui._btnDay);
  expect([$ui._btnDay.active, helper.activitySevenRed(activityId)]).toEqual([false, 1]);

  for (const [day, due] of [
    [3, 3],
    [4, 2],
  ] as const) {
    choose(day);
    const buttons = (): Node[] =>
      [0, 1, 2].map((i) => $ui._tasks.$ScrollViewE.getNodeItemByIndex(i)!.getChildByName('_btnReceive')!);
    for (let left = due; left > 0; left--) await take(buttons().find(({ active }) => active)!);
    expect(buttons().some(({ active }) => active)).toBe(false);
  }
  expect(helper.activitySevenRed(activityId)).toBe(0);
});
