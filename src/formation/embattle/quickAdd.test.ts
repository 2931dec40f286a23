/*
 * Pins down whom pickHeroes() chooses, by unit number and in the order of the result. Combat falls
 * from 100 by one with each entry of the table, so the expected lists can be worked out by hand.
 * The tests go through pick(), which opens a new line-up with the given limits before it asks.
 */
import { beforeEach, expect, it } from 'vitest';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import { ownUnits } from '@/testing/units';
import { CurEmbattleMgr as Cur } from '../CurEmbattleMgr';
import type { EmbattleParam } from '../EmbattleParam';
import { pickHeroes } from './quickAdd';

/** [id, race, job], the strongest first; unit 4 is in the bag twice. */
const UNITS = [
  [1, 1, 1],
  [2, 1, 2],
  [3, 1, 4],
  [4, 2, 1],
  [4, 2, 1],
  [5, 3, 2],
  [6, 3, 1],
  [7, 2, 4],
];

function pick(param: Partial<EmbattleParam> = {}, kept?: number): number[] {
  Cur.initEmbattleInfo({ battleScene: BATTLE_SCENE.PVE_PLANE, ...param }, () => {});
  return pickHeroes(kept).map(({ id }) => id);
}

beforeEach(() => {
  const heroes = UNITS.map(([id, race, job]) => ({ id, race, job, head: '', spineBones: '', model_scale: 1, star: 1 }));
  const friendHelp = [{ id: 'crackDash', value: [3] }];
  useTables({ hero: heroes, friendHelp });
  Invoke.userData.clearUserInfo();
  // Opening a line-up does not empty this map: a test below fills it before pick() and still finds
  // unit 1 left out. Without this line the test after it would miss unit 1 too.
  Cur.clearEmbattleHeroIdMap();
  ownUnits(Object.fromEntries(UNITS.map(([id], i) => [`h_${i}`, { id, combat: 100 - i }])));
});

// In the third case unit 1 is stronger but has the capped job 1, so unit 2 is taken. In the
// fourth, units 1 and 4 fill races 1 and 2, which leaves 5 and 6 of race 3.
it.each<[string, Partial<EmbattleParam>, number[]]>([
  ['the strongest, and each unit once; job 4 stands in front', {}, [3, 1, 2, 4, 5]],
  ['first those whom the scene asks for', { race_limit: [3, 2], heroCount_limit: 3 }, [5, 6, 1]],
  [
    'of a wanted race those who leave scarce places free',
    { race_priority: [1, 1], job_max_priority: [1, 1], heroCount_limit: 1 },
    [2],
  ],
  ['no more of a race than its cap', { race_max_priority: [1, 1, 2, 1], heroCount_limit: 4 }, [1, 4, 5, 6]],
])('takes %s', (_, param, expected) => {
  expect(pick(param)).toEqual(expected);
});

it('leaves out who stands in another queue, and keeps to the limit with those who stay', () => {
  // Three of five places are kept, so two are free: 2 and 3 get them, and 3 moves ahead for its
  // job 4.
  Cur.addHeroEmbattleHeroIdMap(1);
  expect(pick({}, 3)).toEqual([3, 2]);
});

it("takes one friend's unit at most, and none beyond the day's battles", () => {
  const rented = (id: number) => ({
    userId: id,
    heroIdAlias: 'x',
    heroId: id,
    level: 1,
    syncLevel: 0,
    star: 1,
    combat: 900,
  });
  const rentHeroMap = { 6: { x: rented(6) }, 7: { x: rented(7) } };
  Invoke.userData.setUserInfo({ friendHelpData: { rentHeroMap, pveRentCount: { 13: 2 } } });
  // Both rented units have combat 900, but once 6 is picked the second rented one is refused, and
  // the player's own unit 1 follows.
  expect(pick({ heroCount_limit: 2 })).toEqual([6, 1]);
  Invoke.userData.setUserInfo({ friendHelpData: { pveRentCount: { 13: 3 } } });
  expect(pick({ heroCount_limit: 2 })).toEqual([1, 2]);
});
