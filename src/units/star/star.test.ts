import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { useTables } from '@/testing/tables';
import { ownUnits } from '@/testing/units';
import '@/units/data/CardManager';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { planStars } from './oneKeyPlans';
import { StarUpChoice } from './StarUpChoice';
import { raiseStar } from './starUp';
import './starUpRedHelper';

const SPARE = 3001;
const [KNIGHT, ARCHER, MAGE, RARE, PALADIN] = [1, 2, 3, 4, 5];

const unit = (id: number, star: number, more: Partial<HeroRecord> = {}): Partial<HeroRecord> => ({
  id,
  star,
  race: id === MAGE ? 2 : 1,
  ...more,
});

beforeAll(() =>
  useTables({
    hero: [
      { id: KNIGHT, race: 1, rarity: 5, max_star: 15 },
      { id: ARCHER, race: 1, rarity: 3, max_star: 10 },
      { id: MAGE, race: 2, rarity: 4, max_star: 12 },
      { id: RARE, race: 1, rarity: 6, max_star: 15 },
      { id: PALADIN, race: 1, rarity: 5, max_star: 15 },
    ],
    hero_star: [
      {
        bid: KNIGHT,
        star: 4,
        need1: [{ id: KNIGHT, star: 4, num: 1 }],
        need2: [{ camp: 1, star: 3, num: 2 }],
        need3: [],
      },
      {
        bid: KNIGHT,
        star: 5,
        need1: [{ id: KNIGHT, star: 4, num: 1 }],
        need2: [{ camp: 1, star: 4, num: 1 }],
        need3: [],
      },
      { bid: ARCHER, star: 4, need1: [], need2: [{ camp: 0, star: 3, num: 1 }], need3: [] },
      { bid: MAGE, star: 4, need1: [], need2: [{ camp: 2, star: 3, num: 1 }], need3: [{ id: 2, num: 1 }] },
    ],
    massProduceConfig: [
      { id: 'camp_common_123_star', name: [3] },
      { id: 'camp_common_123_item', name: [{ id: SPARE }] },
    ],
    public: [],
  }),
);

const spares = (num: number): void =>
  Invoke.bagData.mergeBagData({ propMap: { [SPARE]: { id: SPARE, idAlias: `${SPARE}`, num } } });
const defend = (line: string, ...heroIdAliasList: string[]): void =>
  Invoke.userData.setUserInfo({ commonCountData: { atkAndDefMap: { [line]: [{ heroIdAliasList }] } } } as never);

const lend = (idAlias: string): void =>
  Invoke.userData.setUserInfo({ friendHelpData: { heroMap: { [idAlias]: {} } } } as never);

beforeEach(() => {
  spares(0);
  Invoke.userData.setUserInfo({ commonCountData: {}, friendHelpData: {} } as never);
});

/** The choice of a knight, h_1, with everything chosen that can be. */
function fill(race = 0): { choice: StarUpChoice; stops: unknown[] } {
  const choice = new StarUpChoice();
  choice.choose(Invoke.heroData.getDataByIdAlias('h_1'));
  choice.race = race;
  const entries = choice.entries();
  const stops = ([1, 2, 3] as const).flatMap((type) => choice.fill(type, entries)?.restriction ?? []);
  return { choice, stops };
}

const KNIGHTS = { h_1: unit(KNIGHT, 4), h_2: unit(KNIGHT, 4) };

test('materials are chosen for the player: stand-ins first, then the least', () => {
  spares(1);
  ownUnits({ ...KNIGHTS, h_3: unit(KNIGHT, 3), h_4: unit(ARCHER, 3), h_5: unit(MAGE, 3) });
  const { choice, stops } = fill();
  expect([choice.isReady, stops, choice.costs]).toEqual([true, [], [['h_2'], [SPARE, 'h_4']]]);
});

