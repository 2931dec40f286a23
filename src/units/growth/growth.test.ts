/*
 * Checks when a unit can gain a level, a step or a star, and which units and items count as
 * material for that. The tables are loaded once, while the bag and the player are set anew before
 * each test, so a test states only what differs from a player who has everything needed. Most
 * tests ask about `h_1`; the other units are its material.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import { ownUnits } from '@/testing/units';
import { cardHelper } from '../data/cardHelper';
import type { HeroRecord } from '../data/HeroRecord';

const [GOLD, CORE, SPARE] = [2, 1021, 3001];
/**
 * Level 20 is just what the star table asks for, so a unit made here fails on its level only if a
 * test lowers it.
 */
const unit = (id: number, star: number, more: Partial<HeroRecord> = {}): Partial<HeroRecord> => ({
  id,
  star,
  race: 1,
  level: 20,
  ...more,
});

// The rows for stars end at 15 although hero 1 may have 20, so that the end of the table is tested
// too. In the lists for mass production, stars and items belong together by position: star 3 goes
// with SPARE, star 5 with 3002.
beforeAll(() =>
  useTables({
    hero: [
      { id: 1, race: 1, max_star: 20 },
      { id: 2, race: 1, max_star: 6 },
    ],
    heroPromotion: [
      { break_lev: 0, max_lev: 10, need: [{ id: CORE, num: 1 }] },
      { break_lev: 1, max_lev: 20, need: [] },
    ],
    heroLv: [
      { lv: 9, need: [{ id: GOLD, num: 5 }] },
      { lv: 10, need: [], need_star: 0 },
      { lv: 11, need: [], need_star: 4 },
    ],
    hero_star: [3, 4, 14, 15].flatMap((star) => [
      {
        bid: 1,
        star,
        hero_lev: 20,
        need1: [{ id: 1, star: 4, num: 1 }],
        need2: [{ camp: 1, star: 3, num: 2 }],
        need3: [{ id: CORE, num: 1 }],
      },
    ]),
    massProduceConfig: [
      { id: 'camp_common_123_star', name: [3, 5] },
      { id: 'camp_common_123_item', name: [{ id: SPARE }, { id: 3002 }] },
      { id: 'camp_common_45_star', name: [5] },
      { id: 'camp_common_45_item', name: [{ id: 3003 }] },
      { id: 'camp_common_12345_star', name: [5] },
      { id: 'camp_common_12345_item', name: [{ id: 3003 }] },
    ],
    public: [{ name: 'uphero_limit', value: [14, 50] }],
  }),
);

function have(items: Record<number, number>): void {
  const props = Object.entries(items).map(([id, num]) => [id, { id: Number(id), idAlias: id, num }]);
  Invoke.bagData.mergeBagData({ propMap: Object.fromEntries(props) });
}

// Exactly enough for one level and one step or star. The player's level of 50 meets the limit for
// late stars, and the empty maps make sure that no unit is held back as a defender or a friend's
// help.
beforeEach(() => {
  have({ [GOLD]: 5, [CORE]: 1 });
  Invoke.userData.setUserInfo({ commonCountData: {}, friendHelpData: {}, level: 50 } as never);
});

// The expected pair is level first, then step. At level 10 the first step is full, so only the
// step can follow, and it also needs the 4 stars that level 11 asks for. The last step has no
// material listed, which counts as its end.
test.each([
  ['below the end of its step', { level: 9 }, [true, false]],
  ['at the end of its step', { level: 10 }, [false, true]],
  ['with too few stars for the next level', { level: 10, star: 3 }, [false, false]],
  ['at the end of the last step', { level: 20, steps: 1 }, [false, false]],
  ['in a sync slot, which rises with the shared level', { level: 10, syncLevel: 10 }, [false, false]],
])('a unit %s', (_, state, expected) => {
  ownUnits({ h_1: { star: 4, ...state } });
  expect([cardHelper.isEnableHeroLevelUp('h_1'), cardHelper.isEnableHeroStepUp('h_1')]).toEqual(expected);
});

test('without the gold there is no next level', () => {
  ownUnits({ h_1: { star: 4, level: 9 } });
  have({ [GOLD]: 4 });
  expect(cardHelper.isEnableHeroLevelUp('h_1')).toBe(false);
});

