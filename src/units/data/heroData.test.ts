/*
 * Checks when `heroData` reckons `attr` and `combat`, and for which units, on a fake clock and
 * with very small tables. An account-wide bonus and a driver score are registered as the module
 * loads and stay for all tests. A typical test stores units with `own`, starts a round or sends a
 * change, moves the clock and reads the stored records back. The tests share one `heroData`, so
 * pending work is stopped and listeners are removed after each of them.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { onBagChange } from '@/bag/bagChange';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { routeUserData } from '@/net/loginData';
import { PlayerEvent } from '@/net/PlayerEvent';
import { useTables } from '@/testing/tables';
import './CardManager';
import './heroData';
import { bonusSource, scoreSource } from './bonusSources';
import type { HeroRecord } from './HeroRecord';

const { heroData } = Invoke;
const listener = {};

/** What the account adds, and how often that was asked. */
const account = vi.fn((_: HeroRecord) => ({ hpMaxPer: 0.1 }));
// One answer serves all units of a round, so the number of calls shows how often the account was
// asked. It raises hit points by a tenth.
bonusSource('collectAttr', account, 'all');
scoreSource('driverCombat', ({ driverIdAlias }) => (driverIdAlias ? 1000 : 0));

// A unit has 100 hit points at level 1 and 10 more for each further level. Only `hp_max` has a
// score, so combat is the hit points after the bonus, 110 at level 1, and attack doesn't show in
// it.
beforeAll(() =>
  useTables({
    hero: [{ id: 7, race: 2, passiveSkill1: '' }],
    hero_star: [{ bid: 7, star: 3, hp_max: 100, atk: 10, hpGrow: 10, atkGrow: 1 }],
    heroPromotion: [{ break_lev: 0, max_lev: 99 }],
    attrConfigBase: [{ name: 'hp_max', scoreEquip: 1 }],
    heroDataItem: [{ item_id: 9, add_stats: [{ atk: 3 }] }],
  }),
);

const unit = (n: number, state: Partial<HeroRecord> = {}): HeroRecord =>
  ({ id: 7, idAlias: `h_${n}`, level: 1, syncLevel: 0, steps: 0, star: 3, race: 2, ...state }) as HeroRecord;

const own = (...units: HeroRecord[]) =>
  Invoke.bagData.mergeBagData({ heroMap: Object.fromEntries(units.map((one) => [one.idAlias, one])) });

/**
 * `h_1` is the strongest: `many(23)` gives it 23, and `h_23` gets 1. These figures only set the
 * order of the first round; reckoning overwrites them.
 */
const many = (count: number) => Array.from({ length: count }, (_, i) => unit(i + 1, { combat: count - i }));
/**
 * `unit` sets no `attr`, so a record that has one has been reckoned.
 */
const reckoned = () =>
  heroData
    .getDatas(true)
    .filter(({ attr }) => attr)
    .map(({ idAlias }) => idAlias);

beforeEach(() => {
  // The fake clock comes first, so that the timers of the round run on it. Clearing `account`
  // comes last, so that this round isn't counted.
  vi.useFakeTimers();
  heroData.upateAllHeroAttr();
  account.mockClear();
});

afterEach(() => {
  heroData.stop();
  EventManager.Event.removeAll(listener);
  vi.useRealTimers();
});

test('a unit counts by its level, or the one that it shares', () => {
  own(unit(1, { level: 3 }), unit(2, { level: 3, syncLevel: 11 }), unit(3, { driverIdAlias: 'd_1' }));
  heroData.upateAllHeroAttr();
  // (100 + 2 × 10) × 1.1 = 132. The shared level 11 replaces the own level 3, which gives 200 ×
  // 1.1 = 220. The driver adds 1000 to 110.
  expect(heroData.getDatas(true).map(({ combat }) => combat)).toEqual([132, 220, 1110]);
  expect(heroData.getDataByIdAlias('h_1')!.attr).toMatchObject({ hpMax: 132, atk: 12, hpMaxPer: 0 });
});

