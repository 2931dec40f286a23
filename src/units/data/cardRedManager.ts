/*
 * Ties red dots to the checks that decide whether they are lit. Importing it is enough: the calls
 * at the bottom register one command after another with `ReminderProxy`, which needs the unit data
 * and growth helpers imported first. Most go through `ofUnits` or `ofPlaces`, which turn away
 * units that the player doesn't own and, unless `isAllHero` is set, those outside the first main
 * team. The others hand their argument to a check without these two conditions.
 */
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { canImprove } from '@/units/gear/strengthening';
import { canRefit } from '@/units/growth/refitChecks';
import { cardHelper } from './cardHelper';
import './heroData';
import { getMainTeam1HeroIdAliasList, isMainTeamHero } from './mainTeam';

/** The unit that a red dot is for; only with `isAllHero` also one outside the first main team. */
type OfUnit = string | { idAlias: string; isAllHero?: boolean } | null | undefined;
/** A place of its gear. */
interface OfPlace {
  heroIdAlias: string;
  /**
   * Counts from 1 for equipment and from 0 for chips.
   */
  pos: number;
  /**
   * Lifts the limit to the first main team, but not the need to own the unit.
   */
  isAllHero?: boolean;
}

const PLACES = [1, 2, 3, 4];
const CHIP_SLOTS = [0, 1];
const REFITS = [1, 2];

/** Says where units have something to do. Hints are for the first main team; the others follow when the player likes. */
export class cardRedManager {
  static readonly getMainTeam1HeroIdAliasList = getMainTeam1HeroIdAliasList;

  /** Whether anything can be made of what the unit wears at a place, or at any. */
  static isEnableStrongEquip(idAlias: string, pos?: number): boolean {
    // An empty key is not looked up, and a unit that isn't found counts as wearing nothing, so
    // both give false.
    const unit = idAlias ? Invoke.heroData.getDataByIdAlias(idAlias, true) : null;
    return Object.values(unit?.wearEquipMap ?? {}).some((entry) => {
      // A missing `pos` or 0 means any place. With `pos` 2 and pieces at 1 and 2, only the second
      // is looked up; the first becomes null and fails the test below.
      const piece = !pos || entry.pos === pos ? Invoke.equipData.getDataByIdAlias(entry.idAlias, true) : null;
      return piece !== null && canImprove(piece);
    });
  }
}

/** Nothing can be done for units that are only lent. */
const isOwn = (key: string | null | undefined): key is string => Boolean(key && Invoke.heroData.getMap(true)[key]);

/** Registers a check for all units of the first main team together, and for each one. */
export function ofUnits(anyUnit: Red, oneUnit: Red, check: (idAlias: string) => boolean): void {
  // The team is read at each request, so a changed line-up counts without registering again.
  // `isOwn` comes first, so `check` gets only keys of owned units.
  ReminderProxy.registerCommand(anyUnit, () => getMainTeam1HeroIdAliasList().some((key) => isOwn(key) && check(key)));
  ReminderProxy.registerCommand(oneUnit, (of: OfUnit) => {
    // Turns both forms into one. `typeof null` is "object" too, hence the second test; null or
    // undefined then ends as a missing key, which `isOwn` rejects.
    const { idAlias, isAllHero = false } = typeof of === 'object' && of ? of : { idAlias: of };
    return isOwn(idAlias) && (isAllHero || isMainTeamHero(idAlias)) && check(idAlias);
  });
}

function ofPlaces(type: Red, check: (idAlias: string, pos: number) => boolean): void {
  // Unlike the command for one unit in `ofUnits`, this one takes apart its argument at once, so it
  // has to be given an object.
  ReminderProxy.registerCommand(
    type,
    ({ heroIdAlias, pos, isAllHero }: OfPlace) =>
      isOwn(heroIdAlias) && (isAllHero || isMainTeamHero(heroIdAlias)) && check(heroIdAlias, pos),
  );
}

function canWearBetter(idAlias: string, pos: number): boolean {
  const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
  // `undefined` means that there is nothing to put on, so only that is tested for.
  return unit !== null && cardHelper.getHeroBestEquip(unit, pos) !== undefined;
}

/**
 * Also serves the dot of a single place, so the unit's equipment dot is lit exactly when that of
 * one of its four places would be, given the same unit and `isAllHero`.
 */
