import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';

/** A level of a chapter. */
export interface CracksLevRow {
  chapter_id: number;
  lev: number;
  /** Names the level in the player's record. */
  dun_id: number;
  /** The enemies, a group of table `npc`. */
  unit_id: number;
  fighting_power: number;
  /** What each of its stars takes. */
  cond_info: readonly number[];
  first_reward: readonly ItemAmount[];
}

declare module '@/core/tables' {
  interface Tables {
    fb_cracks_lev: CracksLevRow;
    /** The star rewards of a chapter, one row for each. */
    fb_cracks_chapter: {
      chapter_id: number;
      max_lev: number;
      star_num: number;
      star_reward: readonly ItemAmount[];
    };
    /** What a chapter brings when its last level is won. */
    fb_cracks_reward: { chapter_id: number; reward: readonly { id: number; num: number | string }[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** Servers know the record by either name. */
    pveRiftData: PveRiftData;
    planeData: PveRiftData;
  }
}

/** How far the player is in the chapters; levels go by their `dun_id`. */
export interface PveRiftData {
  /** The furthest level that can be fought. */
  chapterId?: number;
  lev?: number;
  dunStarMap?: Record<number, number>;
  /** The conditions that were met. */
  dunMap?: Record<number, readonly number[]>;
  chapterStarMap?: Record<number, number>;
  /** By chapter: the numbers of stars whose reward was taken. */
  chapterStarRewardRecordMap?: Record<number, Record<number, unknown>>;
  chapterRewardRecordMap?: Record<number, unknown>;
  sweepCount?: number;
}

/** A chapter in the list of all. */
export interface ChapterCell {
  chapter_id: number;
  /** It is the one that is shown. */
  open: boolean;
  lock: boolean;
  star: number;
  rewards: Readonly<Record<number, unknown>>;
  /** The reward for the whole chapter waits; only screens that give it say so. */
  isPaying?: boolean;
}

export const levelsOf = (chapterId: number): CracksLevRow[] =>
  Invoke.Config.getRowInfos('fb_cracks_lev', 'chapter_id', chapterId);

export const levelOf = (chapterId: number, lev: number): CracksLevRow | undefined =>
  levelsOf(chapterId).find((row) => row.lev === lev);

/** All chapters, of which one is shown. */
export function chapterCells(record: PveRiftData, shown: number): ChapterCell[] {
  const ids = new Set(Invoke.Config.getRowInfos('fb_cracks_lev').map(({ chapter_id }) => chapter_id));
  return [...ids].map((chapter_id) => ({
    chapter_id,
    open: chapter_id === shown,
    lock: chapter_id > (record.chapterId ?? 1),
    star: record.chapterStarMap?.[chapter_id] ?? 0,
    rewards: record.chapterStarRewardRecordMap?.[chapter_id] ?? {},
  }));
}
