import { orderBy, partition, pick } from 'es-toolkit';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import '@/bag/BagManager';
import type { DriverRecord } from '@/bag/bagData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { mergeAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import { strengthen } from '@/units/strengthen';
import { type SpecAddInfo, specialBonus } from '../artifacts/specialSteps';
import { canCarryDriver, type DriverRow, driverRows } from '../driver/driverTables';
import { getSinglePilotAttr, type RelicRow } from '../relic/relicAttributes';
import '../driver/driverData';
import type { PilotRecord } from './pilotData';
import { canRaiseLevel, canRaiseStar, canUnlock, type Kind, rowOf, starRowOf } from './pilotRules';

declare module '../relic/relicAttributes' {
  interface RelicRow {
    name: string;
    quality: number;
    max_star: number;
    skill: number;
    /** Voices, separated by commas, or "0": at once, and on demand. */
    sound: string;
    sound_ex: string;
  }
}

/** What screens tell of a pilot. */
export type PilotInfo = Pick<RelicRow, 'id' | 'name' | 'quality' | 'max_star' | 'skill' | 'sound' | 'sound_ex'>;

/** A unit, and the pilot or driver who shall board it. */
type Boarding = { heroIdAlias: string } & ({ pilotIdAlias: string } | { driverIdAlias: string });
type Callback = (reply: RouteResponse) => void;
type OfId = { id: number };

const DRIVERS = 'game.driverHandler.';

export function infoOf(kind: Kind, id: number): PilotInfo | null {
  const row = rowOf(kind, id);
  return row && pick(row, ['id', 'name', 'quality', 'max_star', 'skill', 'sound', 'sound_ex']);
}

const driverOf = ({ id }: OfId): DriverRecord | null => Invoke.driverData.getDataByIdAlias(`dr_${id}`, true);

/**
 * The requests and rules of those whom a unit carries: a pilot, who is raised like a relic, and a driver, who learns. The
 * bag has changed by the time that requests call back.
 */
@ofPlayer
export class pilotHelper {
  /** The place of the selected driver among those of the screen. */
  private static pilotByIndex = 0;
  private static allPilotDatas: readonly DriverRow[] = [];

  // ---- Pilots

  static getPilotSerDataById(id: number): PilotRecord | null {
    return Invoke.pilotData.getDataByIdAlias(`js_${id}`, true);
  }

  static getPilotDataById(id: number): PilotInfo | null {
    return infoOf('pilot', id);
  }

  /** Of a pilot that the player has. */
  static getPilotDataByAliasId(idAlias: string): (PilotInfo & { type: 'jishi' }) | null {
    const owned = Invoke.pilotData.getDataByIdAlias(idAlias, true);
    const info = owned && infoOf('pilot', owned.id);
    return info && { ...info, type: 'jishi' };
  }

  static pilotBagUnLock(id: number): boolean {
    return canUnlock('pilot', id);
  }

  static pilotBagUpgrade(idAlias: string): boolean {
    return canRaiseLevel('pilot', idAlias);
  }

  static pilotBagUpStar(idAlias: string): boolean {
    return canRaiseStar('pilot', idAlias);
  }

  static getPilotSpecAdd({ id, star = 1 }: Pick<PilotRecord, 'id'> & { star?: number }): SpecAddInfo {
    return specialBonus(starRowOf('pilot', id, star));
  }

  static pilotUnlock(pilot: OfId, callback?: Callback): void {
    askOr('game.pilotHandler.pilotUnlock', pilot, (reply) => {
      callback?.(reply);
      ReminderProxy.changeValue(ReminderProfessionType.PILOTBAG_ALLREMINDER);
      ReminderProxy.changeValue(ReminderProfessionType.PILOTBAG_UNLOCKONBATTLEALL);
    });
  }

  static readonly upgradeLevel = raise('upgradeLevel');
  static readonly upgradeStar = raise('upgradeStar');

  // ---- Drivers

  static getPilotMaxLevel({ id }: OfId): number {
    return driverRows(id).at(-1)?.lev ?? 0;
  }

  /** Whether the driver has learnt all that levels bring: from then on he can study. */
  static chkPilotMaxLevel(driver: OfId): boolean {
    const { level = 0 } = driverOf(driver) ?? {};
    return level > 0 && level >= pilotHelper.getPilotMaxLevel(driver);
  }

