import type { BD_HeroType } from '@/core/BattleGNS';
import type { Written } from '@/core/written';
import type { BattleStepRecord, Flag } from './BattleStepRecord';

/** A battle as the server has reckoned it. The client decides nothing: it plays this. */
export interface BattleInfo {
  version: number | string;
  /** What was fought, see `parseMapId`. */
  mapId: string;
  beginTimestamp: number;
  /** 1 for the side that began the battle, or 2. */
  winTeamId: number;
  bSkip?: Flag;
  /** The fights in their order, never none. */
  result: BattleResultData[];
  /** The players of side 1 where several fight together. */
  userDataArr1?: BattleUserData[];
  /** Shows only who will fight; the fight itself is still to be asked for. */
  c_fortBeforeBattle?: boolean;
}

export interface BattleResultData {
  /** The fight's id on the server. */
  uuid?: string;
  winTeamId: number;
  /** How many rounds it took. */
  round: number;
  heroDataArr1?: (BattleHeroData | null)[];
  heroDataArr2?: (BattleHeroData | null)[];
  /** By support slot; an empty entry is an empty slot. */
  reinforceDataArr1?: (BattleReinforceData | null)[];
  reinforceDataArr2?: (BattleReinforceData | null)[];
  reinforceUnlockNum1?: number;
  reinforceUnlockNum2?: number;
  exSkillDataArr1?: (BattleExSkillData | null)[];
  exSkillDataArr2?: (BattleExSkillData | null)[];
  /** Units that enter during the fight. */
  reserveHeroDataArr1?: (BattleHeroData | null)[];
  reserveHeroDataArr2?: (BattleHeroData | null)[];
  shipData1?: BattleShipData | null;
  shipData2?: BattleShipData | null;
  userData1?: BattleUserData | null;
  userData2?: BattleUserData | null;
  formationId1?: number;
  tacticsMap1?: BattleTactics | null;
  tacticsMap2?: BattleTactics | null;
  /** A list, or a map by position. */
  recordArr?: BattleStepRecord[] | Record<string, BattleStepRecord>;
}

/** A unit as the play state adds to it; what the server never sends begins with `c_`. */
interface PlayedUnit {
  c_heroType?: BD_HeroType;
  c_exSkillHero?: boolean;
  /** Of summoned units. */
  c_summonerId?: number;
  c_followSummoner?: boolean;
  c_modifyJob?: number;
  c_modifyRace?: number;
  c_copyId?: number;
}

/** What a unit did in a fight. */
export interface BattleTotals {
  atkHurt: number;
  defHurt: number;
  atkAddHp: number;
  defAddHp: number;
}

export interface BattleHeroData extends BattleTotals, PlayedUnit {
  /** By which every step names it; unique in the fight, whatever kind of unit it is. */
  id: number;
  idAlias: string;
  /** Of table `hero`, or with type 3 the `bid` of table `monster`. */
  heroId: number;
  /** 0 a player's unit, 3 a monster. */
  type: number;
  driverId: number;
  teamId: number;
  pos: number;
  hp: number;
  hpMax: number;
  /** What was left at the end. */
  _hp?: number;
  level: number;
  star: number;
  steps: number;
  syncLevel: number;
  skin?: number;
  rage: number;
  rageMax: number;
}

/** A unit of any kind; support units and casters of EX skills have less to say. */
export type BattleUnitData = Pick<BattleHeroData, 'id' | 'heroId' | 'teamId'> & Partial<BattleHeroData>;
export type BattleReinforceData = BattleUnitData & BattleTotals;
/** `heroId` is the `ex_id` of table `ex_skill`. */
export type BattleExSkillData = BattleUnitData;

export interface BattleShipData {
  /** 0 without a ship. */
  techId: number;
  skillGroupIds: number[];
  energy: number;
  level?: number;
  atkHurt?: number;
  defHurt?: number;
  atkAddHp?: number;
}

export interface BattleUserData {
  /** 0 or missing for sides that are no players. */
  userId?: number;
  nickname?: Written;
  gameId?: number;
  flag?: string;
  gender?: string;
  level?: number;
  headFrame?: number;
  npcId?: number;
  integral?: number;
  modifyIntegral?: number;
}

export interface BattleTactics {
  tacticsType: number;
  tacticsLevel: number;
}
