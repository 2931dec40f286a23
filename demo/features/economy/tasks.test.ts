import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Deed, tell } from '../../deeds';
import type { Player } from '../../player';
import { turnDay, World } from '../../world';
import { areTasksDone, areTasksReceived, receiveTasks } from './tasks';

const [FIGHTS, DRAW, TEN_DRAWS, WEEKLY_FIGHTS] = [101, 105, 19_201, 201];
let player: Player;
const noonOf = (day: number): number => Date.UTC(2026, 5, day, 12);
const MONDAY = 1;
beforeEach(() => {
  vi.useFakeTimers({ now: noonOf(MONDAY), toFake: ['Date'] });
  player = new World().player('newcomer');
});
afterEach(() => void vi.useRealTimers());

test('what a player does counts for all tasks that ask for it, and in activities', () => {
  tell(player, Deed.recruit, 9);
  expect(areTasksDone(player, [TEN_DRAWS])).toBe(false);
  tell(player, Deed.recruit);
  expect(areTasksDone(player, [DRAW, TEN_DRAWS])).toBe(true);
  const { activityData } = player.data.userData as { activityData?: Record<string, { taskMap: object }> };
  expect(activityData!['575-5750']!.taskMap).toMatchObject({ 1: { num: 10, bReceive: false } });
});

test('daily tasks can be done again the next day, weekly ones go on', () => {
  tell(player, Deed.campaignFight, 20);
  receiveTasks(player, [FIGHTS, WEEKLY_FIGHTS]);
  vi.setSystemTime(noonOf(MONDAY + 1));
  turnDay(player);
  expect([FIGHTS, WEEKLY_FIGHTS].map((id) => areTasksReceived(player, [id]))).toEqual([false, true]);
});
