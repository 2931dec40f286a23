import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';

declare module '@/guild/core/GuildRecord' {
  interface GuildRecord {
    adventureData?: AdventureGuildState;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    guildAdventureData: AdventurePlayerState;
  }
}

export enum AdventurePhase {
  map,
  /** Only one boss is left, which never falls. */
  endless,
}

/** The guild's part of the adventure. Slots go by their row and column, joined by "-". */
export interface AdventureGuildState {
  /** The stage that was started last. */
  advMapId?: number;
  status?: AdventurePhase;
  beginTime?: number;
  /** What starting a stage costs. */
  moralePoint?: number;
  /** How often each stage was cleared. */
  clearCountMap?: Record<string, number>;
  mapData?: Record<string, AdventureServerSlot>;
  /** The slots that leaders have marked. */
  signMap?: Record<string, unknown>;
  battleRecordMap?: Record<string, AdventureBattleRecord>;
  boxRecordMap?: Record<string, AdventureBoxRecord>;
  /** Who gets boxes for the boss, and when it fell. */
  killMemberList?: number[];
  killBossTime?: number;
}

export interface AdventureServerSlot {
  /** 1 once its enemy is beaten. */
  clear?: number;
  enemyId?: number;
  buffId?: number;
  /** What the whole guild has gained by clearing it. */
  addBuff?: number[];
  /** What each member has scored there. */
  userMap?: Record<string, number>;
}

export interface AdventureBattleRecord {
  userId: number;
  nickname: Written;
  timeStamp: number;
  /** The slot. */
  xy: string;
  difficulty: Difficulty;
}

export type Difficulty = 1 | 2 | 3;

export interface AdventureBoxRecord {
  userId: number;
  nickname: Written;
  timeStamp: number;
  rewards: ItemAmount[];
}

/** The player's own part. */
export interface AdventurePlayerState {
  /** The fights of today. */
  battleCount?: number;
  openBoxCount?: number;
  guardRewardBoxCount?: number;
  /** Where the player can't do more. */
  specialMap?: Record<string, unknown>;
}

export const stateOfGuild = (): AdventureGuildState => Invoke.guildData.getData()?.adventureData ?? {};

/** What the guild has gained by clearing slots; the same buff may stand there several times. */
export const gainedBuffs = (): number[] =>
  Object.values(stateOfGuild().mapData ?? {}).flatMap(({ clear, addBuff }) => (clear && addBuff) || []);
