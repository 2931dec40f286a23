import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { decipherActivityHelper } from './decipherActivityHelper';
import { decipherActivityPrefab } from './decipherActivityPrefab';

const PANEL = 'mainScene/prefabs/ActivityPrefab/decipherActivity/decipherActivityPrefab';
const REWARDS = 'public/prefabs/getItems';

await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

test('a draw is paid once, and its reward is seen at the end or by who leaves before', async () => {
  await stage(PANEL, REWARDS);
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.decipherActivity)!;
  const node = await open(PANEL, 'Canvas', (panel) =>
    panel.getComponent(decipherActivityPrefab)!.setActivityId(activityId),
  );
  const { $ui } = node.getComponent(decipherActivityPrefab)!;
  const cost = decipherActivityHelper.getRewardConfig(activityId).draw_cost[0];
  const owned = (): number => Invoke.Bag.getPropertyCount(cost.id);
  const draw = async (): Promise<void> => {
    const before = owned();
    tap($ui._btnOpen);
    run(0.15);
    tap($ui._btnOpen);
    await vi.waitUntil(() => owned() !== before);
    run(0.3);
    tap($ui._btnOpen);
    run(0.3);
    expect([owned(), Invoke.Loader.findPrefabNode(REWARDS)]).toEqual([before - cost.num, null]);
  };

  // First the inner ring, then the way to the outer one.
  vi.spyOn(Math, 'random').mockReturnValue(0.9);
  await draw();
  run(2);
  (await opened(REWARDS)).destroy();
  expect([$ui._inner.angle % 360, $ui._outerLight.active]).toEqual([-315, false]);

  vi.spyOn(Math, 'random').mockReturnValue(0);
  await draw();
  node.active = false;
  (await opened(REWARDS)).destroy();
  node.active = true;
  run(0.1);
  expect([$ui._inner.angle % 360 || 0, $ui._outer.angle || 0, $ui._outerLight.active]).toEqual([0, 0, true]);
  expect(decipherActivityHelper.hasGrandPrize(activityId)).toBe(true);
});
