/*
 * Checks that what a new server says about its other players fits together, and that progress made
 * by everybody still pays a player who stays away.
 */
import { expect, test, vi } from 'vitest';
import { ActivityType } from '@/timed/activityTypes';
import { answer } from '../../../args';
import { DIAMOND } from '../../../player';
import { routes, turnDay, World } from '../../../world';
import { RECOMMENDED } from '../../app/servers';

test('nobody is said to have got further on a new server than those who play there', () => {
  const player = new World().player('newcomer', RECOMMENDED);
  const ask = (type: ActivityType, more: object) =>
    answer(routes.get('game.activityHandler.handle')!, player, { type, args: { activityId: type * 10, ...more } });
  // Mode 4 lists those who beat the current opponent. With 30 as the strongest level, 1000 * (1 -
  // 30/31)² rounds to 1 for level 30, and higher levels give 0.
  const { userMap } = ask(ActivityType.eventOpenTrial, { mode: 4 }) as { userMap: Record<string, { level: number }> };
  expect(Object.values(userMap).map(({ level }) => level)).toEqual([30, 16, 9]);
  // For levels 30, 50 and 70.
  expect(ask(ActivityType.openServerLvUp, { id: 1, get: 1 })).toMatchObject({
    openServerLevelUpData: { 5: 1, 6: 0, 7: 0 },
  });
});

test('what all players reach together until the trial ends is also for those who left before', () => {
  vi.useFakeTimers({ now: Date.UTC(2026, 5, 1, 12), toFake: ['Date'] });
  const player = new World().player('newcomer');
  const gain = vi.spyOn(player, 'gain');
  vi.setSystemTime(Date.UTC(2026, 5, 15, 12));
  turnDay(player);
  vi.useRealTimers();
  // The diamonds of the first group's three quests. The slowest needs 10 and starts at 1 with one
  // more each day, so two weeks are enough.
  const diamonds = [50, 100, 150].map((num) => ({ id: DIAMOND, num }));
  expect(gain).toHaveBeenCalledWith(expect.arrayContaining(diamonds));
});
