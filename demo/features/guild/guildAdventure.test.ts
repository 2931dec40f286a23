import { sumBy } from 'es-toolkit';
import { afterEach, expect, test, vi } from 'vitest';
import { RankType } from '@/rankings/rankTypes';
import { answer } from '../../args';
import { DAY, HOUR } from '../../durations';
import { rankings } from '../../rankings';
import { dayStart, refreshDay, weekday } from '../../refreshDay';
import { routes, turnDay, World } from '../../world';
import { change, guildOf } from './guild';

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

test('who joins a guild on a Sunday finds the next stage once it is paid for', () => {
  vi.useFakeTimers({ now: dayStart(refreshDay() + 7 - weekday()), toFake: ['Date'] });
  const player = new World().player('newcomer');
  answer(routes.get('game.guildHandler.applyGuild')!, player, { guildId: 1002 });
  const morale = [1, 2, 3, 4].map(() => {
    vi.setSystemTime(Date.now() + DAY);
    turnDay(player);
    return guildOf(player).adventureData!.moralePoint;
  });
  expect(morale).toEqual([60, 120, 180, 40]);
});

test('what the others do to the endless boss ends with the week, also for those who come later', () => {
  const monday = dayStart(refreshDay() + 8 - weekday());
  vi.useFakeTimers({ now: monday - DAY, toFake: ['Date'] });
  const player = new World().player('demo');
  change(player, { adventureData: { killBossTime: Date.now() } });
  const damageAt = (at: number) => {
    vi.setSystemTime(at);
    turnDay(player);
    return sumBy(rankings.get(RankType.adventureBoss)!.contestants(player, {}), ({ figure }) => figure);
  };
  const settled = damageAt(monday - 7 * HOUR);
  expect(settled).toBeGreaterThan(0);
  // Shares are rounded.
  expect(damageAt(monday + 2 * DAY) / settled).toBeCloseTo(1, 4);
});

test('the boss has a box for those who beat it, even just before the week is settled', () => {
  const player = new World().player('demo');
  const { adventureData } = guildOf(player);
  vi.useFakeTimers({ now: dayStart(refreshDay() + 8 - weekday()), toFake: ['Date'] });
  turnDay(player);
  answer(routes.get('game.adventureHandler.open')!, player, { id: 1 });
  const killBossTime = adventureData!.beginTime! + 7 * DAY - 8 * HOUR;
  change(player, { adventureData: { killBossTime, killMemberList: [player.userId] } });
  const { rewards } = answer(routes.get('game.adventureHandler.openTreasureBox')!, player, {}) as { rewards: object[] };
  expect(rewards).toHaveLength(1);
});
