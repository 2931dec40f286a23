import { afterEach, expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { DAY, HOUR } from '../../durations';
import { dayStart, refreshDay, weekday } from '../../refreshDay';
import { routes, turnDay, World } from '../../world';
import { guildOf } from './guild';

afterEach(() => void vi.useRealTimers());

test('one stage can be started each week, before its settlement, and begins with records of its own', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  const monday = dayStart(refreshDay() + 8 - weekday());
  const start = (at: number): string => {
    vi.setSystemTime(at);
    turnDay(player);
    try {
      answer(routes.get('game.adventureHandler.open')!, player, { id: 1 });
      return 'begun';
    } catch {
      return 'refused';
    }
  };
  const { adventureData } = guildOf(player);
  expect(Object.keys(adventureData!.battleRecordMap!)).not.toEqual([]);
  expect([start(monday - 7 * HOUR), start(monday), start(monday + DAY)]).toEqual(['refused', 'begun', 'refused']);
  const { battleRecordMap, boxRecordMap } = adventureData!;
  // The others have fought since, from the start upwards.
  const times = Object.values(battleRecordMap!).map(({ timeStamp }) => timeStamp);
  expect(times[0]).toBeGreaterThan(monday);
  expect(times).toEqual([...new Set(times)].sort((a, b) => a - b));
  expect(boxRecordMap).toEqual({});
  expect(start(monday + 14 * DAY - 6 * HOUR)).toBe('refused');
});
