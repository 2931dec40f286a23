/*
 * Tries rankings, the weekly duel and the mails for places, partly through the client's routes and
 * partly by calling the modules. Where time matters only Date is faked, and moving it pays nothing
 * by itself: turnDay or goOn has to follow. Refresh days begin at 21:00 UTC, so the dates here lie
 * just before, at or after that hour.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import type { RankListResult } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { answer } from './args';
import { FIGHTING_TIME, liveMatch, ownRank, podium, WAVE } from './duel';
import { guildOf } from './features/guild/guild';
import { goOn, warOf } from './guildWar/war';
import { DIAMOND, GOLD } from './player';
import { placeIn, rankingOf, rankings } from './rankings';
import { routes, turnDay, World } from './world';

/**
 * A numeric enum also lists its names among its values; only the numbers are types.
 */
const types = Object.values(RankType).filter((type) => typeof type === 'number');

test('the server knows all rankings that the client asks for', () => {
  expect(types.filter((type) => !rankings.has(type))).toEqual([]);
});

test('whoever has done nothing has no place but by the first units', () => {
  const player = new World().player('newcomer');
  // Hides the imported function of that name on purpose of asking through the route; a rank of 0
  // means no place, so filter drops it.
  const placeIn = (type: RankType) =>
    (answer(routes.get('game.rankHandler.getRankList')!, player, { type }) as { rank: number }).rank;
  expect(types.filter(placeIn)).toEqual([RankType.race1, RankType.race3]);
});

test('the first fight against a boss of the guild counts, and its sweep pays', () => {
  const player = new World().player('demo');
  const bossId = 1;
  guildOf(player).guildBossMap!.bossId = bossId;
  const ask = (route: string, body = {}) => answer(routes.get(`game.${route}`)!, player, body);
  ask('guildHandler.battle', { bossId });
  ask('guildHandler.battleEnd', { uuid: '', mapId: `17_${bossId}` });
  const { integral } = ask('rankHandler.getRankList', { type: RankType.guildBoss, bossId }) as RankListResult;
  expect(integral).toBeGreaterThan(0);
  // Counted after the fight, so that only what the sweep brings can make the difference.
  const gold = player.count(GOLD);
  ask('guildHandler.sweep');
  expect(player.count(GOLD)).toBeGreaterThan(gold);
});

test('the ranking of the forgotten land names the last level that was won', () => {
  const player = new World().player('demo');
  // Standing at the first level of chapter 5 means that chapter 4 was the last one won: three
  // chapters before it at 30, and its ten levels, make 100.
  player.changeUser({ pveRiftData: { chapterId: 5, lev: 1, dunStarMap: { 4010: 1 } } });
  const ranking = answer(routes.get('game.rankHandler.getRankList')!, player, { type: RankType.forgottenLand });
  // Its chapters have ten levels, and count as thirty.
  expect((ranking as RankListResult).integral).toBe(3 * 30 + 10);
});

test('each week has a duel of its own, and last week’s best three stand until it is decided', () => {
  vi.useFakeTimers({ now: Date.UTC(2026, 5, 7, 12), toFake: ['Date'] });
  const player = new World().player('demo');
  const final = () => liveMatch(player, { round: 3, wave: 2 });
  const { userA, userB, winTeamId, battleUuid } = final();
  // From Sunday noon to Monday 01:00 UTC, past the turn of the week at 21:00. The old final was
  // read before this, because the same call now gives the new week's.
  vi.setSystemTime(Date.UTC(2026, 5, 8, 1));
  turnDay(player);
  expect(podium(player)[0].userId).toBe((winTeamId === 1 ? userA : userB)!.userId);
  expect(final().battleUuid).not.toBe(battleUuid);
  vi.useRealTimers();
});

