import { expect, it } from 'vitest';
import { useTables } from '@/testing/tables';
import './BagManager';
import { sortListByBagType } from './bagOrder';
import { BagType } from './itemKinds';

it.each([
  [
    'suits, then quality, then the stars of their kind, then the older',
    BagType.equip,
    [
      { id: 4, color: 4, suit: 'a', star: 2 },
      { id: 2, color: 4, suit: 'a', star: 1, equipStar: 9 },
      { id: 3, color: 4, suit: 'a', star: 1 },
      { id: 5, color: 6, equipStar: 2 },
      { id: 1, color: 6, equipStar: 1, star: 5 },
    ],
  ],
  [
    'what can be used, however plain',
    BagType.use,
    [
      { id: 3, color: 3, useType: 1 },
      { id: 1, color: 6 },
      { id: 2, color: 5 },
    ],
  ],
  [
    'the stronger chip',
    BagType.chip,
    [
      { id: 3, color: 5 },
      { id: 2, color: 4, combat: 9 },
      { id: 1, color: 4 },
    ],
  ],
])('puts first %s', (_, bagType, expected) => {
  useTables({
    item: expected.map(({ id, color, ...row }) => ({ useType: 0, ...row, id, color })),
    itemEquip: expected.map((row) => ({ suit: '', ...row })),
  });
  const list = expected.map((row) => ({ ...row, idAlias: `${row.id}`, num: 1 })).reverse();
  expect(sortListByBagType(list, bagType).map(({ id }) => id)).toEqual(expected.map(({ id }) => id));
});