test('of equally rare and developed units, copies of the rising one are left for its further stars', () => {
  ownUnits({ h_1: unit(KNIGHT, 5), h_2: unit(KNIGHT, 4), h_3: unit(KNIGHT, 4), h_4: unit(PALADIN, 4) });
  expect(fill().choice.costs).toEqual([['h_2'], ['h_4']]);
  const [young, old] = [unit(KNIGHT, 4, { level: 2 }), unit(PALADIN, 4, { level: 60 })];
  ownUnits({ h_1: unit(KNIGHT, 5), h_2: unit(KNIGHT, 4), h_3: young, h_4: old });
  expect(fill().choice.costs).toEqual([['h_2'], ['h_3']]);

  ownUnits({ ...KNIGHTS, h_3: unit(KNIGHT, 3), h_4: unit(PALADIN, 3), h_5: unit(PALADIN, 3) });
  expect(planStars()[0].need2[0].idAliasArr).toEqual(['h_4', 'h_5']);
});

test.each([
  ['the player has locked', 'locked', () => {}, { lock: 1 }],
  ['defends in the arena', 'lineUp', () => defend('3-2', 'h_4'), {}],
  ['defends in the qualifying matches', 'qualifying', () => defend('4-2', 'h_4'), {}],
  ['friends have', 'lent', () => lend('h_4'), {}],
])('a unit that %s is only taken in the end, and then not without asking', (_, restriction, keep, state) => {
  const units = { ...KNIGHTS, h_3: unit(ARCHER, 3), h_4: unit(ARCHER, 3, state) };
  const cost = { condition: { camp: 1, star: 3, num: 2 }, screen: { picks: {} }, index: 1, idAlias: 'h_1' };
  const calls = (): boolean => ReminderProxy.getReminderCount(Red.upStarCostHeroIndex, cost) > 0;
  keep();
  ownUnits({ ...units, h_5: unit(ARCHER, 3) });
  expect([fill().choice.costs[1], calls()]).toEqual([['h_3', 'h_5'], true]);

  ownUnits(units);
  expect(calls()).toBe(false);
  const { choice, stops } = fill();
  expect([stops, choice.costs]).toEqual([[restriction], [['h_2'], []]]);
});

test('under the filter of another race there is nothing to choose but what serves any', () => {
  spares(2);
  ownUnits({ ...KNIGHTS, h_3: unit(ARCHER, 3), h_4: unit(ARCHER, 3) });
  expect(fill(2).choice.entries().length).toBe(0);
  expect(fill(1).choice.costs).toEqual([['h_2'], [SPARE, SPARE]]);
});

test('the list stays short, however many stand-ins there are', () => {
  spares(10_000);
  ownUnits(KNIGHTS);
  expect(fill().choice.entries().length).toBeLessThan(200);
});

test('a touch chooses a unit to raise, then its materials, and gives them back', () => {
  ownUnits({ ...KNIGHTS, h_3: unit(ARCHER, 3), h_4: unit(MAGE, 3) });
  const choice = new StarUpChoice();
  const touch = (key: string) => choice.toggle(choice.entries().find((entry) => entry.key === key)!);
  touch('h_1');
  expect([choice.main?.idAlias, choice.entries()[0]?.key]).toEqual(['h_1', 'h_1']);
  for (const key of ['h_3', 'h_2', 'h_4']) touch(key);
  expect(choice.costs).toEqual([['h_2'], ['h_3']]);
  touch('h_2');
  expect(choice.costs).toEqual([[], ['h_3']]);
  touch('h_1');
  expect([choice.main, choice.hasPicks]).toEqual([null, false]);
});

test('chosen materials stay as long as they are there, and the unit has its star', () => {
  spares(2);
  ownUnits({ ...KNIGHTS, h_3: unit(ARCHER, 3), h_4: unit(MAGE, 3) });
  const { choice } = fill();
  const left = () => {
    choice.forgetGone();
    return choice.costs;
  };
  ownUnits({ ...KNIGHTS, h_5: unit(ARCHER, 3) });
  expect(left()).toEqual([['h_2'], [SPARE, SPARE]]);
  spares(1);
  ownUnits({ h_1: unit(KNIGHT, 4) });
  expect(left()).toEqual([[], [SPARE]]);
  ownUnits({ h_1: unit(KNIGHT, 5) });
  expect([left(), choice.main?.star]).toEqual([[[], []], 5]);
});

