import { useDemo } from '@demo/testing';
import { beforeAll, expect, test } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { growthMotivationPrefab } from './growthMotivationPrefab';

const PANEL = 'mainScene/prefabs/ActivityPrefab/growthMotivation/growthMotivationPrefab';
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
beforeAll(() => login());

test('a step is claimed from the top of the list, and then stands at its end', async () => {
  await stage(PANEL, REWARDS);
  const { activityId, type } = ActivityHelper.getActivityInfoByType(ActivityType.growthMotivation)!;
  const dot = (): number => ReminderProxy.getReminderCount(Red.growthMotivation, activityId);
  const panel = (
    await open(PANEL, 'Canvas', (node) => node.getComponent(growthMotivationPrefab)!.setActivityId(activityId))
  ).getComponent(growthMotivationPrefab)!;
  run(0.1);
  const list = panel.$ui._scrollview.$ScrollViewE;
  const button = (): Node => list.getNodeItemByIndex(0)!.getChildByName('_btnReceive')!;
  const order = (): number[] => list.getScrollviewDatas<{ order: number }>().map((step) => step.order);
  expect([order(), button().active, dot()]).toEqual([[2, 3, 4, 5, 1], true, 1]);

  tap(button());
  (await opened(REWARDS)).destroy();
  run(0.1);
  expect([order(), button().active, dot()]).toEqual([[3, 4, 5, 1, 2], false, 0]);

  // More combat comes with a push.
  const done = new Promise((heard) => Invoke.Event.once(EventKeyEnum.change_userData, heard));
  const taskMap = { 3: { num: 1_000_000, bReceive: false } };
  demo.player('tester').changeUser({ activityData: { [`${type}-${activityId}`]: { taskMap } } });
  await done;
  run(0.1);
  expect([order(), button().active, dot()]).toEqual([[3, 4, 5, 1, 2], true, 1]);
});
