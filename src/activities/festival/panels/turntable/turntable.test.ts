/*
 * Plays the wheel with three pools through its real panel, from the first tap to the third draw.
 * The points in the state serve as the count of draws, as they rise by 10 with each. The order
 * matters: the wheel draws only after a choice for every pool.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { activityTurntableHelper } from '@/activities/turntable/activityTurntableHelper';
import { tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { soActivityTurntablePrefab } from './soActivityTurntablePrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';
const PANEL = `${FOLDER}springOuting/soActivityTurntablePrefab`;
const CHOICE = `${FOLDER}turnCard/atcSelectPrefab`;
const SHOP = `${FOLDER}springFestival/sfActivityTurntableIShopPrefab`;
const REWARDS = 'public/prefabs/getItems';
const ACTIVITY = ActivityType.turnTable * 100 + ActivityTag.springOuting;

await useDemo();
beforeAll(() => login());

test('a wheel asks for all big rewards, then draws once for two taps', async () => {
  await stage(PANEL, CHOICE, REWARDS, SHOP);
  const wheel = await open(PANEL, 'Canvas', (node) =>
    node.getComponent(soActivityTurntablePrefab)!.setActivityId(ACTIVITY),
  );
  run(0.1);
  const drawn = () => activityTurntableHelper.getState(ACTIVITY).point! / 10;
  const before = drawn();
  // The first tap opens the choice instead of drawing.
  const draw = wheel.findDescendant('_wishOne')!;
  tap(draw);
  const choice = await opened(CHOICE);
  for (const pool of [1, 2, 3] as const) {
    run(0.1);
    tap(choice.findDescendant('_options')!.$ScrollViewE.getNodeItemByIndex(0)!.findDescendant('_qure')!);
    // Waits until the choice is in the state before turning to the next pool.
    await vi.waitFor(() => expect(activityTurntableHelper.getChosen(ACTIVITY, pool)).toBeDefined());
  }
  // After the last choice the popup is gone, and choosing alone has drawn nothing.
  expect([choice.isValid, drawn()]).toEqual([false, before]);
  run(0.5);
  tap(draw);
  // The second tap comes before the first draw is answered and must not count.
  tap(draw);
  await vi.waitFor(() => expect(drawn()).toBe(before + 1));
  // Without an animation.
  (await opened(REWARDS)).destroy();
  run(0.5);
  // Looked at again half a second later, to catch a second draw that comes late.
  expect(drawn()).toBe(before + 1);
  tap(draw);
  await vi.waitFor(() => expect(drawn()).toBe(before + 2));
});
