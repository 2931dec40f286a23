import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import { equipPromoteHelper } from '@/units/gear/promote/equipPromoteHelper';
import type { EquipRecord } from './equipData';

/** Two pieces of suits, one plain chain of three, and one that has nothing but two values. */
const [GUN, ARMOUR, LIGHT, MEDIUM, HEAVY] = [1, 2, 11, 12, 13];

const kind = (id: number, more: object) => ({
  id,
  pos: 1,
  color: 3,
  star: 3,
  suit: '',
  next: '',
  exp: 0,
  upgrade_exp: 0,
  score: 500,
  skill_group: [],
  add_atk: 100,
  add_hp: '',
  add_def: '',
  atk_per: '',
  hp_max_per: '',
  ...more,
});
const gain = (add_atk: number, add_hp: number, add_def: number) => ({ add_atk, add_hp, add_def });

beforeAll(() =>
  useTables({
    itemEquip: [
      kind(GUN, { suit: 1, skill_group: [7, 1, 8, 1, 9, 1, 10, 1] }),
      kind(ARMOUR, { suit: 1, pos: 2, add_hp: 1000, hp_max_per: 300 }),
      kind(LIGHT, { next: MEDIUM }),
      kind(MEDIUM, { next: HEAVY, exp: 100 }),
      kind(HEAVY, { exp: 300 }),
    ],
    equip_upgrade: [
      { star: 0, lev: 3, need_exp: 50, ...gain(30, 300, 3) },
      { star: 1, lev: 4, need_exp: 100, ...gain(40, 400, 4) },
      { star: 1, lev: 5, need_exp: 200, ...gain(50, 500, 5) },
      { star: 1, lev: 6, need_exp: 300, ...gain(60, 600, 6) },
    ],
    equip_star: [{ lev: 2, ...gain(20, 200, 2) }],
    equip_reform: [
      { reformLv: 0, pos: 1, attrUp: 0 },
      { reformLv: 1, pos: 1, attrUp: 1_500 },
    ],
    equip_config: [
      {
        id: 1,
        equip_upgrade: [
          [21, 10],
          [22, 100],
        ],
      },
    ],
    equip_skill_group: [
      [7, 0],
      [8, 2],
      [9, 5],
      [10, 4],
    ].flatMap(([group, blessingLvLimit]) =>
      [1, 2].map((skill_lv) => {
        return { group, skill_id: group * 10 + skill_lv, skill_lv, pos: group === 9 ? [2] : [1], blessingLvLimit };
      }),
    ),
    equip_skill_score: [
      { id: 71, ability_type: 2, val: 40.5 },
      { id: 81, ability_type: 1, val: 60 },
    ],
  }),
);

beforeEach(() => Invoke.equipData.setDatas([]));

test.each<[string, Partial<EquipRecord>, Record<string, number>]>([
  // (100 + 30 + 20) × 1.15, which is a little less in fractions.
  ['its kind, strength, stars and reform', { id: GUN, strong: 3, star: 2, soulLev: 1 }, { addAtk: 172 }],
  ['no stars without a suit', { id: LIGHT, strong: 3, star: 2 }, { addAtk: 130 }],
  ['only what its place develops', { id: ARMOUR, strong: 3, star: 2 }, { addAtk: 100, addHp: 1500, addDef: 5 }],
])('a piece gives %s', (_, piece, expected) => {
  const given = Invoke.equipData.getEquipMainProperty(piece as EquipRecord);
  expect(Object.fromEntries(given.map(({ id, value }) => [id, value]))).toEqual(expected);
});

test('an owned piece counts as it is stored, a preview as it is told', () => {
  const stored = { idAlias: 'e', id: GUN, strong: 3, star: 0 } as EquipRecord;
  Invoke.equipData.addData(stored);
  const { equipData } = Invoke;
  expect(equipData.getEquipMainProperty({ ...stored, strong: 0 })[0].value).toBe(130);
  expect(equipData.getEquipMainProperty({ id: GUN, strong: 0, star: 0 })[0].value).toBe(100);
});

test('a text with three places gets all its parameters', () => {
  const one = [{ id: 'addAtk', value: 5 }];
  expect(Invoke.equipData.createBaseEquipAttr(one)).toEqual(['<LAN>add_atk</LAN>', '：5', '', '', '', '']);
  expect(Invoke.equipData.createBaseEquipAttr(one, [...one, ...one], false)).toHaveLength(6);
});

test('blessings open skill after skill, of the last three kinds that the piece can have', () => {
  const next = (level: number) => Invoke.equipData.getEquipPromoteNextBlessing(GUN, level)?.group;
  expect([0, 2, 4, 5].map(next)).toEqual([8, 10, 9, undefined]);
  expect(
    Invoke.equipData.getBlessSkillAttr(1).map(({ minSkill, maxSkill }) => [minSkill.skill_id, maxSkill.skill_id]),
  ).toEqual([
    [71, 72],
    [81, 82],
    [101, 102],
  ]);
});

test('skills add to the combat of a piece', () => {
  const piece = { id: GUN, skill: [71, 81, 99] };
  expect([Invoke.equipData.getDataByEquipData(piece), Invoke.equipData.getEquipByHeroComBat(piece)]).toEqual([600, 40]);
});

test('experience strengthens as far as the star goes', () => {
  const reached = (experience: number) => equipPromoteHelper.getCurrEquipStrongExpInfo(1, 3, experience);
  expect([99, 100, 299, 300, 600, 5000].map(reached)).toEqual([3, 4, 4, 5, 6, 6]);
});

test.each([
  ['names the next kind while there is too little', LIGHT, 60, [60, 100, MEDIUM]],
  ['passes on what is left', LIGHT, 150, [50, 300, MEDIUM]],
  ['shows the last kind with a full bar', LIGHT, 420, [320, 300, HEAVY]],
  ['also for the last one itself', HEAVY, 10, [310, 300, HEAVY]],
])('forging %s', (_, id, experience, expected) => {
  const { strongExp, nextStrongExp, equipItemId } = equipPromoteHelper.getCurrEquipExpInfo(id, experience);
  expect([strongExp, nextStrongExp, equipItemId]).toEqual(expected);
});
