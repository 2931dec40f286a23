import { afterEach, expect, test, vi } from 'vitest';
import { RankType } from '@/rankings/rankTypes';
import { answer } from '../../args';
import { standing } from '../../duel';
import { DAY, HOUR, MINUTE } from '../../durations';
import { Refusal } from '../../feature';
import { GOLD } from '../../player';
import { dayStart, midnight, refreshDay, weekday } from '../../refreshDay';
import { routes, turnDay, World } from '../../world';
import { RECOMMENDED } from '../app/servers';
import elite, { FIRST_CUP } from './elite';

afterEach(() => void vi.useRealTimers());

/** By the server's clock, on the days after its first: from then on championships begin in the evening. */
const at = (day: number, hour: number, minute: number): number =>
  midnight(FIRST_CUP) + (1 + day) * DAY + hour * HOUR + minute * MINUTE;
const MONDAY = dayStart(refreshDay() + 8 - weekday());

test.each([
  ['arenaLevelHandler', MONDAY - MINUTE, MONDAY + MINUTE],
  ['pveEliteHandler', at(0, 23, 30), at(1, 5, 5)],
])('the matches of %s stay until there are new ones', (handler, evening, morning) => {
  vi.useFakeTimers({ now: evening, toFake: ['Date'] });
  const player = new World().player('demo');
  const list = () =>
    answer(routes.get(`game.${handler}.getMatchList`)!, player, {}) as { matchDataArr: { bWin: boolean }[] };
  const { matchDataArr } = list();
  expect(matchDataArr.length).toBeGreaterThan(0);
  vi.setSystemTime(morning);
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

test('a palace has members, also if nobody of its server has won anything', () => {
  vi.useFakeTimers({ now: MONDAY - MINUTE, toFake: ['Date'] });
  const player = new World().player('newcomer', RECOMMENDED);
  vi.setSystemTime(MONDAY + MINUTE);
  turnDay(player);
  expect(Object.keys(player.data.arenaLevelData.palaceUserMap![RECOMMENDED])).toHaveLength(5);
});

test('once the first championship is over all others begin in the evening', () => {
  vi.useFakeTimers({ now: at(1, 5, 5), toFake: ['Date'] });
  const { value } = elite.tables!.pveEliteConfig.find(({ id }) => id === 'pveElite_dayTime')!;
  expect(new Set((value as number[][]).map(([, hour]) => hour))).toEqual(new Set([20]));
});

test('a championship pays what both of its rankings promise', () => {
  vi.useFakeTimers({ now: at(0, 23, 30), toFake: ['Date'] });
  const player = new World().player('demo');
  const placeIn = (type: RankType) =>
    (answer(routes.get('game.rankHandler.getRankList')!, player, { type }) as { rank: number }).rank;
  const places = [placeIn(RankType.championship), placeIn(RankType.championshipCross)];
  vi.setSystemTime(at(1, 5, 5));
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

test('a championship pays its places also to those who come after the next one', () => {
  vi.useFakeTimers({ now: at(0, 21, 0), toFake: ['Date'] });
  const player = new World().player('demo');
  vi.setSystemTime(at(3, 21, 0));
  turnDay(player);
  const { rank } = answer(routes.get('game.pveEliteHandler.getLastMatchResult')!, player, {}) as { rank: number };
  player.data.mails = [];
  // He isn't in the next one.
  player.changeUser({ level: 39 });
  vi.setSystemTime(at(4, 21, 0));
  turnDay(player);
  expect(player.data.mails.map(({ params }) => params)).toContainEqual(['elite_cross', rank]);
});

test('who takes part in a championship is decided when it begins', () => {
  vi.useFakeTimers({ now: at(3, 19, 30), toFake: ['Date'] });
  const player = new World().player('demo');
  const ask = (route: string) => answer(routes.get(`game.pveEliteHandler.${route}`)!, player, {});
  player.changeUser({ level: 39 });
  ask('getLobbyInfo');
  player.changeUser({ level: 40 });
  vi.setSystemTime(at(3, 20, 31));
  expect(ask('getLastMatchResult')).not.toMatchObject({ matchCount: 0 });
});

test('with a new season of the points race nobody loses the points that all others keep', () => {
  vi.useFakeTimers({ now: at(0, 12, 0), toFake: ['Date'] });
  const player = new World().player('demo');
  const ask = () => answer(routes.get('game.pvpIngHandler.getMyData')!, player, {}) as { myIntegral: number };
  const { pvpIngData } = player.data.userData;
  const before = ask().myIntegral;
  // Nobody dares to attack.
  player.changeUser({ combat: 10_000_000 });
  vi.setSystemTime(at(4, 12, 0));
  turnDay(player);
  expect([ask().myIntegral, pvpIngData.quarterChallengeCount]).toEqual([before, 0]);
});
