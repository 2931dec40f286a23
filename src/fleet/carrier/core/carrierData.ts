import { copyJson } from '@/core/copyJson';
import { Invoke, provide } from '@/core/services';
import { ofPlayer, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { UnlockManager } from '@/player/UnlockManager';
import './carrierTables';

declare module '@/core/services' {
  interface Services {
    carrierData: CarrierData;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    shipData: Partial<CarrierInfo>;
  }
}

/** The player's ship. */
export interface CarrierInfo {
  /** A row of table `mothership_tech_lev`, from 0. */
  level: number;
  combat: number;
  /** How many more techs may be activated. */
  openLockNum: number;
  /** The active techs by id; missing until the server has sent any. */
  techMap?: TechMap;
}

export type TechMap = Record<string, CarrierTechInfo>;

export interface CarrierTechInfo {
  /** What the player has learnt. */
  skillList: number[];
  /** What is in use, by floor. */
  useSkillMap: Record<string, number>;
  /** How the active skills are cast: 1 or 2. */
  mode: number;
  /** The floors of the active skills in the order of their casts. */
  skillSort: number[];
}

export interface CarrierTacticsInfo {
  /** The tactic in use. */
  goWarTactic: number;
  /** The unlocked ones. */
  tacticsList: TacticLevel[];
}

export interface TacticLevel {
  id: number;
  level: number;
}

type Id = number | string;

/** Unlocks the science tree and the power of the ship. */
export const SCIENCE_UNLOCK = 115;
export const TACTICS_UNLOCK = 99;

/** The store of the player's ship and tactics, as `Invoke.carrierData`. */
export class CarrierData {
  private static instance: CarrierData | undefined;
  private info: CarrierInfo = noShip();
  private tactics: Partial<CarrierTacticsInfo> = {};
  private battleCfgCarrier: object | null = null;

  static getInstance(): CarrierData {
    CarrierData.instance ??= ofPlayer(new CarrierData());
    return CarrierData.instance;
  }

  // ---- Ship

  setCarrierInfo(delta: Partial<CarrierInfo>, isChange?: boolean): void {
    takeData(this.info, delta, isChange, noShip());
  }

  /** A copy; the ship has no power before its feature is open. */
  getCarrierInfo(): CarrierInfo {
    const info = copyJson(this.info);
    if (!UnlockManager.getInstance().isUnlockByCfgId(SCIENCE_UNLOCK)) info.combat = 0;
    return info;
  }

  getActivatedTechInfo(techId: Id): CarrierTechInfo | undefined {
    return copyJson(this.info.techMap?.[techId]);
  }

  getCarrierDataTechList(techId: Id): CarrierTechInfo | undefined {
    return this.getActivatedTechInfo(techId);
  }

  isActivatedByTechId(techId: Id): boolean {
    return this.info.techMap?.[techId] !== undefined;
  }

  getModeByTechId(techId: Id): number | null {
    return this.info.techMap?.[techId]?.mode ?? null;
  }

  getSkillSortByTechId(techId: Id): number[] {
    return [...(this.info.techMap?.[techId]?.skillSort ?? [])];
  }

  /** What the tech casts in battle, by floor. */
  getUseTechActiveSkillList(techId: Id): { skillId: number; pos: number }[] {
    const used = Object.entries(this.info.techMap?.[techId]?.useSkillMap ?? {});
    return used
      .map(([floor, skillId]) => ({ skillId, pos: Number(floor) }))
      .filter(({ skillId }) => Number(Invoke.Config.getRowAttr('mothership_skill', 'id', skillId, 'is_active')))
      .sort((a, b) => a.pos - b.pos);
  }

  // ---- Tactics

  /** Each part of the record takes the place of the stored one. */
  setCarrierTacticsInfo(record: Partial<CarrierTacticsInfo>): void {
    Object.assign(this.tactics, record);
    if ('goWarTactic' in record) this.tactics.goWarTactic ||= 1;
  }

  /** The live record. */
  getCarrierTacticsInfo(): Partial<CarrierTacticsInfo> {
    return this.tactics;
  }

  getCarrierUseTacticsId(): number | undefined {
    return this.tactics.goWarTactic;
  }

  isUseByTacticsId(id: Id): boolean {
    return Number(id) === this.tactics.goWarTactic;
  }

  getUnlockTacticsInfo(id: Id): TacticLevel | undefined {
    return this.tactics.tacticsList?.find((tactic) => tactic.id === Number(id));
  }

  isUnlockTactics(id: Id): boolean {
    return this.getUnlockTacticsInfo(id) !== undefined;
  }

  /** 0 for a locked one. */
  getTacticsLevel(id: Id): number {
    return this.getUnlockTacticsInfo(id)?.level ?? 0;
  }

  /** The levels of all tactics together. */
  getTacticsTotalLevel(): number {
    return (this.tactics.tacticsList ?? []).reduce((sum, { level }) => sum + level, 0);
  }

  /** The level of the bond between the tactics; 0 before the first. */
  getTacticsFettersLev(): number {
    const total = this.getTacticsTotalLevel();
    const reached = Invoke.Carrier.getDatasByTacticsFetters().filter(({ lev }) => Number(lev) <= total);
    return Number(reached.at(-1)?.lev ?? 0);
  }

  // ---- What the line-up's ship panel keeps here

  setBattleCfgCarrier(settings: object | null): void {
    this.battleCfgCarrier = settings;
  }

  getBattleCfgCarrier(): object | null {
    return this.battleCfgCarrier;
  }
}

const noShip = (): CarrierInfo => ({ level: 0, combat: 0, openLockNum: 0 });

provide('carrierData', () => CarrierData.getInstance());
onUserData('shipData', (...told) => Invoke.carrierData.setCarrierInfo(...told));