/**
 * The copy meets `need1`, the two others meet `need2`. Their race is looked up in the hero table
 * by id, where hero 2 has race 1.
 */
const copy = unit(1, 4);
const others = { h_3: unit(2, 3), h_4: unit(2, 3) };
const defended = (heroIdAliasList: string[]) =>
  Invoke.userData.setUserInfo({ commonCountData: { atkAndDefMap: { '4-2': [{ heroIdAliasList }] } } } as never);

// The last two values are the results with locks respected and with locks ignored. A locked copy
// matters only for the first. A locked unit for `need2` fails both, because that need still checks
// whether a unit is expendable, and one of two is too few.
test.each([
  ['all it takes', unit(1, 4), { h_2: copy, ...others }, true, true],
  ['three stars only', unit(1, 3), { h_2: copy, ...others }, false, false],
  ['the fourteenth star', unit(1, 14), { h_2: copy, ...others }, true, true],
  ['the fifteenth star, where all end', unit(1, 15), { h_2: copy, ...others }, false, false],
  ['too low a level', unit(1, 4, { level: 19 }), { h_2: copy, ...others }, false, false],
  ['no copy of itself', unit(1, 4), others, false, false],
  ['a locked copy', unit(1, 4), { h_2: { ...copy, lock: 1 }, ...others }, false, true],
  ['a locked other unit', unit(1, 4), { h_2: copy, h_3: others.h_3, h_4: { ...others.h_4, lock: 1 } }, false, false],
])('a unit with %s', (_, own, units, isReady, isReadyUnlocked) => {
  ownUnits({ h_1: own, ...units });
  expect([cardHelper.isEnableHeroStarUp('h_1'), cardHelper.isEnableHeroStarUp('h_1', true)]).toEqual([
    isReady,
    isReadyUnlocked,
  ]);
});

// All material is there in every row, so the reason alone decides. At star 14 a player of level 49
// is one short of the limit of 50.
test.each([
  ['nothing', {}, 50, undefined],
  ['its own level', { level: 19 }, 50, '6_varkonupstar_10002'],
  ['the player’s level at a late star', { star: 14 }, 49, '5_upStar_2'],
  ['nothing more at the last star', { star: 15 }, 50, 'varkon_starMax'],
])('a unit waits for %s before its next star, and hints at it only then', (_, state, level, reason) => {
  Invoke.userData.setUserInfo({ commonCountData: {}, level } as never);
  ownUnits({ h_1: unit(1, 4, state), h_2: copy, ...others });
  expect(cardHelper.whyNoStar(Invoke.heroData.getDataByIdAlias('h_1')!)?.[0]).toBe(reason);
  // Ties the two functions together: the hint must appear exactly when no reason to wait is given.
  expect(cardHelper.isEnableHeroStarUp('h_1')).toBe(!reason);
});

// `h_2` is the only copy, so holding it back leaves `need1` unmet.
test('a unit that friends have is no material', () => {
  ownUnits({ h_1: unit(1, 4), h_2: copy, ...others });
  Invoke.userData.setUserInfo({ friendHelpData: { heroMap: { h_2: {} } } } as never);
  expect(cardHelper.isEnableHeroStarUp('h_1')).toBe(false);
});

test('who defends in the qualifying matches is no material, and spare parts stand in for units of a race only', () => {
  // Only one unit of three stars is left where two are needed; one SPARE makes up for the other.
  ownUnits({ h_1: unit(1, 4), h_2: copy, h_3: others.h_3 });
  have({ [CORE]: 1, [SPARE]: 1 });
  expect(cardHelper.isEnableHeroStarUp('h_1')).toBe(true);
  // The same bag now fails, because the copy defends and a spare part cannot replace it in
  // `need1`.
  defended(['h_2']);
  expect(cardHelper.isEnableHeroStarUp('h_1')).toBe(false);
  // Camp 4 is served only by the lists that include it. Camp 0 stands for any race and gets the
  // items of all lists, with 3003 given once although two lists name it.
  expect(cardHelper.getEnableIdsByMassProduce({ camp: 4, star: 5 })).toEqual([3003]);
  expect(cardHelper.getEnableIdsByMassProduce({ camp: 0, star: 5 })).toEqual([3002, 3003]);
});
