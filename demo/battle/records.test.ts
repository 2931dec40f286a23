import { expect, test } from 'vitest';
import type { PvpBattleRecord } from '@/modes/records/PvpBattleRecord';
import { answer } from '../args';
import { routes, World } from '../world';

const player = new World().player('demo');
const { userArenaData, userArena3TeamData, pvpQualifyingData } = player.data.userData;
const ask = <T>(route: string): T => answer(routes.get(`game.${route}`)!, player, {}) as T;

test.each([
  ['arenaHandler', 'integral2', () => userArenaData.exp],
  ['arena3TeamHandler', 'integral2', () => userArena3TeamData.exp],
  ['pvpQualifyingHandler', 'rank', () => pvpQualifyingData.rank],
  ['pvpIngHandler', 'rank', () => ask<{ myCrossRank: number }>('pvpIngHandler.getMyData').myCrossRank],
] as const)('what was fought before led to where the player stands: %s', (handler, score, now) => {
  const { list } = ask<{ list: PvpBattleRecord[] }>(`${handler}.getBattleList`);
  expect(list).toHaveLength(5);
  const battles = list.map(({ atkUserInfo, defUserInfo }) => {
    const isAttack = atkUserInfo.userId === player.userId;
    return isAttack ? [atkUserInfo, defUserInfo] : [defUserInfo, atkUserInfo];
  });
  expect(battles[0][0][score]).toBe(now());
  for (const [i, [own, other]] of battles.entries()) {
    if (score === 'rank') expect(other.rank).not.toBe(own.rank);
    // The one before it.
    const before = battles[i + 1]?.[0];
    if (before && score === 'integral2') expect(own.integral2! - own.changeIntegral!).toBe(before.integral2);
  }
});
