/*
 * Plays the banner on a test stage and follows it through its timeline: old value, count, new
 * value, removal. `show` waits for the loaded prefab, then runs the first moment of it.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { LoaderManager } from '@/core/loader/LoaderManager';
import type { Node } from '@/engine';
import { run, stage } from '@/testing/stage';
import { CombatChange } from './CombatChange';

beforeEach(async () => {
  await stage('public/prefabs/CombatChange');
});

const banners = () => LoaderManager.getInstance().getNodeTop()!.children;

async function show(combatOld: number, combatNew: number): Promise<Node> {
  const before = banners().length;
  CombatChange.show({ combatOld, combatNew });
  // The older banner is still there at this point, so one more child means that the new one has
  // arrived.
  await vi.waitUntil(() => banners().length > before);
  run(0.05);
  return banners().at(-1)!;
}

const words = (banner: Node) =>
  ['_labCombat', '_labCombatAdd', '_labCombatSub']
    .map((name) => banner.findDescendant(name)!)
    .filter((node) => node.active)
    .map((node) => node.$Label.string);

it.each([
  [1000, 1250, '+250', 1125],
  [1250, 1000, '-250', 1125],
])('counts from %i to %i and goes', async (from, to, difference, halfWay) => {
  const banner = await show(from, to);
  run(0.1);
  expect(words(banner)).toEqual([`${from}`, difference]);
  run(0.45);
  // A precision of -2 allows a difference below 50, about 0.12 seconds of this count.
  expect(Number(words(banner)[0])).toBeCloseTo(halfWay, -2);
  run(0.4);
  expect(words(banner)[0]).toBe(`${to}`);
  // Past the fade out, which ends 2.2 seconds after `play`.
  run(1.4);
  expect(banner.isValid).toBe(false);
});

it('gives way to a newer one', async () => {
  const first = await show(10, 20);
  const second = await show(20, 30);
  expect([first.isValid, second.isValid]).toEqual([false, true]);
});