test('the 20 strongest units are reckoned at once, the others one every 100 ms', () => {
  // Reversed, the weakest are stored first, so the order in the bag can't pass for strength.
  own(...many(23).reverse());
  heroData.upateAllHeroAttr();
  expect(reckoned()).toHaveLength(20);
  expect(reckoned()).not.toContain('h_21');
  vi.advanceTimersByTime(100);
  expect(reckoned()).toContain('h_21');

  // A unit that is gone is passed over, and a new round begins anew.
  heroData.delData('h_22');
  // The turn of the deleted `h_22` passes without a reckoning and `h_23` still waits, so the count
  // stays at 21.
  vi.advanceTimersByTime(100);
  expect(reckoned()).toHaveLength(21);
  heroData.upateAllHeroAttr();
  vi.advanceTimersByTime(1000);
  expect(reckoned()).toHaveLength(22);
  expect(vi.getTimerCount()).toBe(0);
});

test('by level the 30 highest are', () => {
  // `h_40` is stored last and has no combat yet; only its shared level can bring it among the
  // first 30.
  own(...many(31), unit(40, { syncLevel: 50 }));
  heroData.upateAllHeroAttr(true);
  expect(reckoned()).toHaveLength(30);
  expect(reckoned()).toContain('h_40');
});

test('what the server changes of one unit is reckoned for that unit alone, before anybody sees it', () => {
  own(unit(1), unit(2));
  heroData.upateAllHeroAttr();
  const before = heroData.getMap(true).h_2.attr;
  const seen: unknown[] = [];
  EventManager.Event.on(EventKeyEnum.change_bag_heroList, () => seen.push(heroData.getMap(true).h_1.combat), listener);
  onBagChange({ heroMap: { h_1: { level: 2 } as HeroRecord } });
  // (100 + 10) × 1.1 = 121. The listener reads through `getMap`, which catches up with noted
  // changes before it returns.
  expect(seen).toEqual([121]);
  expect(heroData.getMap(true).h_2.attr).toBe(before);
  // The single call covers the full round and the later change of `h_1`.
  expect(account).toHaveBeenCalledTimes(1);
});

test('changes that come together are reckoned once, and told once', () => {
  own(...many(22));
  heroData.upateAllHeroAttr();
  vi.runAllTimers();
  account.mockClear();
  // This holds for one call; a second one in the same batch would get 0.1 again.
  account.mockReturnValueOnce({ hpMaxPer: 0.2 });
  const reckoning = vi.spyOn(heroData, 'getHeroAttrCombat');
  const told = vi.fn();
  EventManager.Event.on(EventKeyEnum.UPDATEALLHEROATTR, told, listener);
  // The player's own field may touch all units, the bag change only `h_22`. The clock stands still
  // meanwhile, so all six changes have to end up in one batch.
  for (const level of [2, 3, 4]) {
    EventManager.Event.emit(PlayerEvent.changed, { level });
    onBagChange({ heroMap: { h_22: { level } as HeroRecord } });
  }
  // The 21 reckonings are the twenty strongest and `h_22`. That leaves `h_21` waiting, and looking
  // it up makes 22.
  vi.advanceTimersByTime(20);
  // The weakest unit has changed itself, and doesn't wait for its turn.
  expect([account, reckoning, told].map((one) => one.mock.calls.length)).toEqual([1, 21, 1]);
  // Nor does one that somebody looks for.
  expect(heroData.getDataByIdAlias('h_21', true)!.attr).toBeDefined();
  expect(reckoning).toHaveBeenCalledTimes(22);
  reckoning.mockRestore();
});

