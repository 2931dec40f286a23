import { expect, test, vi } from 'vitest';
import type { RankListResult } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { reportOf } from '@/testing/report';
import { answer } from '../../args';
import { runBattle } from '../../battle/battles';
import { DAY } from '../../durations';
import { routes, turnDay, World } from '../../world';

const [WIN, LOSS] = [1, 2];

test.each([
  ['opens with the last point, which waits', 890, undefined, [WIN], { danLevel: 9, exp: 899 }, []],
  ['goes on after a defeat', 899, [true], [LOSS], { danLevel: 9, exp: 899 }, [true, false]],
  ['leads to the next dan', 899, [true], [LOSS, WIN], { danLevel: 10, exp: 923, safeExp: 10 }, undefined],
  ['is lost with the second defeat', 899, [], [LOSS, LOSS], { danLevel: 9, exp: 897 }, undefined],
  ['begins anew after that', 899, [false], [LOSS, WIN], { danLevel: 9, exp: 899 }, []],
  ['is not asked for within a dan', 790, undefined, [WIN], { danLevel: 9, exp: 814 }, undefined],
])('the series for the next dan %s', (_, exp, series, battles, standing, left) => {
  const player = new World().player('series');
  const inSeries = { bPromotionMatch: series !== undefined, battleRecordArr: series ?? [] };
  player.changeUser({ userArenaData: { exp, promotionMatch: inSeries } });
  for (const winTeamId of battles) {
    runBattle(player, { ...reportOf([{}], { mapId: '23' }), winTeamId });
    answer(routes.get('game.arenaHandler.challengeSettlement')!, player, { mapId: '23' });
  }
  const promotionMatch = { bPromotionMatch: left !== undefined, battleRecordArr: left ?? [] };
  expect(player.data.userData.userArenaData).toMatchObject({ ...standing, promotionMatch });
});

test('a season that is over is shown as it has ended', () => {
  vi.useFakeTimers({ now: Date.parse('2026-06-09T12:00+08:00'), toFake: ['Date'] });
  const player = new World().player('demo');
  const { id } = player.data.arenaData;
  const ranks = (seasonId: number) =>
    answer(routes.get('game.rankHandler.getRankList')!, player, {
      type: RankType.topArena,
      seasonId,
      arenaAreaIndex: player.data.arenaData.seasonRecord?.[seasonId]?.crossData?.areaIndex ?? 1,
    }) as RankListResult;
  const ended = ranks(id);
  expect(ended.rank).toBeGreaterThan(0);
  vi.setSystemTime(Date.parse('2026-06-29T12:00+08:00'));
  turnDay(player);
  expect(player.data.arenaData.id).toBe(id + 1);
  expect(ranks(id)).toEqual(ended);
  vi.useRealTimers();
});

test('an opponent who has cost a ticket can also be fought in the next season', () => {
  vi.useFakeTimers({ now: Date.parse('2026-06-09T12:00+08:00'), toFake: ['Date'] });
  const player = new World().player('demo');
  answer(routes.get('game.arenaHandler.matching')!, player, { mapId: '23', bSkip: false });
  const { matchUser } = player.data.userData.userArenaData;
  vi.setSystemTime(Date.parse('2026-06-29T12:00+08:00'));
  turnDay(player);
  expect(matchUser).toEqual({ userId: expect.any(Number), endTime: expect.any(Number) });
  expect(player.data.userData.userArenaData).toMatchObject({ danLevel: 1, matchUser });
  vi.useRealTimers();
});

test('a season ends with a week, whose places are still paid', () => {
  vi.useFakeTimers({ now: Date.parse('2026-06-10T12:00+08:00'), toFake: ['Date'] });
  const player = new World().player('demo');
  for (let day = 1; day < 21; day++) {
    vi.setSystemTime(Date.now() + DAY);
    turnDay(player);
  }
  vi.useRealTimers();
  const paid = player.data.mails.flatMap(({ params = [] }) => (params[0] === 'arenaTop_local' ? [params[1]] : []));
  expect(paid).toEqual([8, 8, 8]);
});
