/*
 * Checks the card rules, and with them parts of the hero and sync data, against small config
 * tables set up once. Each test starts with an empty bag, and `own` fills it with just the units
 * given. The sync level and the filter's choices are not reset between tests, so a test that
 * depends on them sets or restores them itself.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import './CardManager';
import './heroData';
import type { HeroRecord } from './HeroRecord';

const { Card } = Invoke;

const SKILLS = { normalSkill: 10, activeSkill: 11, passiveSkill1: 12, passiveSkill2: 13, passiveSkill3: '' };

beforeAll(() =>
  useTables({
    hero: [
      { id: 1, race: 3, job: 1, harmType: 2, star: 4, max_star: 6, rarity: 4, ...SKILLS },
      { id: 2, race: 3, job: 2, harmType: 1, star: 5, max_star: 6, rarity: 5, ...SKILLS },
      { id: 3, race: 1, job: 2, harmType: 1, star: 3, max_star: 5, rarity: 3, ...SKILLS },
      { id: 4, race: 1, job: 2, harmType: 1, star: 4, max_star: 6, rarity: 6, ...SKILLS },
    ],
    hero_star: [
      { bid: 1, star: 4, need1: [{ id: 1, star: 4, num: 1 }], need2: [{ camp: 3, star: 4, num: 2 }], need3: [] },
      { bid: 2, star: 5, need1: [], need2: [], need3: [] },
      { bid: 4, star: 4, need1: [], need2: [{ camp: 0, star: 3, num: 1 }], need3: [] },
      {
        bid: 1,
        star: 5,
        hp_max: 100,
        atk: 20,
        def: '',
        speed: 7,
        crit: 500,
        crit_damage: 15_000,
        hpGrow: 10,
        atkGrow: 2,
        defGrow: 1,
        speedGrow: 1,
        need1: [],
        need2: [],
        need3: [],
      },
    ],
    heroPromotion: [
      { break_lev: 0, max_lev: 10, add_hp: 0, add_atk: 0, add_def: 0, speed: 0 },
      { break_lev: 1, max_lev: 20, add_hp: 50, add_atk: 5, add_def: 2, speed: 3 },
      { break_lev: 2, max_lev: 30, add_hp: 90, add_atk: 9, add_def: 4, speed: 6 },
    ],
    heroLv: [
      { lv: 10, need_star: 0, sync_lev: 0 },
      { lv: 20, need_star: 5, sync_lev: 0 },
      { lv: 25, need_star: 5, sync_lev: 3 },
      { lv: 30, need_star: 6, sync_lev: 9 },
    ],
    heroSkillLv: [{ star: 5, normalSkill_lev: 1, activeSkill_lev: 2, passiveSkill1_lev: 3, passiveSkill2_lev: 4 }],
    public: [{ name: 'hero_skill_unlock', value: [1, 5, 20, 40] }],
    skillPassive: [
      { id: 12, value: { atk: 'x*20+100', hp_max: 7 } },
      { id: 13, value: { atk: 'x+10*2' } },
    ],
    skill_desc: [{ id: 12, base_desc: 'text12', value_desc: [{ value: 5 }, { value: 'x*3' }, { value: '100+x*2' }] }],
    tactics_chip_skill: [{ skill: 99, desc: 'text99' }],
    massProduceConfig: [
      { id: 'camp_common_3_star', name: [4] },
      { id: 'camp_common_3_item', name: [{ id: 500 }] },
    ],
  }),
);

const unit = (key: string, id: number, star: number): HeroRecord =>
  ({ idAlias: key, id, star, race: Card.GetRaceById(id), level: 1, syncLevel: 0 }) as HeroRecord;

/**
 * Gives both maps whole and leaves out the second argument, so that a call without units clears
 * the bag; the `true` used further down adds to it instead.
 */
const own = (...units: HeroRecord[]) =>
  Invoke.bagData.mergeBagData({ heroMap: Object.fromEntries(units.map((one) => [one.idAlias, one])), propMap: {} });

beforeEach(() => own());

test('a unit grows with its level, its step and its star', () => {
  // Level 5 adds the growth four times: hp 100 + 4 * 10 = 140, atk 20 + 4 * 2 = 28. The step's hp,
  // atk and def stay apart as add_ values, but its speed goes in: 7 + 4 + 3 = 14.
  const attributes = { hp_max: 140, atk: 28, def: 4, speed: 14, crit: 500, crit_damage: 15_000 };
  expect(Card.getHeroBaseAttr(1, 5, 1, 5)).toEqual({ ...attributes, add_hp: 50, add_atk: 5, add_def: 2 });
});

