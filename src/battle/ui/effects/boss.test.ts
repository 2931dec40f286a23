/*
 * Checks the arithmetic of both kinds of boss bars without any nodes: stacked hit points, and
 * damage on its way through tiers, above all at the exact borders.
 */
import { expect, test } from 'vitest';
import { stackedHp } from './battleBossHp';
import { tierProgress } from './bossDamage';

test.each([
  [2500, 3000, { count: 3, share: 0.5 }],
  [2000, 3000, { count: 2, share: 1 }],
  [1000, 3000, { count: 1, share: 1 }],
  [0, 3000, { count: 0, share: 0 }],
  // Doesn't divide without a rest.
  [672122, 672122, { count: 3, share: 1 }],
])('%i of %i hit points in three bars', (hp, hpMax, shown) => {
  expect(stackedHp(hp, hpMax, 3)).toEqual(shown);
});

test('damage at the end of a tier shows the next one, or the full one', () => {
  const limits = [1000, 3000, 6000];
  // Lists tier, share and reached, in the order in which `tierProgress` writes them into its
  // result.
  const at = (damage: number, staysFull?: boolean) => Object.values(tierProgress(limits, damage, staysFull));
  expect([at(1000), at(2000), at(9000)]).toEqual([
    [1, 0, 1],
    [1, 0.5, 1],
    [2, 1, 3],
  ]);
  expect([at(1000, true), at(4000, true), at(7000, true)]).toEqual([
    [0, 1, 1],
    [2, 1 / 3, 2],
    [2, 1, 3],
  ]);
});
