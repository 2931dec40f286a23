/*
 * Works out which red dots of the ship, its captain and the tactics are lit. The checks only read:
 * they take the player's state from the stores, prices and limits from the tables, and ask the bag
 * whether a price can be paid. When the module loads, each check is registered with
 * `ReminderProxy` behind the unlock of its feature. Checks for a whole page build on those for a
 * single floor or tactic, so a change to a single check also moves the dots above it. They are
 * handed over as bare functions and therefore can't use `this`.
 */
import { sumCosts } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { isTacticVisible, placedTactics } from '../tactics/tactics';
import { SCIENCE_UNLOCK, TACTICS_UNLOCK } from './carrierData';
import { FLOORS } from './carrierTables';

/** A floor of a tech's skill tree. */
export interface TreeFloor {
  scienceId: number | string;
  /**
   * Matches `pos` in the skill tree table and the keys of a tech's `useSkillMap`.
   */
  floor: number;
}

type Id = number | string;

const CAPTAIN_UNLOCK = 2;
/**
 * With this many techs active, a spare activation no longer lights the dot.
 */
const TECHS = 5;
/** The first tactics remind of themselves while none is in use. */
const REMINDING = 5;

/** Says where the ship, its captain and the tactics have something to do. */
export class carrierRmHelper {
  static registerReminder(): void {
    const { CarrierActiveOrSetingSkillSingle } = Red;
    // The parameter type `never` lets checks with different parameters share one list. Two of the
    // types use the same check, `carrierUpgradeSkill`.
    const rules: readonly [type: Red, unlock: number, check: (param: never) => boolean][] = [
      [Red.CarrierUnLockScience, SCIENCE_UNLOCK, carrierRmHelper.carrierUnLockScienceReminder],
      [Red.CarrierUnLockSingleScience, SCIENCE_UNLOCK, carrierRmHelper.carrierUnLockSingleScience],
      [Red.CarrierUpgrade, SCIENCE_UNLOCK, carrierRmHelper.carrierUpgradeReminder],
      [Red.CarrierUpgradeSkill, SCIENCE_UNLOCK, carrierRmHelper.carrierUpgradeSkill],
      [CarrierActiveOrSetingSkillSingle, SCIENCE_UNLOCK, carrierRmHelper.carrierUpgradeSkill],
      [Red.CarrierSetingSkillSingle, SCIENCE_UNLOCK, carrierRmHelper.carrierSetingSkillSingle],
      [Red.CarrierTacticsPage, TACTICS_UNLOCK, carrierRmHelper.carrierTacticsActive],
      [Red.CarrierTacticsSingle, TACTICS_UNLOCK, carrierRmHelper.carrierTacticsSingleActive],
      [Red.CarrierUpgradeTacticsSingle, TACTICS_UNLOCK, carrierRmHelper.carrierUpgradeTacticsSingleActive],
      [Red.CarrierSetingTacticsSingle, TACTICS_UNLOCK, carrierRmHelper.carrierUseTacticsSingle],
      [Red.CarrierCaptainUpgrade, CAPTAIN_UNLOCK, carrierRmHelper.carrierCaptainUpgrade],
    ];
    for (const [type, unlock, check] of rules) {
      // The unlock is looked up on each call, so a dot starts to work when its feature opens,
      // without a new registration. Until then the check itself doesn't run.
      ReminderProxy.registerCommand(
        type,
        (param: never) => UnlockManager.getInstance().isUnlockByCfgId(unlock) && check(param),
      );
    }
  }

  // ---- Techs

  /** A floor without a skill in use has one that the player can pay for. */
  static carrierUpgradeSkill(at?: TreeFloor): boolean {
    // No floor given, a floor above the captain's step and a tech that isn't active all end in
    // false.
    const tech = at && isFloorOpen(at.floor) && Invoke.carrierData.getActivatedTechInfo(at.scienceId);
    if (!tech) return false;
    const skills = skillsOn(at);
    const used = Object.values(tech.useSkillMap ?? {});
    // Compares skill ids, not floors: one skill of this floor in use settles the floor, even if
    // others could still be learnt.
    if (skills.some((id) => used.includes(id))) return false;
    const learnt = tech.skillList ?? [];
    return skills.some((id) => {
      // Only the first item of the price counts. A skill without a price never lights the dot.
      const price = Invoke.Carrier.getDatasByMothershipSkillCost(id).slice(0, 1);
      return !learnt.includes(id) && price.length > 0 && Invoke.Bag.isHaveNeed(price);
    });
  }

  /** A floor has a learnt skill, and none in use. */
  static carrierSetingSkillSingle(at?: TreeFloor): boolean {
    const tech = at && isFloorOpen(at.floor) && Invoke.carrierData.getActivatedTechInfo(at.scienceId);
    // Here the floor itself is looked up in the map, and a stored 0 counts as nothing in use.
    if (!tech || tech.useSkillMap?.[at.floor]) return false;
    return skillsOn(at).some((id) => tech.skillList?.includes(id));
  }

  static carrierUnLockScienceReminder(): boolean {
    const { openLockNum, techMap = {} } = Invoke.carrierData.getCarrierInfo();
    const active = Object.keys(techMap);
    // A free activation counts only while a tech is left to activate; otherwise some active tech
    // must have a floor with an affordable skill.
    return (openLockNum > 0 && active.length < TECHS) || active.some(hasSkillToLearn);
  }

