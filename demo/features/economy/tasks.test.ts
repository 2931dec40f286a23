import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Player } from '../../player';
import { turnDay, World } from '../../world';
import { Daily } from './taskScreen';
import { areTasksDone, areTasksReceived, countOn, receiveTasks } from './tasks';

const [TEN_DRAWS, WEEKLY_FIGHTS] = [19_201, 201];
let player: Player;
const noonOf = (day: number): number => Date.UTC(2026, 5, day, 12);
const MONDAY = 1;
beforeEach(() => {
  vi.useFakeTimers({ now: noonOf(MONDAY), toFake: ['Date'] });
  player = new World().player('newcomer');
});
afterEach(() => void vi.useRealTimers());

test('what a player does counts for all tasks that ask for it, and in activities', () => {
  countOn(player, Daily.recruit, 9);
  expect(areTasksDone(player, [TEN_DRAWS])).toBe(false);
  countOn(player, Daily.recruit);
  expect(areTasksDone(player, [Daily.recruit, TEN_DRAWS])).toBe(true);
  const { activityData } = player.data.userData as { activityData?: Record<string, { taskMap: object }> };
  expect(activityData!['575-5750']!.taskMap).toEqual({ 1: { num: 10, bReceive: false } });
});

test('daily tasks can be done again the next day, weekly ones go on', () => {
  countOn(player, Daily.fight, 20);
  receiveTasks(player, [Daily.fight, WEEKLY_FIGHTS]);
  vi.setSystemTime(noonOf(MONDAY + 1));
  turnDay(player);
  expect([Daily.fight, WEEKLY_FIGHTS].map((id) => areTasksReceived(player, [id]))).toEqual([false, true]);
});
