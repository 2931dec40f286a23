/*
 * Runs a new player through faked days and checks how themes turn and how shared rewards are paid
 * at the end of a group.
 */
import { expect, test, vi } from 'vitest';
import { EXP } from '../../experience';
import { turnDay, World } from '../../world';

const DAY = 86_400_000;

test('the themes of the expedition follow one another, and begin anew after the last', () => {
  vi.useFakeTimers({ now: Date.UTC(2026, 5, 1, 12), toFake: ['Date'] });
  const player = new World().player('newcomer');
  const { expeditionThemeData: theme } = player.data;
  const orders = Array.from({ length: 8 }, () => {
    turnDay(player);
    // Read from the object taken at the start, so the test also relies on theme changes landing in
    // that same object.
    const { order } = theme;
    vi.setSystemTime(Date.now() + DAY);
    return order;
  });
  vi.useRealTimers();
  // The player starts on day 3 of a seven-day group, so the eight days are 3, 4, 5, 6, 0, 1, 2 and
  // 3.
  expect(orders).toEqual([2, 2, 3, 3, 1, 1, 2, 2]);
  expect([theme.taskMap, player.data.userData.expeditionThemeData.taskMap]).toEqual([{ 3: { progress: 3 * 350 } }, {}]);
});

test('what all players reach together on the last day of the themes is also for those who left before', () => {
  vi.useFakeTimers({ now: Date.UTC(2026, 5, 1, 12), toFake: ['Date'] });
  const player = new World().player('newcomer');
  // Lifts the player over the level that receiveTheme asks for; the spy comes afterwards and does
  // not see this gain.
  player.gain([{ id: EXP, num: 10_000_000 }]);
  const gain = vi.spyOn(player, 'gain');
  // Four days on is day 0 of the next group. The old one is completed with 3 * 350 + 3 * 350 =
  // 2100 draws, over the 2000 needed.
  vi.setSystemTime(Date.now() + 4 * DAY);
  turnDay(player);
  vi.useRealTimers();
  expect(gain).toHaveBeenCalledWith(expect.arrayContaining([{ id: 8893, num: 2 }]));
});
