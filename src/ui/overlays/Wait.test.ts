import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { isCovered } from '@/engine/input/hit';
import { run, stage } from '@/testing/stage';
import { Wait } from './Wait';

const isBlocked = () => Wait.getWaitParent()!.active;
const isSpinning = () => Wait.getWaitParent()!.getChildByName('Wait')!.getChildByName('_nodes')!.activeInHierarchy;

beforeEach(async () => {
  await stage('public/prefabs/Wait');
  // The first wait brings the spinner, which then stays.
  const first = Wait.show('first');
  await vi.waitUntil(() => Wait.getWaitParent()!.children.length > 0);
  vi.useFakeTimers();
  run(0.1);
  Wait.hide(first);
});
afterEach(() => {
  Wait.reset();
  vi.useRealTimers();
});

it('keeps input blocked until the last entry is closed', () => {
  const ids = ['a', 'b', 'c'].map((tag) => Wait.show(tag)!);
  expect(ids).toEqual([ids[0], ids[0] + 1, ids[0] + 2]);
  Wait.hide(ids[0]);
  Wait.hide(ids[2]);
  expect(isBlocked()).toBe(true);
  Wait.hide(ids[1]);
  expect(isBlocked()).toBe(false);
});

it('closes entries that nobody closes, after 30 seconds if not told otherwise', () => {
  Wait.show('short', 4);
  Wait.show('long');
  run(29.9);
  expect(isBlocked()).toBe(true);
  run(0.2);
  expect(isBlocked()).toBe(false);
});

it('spins only for what takes longer than three seconds, and ends no typing beneath', () => {
  const slow = Wait.show('slow')!;
  run(2.9);
  expect(isSpinning()).toBe(false);
  run(1.2);
  expect([isSpinning(), isCovered(Wait.getWaitParent()!.parent!.getChildByName('_nodeTop')!)]).toEqual([true, false]);
  Wait.show('quick');
  Wait.delayHide(slow, 0.2);
  expect([isBlocked(), isSpinning()]).toEqual([true, false]);
  Wait.reset();
  expect(isBlocked()).toBe(false);
});
