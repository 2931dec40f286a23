import { expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import '@/units/data/heroData';
import { useTables } from '@/testing/tables';
import { friendHelpData } from '@/units/data/friendHelpData';
import type { HeroRecord } from '@/units/data/HeroRecord';

/** So many units of each of these stars; the later ones are weaker. */
function own(...groups: (readonly [count: number, star: number])[]): void {
  const stars = groups.flatMap(([count, star]) => Array.from({ length: count }, () => star));
  const units = stars.map((star, i) => ({ id: 20_401, star, level: 1, combat: 1_000 - i }) as HeroRecord);
  vi.spyOn(Invoke.heroData, 'getDatas').mockReturnValue(units);
}

test.each([
  [
    'six of many',
    [
      [5, 12],
      [10, 6],
    ],
    6,
  ],
  [
    'all masters',
    [
      [7, 12],
      [3, 6],
    ],
    7,
  ],
  ['a few', [[4, 12]], 4],
  ['none below six stars', [[9, 5]], 0],
] as const)('%s can be offered', (_, groups, count) => {
  own(...groups);
  expect(friendHelpData.getLeaseSelectHeroList()).toHaveLength(count);
});

test('units that are too strong for the player are not on offer', () => {
  own([1, 6]);
  useTables({ friendHelp: [{ id: 'strength', value: [50] }] });
  const units = [500, 501, 300].map((combat, i) => ({ userId: 1, heroIdAlias: `h_${i}`, heroId: 1, combat }));
  const offers = Object.fromEntries(units.map((unit) => [unit.heroIdAlias, unit]));
  Invoke.userData.getUserInfo().friendHelpData = { enableRentHeroMap: { 1: offers as never } };
  expect(friendHelpData.getMainHeroList().map(({ combat }) => combat)).toEqual([500, 300]);
});
