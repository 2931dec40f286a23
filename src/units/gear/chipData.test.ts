import { beforeEach, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import '@/core/ConfigManager';
import '@/bag/bagData';
import './chipData';
import type { ChipRecord } from './chipData';

const chip = (idAlias: string, id: number, more: Partial<ChipRecord> = {}): ChipRecord => {
  return { idAlias, id, num: 1, isWear: 0, lock: 0, combat: 1_000, ...more };
};
const keys = (chips: ChipRecord[]): string[] => chips.map(({ idAlias }) => idAlias);

beforeEach(() => {
  useTables({
    tactics_chip: [
      { id: 9, quality: 3, type: 1 },
      { id: 10, quality: 3, type: 1 },
      { id: 11, quality: 5, type: 2 },
    ],
    tactics_chip_skill: [
      { skill: 1, score: 120.6, ability_type: 2 },
      { skill: 2, score: 30.7, ability_type: 1 },
    ],
  });
  const chips = [
    chip('ten', 10),
    chip('nine', 9),
    chip('skilled', 10, { skill: [1, 2] }),
    chip('worn', 10, { isWear: 1, combat: 9_000 }),
    chip('locked', 9, { lock: 1, combat: 900 }),
    chip('core', 11),
  ];
  Invoke.bagData.getBagData().chipMap = Object.fromEntries(chips.map((one) => [one.idAlias, one]));
});

test('free chips come with the combat of their skills, the stored ones keep theirs', () => {
  for (const _ of [1, 2]) {
    const free = Invoke.chipData.getUnUseChipData();
    expect(keys(free)).toEqual(['skilled', 'core', 'nine', 'ten', 'locked']);
    expect(free[0].combat).toBe(1_151);
  }
});

test('only free, unlocked chips of the kind that is put together are materials', () => {
  expect(keys(Invoke.chipData.getUnUseChipData1())).toEqual(['ten', 'skilled', 'nine']);
  expect(keys(Invoke.chipData.getUnUseChipData2())).toEqual(['nine', 'ten', 'skilled']);
});
