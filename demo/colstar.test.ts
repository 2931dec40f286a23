import { sumBy, uniq } from 'es-toolkit';
import { afterEach, expect, test, vi } from 'vitest';
import { hourlyScore } from './colstar';
import type { Player } from './player';
import { enter, turnDay, World } from './world';

test.each([1, 2, 3, 5, 6])(
  'each server fights for one camp in the star-map war, also for players from server %i',
  (id) => {
    const { matchDataMap = {} } = new World().player('newcomer', id).data.colstarData.mapDataMap!;
    const servers = Object.values(matchDataMap).flatMap(({ gameIds }) => gameIds);
    expect(servers).toEqual(uniq(servers));
  },
);

afterEach(() => void vi.useRealTimers());

const scoresOf = ({ data }: Player): number[] =>
  Object.values(data.colstarData.mapDataMap!.campScoreMap!).map(({ score }) => score);

test('camps have no more scores than a young month can have brought', () => {
  const scoresAt = (time: string) => {
    vi.useFakeTimers({ now: Date.parse(time), toFake: ['Date'] });
    return scoresOf(new World().player('newcomer'));
  };
  expect(scoresAt('2026-07-01T05:30+08:00')).toEqual([0, 0, 0, 0]);
  expect(scoresAt('2026-07-01T07:30+08:00')).toEqual([280, 320, 280, 280]);
  expect(scoresAt('2026-07-31T07:30+08:00')).toEqual([8_400, 9_100, 3_200, 2_700]);
});

test('who comes back in the next month finds no hour counted twice, and those who have won at the wheel', () => {
  vi.useFakeTimers({ now: Date.parse('2026-06-30T12:00+08:00'), toFake: ['Date'] });
  const player = new World().player('demo');
  enter(player);
  const winners = structuredClone(player.data.colstarData.lotteryRewardMap);
  vi.setSystemTime(Date.parse('2026-07-01T07:30+08:00'));
  turnDay(player);
  enter(player);
  expect(scoresOf(player)).toEqual([280, 320, 280, 280]);
  expect(player.data.colstarData.lotteryRewardMap).toEqual(winners);
});

test('whoever was away for days finds the scores of every hour, and a day of rewards', () => {
  vi.useFakeTimers({ now: Date.parse('2026-06-10T12:00+08:00'), toFake: ['Date'] });
  const player = new World().player('demo');
  enter(player);
  const before = scoresOf(player);
  vi.setSystemTime(Date.parse('2026-06-13T12:00+08:00'));
  enter(player);
  const { strongPointMap = {} } = player.data.colstarData.mapDataMap!;
  const hourly = Object.keys(player.data.colstarData.mapDataMap!.campScoreMap!).map((camp) =>
    sumBy(Object.entries(strongPointMap), ([id, { campId }]) =>
      campId === Number(camp) ? hourlyScore(Number(id)) : 0,
    ),
  );
  expect(scoresOf(player)).toEqual(before.map((score, i) => score + 72 * hourly[i]));
  const kept = Object.values(strongPointMap).flatMap(({ rewardDataMap = {} }) => Object.values(rewardDataMap));
  expect(uniq(kept.map((hours) => Object.keys(hours).length))).toEqual([24]);
});