test('the hall of the duel names the place that its ranking does, and that of the draw before the first match', () => {
  // Day 30 of May plus weekday 1 is Sunday the 31st, and at 21:00 UTC that day Monday's refresh
  // day begins; hour and minute are added from there.
  const [weekday, hour, minute] = FIGHTING_TIME;
  // Weeks begin at 21:00.
  const opening = Date.UTC(2026, 4, 30 + weekday, 21 + hour, minute);
  vi.useFakeTimers({ now: opening, toFake: ['Date'] });
  const player = new World().player('demo');
  const route = routes.get('game.arenaLevelHandler.getRank123')!;
  const rankAfter = (waves: number): number => {
    vi.setSystemTime(opening + waves * WAVE);
    return (answer(route, player, {}) as { rank: number }).rank;
  };
  expect(rankAfter(0)).toBe(ownRank(player));
  // The route is asked first, which moves the clock, so placeIn then reckons with the same moment.
  for (const waves of [1, 8]) expect(rankAfter(waves)).toBe(placeIn(RankType.duel, player));
  vi.useRealTimers();
});

test('what others do in a week they haven’t done when it begins', () => {
  const monday = Date.UTC(2026, 5, 7, 21);
  vi.useFakeTimers({ now: monday, toFake: ['Date'] });
  const player = new World().player('demo');
  // The leader's figure grows with the time passed: a seventh of 25,000,000 is 3,571,429, and half
  // is 12,500,000. At the start all figures are 0, which gives no place, so the list is empty and
  // its first entry undefined.
  const best = [0, 1, 3.5, 7].map((days) => {
    vi.setSystemTime(monday + days * 86_400_000);
    return rankingOf(rankings.get(RankType.fortress)!, player).rankList[0]?.integral;
  });
  expect(best).toEqual([undefined, 3_571_429, 12_500_000, 25_000_000]);
  vi.useRealTimers();
});

describe('places are paid by mail', () => {
  const EVENING = Date.UTC(2026, 5, 1, 20, 59);
  const DAY = 86_400_000;
  afterEach(() => void vi.useRealTimers());

  // Each number is the diamonds of one mail, oldest first. The start is a Monday, so 15 days later
  // two weeks have ended and arenaTop_local pays twice. Prizes with the same name and place share
  // a mail, hence 220 for a day and a season together.
  test.each([
    ['the next day', 'race_local', 1, [44]],
    ['for each day since the last visit, and with the season besides', 'race_local', 3, [44, 44, 220]],
    ['for the days of the next season, too', 'race_local', 9, [44, 44, 220, 44, 44, 44, 44, 44, 44]],
    ['for each week of a season, by the place on the server', 'arenaTop_local', 15, [370, 370]],
    ['for the duels to which the arena’s season leads', '5_pvpDuel2', 36, [600, 600, 600]],
  ])('%s', (_when, name, days, diamonds) => {
    vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
    const player = new World().player('demo');
    vi.setSystemTime(EVENING + days * DAY);
    turnDay(player);
    // A second call on the same day must not pay again.
    turnDay(player);
    const mails = player.data.mails.filter(({ params = [] }) => params[0] === name).reverse();
    expect(mails.map(({ reward }) => reward?.find(({ id }) => id === DIAMOND)?.num)).toEqual(diamonds);
  });

  test('on the morning after, also while the player is away', () => {
    vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
    const player = new World().player('demo');
    vi.setSystemTime(EVENING + 2 * DAY);
    turnDay(player);
    const mails = player.data.mails.filter(({ params = [] }) => params[0] === 'race_local');
    // One minute after EVENING the next day begins, and the mails bear that time although both are
    // written two days later; the newest comes first.
    expect(mails.map(({ createTime }) => createTime)).toEqual([EVENING + DAY + 60_000, EVENING + 60_000]);
  });

  test('with the season of the guild war, for the tier, the guild and its members', () => {
    const player = new World().player('demo');
    // The end is read from the war under way by the real clock, so the test depends on no fixed
    // date.
    vi.useFakeTimers({ now: warOf(player).season.end, toFake: ['Date'] });
    goOn(player);
    const paid = player.data.mails.map(({ params = [] }) => params[0]);
    // The others play by chance.
    const tier = expect.stringMatching(/^gvg_rank_\d$/);
    expect(paid).toEqual(expect.arrayContaining([tier, 'guildWar_guilds', 'guildWar_members']));
  });
});
