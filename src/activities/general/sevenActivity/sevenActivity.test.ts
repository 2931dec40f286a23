/*
 * Claims the open days of a sign-in one after the other and compares the claim buttons with the
 * red dot before and after. At the end the server time moves on by a day, which has to bring the
 * dot back.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sevenActivity } from './sevenActivity';

const PANEL = 'mainScene/prefabs/ActivityPrefab/sevenActivity/sevenActivity';
const REWARDS = 'public/prefabs/getItems';

await useDemo();
beforeAll(() => login());

test('each day that has come can be claimed once, and the red dot goes with the last of them', async () => {
  await stage(PANEL, REWARDS);
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.sevenActivity)!;
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(sevenActivity)!.setActivityId(activityId));
  run(0.1);
  const list = panel.getComponent(sevenActivity)!.$ui._scrollview.$ScrollViewE;
  // Days count from 1 and rows from 0, so day 2 is the row at index 1.
  const button = (day: number): Node => list.getNodeItemByIndex(day - 1)!.getChildByName('_btn_node')!;
  const claimable = (): number[] => [1, 2, 3, 4, 5, 6, 7].filter((day) => button(day).active);
  const dot = (): number => ReminderProxy.getReminderCount(Red.ActivitySevenGift, activityId);
  // Two days are open but the dot counts 1: it says that something can be claimed, not how much.
  expect([claimable(), dot()]).toEqual([[2, 3], 1]);

  for (const day of [2, 3]) {
    tap(button(day));
    // The rewards of one day are closed before the next is tapped, and the short run lets the list
    // catch up.
    (await opened(REWARDS)).destroy();
    run(0.1);
  }
  expect([claimable(), dot()]).toEqual([[], 0]);
  const tomorrow = Invoke.userData.getServerTime() + 86_400_000;
  // Only the clock moves, by 86,400,000 ms or one day, and no claim is made, so the dot has to
  // follow from the server time.
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(tomorrow);
  expect(dot()).toBe(1);
});
