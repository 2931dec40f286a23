import '@/core/ConfigManager';
import type { BATTLE_SCENE } from '@/battle/BattleGNS';
import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import { mergeData } from '@/net/mergeData';
import { getItems } from '@/player/bag/getItems';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { type AskedRecords, askRecords } from '../records/askRecords';

declare module '@/core/tables' {
  interface Tables {
    rank_arena: DanRow;
    rank_3team: DanRow;
    rank_arena_zone: ZoneRow;
    rank_3team_zone: ZoneRow;
    rank_arena_dayreward: DayRewardRow;
    rank_3team_dayreward: DayRewardRow;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    userArenaData?: ArenaUserRecord;
    userArena3TeamData?: ArenaUserRecord;
  }
}

/** A dan level. */
export interface DanRow {
  id: number;
  /** The text key of its name, and the name of its picture. */
  name: string;
  icon: string;
  /** For reaching it; empty for none. */
  lev_award: readonly ItemAmount[];
}

interface ZoneRow {
  id: number;
  /** The text key of its name. */
  big_lev: string;
}

interface DayRewardRow {
  id: number;
  /** 1 counts the battles of the day, 2 those won. */
  type: number;
  num: number;
  reward: readonly ItemAmount[];
}

/** What the server keeps of a player in an arena; the player's record may lack it. */
export interface ArenaUserRecord {
  danLevel?: number;
  todayTotalCount?: number;
  todayWinCount?: number;
  /** The dan levels whose reward was claimed. */
  rewardRecordMap?: Record<string, unknown>;
  /** The claimed rewards of the day, by type and number. */
  challengeRewardRecordMap?: Record<string, Record<string, unknown>>;
}

/** The areas of a season, across servers. */
export interface ArenaCrossData {
  /** The player's own, from 0. */
  areaIndex?: number;
  areaCount?: number;
}

interface ArenaSeason {
  id: number;
  crossData?: ArenaCrossData;
}

export interface ArenaSeasonData extends ArenaSeason {
  /** The seasons before. */
  seasonRecord?: Record<string, ArenaSeason>;
}

/** What sets the arenas apart. */
interface ArenaKind {
  scene: BATTLE_SCENE;
  /** The first part of its routes. */
  handler: string;
  record: 'userArenaData' | 'userArena3TeamData';
  /** The first part of the names of its tables. */
  table: 'rank_arena' | 'rank_3team';
  /** Where its prefabs and the pictures of its dan levels are. */
  folder: string;
  /** The types of its rankings. */
  areaRank: number;
  localRank: number;
}

/** Something to claim: reached and not claimed yet, or claimed. */
export interface ArenaReward {
  isAchieve: boolean;
  isReceived: boolean;
  reward: readonly ItemAmount[];
}

const FOUGHT = 1;
const WON = 2;

/**
 * An arena in which players climb dan levels from week to week. There are two, `pvpTopHelper` and `pvpPeakHelper`; each
 * screen is written once and told which of them it belongs to.
 */
export class Arena {
  private season: ArenaSeasonData = { id: 0 };
  /** The season and area that the ranking shows, and in which the player may choose another area. */
  selectId = 0;
  selectArea = 1;

  constructor(readonly kind: ArenaKind) {}

  readonly mergeBagData = (delta: Partial<ArenaSeasonData>): void => mergeData(this.season, delta);

  // ---- The season

  getSeasonData(): ArenaSeasonData {
    return this.season;
  }

  /** The running season. */
  getId(): number {
    return this.season.id;
  }

  /** The player's own area, from 1. */
  getAreaId(): number {
    return (this.season.crossData?.areaIndex ?? 0) + 1;
  }

  /** All seasons that the player has seen, the running one last. */
  getSeasonIds(): number[] {
    const past = Object.values(this.season.seasonRecord ?? {}).map(({ id }) => Number(id));
    return [...new Set([...past, this.season.id])].sort((a, b) => a - b);
  }

  // ---- The player

  /** Look at it, don't change it. */
  getUserData(): ArenaUserRecord {
    return Invoke.userData.getUserInfo()[this.kind.record] ?? {};
  }

  getLevel(): number {
    return this.getUserData().danLevel ?? 0;
  }

  getDan(level: number): DanRow | null {
    return Invoke.Config.getRowInfo(this.kind.table, 'id', level);
  }

  /** What the dan levels bring; those without a reward aren't there. */
  getDanRewards(): (DanRow & ArenaReward)[] {
    const { rewardRecordMap = {} } = this.getUserData();
    const level = this.getLevel();
    return Invoke.Config.getRowInfos(this.kind.table)
      .filter(({ lev_award }) => lev_award?.length > 0)
      .map((dan) => ({ ...dan, reward: dan.lev_award, ...claimOf(level >= dan.id, rewardRecordMap[dan.id]) }));
  }

  /** What the battles of the day bring. */
  getDayRewards(): (DayRewardRow & ArenaReward)[] {
    const { challengeRewardRecordMap = {}, todayTotalCount = 0, todayWinCount = 0 } = this.getUserData();
    const counts: Record<number, number> = { [FOUGHT]: todayTotalCount, [WON]: todayWinCount };
    return Invoke.Config.getRowInfos(`${this.kind.table}_dayreward`).map((row) => {
      const isReached = (counts[row.type] ?? -1) >= row.num;
      return { ...row, ...claimOf(isReached, challengeRewardRecordMap[row.type]?.[row.num]) };
    });
  }

  // ---- Requests

  getBattleList(answered: AskedRecords): void {
    askRecords(`game.${this.kind.handler}.getBattleList`, answered);
  }

  /** What others have fought lately. */
  getHotBattleList(answered: AskedRecords): void {
    askRecords(`game.${this.kind.handler}.getHotBattleList`, answered);
  }

  /** Claims the reward of a dan level and shows it. */
  danLevelReward(id: number): void {
    this.claim('danLevelReward', { id });
  }

  /** Claims what so many battles of the day bring, and shows it. */
  challengeReward({ type, num }: Pick<DayRewardRow, 'type' | 'num'>): void {
    this.claim('challengeReward', { type, num });
  }

  private claim(operation: string, data: object): void {
    this.ask<{ rewardArr?: ItemAmount[] } | undefined>(operation, data, (result) =>
      getItems.show({ getItemList: result?.rewardArr }),
    );
  }

  private ask<T>(operation: string, data: object, done: (result: T) => void): void {
    ask<T>(`game.${this.kind.handler}.${operation}`, data, done);
  }
}

const claimOf = (isReached: boolean, claimed: unknown): Pick<ArenaReward, 'isAchieve' | 'isReceived'> => ({
  isAchieve: isReached && !claimed,
  isReceived: isReached && Boolean(claimed),
});