test('passive skills count from their level on', () => {
  expect(Card.getHeroSkillAttr(1, 4, 5)).toEqual({});
  expect(Card.getHeroSkillAttr(1, 5, 5)).toEqual({ atk: 160, hp_max: 7 });
  // Formulas run from left to right without precedence: x+10*2 at skill level 4 is (4 + 10) * 2 =
  // 28, not 24. The 160 is 3 * 20 + 100.
  expect(Card.getHeroSkillAttr(1, 20, 5)).toEqual({ atk: 160 + 28, hp_max: 7 });
  expect(Card.getSkillPassiveProperty(12, 3, true)).toEqual({ atk: -160, hp_max: -7 });
});

test('skills are known by their columns', () => {
  expect(Card.GetHeroSkillArryById(1)).toEqual([11, 12, 13]);
  expect([10, 11, 13, 14, 0].map((skill) => Card.GetHeroSkillType(1, skill))).toEqual([1, 2, 3, 0, 0]);
  // passiveSkill2 unlocks at level 20, so at level 5 it is listed with level 0 and not with the 4
  // of its row.
  expect(Card.GetHeroAllSkillInfo(1, 5, 5).map(({ type_name, lev }) => [type_name, lev])).toEqual([
    ['normalSkill', 1],
    ['activeSkill', 2],
    ['passiveSkill1', 3],
    ['passiveSkill2', 0],
  ]);
});

test('descriptions are filled for the level', () => {
  expect(Card.getSkillDescI18n(12, 3)).toEqual({ string: 'text12', params: [5, '9', '206'] });
  // Level 0 is counted as 1, which gives 1 * 3 = 3 and (100 + 1) * 2 = 202.
  expect(Card.getSkillDescI18n(12, 0).params).toEqual([5, '3', '202']);
  expect(Card.getSkillDescI18n(99)).toEqual({ string: 'text99', params: [] });
});

test.each([
  // step, star, shared sync level, caps
  [1, 4, 0, [20, 10, 20]],
  [1, 5, 3, [20, 25, 25]],
  [2, 9, 9, [30, 30, 30]],
])('step %i, star %i and sync level %i limit the level', (step, star, shared, caps) => {
  Invoke.syncData.setSyncMinLevel(shared);
  // The caps are by step, by star, and here the larger of both: step 1 allows 20, star 4 only 10.
  // For star 5 the level 25 also needs sync level 3.
  expect(Card.GetHeroLevMaxByStepAdStar(step, star)).toEqual(caps);
});

test('the sync level that lets units rise further', () => {
  Invoke.syncData.setSyncMinLevel(1);
  // Sync level 1 is enough up to level 20; the next row, level 25, asks for 3.
  expect(Invoke.heroData.getHeroSyncLevel()).toEqual([20, 3]);
});

test('how far a unit can ever come', () => {
  expect([Card.GetHeroMaxLv(1), Card.GetHeroMaxLv(3), Card.GetHeroStepMaxByStar(4)]).toEqual([30, 25, 0]);
});

test('the filter lets pass what has any of the choices', () => {
  const passes = (id: number) => Card.filterScreen(unit('', id, 1));
  expect([1, 2, 3].map(passes)).toEqual([true, true, true]);
  Card.screenObj = { race: ['1'], job: [], type: [2] };
  // Unit 1 passes by its harmType 2 and unit 3 by its race 1, while unit 2 has neither.
  expect([1, 2, 3].map(passes)).toEqual([true, false, true]);
  Card.screenObj = { race: [], job: [], type: [] };
});

test('the star hall counts each unit for one need, and pieces for units of a race', () => {
  const [first] = Card.GetStarHallConfig();
  // The 4 is the unit itself, 1 of need1 and 2 of need2.
  expect(first).toMatchObject({ id: 1, needHeros: 4 });
  own(unit('h_1', 1, 4));
  expect(Card.getStarHallCondition(first)).toEqual([1, 0, 0]);
  own(unit('h_1', 1, 4), unit('h_2', 1, 4), unit('h_3', 2, 4));
  // Each unit fills one place: one copy of unit 1 is the base, the other serves need1, and unit 2
  // serves need2 by its race.
  expect(Card.getStarHallCondition(first)).toEqual([1, 1, 1]);
  Invoke.bagData.mergeBagData({ propMap: { 500: { id: 500, idAlias: '500', num: 9 } } }, true);
  // The pieces for race 3 lift the last count to 2, the number asked for, and not beyond it.
  expect(Card.getStarHallCondition(first)).toEqual([1, 1, 2]);
});

test('complete entries of the star hall come first', () => {
  const order = (race?: number) => Card.sortStarHallConfig(Card.GetStarHallConfig(), race).map(({ id }) => id);
  expect(order()).toEqual([4, 2, 1]);
  own(unit('h_1', 2, 5));
  expect(order()).toEqual([2, 4, 1]);
  // Unit 3 is of race 1 too but has no hero_star row, so it gets no entry.
  expect(order(1)).toEqual([4]);
});
