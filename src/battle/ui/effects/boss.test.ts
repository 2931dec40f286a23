import { expect, test } from 'vitest';
import { stackedHp } from './battleBossHp';
import { tierProgress } from './bossDamage';

test.each([
  [2500, { count: 3, share: 0.5 }],
  [2000, { count: 2, share: 1 }],
  [1000, { count: 1, share: 1 }],
  [0, { count: 0, share: 0 }],
])('%i of 3000 hit points in three bars', (hp, shown) => {
  expect(stackedHp(hp, 3000, 3)).toEqual(shown);
});

test('damage at the end of a tier shows the next one, or the full one', () => {
  const limits = [1000, 3000, 6000];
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
