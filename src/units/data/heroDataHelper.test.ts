/*
 * Checks how level-ups are planned and how lists of units are sorted, with tables in which each
 * level costs 10 gold and a breakthrough waits at level 12. `have` fills the bag with gold, one
 * core and units, before each test and again where a test needs more; the helper reads what the
 * player owns from there.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import type { HeroRecord } from './HeroRecord';
import { heroDataHelper } from './heroDataHelper';

const [GOLD, CORE] = [2, 1021];
const ALL = { selectRace: [], selectJob: [] };

beforeAll(() =>
  useTables({
    hero: [
      { id: 1, race: 1, job: 1, rarity: 3, isShow: 1, max_star: 5 },
      { id: 2, race: 1, job: 2, rarity: 5, isShow: 1, max_star: 5 },
      { id: 3, race: 2, job: 2, rarity: 5, isShow: 1, max_star: 5 },
      { id: 4, race: 2, job: 2, rarity: 6, isShow: 0, max_star: 5 },
    ],
    heroLv: Array.from({ length: 20 }, (_, i) => ({ lv: i + 1, need: [{ id: GOLD, num: 10 }], need_star: 0 })),
    hero_star: [{ bid: 3, star: 5, hp_max: 100 }],
    heroPromotion: [
      {
        break_lev: 0,
        max_lev: 12,
        need: [
          { id: CORE, num: 1 },
          { id: GOLD, num: 5 },
        ],
      },
      { break_lev: 1, max_lev: 20, need: [] },
    ],
  }),
);

const unit = (key: string, state: Partial<HeroRecord>): HeroRecord =>
  ({ idAlias: key, id: 1, race: 1, job: 1, level: 1, syncLevel: 0, steps: 0, star: 3, ...state }) as HeroRecord;

function have(gold: number, ...units: HeroRecord[]): void {
  const heroMap = Object.fromEntries(units.map((one) => [one.idAlias, one]));
  const prop = (id: number, num: number) => ({ id, idAlias: `${id}`, num });
  Invoke.bagData.mergeBagData({ heroMap, propMap: { [GOLD]: prop(GOLD, gold), [CORE]: prop(CORE, 1) } });
}

beforeEach(() => have(0));

test('the costs of several levels are summed, with the breakthrough on the way', () => {
  // Levels 11 to 13 cost 30 gold, and the breakthrough at 12 adds 5 and a core. Asking twice would
  // reveal a sum that was written back into the table rows.
  for (const _ of [1, 2]) {
    expect(heroDataHelper.getNeedList(11, 14)).toEqual([
      { id: GOLD, num: 35 },
      { id: CORE, num: 1 },
    ]);
  }
  expect(heroDataHelper.getNeedList(5, 5)).toEqual([]);
});

// From level 1 to the star's cap of 20 it takes 19 × 10 + 5 = 195 gold and a core, which 500 gold
// covers and 50 doesn't. At level 10 the step's cap of 12 leaves two levels of the five.
test.each([
  ['one level that is too dear', 10, 5, [10, 1, false]],
  ['five levels at once', 1, 50, [50, 5, false]],
  ['not beyond the step', 10, 20, [20, 2, false]],
  ['one while five are too dear', 1, 49, [10, 1, false]],
  ['one, and the offer of all up to the cap of the star', 1, 500, [10, 1, true]],
])('the next touch raises: %s', (_, level, gold, [cost, levels, isToCap]) => {
  have(gold);
  const plan = heroDataHelper.getUpgradeInfo(unit('', { level }));
  expect(plan).toEqual([[{ id: GOLD, num: cost }], levels, isToCap, 20, 12]);
});

test('units in the line-ups come first, then the highest, the rarest and the oldest', () => {
  have(
    0,
    unit('h_1', { id: 2, level: 90 }),
    unit('h_2', { id: 1, level: 10 }),
    unit('h_3', { id: 1, level: 90 }),
    unit('h_4', { id: 3, syncLevel: 90, race: 2 }),
  );
  // The empty place in the line-up matches no unit.
  Invoke.userData.setUserInfo({ commonCountData: { atkAndDefMap: { '1-1': [{ heroIdAliasList: [null, 'h_2'] }] } } });
  const keys = (filter = ALL) => heroDataHelper.getHeroList(filter).map(({ data }) => data!.idAlias);
  // `h_2` leads despite its level 10. The others tie at level 90, where race is compared before
  // rarity: `h_4` has race 2, then `h_1` beats `h_3` by rarity 5 to 3.
  expect(keys()).toEqual(['h_2', 'h_4', 'h_1', 'h_3']);
  expect(keys({ ...ALL, selectRace: [2] } as never)).toEqual(['h_4']);
});

test('the atlas shows the rarest units first, and any unit at its best', () => {
  // Unit 4 is the rarest but has `isShow` 0. Units 3 and 2 tie at rarity 5, so the higher race
  // goes first.
  expect(heroDataHelper.getHandbookList(ALL).map(({ id }) => id)).toEqual([3, 2, 1]);
  const preview = heroDataHelper.getHandbookHeroData(3);
  expect(preview).toMatchObject({ idAlias: '3', level: 20, star: 5, steps: 1, race: 2 });
  // A preview is built once for each id and then shared, so a change to it would reach whoever
  // asks next.
  expect(heroDataHelper.getHandbookHeroData(3)).toBe(preview);
});