  /** The most that a study can give of an attribute. */
  static getPilotLearnMax(attr: string): number {
    return Invoke.Config.getRowInfos('driver_learning', 'attr', attr).at(-1)?.attr_value ?? 0;
  }

  /** What the driver's next level takes; null if there is none. */
  static levelCost(driver: OfId): readonly ItemAmount[] | null {
    const record = driverOf(driver);
    const next = record && driverRows(driver.id).find(({ lev }) => lev === record.level + 1);
    return next ? next.need || [] : null;
  }

  static studyCost(): readonly ItemAmount[] {
    return (Invoke.Config.getRowAttr('driver_config', 'id', 'need1', 'value') ?? []) as readonly ItemAmount[];
  }

  static pilotUpgradeRedPoint(driver: OfId): boolean {
    const cost = pilotHelper.levelCost(driver);
    return cost !== null && Invoke.Bag.isHaveNeed(cost);
  }

  static pilotStudyRedPoint(driver: OfId): boolean {
    return pilotHelper.chkPilotMaxLevel(driver) && Invoke.Bag.isHaveNeed(pilotHelper.studyCost());
  }

  /** Whether the unit has no driver while one is free. */
  static pilotBagDress(heroIdAlias: string): boolean {
    const unit = Invoke.heroData.getDataByIdAlias(heroIdAlias, true);
    if (!unit || unit.driverIdAlias || !canCarryDriver(unit)) return false;
    return Invoke.driverData.getDatas(true).some((driver) => !driver.heroIdAlias);
  }

  /** The drivers of the list at their levels, those that the player has first. */
  static getAllPilotDatas(): DriverRow[] {
    const rows = Invoke.Config.getRowInfos('driver').filter(
      (row) => row.show === 1 && row.lev === (driverOf(row)?.level ?? 0),
    );
    return partition(orderBy(rows, ['sort'], ['asc']), (row) => driverOf(row) !== null).flat();
  }

  static setPilotByIndex(index: number): void {
    pilotHelper.pilotByIndex = index;
  }

  static getPilotByIndex(): number {
    return pilotHelper.pilotByIndex;
  }

  static setAllPilotsDatas(all: readonly DriverRow[]): void {
    pilotHelper.allPilotDatas = all;
  }

  static getAllPilotsDatas(): readonly DriverRow[] {
    return pilotHelper.allPilotDatas;
  }

  static levelUp(driver: { driverIdAlias: string }, callback?: Callback): void {
    strengthen(`${DRIVERS}levelUp`, driver, callback);
  }

  static learn(driver: { driverIdAlias: string }, callback?: Callback): void {
    askOr(`${DRIVERS}learn`, driver, callback);
  }

  /** The driver keeps what he learnt last in place of what he knew. */
  static saveLearn(driver: { driverIdAlias: string }, callback?: Callback): void {
    strengthen(`${DRIVERS}saveLearn`, driver, callback);
  }

  // ---- Both

  static entryHero(boarding: Boarding, callback?: Callback): void {
    askOr(`${DRIVERS}entryHero`, boarding, (reply) => {
      callback?.(reply);
      ReminderProxy.changeValue(ReminderProfessionType.AddPilotByMainHero);
    });
  }

  static leaveHero(driver: { driverIdAlias: string }, callback?: Callback): void {
    askOr(`${DRIVERS}leaveHero`, driver, (reply) => {
      ReminderProxy.changeValue(ReminderProfessionType.AddPilotByMainHero);
      callback?.(reply);
    });
  }
}

/** The unit that carries a pilot has what he gives beyond his star, which counts for all. */
bonusSource('pilotAttr', ({ pilotIdAlias }) => {
  const pilot = pilotIdAlias ? Invoke.pilotData.getDataByIdAlias(pilotIdAlias, true) : null;
  if (!pilot) return {};
  const gains = getSinglePilotAttr(pilot);
  for (const bonus of starRowOf('pilot', pilot.id, pilot.star ?? 1)?.pram || []) mergeAttr(gains, bonus, -1);
  return toUnitAttr(gains);
});

/** Raises a pilot, which makes units stronger. */
function raise(name: string) {
  return (pilot: OfId, callback?: Callback): void =>
    strengthen(`game.pilotHandler.${name}`, pilot, (reply) => {
      callback?.(reply);
      ReminderProxy.changeValue(ReminderProfessionType.PILOTBAG_ALLREMINDER);
    });
}
