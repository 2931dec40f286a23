import { afterEach, expect, test, vi } from 'vitest';
import { RankType } from '@/rankings/rankTypes';
import { answer } from '../../args';
import { standing } from '../../duel';
import { Refusal } from '../../feature';
import { GOLD } from '../../player';
import { routes, turnDay, World } from '../../world';

afterEach(() => void vi.useRealTimers());

/** On a Sunday evening both are over, and nobody has fought in the next ones yet when Monday has just begun. */
test.each(['arenaLevelHandler', 'pveEliteHandler'])('the matches of %s stay until there are new ones', (handler) => {
  vi.useFakeTimers({ now: Date.parse('2026-06-07T23:30+08:00'), toFake: ['Date'] });
  const player = new World().player('demo');
  const list = () =>
    answer(routes.get(`game.${handler}.getMatchList`)!, player, {}) as { matchDataArr: { bWin: boolean }[] };
  const { matchDataArr } = list();
  expect(matchDataArr.length).toBeGreaterThan(0);
  vi.setSystemTime(Date.parse('2026-06-08T05:05+08:00'));
  turnDay(player);
  expect(list()).toEqual({ matchDataArr });
});

test('glory coins are sold fifty at a time, as often as somebody wants them', () => {
  const player = new World().player('demo');
  const buy = (count: number) => () => answer(routes.get('game.arenaLevelHandler.buyCoin')!, player, { count });
  expect(buy(51)).toThrow(Refusal);
  for (const again of [buy(50), buy(50)]) expect(again).not.toThrow();
});

test('who has lost in the duel is cheered no more, and nobody is once the last battle has begun', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  const goTo = (round: number, status: number): void => {
    do vi.setSystemTime(standing().endTime);
    while (standing().round !== round || standing().status !== status);
    turnDay(player);
  };
  const ask = (what: string, body: object) =>
    answer(routes.get(`game.arenaLevelHandler.${what}`)!, player, { ...body });
  const listed = () => Object.keys((ask('getEncourageList', {}) as { encourageUserMap: object }).encourageUserMap);
  goTo(1, 1);
  const all = listed();
  expect(all).toHaveLength(8);
  goTo(3, 1);
  const left = listed();
  expect(left.length).toBeLessThanOrEqual(4);
  const lost = all.find((userId) => !left.includes(userId));
  const gold = player.count(GOLD);
  expect(() => ask('encourage', { encourageUserId: Number(lost), type: 1 })).toThrow(Refusal);
  goTo(3, 3);
  expect([listed(), player.count(GOLD)]).toEqual([[], gold]);
});

test('a championship pays what both of its rankings promise', () => {
  vi.useFakeTimers({ now: Date.parse('2026-06-09T23:30+08:00'), toFake: ['Date'] });
  const player = new World().player('demo');
  const placeIn = (type: RankType) =>
    (answer(routes.get('game.rankHandler.getRankList')!, player, { type }) as { rank: number }).rank;
  const places = [placeIn(RankType.championship), placeIn(RankType.championshipCross)];
  vi.setSystemTime(Date.parse('2026-06-10T05:05+08:00'));
  turnDay(player);
  const mails = player.data.mails.map(({ params }) => params);
  expect(mails).toEqual(
    expect.arrayContaining([
      ['elite_local', places[0]],
      ['elite_cross', places[1]],
    ]),
  );
  const told = answer(routes.get('game.pveEliteHandler.getLastMatchResult')!, player, {});
  expect(told).toMatchObject({ rank: places[1] });
});

test('who takes part in a championship is decided when it begins', () => {
  vi.useFakeTimers({ now: Date.parse('2026-06-09T12:00+08:00'), toFake: ['Date'] });
  const player = new World().player('demo');
  const ask = (route: string) => answer(routes.get(`game.pveEliteHandler.${route}`)!, player, {});
  // The race begins anew between the two.
  vi.setSystemTime(Date.parse('2026-06-12T04:30+08:00'));
  turnDay(player);
  expect(ask('getLobbyInfo')).not.toMatchObject({ pvpRank: 0 });
  vi.setSystemTime(Date.parse('2026-06-12T05:05+08:00'));
  turnDay(player);
  vi.setSystemTime(Date.parse('2026-06-12T20:31+08:00'));
  expect(ask('getLobbyInfo')).toMatchObject({ pvpRank: 0 });
  expect(ask('getLastMatchResult')).toMatchObject({ matchCount: 0 });
});
