import type { Written } from '@/core/written';
import type { SavedQueue } from './EmbattleQueueData';

/**
 * The player record as the server keeps it. A feature adds the parts that it owns:
 *
 *     declare module '@/player/userInfo' { interface UserInfo { dispatchData: DispatchRecord } }
 */
export interface UserInfo {
  /** The role's id; what is stored on the device for one player has it in the key. */
  userId: number;
  /** The account's id. */
  uid: string;
  /** Empty until the role has a name. */
  nickname: Written;
  level: number;
  /** The experience within the level. */
  levelExp: number;
  vip: number;
  vipExp: number;
  /** "0" or "1". */
  gender: string;
  /** The chosen head, its frame, the unit on the main page and the worn honour title. */
  flag: string;
  headFrame: number;
  mainPage: string;
  title: number;
  /** When the role was created, in milliseconds. */
  createTime: number;
  /** 0 or missing without a guild. */
  guildId: number;
  /** The captain's rank. */
  userStep: number;
  /** The highest combat that was reported to the server. */
  combat: number;
  /** When the bought privilege ends, in milliseconds. */
  privilegeTime: number;
  /** What the client keeps on the server for itself. */
  clientData: ClientData;
  commonCountData: CommonCountData;
  /** The honour titles and until when they are held, 0 for ever. */
  titleMap: Record<string, number>;

  /** The first level and captain's rank that were seen since the client started. */
  originalLevel: number;
  originalUserStep: number;
}

export interface ClientData {
  /** The features that the tutorial has opened. */
  guideUnlockData?: Record<string, number | string> | (number | string)[];
}

/** Counters that several features share. */
export interface CommonCountData {
  /** The saved line-ups, by battle scene and mode. */
  atkAndDefMap?: Record<string, (SavedQueue | null)[]>;
}
