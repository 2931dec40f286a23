/*
 * Checks that the battle lists agree with the scores and ranks they are said to have led to. The
 * list tests share one player and ask the routes as a client would; the season and race tests make
 * players of their own, as they move the clock or change the team.
 */
import { expect, test, vi } from 'vitest';
import type { PvpBattleRecord } from '@/modes/records/PvpBattleRecord';
import { answer } from '../args';
import { routes, turnDay, World } from '../world';

const player = new World().player('demo');
const { userArenaData, userArena3TeamData, pvpQualifyingData } = player.data.userData;
const ask = <T>(route: string, body = {}, by = player): T => answer(routes.get(`game.${route}`)!, by, body) as T;

test.each([
  ['arenaHandler', 'integral2', () => userArenaData.exp],
  ['arena3TeamHandler', 'integral2', () => userArena3TeamData.exp],
  ['pvpQualifyingHandler', 'rank', () => pvpQualifyingData.rank],
  ['pvpIngHandler', 'rank', () => ask<{ myCrossRank: number }>('pvpIngHandler.getMyData').myCrossRank],
] as const)('what was fought before led to where the player stands: %s', (handler, score, now) => {
  const { list } = ask<{ list: PvpBattleRecord[] }>(`${handler}.getBattleList`);
  expect(list).toHaveLength(5);
  // Puts the player's side first, whether he attacked or was attacked, so that `battles[0][0]` is
  // his side of the latest battle.
  const battles = list.map(({ atkUserInfo, defUserInfo }) => {
    const isAttack = atkUserInfo.userId === player.userId;
    return isAttack ? [atkUserInfo, defUserInfo] : [defUserInfo, atkUserInfo];
  });
  expect(battles[0][0][score]).toBe(now());
  for (const [i, [own, other]] of battles.entries()) {
    if (score === 'rank') expect(other.rank).not.toBe(own.rank);
    // The one before it.
    const before = battles[i + 1]?.[0];
    // The list runs from the latest battle back: 1000 points after a gain of 12 need 988 in the
    // next entry. The last entry has none to compare with.
    if (before && score === 'integral2') expect(own.integral2! - own.changeIntegral!).toBe(before.integral2);
  }
});

test('what was fought in the last season of an arena led to where the player stood in it', () => {
  const scores = (season: number) => {
    const veteran = new World().player('demo');
    // Only `Date` is faked, and after the world was made, so the player is taken 28 days on per
    // season. Season 0 passes through the same steps and serves as the yardstick.
    vi.useFakeTimers({ now: Date.now() + season * 28 * 86_400_000, toFake: ['Date'] });
    turnDay(veteran);
    const { list } = ask<{ list: PvpBattleRecord[] }>('arenaHandler.getBattleList', {}, veteran);
    vi.useRealTimers();
    return list.map(({ atkUserInfo }) => atkUserInfo.integral2);
  };
  expect(scores(1)).toEqual(scores(0));
});

test('whoever has no points in the race loses none', () => {
  const beginner = new World().player('newcomer');
  const alone = { formationId: 1, heroIdAliasList: [Object.keys(beginner.data.bagData.heroMap)[0]] };
  beginner.changeUser({ commonCountData: { atkAndDefMap: { '3-1': [alone] } } });
  // The strongest of those who can be met.
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0);
  const { userArr } = ask<{ userArr: [{ userId: number }] }>('pvpIngHandler.matching', { bRefresh: false }, beginner);
  // Chance is given back before the challenge, so the fixed 0 decides the matching alone.
  chance.mockRestore();
  const [{ userId }] = userArr;
  expect(ask('pvpIngHandler.challengeAndSettlement', { userId }, beginner)).toMatchObject({
    bWin: false,
    pvpPointsInfo: { userData1: { integral: 0, modifyIntegral: 0 }, userData2: { modifyIntegral: 9 } },
  });
});
