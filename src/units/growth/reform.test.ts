import { beforeAll, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import '@/units/data/CardManager';
import { useTables } from '@/testing/tables';
import { ownUnits } from '@/testing/units';
import { cardHelper } from '../data/cardHelper';

const TIERED = 2;
const tierOf = (lev: number): number => (lev <= 10 ? 1 : lev <= 20 ? 2 : 3);
const levels = Array.from({ length: 31 }, (_, lev) => lev);

beforeAll(() =>
  useTables({
    reform: [
      ...[5, 6].flatMap((group) =>
        levels.map((lev) => ({ group, type: TIERED, lev, lev_type: tierOf(lev), atk: lev, hp_max: '' })),
      ),
      ...[7, 8].flatMap((group) =>
        [0, 1, 2].map((lev) => ({ group, type: 1, lev, lev_type: group - 6, atk: lev * 5 })),
      ),
      // The same table names the groups of units.
      { id: 20401, group: 7 },
    ],
    reform_maxlev: [1, 2, 3].map((tier) => ({ type: TIERED, lev_type: tier, max_lev: tier * 10 })),
    reform_inlay: [
      { id: 1, type: 1, unlock: [1, 5], expend1: [1, 3, 1], expend2: '' },
      { id: 1, type: 2, unlock: [2, 30], expend1: '', expend2: [0, 3, 2] },
    ],
    hero: [1, 2].map((id) => ({ id, star: 3, race: id })),
    massProduceConfig: [],
    awaken_skill: [
      { id: 1, type: 1, lv_max: 3, need_item: [], preconditions: '' },
      { id: 2, type: 1, lv_max: 3, need_item: [], preconditions: '1,3,9,5,or' },
      { id: 3, type: 1, lv_max: 3, need_item: [], preconditions: '1,3,9,5' },
      { id: 9, type: 1, lv_max: 5, need_item: [{ id: 4, num: 1 }], preconditions: '' },
      { id: 1, type: 2, lv_max: 3, need_item: [], preconditions: '' },
    ],
  }),
);

const learn = (learnt: Record<number, number>): void => {
  const reformData = Object.entries(learnt).map(([group, level]) => [group, { groupId: Number(group), level }]);
  Invoke.userData.getUserInfo().reformData = Object.fromEntries(reformData);
};
const shown = (...args: Parameters<typeof cardHelper.GetHeroReformSkill>) =>
  cardHelper.GetHeroReformSkill(...args).map(({ group, lev }) => `${group}:${lev}`);

test('the levels of a group are counted in their tiers', () => {
  learn({ 5: 25 });
  expect([0, 1, 2, 3].map((tier) => cardHelper.GetHeroReformSkillCondition(TIERED, tier))).toEqual([25, 10, 10, 5]);
  const levelsOf = () =>
    [1, 2, 3].map((lev_type) => cardHelper.getReformSkillLevel({ group: 5, type: TIERED, lev_type }));
  expect(levelsOf()).toEqual([10, 20, 25]);
  learn({ 5: 8 });
  expect(levelsOf()).toEqual([8, 0, 0]);
});

test('groups show the rows of their levels, the learnt ones first', () => {
  learn({ 6: 15, 8: 2 });
  expect(shown(0, TIERED)).toEqual(['6:10', '6:15', '6:21', '5:0', '5:11', '5:21']);
  expect(shown(0, TIERED, false, true)).toEqual(['6:15', '5:0']);
  expect(shown(3, TIERED)).toEqual(['6:21', '5:21']);
  expect([shown(0, 1), shown(1, 1)]).toEqual([['8:2', '7:0'], ['7:0']]);
  expect(cardHelper.GetHeroReformSkillAttr(1)).toEqual({ atk: 10, def: 0, hp_max: 0, speed: 0 });
});

test('a type is hinted at as long as it can be opened and nothing was picked for it', () => {
  ownUnits({ h_1: { id: 1, star: 5, level: 30 }, h_2: { id: 1, star: 3 }, h_3: { id: 2, star: 3, lock: 1 } });
  const canOpen = (reformType: number) =>
    cardHelper.reformByHeroSkillAddMaterials({ heroInfo: Invoke.heroData.getDataByIdAlias('h_1')!, reformType });
  expect([canOpen(1), canOpen(2)]).toEqual([true, false]);
  expect(cardHelper.GetHeroReformNeedHeros(2, [0, 3, 2], 'h_1')).toMatchObject([
    { idAlias: 'h_2' },
    { idAlias: 'h_3' },
  ]);
  cardHelper.setVarkonReformRecord(1, ['h_2']);
  expect(canOpen(1)).toBe(false);
  cardHelper.setVarkonCleanReformRecord();
  ownUnits({ h_1: { id: 1, star: 5, reformMap: { 1: {} } }, h_2: { id: 1, star: 3 } });
  expect(canOpen(1)).toBe(false);
});

test.each([
  ['below eleven stars', { star: 10 }, []],
  ['that has not chosen a direction', {}, ['1:1', '2:1']],
  ['whose skill 1 is raised', { repackMap: { 1: { 1: 3 } } }, ['1:2', '1:3']],
  ['whose skill 9 is raised', { repackMap: { 1: { 9: 5 } } }, ['1:1', '1:2']],
  ['of the other direction', { repackMap: { 2: { 1: 1 } } }, ['2:1']],
])('the refit of a unit %s', (_, state, expected) => {
  ownUnits({ h_1: { star: 11, ...state } });
  const skills = [
    [1, 1],
    [1, 2],
    [1, 3],
    [1, 9],
    [2, 1],
  ] as const;
  const open = skills.filter(([type, id]) => cardHelper.getHeroReFitCanUpgrade('h_1', id, type));
  expect(open.map(([type, id]) => `${type}:${id}`)).toEqual(expected);
  const byType = [1, 2].filter((type) => cardHelper.getHeroReFitCanUpgradeByType('h_1', type));
  expect(byType).toEqual([...new Set(open.map(([type]) => type))]);
});
