import { expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import './ChipManager';

test('a count of chips that no row knows never succeeds, but has a price', () => {
  const cost = (num: number) => [{ id: 2, num }];
  useTables({
    tactics_chip_compound: [
      { chip_id: 7, cost_num: 2, rate: 2_500, other_expend: cost(20), award: cost(1) },
      { chip_id: 7, cost_num: 3, rate: 3_333, other_expend: cost(30), award: cost(2) },
    ],
  });
  const { Chip } = Invoke;
  expect([1, 2, '3'].map((count) => Chip.GetItemNeedMaterialsNum(7, count))).toEqual(['0%', '25%', '33.33%']);
  expect([1, 3].map((count) => Chip.GetItemOtherExpend(7, count))).toEqual([cost(20), cost(30)]);
});