  static carrierUnLockSingleScience(techId: Id): boolean {
    const { openLockNum, techMap = {} } = Invoke.carrierData.getCarrierInfo();
    // An active tech asks about its skills, an inactive one about a free activation.
    return techMap[techId] ? hasSkillToLearn(techId) : openLockNum > 0;
  }

  // ---- Ship and captain

  /** All that is missing to the next displayed level can be paid for. */
  static carrierUpgradeReminder(): boolean {
    const { level, techMap } = Invoke.carrierData.getCarrierInfo();
    const levels = Invoke.Config.get('mothership_tech_lev');
    // Levels start at 0, so `size() - 1` is the last row, from which no training is left. A
    // missing `techMap` means that the server has sent no techs yet.
    if (!techMap || !levels || level >= levels.size() - 1) return false;
    const techs = Object.values(techMap);
    // When all techs are active and each has at least as many learnt skills as there are floors,
    // the dot stays off even if training can be paid for.
    if (techs.length >= TECHS && techs.every(({ skillList }) => skillList?.length >= FLOORS.length)) return false;
    const { big_lev, small_lev } = levels.getRow(level)!.getInfo();
    // Each row holds the price of the step that starts from it, so the current row belongs to what
    // is left. With two rows left at 28 alloy each, the player needs 56.
    const left = levels
      .getRowsFromColName('big_lev', big_lev)
      .map((row) => row.getInfo())
      .filter((row) => row.small_lev >= small_lev);
    // Only the first two items of the total are compared with the bag.
    const price = sumCosts(left.map(({ cost }) => cost)).slice(0, 2);
    return price.length > 0 && Invoke.Bag.isHaveNeed(price);
  }

  /** The captain can be promoted. */
  static carrierCaptainUpgrade(): boolean {
    const { level = 0, userStep = 1 } = Invoke.userData.getUserInfo();
    const { Carrier, Bag } = Invoke;
    // The limit and the price stand in the row of the current step, while the icon of the next one
    // tells whether there is a next step: it is empty beyond the last. At step 2 the player needs
    // level 10.
    if (level < Carrier.GetDatasByStepLimitLv(userStep) || !Carrier.GetDatasByStepIcon(userStep + 1)) return false;
    return Bag.isHaveNeed(Carrier.GetDatasByStepCostItems(userStep).slice(0, 1));
  }

  // ---- Tactics

  /** One of the tactics that the player sees can be activated or raised. */
  static carrierTacticsActive(): boolean {
    const { carrierTacticsSingleActive, carrierUpgradeTacticsSingleActive } = carrierRmHelper;
    // Tactics that are still hidden are left out, since the player would find nothing behind the
    // dot.
    return placedTactics()
      .filter(isTacticVisible)
      .some(({ id }) => carrierTacticsSingleActive(id) || carrierUpgradeTacticsSingleActive(id));
  }

  /** A locked tactic can be paid for. */
  static carrierTacticsSingleActive(id?: Id): boolean {
    // An unlocked tactic is left to the upgrade check, so the two are never true for the same
    // tactic.
    if (!id || Invoke.carrierData.isUnlockTactics(id)) return false;
    const price = Invoke.Config.getRowAttr('tactics', 'id', id, 'cost') || [];
    return price.length > 0 && Invoke.Bag.isHaveNeed(price.slice(0, 1));
  }

  /** The next level of a tactic can be paid for. */
  static carrierUpgradeTacticsSingleActive(id: Id): boolean {
    const level = Invoke.carrierData.getTacticsLevel(id);
    // Level 0 means locked. The top is the unlock level of the last skill in the last slot, 20 for
    // tactic 1; a tactic without such a skill has no top and stops where the table has no price.
    if (!level || level >= Invoke.Carrier.getTacticsTopLevel(id)) return false;
    // The row of the current level holds the price of the next one. Unlike the price of an unlock,
    // all of its items must be there.
    const price = Invoke.Config.getRowAttrByKey2('tactics_lev', 'type', id, 'lev', level, 'cost') || [];
    return price.length > 0 && Invoke.Bag.isHaveNeed(price);
  }

  /** The player has tactics and uses none. */
  static carrierUseTacticsSingle(id: Id): boolean {
    const { carrierData } = Invoke;
    // Counts by place in the table, not by the value of the id.
    const isAsked = tacticsIds().indexOf(Number(id)) < REMINDING;
    return !carrierData.getCarrierUseTacticsId() && isAsked && carrierData.isUnlockTactics(id);
  }
}

function isFloorOpen(floor: number): boolean {
  const highest = Invoke.Carrier.getShipSkillStorey(Invoke.userData.getUserInfo().userStep ?? 1);
  // A highest floor of 0 means that the captain's step opens them all, so it must not be compared
  // as a number.
  return highest === 0 || floor <= highest;
}

const skillsOn = ({ scienceId, floor }: TreeFloor): number[] =>
  Invoke.Carrier.getDatasByMothershipFloorInfo(scienceId, floor).map(({ skill_id }) => skill_id);

const hasSkillToLearn = (scienceId: Id): boolean =>
  FLOORS.some((floor) => carrierRmHelper.carrierUpgradeSkill({ scienceId, floor }));

/**
 * Keeps the order of the table, on which the limit of `REMINDING` depends.
 */
const tacticsIds = (): number[] => Invoke.Config.getRowInfos('tactics').map(({ id }) => id);

// Stays at the end, because the checks use the constants defined below the class, which have no
// value before their lines have run.
carrierRmHelper.registerReminder();