test('one unit can be asked for, as it is stored', () => {
  own(unit(1));
  const copy = heroData.getDataByIdAlias('h_1')!;
  copy.level = 50;
  // The stored record is looked up by the copy's key, so the copy's level 50 is ignored.
  expect(heroData.updateSingleHeroAttr(copy)).toMatchObject({ level: 1, combat: 110 });
  expect(heroData.updateSingleHeroAttr(unit(9))).toBeUndefined();
  // A preview stores nothing.
  expect(heroData.getHeroAllAttrAdded(copy).hpMax).toBe(649);
  // The preview's 649 is (100 + 49 × 10) × 1.1, and it stays out of the stored record.
  expect(heroData.getMap(true).h_1.combat).toBe(110);
});

test('a unit that the player may try is found by its key, with its worth', () => {
  const lent = { hero: unit(50), endTime: 9, battles: {} };
  Invoke.userData.setUserInfo({ rentHeroData: { h_50: lent } }, false);
  expect(heroData.getDataByIdAlias('h_50')).toMatchObject({ id: 7, c_isTry: true, c_try_endTime: 9, combat: 110 });
  expect(heroData.getDatas()).not.toContainEqual(expect.objectContaining({ idAlias: 'h_50' }));
});

test('the end of a trial is told by itself, a moment before the unit is gone', () => {
  const told = vi.fn();
  EventManager.Event.on(EventKeyEnum.UPDATEALLHEROATTR, told, listener);
  const rentHeroData = { h_50: { hero: unit(50), endTime: Invoke.userData.getServerTime() + 6_000, battles: {} } };
  Invoke.userData.setUserInfo({ rentHeroData }, false);
  routeUserData({ rentHeroData }, true);
  vi.advanceTimersByTime(4_000);
  // Forgets what was told in the first four seconds, so the one call must fall in the fifth, with
  // at least a second of the trial left.
  told.mockClear();
  vi.advanceTimersByTime(1_000);
  expect(told).toHaveBeenCalledOnce();
});

test('a failing bonus takes no other with it', () => {
  account.mockImplementationOnce(() => {
    throw new Error('no such row');
  });
  own(unit(1));
  heroData.upateAllHeroAttr();
  // Without the account's tenth, the unit keeps its base of 100.
  expect(heroData.getMap(true).h_1.combat).toBe(100);
});

test('developers get the sums behind the figures', () => {
  const one = unit(1, { is_debug_out_attr: true, is_debug_out_combat: true });
  // `one` isn't stored, so nothing reckons it. Its `attr` must be set first, because the combat
  // score is taken from there.
  one.attr = heroData.getHeroAllAttrAdded(one);
  expect(heroData.getHeroAttrCombat(one)).toBe(110);
  expect(one.debug_out_attr).toMatchObject({ heroAttr: { hpMax: 100 }, collectAttr: { hpMaxPer: 0.1 }, attrChip: {} });
  expect(Object.keys(one.debug_out_attr!)).toHaveLength(15);
  expect(one.debug_out_combat).toMatchObject({ heroCombat: 110, driverCombat: 0, pibroCombat: 0 });
});

test('all copies of a unit are awakened alike', () => {
  Invoke.userData.setUserInfo({
    heroAwokeMap: { 7: { exclusiveData: { starLevel: 4 }, exclusiveMap: { 2: { strongLevel: 6 } } } },
  });
  const [one, other] = [unit(1, { exclusiveMap: { 1: {}, 2: {} } }), unit(2)];
  for (const copy of [one, other]) heroData.setDefineProperty(copy);
  // The assignment has no effect: both copies read the awakening kept for unit id 7.
  one.exclusiveData = { starLevel: 1 };
  expect([one, other].map(({ exclusiveData }) => exclusiveData?.starLevel)).toEqual([4, 4]);
  // Slot 1 has no entry in `heroAwokeMap` and reads as 0.
  expect([1, 2].map((slot) => one.exclusiveMap![slot].strongLevel)).toEqual([0, 6]);
  // The properties aren't defined again, so the new level shows that they look it up at each
  // access.
  Invoke.userData.setUserInfo({ heroAwokeMap: { 7: { exclusiveData: { starLevel: 5 } } } });
  expect(one.exclusiveData.starLevel).toBe(5);
});