const hasEquipToDo = (idAlias: string, pos: number): boolean =>
  canWearBetter(idAlias, pos) || cardRedManager.isEnableStrongEquip(idAlias, pos);

ofUnits(Red.MainHeroLevelUp, Red.MainHeroLevelUpByHeroIdAlias, cardHelper.isEnableHeroLevelUp);
ofUnits(Red.MainHeroStepUp, Red.MainHeroStepUpByHeroIdAlias, cardHelper.isEnableHeroStepUp);
ofUnits(Red.MainHeroStarUp, Red.MainHeroStarUpByHeroIdAlias, (key) => cardHelper.isEnableHeroStarUp(key));
ofUnits(Red.MainHeroEquip, Red.MainHeroEquipByHeroIdAlias, (key) => PLACES.some((pos) => hasEquipToDo(key, pos)));
// One slot with something to do is enough, be it by `isEnableHeroChip` or by
// `isEnableDevelopChip`.
ofUnits(Red.MainHeroChip, Red.MainHeroChipByHeroIdAlias, (key) =>
  CHIP_SLOTS.some((pos) => cardHelper.isEnableHeroChip(key, pos) || cardHelper.isEnableDevelopChip(key, pos)),
);
ofUnits(
  Red.ONEKEYFORGEREDPOINTALL,
  Red.ONEKEYFORGEREDPOINT,
  (key) => cardHelper.getHeroEquipCanForge(key, true, true).forgeEquipArr.length > 0,
);
ofUnits(Red.VARKONHEROREFITCANUPGRADEMAIN, Red.VARKONHEROREFITCANUPGRADEITEM, (key) => {
  const unit = Invoke.heroData.getDataByIdAlias(key, true);
  // `canRefit` is asked before the two types, so neither is looked at for a unit that fails it.
  return unit !== null && canRefit(unit) && REFITS.some((type) => cardHelper.getHeroReFitCanUpgradeByType(key, type));
});

ofPlaces(Red.MainHeroEquipByHeroIdAliasAndPos, hasEquipToDo);
// Asks less than the unit's chip dot: a chip that can only be developed lights that one, not this
// one.
ofPlaces(Red.MainHeroChipByHeroIdAliasAndPos, cardHelper.isEnableHeroChip);
// Registered directly, so `isAllHero` makes no difference here: units outside the first main team
// are answered for as well.
ReminderProxy.registerCommand(Red.MainHeroEquipByHeroIdAliasCostItem, ({ heroIdAlias, pos }: OfPlace) =>
  cardRedManager.isEnableStrongEquip(heroIdAlias, pos),
);
ReminderProxy.registerCommand(Red.HeroEquipPosWear, ({ heroIdAlias, pos }: OfPlace) => canWearBetter(heroIdAlias, pos));
ReminderProxy.registerCommand(Red.HeroEquipAllPosWear, (key: string) => cardHelper.getHeroEquipAllPosWear(key, true));

/**
 * A function, so that units gained or lost later are counted at each request.
 */
const allUnits = (): string[] => Object.keys(Invoke.heroData.getMap(true));
// Goes through all owned units, not just the first main team.
ReminderProxy.registerCommand(Red.HeroWearSkin, () => allUnits().some(cardHelper.isEnableHeroWearSkin));
ReminderProxy.registerCommand(Red.HeroWearSkinByHeroIdAlias, cardHelper.isEnableHeroWearSkin);

ReminderProxy.registerCommand(
  Red.VARKONHEROREFITCANUPGRADE,
  ({ heroIdAlias, id, type }: { heroIdAlias: string; id: number; type: number }) =>
    cardHelper.getHeroReFitCanUpgrade(heroIdAlias, id, type),
);
ReminderProxy.registerCommand(Red.chipDevelop, cardHelper.isChipDevelop);
// This command and the next share one check and differ only in the skill that they name.
ReminderProxy.registerCommand(Red.chipDevelopSelectSkill, (key: string) =>
  cardHelper.isChipDevelopSelectSkill(key, 'primarySkill'),
);
ReminderProxy.registerCommand(Red.chipDevelopSelectSkill2, (key: string) =>
  cardHelper.isChipDevelopSelectSkill(key, 'primarySkill2'),
);
ReminderProxy.registerCommand(Red.chipDevelopUpStar, cardHelper.isChipDevelopUpStar);
ReminderProxy.registerCommand(Red.chipDevelopSelectCPSkill, cardHelper.isChipDevelopSelectCPSkill);
