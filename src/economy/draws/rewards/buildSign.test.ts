/*
 * Runs the sign panel against the demo server with a player who came on four days and claimed one.
 * It reads the state of five cells, taps one open day, and checks that the earlier open days are
 * claimed with it and that their items arrive.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { buildSign } from './buildSign';

const PANEL = 'mainScene/prefabs/ActivityPrefab/buildPrefab/buildSign';

const demo = await useDemo();
const player = demo.player('tester', 1);
beforeAll(() => login());

test('days on which the player came and took nothing can be claimed, with whichever is tapped', async () => {
  await stage(PANEL);
  // Day 1 is claimed, days 2 to 4 are open and day 5 is still locked.
  player.changeUser({ kDrawDay: 1, loginDayCount: 4 });
  await push(player, 'test', {});
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.buildSign)!;
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(buildSign)!.setActivityId(activityId));
  run(0.1);
  const cell = (day: number) => panel.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(day - 1)!;
  // For each day the index of the first active mark: 0 claimed, 1 open, 2 locked, and -1 if none
  // is active.
  const marks = () =>
    [1, 2, 3, 4, 5].map((day) =>
      ['_gou', '_imgEnable', '_btnLock'].findIndex((name) => cell(day).findDescendant(name)!.active),
    );
  expect(marks()).toEqual([0, 1, 1, 1, 2]);
  const [diamonds, tickets] = [3, 1101].map((id) => player.count(id));
  tap(cell(4));
  await vi.waitUntil(() => Invoke.userData.getUserInfo().kDrawDay === 4);
  run(0.1);
  expect(marks()).toEqual([0, 0, 0, 0, 2]);
  // The sums for days 2, 3 and 4 together, though one cell was tapped.
  expect([player.count(3) - diamonds, player.count(1101) - tickets]).toEqual([160, 3]);
});
