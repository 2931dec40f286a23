/*
 * Checks the ship's store, its attribute sums, its requests and the red dots against the demo's
 * tables and server. One login fills the player before the first test; most cases then call
 * `given`, which clears the player and puts in the ship, items and user fields they need. All
 * tests share the same stores behind `Invoke`, so state left by one test is there for the next
 * unless it is cleared or a new login loads it again. The expected numbers come from the demo's
 * tables and change with them.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, it, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { clearPlayer } from '@/net/loginData';
import { UnlockManager } from '@/player/UnlockManager';
import { login } from '@/testing/login';
import type { CarrierInfo } from './carrierData';
import { carrierHelper } from './carrierHelper';
import { carrierRmHelper as red } from './carrierRmHelper';
import { addToShip, raiseShip } from './shipBonuses';

/**
 * Awaited at the top of the module, so the demo is ready before the login in `beforeAll` runs.
 */
const demo = await useDemo();
/**
 * Item ids: merit pays for promotions, alloy and gold for trainings, cores for skills of the
 * trees.
 */
const [MERIT, ALLOY, CORE, GOLD] = [5, 2018, 2019, 2];

beforeAll(() => login());

/** What the player has of the ship, of items and of the player record. */
function given(ship: Partial<CarrierInfo>, owned: Record<number, number> = {}, user: object = {}): void {
  const { carrierData, bagData, userData } = Invoke;
  // Read before the clear and assigned back after it, so a test names only the user fields it
  // cares about. Fields set by an earlier `given` come along too, until a later one overrides
  // them.
  const before = userData.getUserInfo();
  clearPlayer();
  carrierData.setCarrierInfo(ship);
  const props = Object.entries(owned).map(([id, num]) => [id, { id: Number(id), idAlias: id, num }]);
  bagData.mergeBagData({ propMap: Object.fromEntries(props) }, true);
  Object.assign(userData.getUserInfo(), before, user);
  // Comes last, so that the unlocks start from the restored user record and not from the cleared
  // one.
  UnlockManager.getInstance().init();
}

const tech = (skillList: number[], useSkillMap = {}) => ({ skillList, useSkillMap, mode: 1, skillSort: [] });

test('active skills in use come by floor, whatever the type of the tech id', () => {
  // Skill 212 drops out because the tables don't mark it as active; the other two come back with
  // numeric floors, though the map's keys are strings.
  given({ techMap: { 2: tech([], { 5: 251, 1: 212, 2: 221 }) } });
  for (const id of [2, '2']) {
    expect(Invoke.carrierData.getUseTechActiveSkillList(id)).toEqual([
      { skillId: 221, pos: 2 },
      { skillId: 251, pos: 5 },
    ]);
  }
  // Tech 5 isn't in the map, which gives an empty list rather than an error.
  expect(Invoke.carrierData.getUseTechActiveSkillList(5)).toEqual([]);
});

test('the ship has no power before its feature is open, and the store keeps it', () => {
  given({ combat: 500 });
  // Only the first read sees the feature as closed. The second gets 500 again, which shows that
  // the 0 went into the copy and not into the store.
  const unlocked = vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValueOnce(false);
  expect([Invoke.carrierData.getCarrierInfo().combat, Invoke.carrierData.getCarrierInfo().combat]).toEqual([0, 500]);
  unlocked.mockRestore();
});

test('parts of the tactics record replace what is stored; one tactic is always in use', () => {
  const { carrierData } = Invoke;
  carrierData.setCarrierTacticsInfo({ goWarTactic: 3, tacticsList: [{ id: 3, level: 7 }] });
  // This record has no `tacticsList`, so the stored list with level 7 stays, while the 0 for the
  // tactic in use becomes 1.
  carrierData.setCarrierTacticsInfo({ goWarTactic: 0 });
  expect([carrierData.getCarrierUseTacticsId(), carrierData.getTacticsLevel('3')]).toEqual([1, 7]);
});

test('the ship grows in what it has; others may also give it something new', () => {
  const query = { captainStep: '1', captainLv: '1', monthershipLv: '0' };
  // Must be read before the two bonuses below are registered, as they count in later calculations.
  const before = Invoke.Carrier.getDatasByMotherShipAttribute(query);
  raiseShip(() => ({ atk: 7, crit: 7 }));
  addToShip(() => ({ atk: 100, dodge: 5 }));
  const after = Invoke.Carrier.getDatasByMotherShipAttribute({ ...query, techList: { 1: tech([111]) } });
  // Attack gains 60 from skill 111, 7 from `raiseShip` and 100 from `addToShip`. `crit` is dropped
  // because the ship doesn't begin with it, while `dodge` gets in through `addToShip`.
  expect(after).toEqual({ ...before, atk: before.atk + 60 + 7 + 100, dodge: 5 });
});

test('the bonus of the ship counts its level and skills from the login on', async () => {
  // Brings back the demo player's own ship, which earlier tests have replaced.
  await login();
  expect(Invoke.Carrier.carrierProAttr.atk).toBeGreaterThan(Invoke.Carrier.GetDatasByMotherShipLvPro(60).atk);
});

test.each([
  [0, []],
  [
    2,
    [
      { id: 2032, num: 60 },
      { id: 2033, num: 18 },
    ],
  ],
])('the levels of a tactic up to %i cost %j', (level, costs) => {
  // Costs of the same item are added up over the levels, with level 2 itself included; level 0
  // takes nothing.
  expect(Invoke.Carrier.getTacticsAccumulatedCost(1, level)).toEqual(costs);
});

