/*
 * Checks by worked numbers how attribute maps are summed, scored and converted, calling the rules
 * through `Invoke.Card`. The table of four weights is set up once, and the expected scores follow
 * from it.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import './CardManager';

const { Card } = Invoke;

beforeAll(() =>
  useTables({
    attrConfigBase: [
      { name: 'hp_max', scoreEquip: 0.2 },
      { name: 'atk', scoreEquip: 2 },
      { name: 'crit', scoreEquip: 1 },
      { name: 'crit_damage', scoreEquip: 1 },
    ],
  }),
);

type Maps = Record<string, number>;

describe('mergeAttrAdded', () => {
  // In the fourth case 100 becomes 150 by `atkPer`, then 165 by `atk_per` and 166 by `add_atk`;
  // another order would give another sum.
  test.each<[string, Maps[], Maps]>([
    ['percentages of the whole sum, then additions', [{ atk: 100, atkPer: 0.1 }, { addAtk: 5 }], { atk: 115 }],
    ['percentages of one map raise the others', [{ hpMax: 200 }, { hpMaxPer: 0.1 }, { hpMax: 100 }], { hpMax: 330 }],
    ['no point is lost to fractions', [{ atk: 300, atkPer: 0.03 }, { atkPer: 0.04 }], { atk: 321 }],
    [
      'table keys are applied after those of units',
      [{ atk: 100, atkPer: 0.5, atk_per: 0.1, add_atk: 1 }],
      { atk: 166 },
    ],
    ['only with its own form of the key', [{ hp_max: 100, hpMaxPer: 1, hp_max_per: 0.1 }], { hp_max: 110 }],
  ])('%s', (_, maps, result) => {
    const merged = Card.mergeAttrAdded(...maps);
    // Keys that aren't listed are ignored here, such as the `hpMax: 0` that `hpMaxPer: 1` leaves
    // when only `hp_max` has an amount.
    expect(merged).toMatchObject({ ...result, atkPer: 0, defPer: 0, speedPer: 0, hpMaxPer: 0, addAtk: 0 });
    // Finds a leftover under the table's form too, such as `atk_per`, which the match above would
    // let pass.
    expect(Object.keys(merged).filter((key) => /per|add/i.test(key) && merged[key])).toEqual([]);
  });
});

test.each([
  ['rates count by ten-thousandths', { atk: 10, crit: 0.0007 }, [], 27],
  ['keys without a weight count nothing', { speed: 100 }, [], 0],
  ['what everybody has of critical damage', { critDamage: 1.5 }, [true], 0],
  ['above it', { critDamage: 1.57 }, [true], 700],
  ['in the units of tables', { hp_max: 11, crit: 7, crit_damage: 15_001 }, [true, true], 10],
] as const)('getAttrCombat: %s', (_, attributes, flags, score) => {
  // The flags are `lessCritOfAll` and `inTableUnits`. A `critDamage` of 1.57 is 15,700 less
  // 15,000, so 700; the last case is 11 × 0.2 + 7 + 1 = 10.2, rounded down to 10.
  expect(Card.getAttrCombat(attributes, ...flags)).toBe(score);
});

test('rates become fractions, amounts stay', () => {
  const table = { hp_max: 5, add_atk: 3, atk_per: 500, crit: 1 };
  expect(Card.getPropertyAddThousand(table)).toEqual({ hp_max: 5, add_atk: 3, atk_per: 0.05, crit: 0.0001 });
  // Both forms of a key end in one: `hp_max` 5 and `hpMax` 2 make 7.
  expect(Card.toUnitAttr({ ...table, hpMax: 2 })).toEqual({ hpMax: 7, addAtk: 3, atkPer: 0.05, crit: 0.0001 });
});