test('many units are planned at once, and none is used twice', () => {
  ownUnits({
    ...KNIGHTS,
    h_3: unit(ARCHER, 3),
    h_4: unit(ARCHER, 3),
    h_5: unit(ARCHER, 4),
    h_6: unit(MAGE, 3),
    h_7: unit(MAGE, 4),
  });
  const plans = planStars().map(({ idAlias, need1, need2 }) => [
    idAlias,
    ...[...need1, ...need2].map((cost) => cost.idAliasArr),
  ]);
  // The second knight has gone into the first. The mage's star takes more than units.
  expect(plans).toEqual([
    ['h_1', ['h_2'], ['h_3', 'h_4']],
    ['h_5', ['h_6']],
  ]);
});

test('the red dot for many calls only when there is a plan', () => {
  const count = (): number => ReminderProxy.getReminderCount(Red.MainHeroStarUpByAllHeroIdAlias);
  ownUnits({ h_1: unit(MAGE, 4), h_2: unit(MAGE, 3) });
  expect(count()).toBe(0);
  ownUnits({ h_1: unit(ARCHER, 4), h_2: unit(MAGE, 3) });
  expect(count()).toBe(1);
});

test('copies that a developed unit needs for its next star rise only if the player says so', () => {
  const plans = () => [
    planStars().map(({ idAlias, need1, bSelect }) => [idAlias, need1[0].idAliasArr, bSelect]),
    ReminderProxy.getReminderCount(Red.MainHeroStarUpByAllHeroIdAlias),
  ];
  const units = { ...KNIGHTS, h_3: unit(ARCHER, 3), h_4: unit(ARCHER, 3), h_5: unit(KNIGHT, 5, { level: 20 }) };
  ownUnits(units);
  expect(plans()).toEqual([[['h_1', ['h_2'], false]], 0]);
  ownUnits({ ...units, h_6: unit(KNIGHT, 4) });
  expect(plans()).toEqual([[['h_2', ['h_6'], true]], 1]);
});

test('what a plan lacks stays free for the next one; locked units stay out of all', () => {
  ownUnits({ ...KNIGHTS, h_3: unit(ARCHER, 3), h_4: { ...unit(ARCHER, 3), lock: 1 }, h_5: unit(ARCHER, 4) });
  expect(planStars().map(({ idAlias, need2 }) => [idAlias, need2[0]?.idAliasArr])).toEqual([['h_5', ['h_3']]]);
});

test('of equal units the developed one rises, and nobody is used up unasked whom the player would miss', () => {
  const others = {
    h_3: unit(ARCHER, 3, { level: 9 }),
    h_4: unit(ARCHER, 3),
    h_5: unit(ARCHER, 3),
    h_6: unit(ARCHER, 3),
  };
  ownUnits({ ...KNIGHTS, h_2: unit(KNIGHT, 4, { level: 40 }), ...others });
  defend('1-1', 'h_4');
  expect(planStars().map(({ idAlias, need1, need2 }) => [idAlias, need1[0]?.idAliasArr, need2[0]?.idAliasArr])).toEqual(
    [['h_2', ['h_1'], ['h_5', 'h_6']]],
  );

  // The other way round the player has to know.
  const question = vi.spyOn(tipsPrefab, 'show').mockReturnValue();
  const rising = Invoke.heroData.getDataByIdAlias('h_1')!;
  const { costs } = fill().choice;
  raiseStar(rising, costs, () => {});
  expect([costs, question.mock.calls]).toEqual([
    [['h_2'], ['h_5', 'h_6']],
    [[expect.objectContaining({ strTipParams: [expect.stringMatching(/Lv\.40$/)] })]],
  ]);

  // That a rare one goes is a question of its own.
  ownUnits({ ...KNIGHTS, h_3: unit(RARE, 3, { level: 9 }) });
  question.mockClear();
  raiseStar(rising, [[], ['h_3']], () => {});
  question.mock.calls[0][0].cbClickR!();
  expect(question.mock.calls.map(([{ strTip }]) => strTip)).toEqual(['varkon_usesUp', '6_varkons_10010']);
});
