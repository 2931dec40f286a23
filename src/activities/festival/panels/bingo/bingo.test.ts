import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityRows } from '@/timed/activityRows';
import { christmasBingoPrefab, SIDE } from './christmasBingoPrefab';

const PANEL = 'mainScene/prefabs/ActivityPrefab/christmas/christmasBingoPrefab';
const REWARDS = 'public/prefabs/getItems';

const player = (await useDemo()).player('tester', 1);
beforeAll(() => login());

test('the last field of a board fills its row and its column', async () => {
  await stage(PANEL, REWARDS);
  const { activityId, type } = ActivityHelper.getActivityInfoByType(ActivityType.bingo)!;
  const fields = Array.from({ length: SIDE * SIDE - 1 }, (_, field) => field);
  player.changeUser({ activityData: { [`${type}-${activityId}`]: { fields } } });
  const state = () => ActivityHelper.getActivityData(ActivityType.bingo, activityId)!;
  await vi.waitFor(() => expect(state().fields).toEqual(fields));
  const { node } = (
    await open(PANEL, 'Canvas', (page) => page.getComponent(christmasBingoPrefab)!.setActivityId(activityId))
  ).getComponent(christmasBingoPrefab)!;
  run(0.1);
  const full = () => Array.from({ length: 2 * SIDE }, (_, line) => node.findDescendant(`_full${line}`)!.active);
  expect(full()).toEqual([true, true, true, false, true, true, true, false]);

  const row = activityRows(activityId, 'eventBingoPuzzle')[0];
  const prize = row.line_reward[SIDE - 1];
  const [cost] = row.cost;
  const had = [cost, prize].map(({ id }) => Invoke.Bag.getPropertyCount(id));
  tap(node.findDescendant('_btnOpen')!);
  (await opened(REWARDS)).destroy();
  run(0.1);
  expect(full()).not.toContain(false);
  expect(node.findDescendant('_btnOpen')!.active).toBe(false);
  expect(Invoke.Bag.getPropertyCount(cost.id)).toBe(had[0] - cost.num);
  expect(Invoke.Bag.getPropertyCount(prize.id)).toBeGreaterThanOrEqual(had[1] + prize.num);
});