test('a slot has each of its skills once', () => {
  // The level rows repeat a skill for as long as it is held, so the ids pass through a set. The
  // last value, 20, is also the top level of tactic 1. Tactic 99 has no rows and gives an empty
  // list.
  const unlocks = Invoke.Carrier.getDatasByPosTacticsEffect(1, 4).map((skill) => skill.unlock_tactics_lev);
  expect([unlocks, Invoke.Carrier.getDatasByPosTacticsEffect(99, 4)]).toEqual([[7, 14, 20], []]);
});

test.each([
  [0, 0],
  [11, 6],
  [12, 12],
])('tactics of %i levels have the bond %i', (level, bond) => {
  // The bond is the highest threshold that the total has reached: 11 still counts as 6, and 12
  // reaches the next one.
  Invoke.carrierData.setCarrierTacticsInfo({ tacticsList: [{ id: 1, level }] });
  expect(Invoke.carrierData.getTacticsFettersLev()).toBe(bond);
});

test('callbacks find the new state in the store; refused requests call nobody', async () => {
  await login();
  const levelNow = () => Invoke.carrierData.getCarrierInfo().level;
  // The level is read inside the callback, so the test fails if the callback runs before the
  // pushed ship data is stored.
  const level = await new Promise((done) => carrierHelper.carrierUpgradeShip(2, () => done(levelNow())));
  expect(level).toBe(65);

  const called = vi.fn();
  demo.disturb('game.tacticsHandler.upgrade', { code: 500, times: 1 });
  carrierHelper.carrierTacticsUpgrade(1, 1, called);
  // A later request that does succeed gives the refused upgrade time to be answered before the
  // test checks that nobody was called.
  await new Promise<void>((done) => carrierHelper.carrierTacticsList(() => done()));
  expect(called).not.toHaveBeenCalled();
});

// ---- Red dots

const floor = { scienceId: 1, floor: 2 };

// Two cores are enough for a skill on this floor and one is not. With 121 in use, even nine cores
// raise no dot.
it.each([
  ['a skill that can be paid for', tech([]), 2, true],
  ['one that cannot', tech([]), 1, false],
  ['a skill in use already', tech([121], { 2: 121 }), 9, false],
])('a floor waits: %s', (_, state, cores, expected) => {
  given({ techMap: { 1: state } }, { [CORE]: cores });
  expect(red.carrierUpgradeSkill(floor)).toBe(expected);
});

test('floors above the captain wait for no one; a learnt skill waits to be used', () => {
  given({ techMap: { 1: tech([121, 191]) } }, { [CORE]: 50 }, { userStep: 2 });
  // Step 2 opens floor 2 but not floor 9, so the learnt skill 191 has to wait until step 14 below.
  expect([2, 9].map((floor) => red.carrierSetingSkillSingle({ scienceId: 1, floor }))).toEqual([true, false]);
  given({ techMap: { 1: tech([191]) } }, {}, { userStep: 14 });
  expect(red.carrierSetingSkillSingle({ scienceId: 1, floor: 9 })).toBe(true);
});

it.each([
  ['all to the next level', 3, 2 * 28, true],
  ['only the next step', 3, 28, false],
  ['the last level', 200, 1e6, false],
])('training waits when the player can pay for it: %s', (_, level, alloy, expected) => {
  // Gold is plentiful, so alloy alone decides. From level 3 two steps of 28 are left, which makes
  // 56; 28 pays for just one of them.
  given({ level, techMap: { 1: tech([]) } }, { [ALLOY]: alloy, [GOLD]: 1e9 });
  expect(red.carrierUpgradeReminder()).toBe(expected);
});

it.each([
  ['too low a level', { level: 9, userStep: 2 }, 1e6, false],
  ['too few items', { level: 10, userStep: 2 }, 599, false],
  ['everything there', { level: 10, userStep: 2 }, 600, true],
  ['the highest step', { level: 99, userStep: 15 }, 1e6, false],
])('a promotion waits: %s', (_, user, merit, expected) => {
  // Step 2 asks for level 10 and 600 merit, so the cases sit right at both limits. Step 15 has no
  // step after it, whatever the player owns.
  given({}, { [MERIT]: merit }, user);
  expect(red.carrierCaptainUpgrade()).toBe(expected);
});

test('a tactic at its top needs nothing more', () => {
  given({}, { 2032: 1e6, 2033: 1e6 });
  Invoke.carrierData.setCarrierTacticsInfo({
    tacticsList: [
      { id: 1, level: 20 },
      { id: 2, level: 1 },
    ],
  });
  // Both tactics could be paid for, so only the top level of 20 keeps tactic 1 quiet.
  expect([1, 2].map((id) => red.carrierUpgradeTacticsSingleActive(id))).toEqual([false, true]);
});

it('tactics remind of themselves once the merit rank shows them', () => {
  const tacticsList = [1, 2, 3, 4, 5].map((id) => ({ id, level: 20 }));
  const dotAt = (level: number) => {
    given({}, { 2031: 1e6 }, { meritoriousData: { level } });
    // Has to follow `given`, which clears the player's stores.
    Invoke.carrierData.setCarrierTacticsInfo({ tacticsList });
    return red.carrierTacticsActive();
  };
  expect([19, 20].map(dotAt)).toEqual([false, true]);
});
