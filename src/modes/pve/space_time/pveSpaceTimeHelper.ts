import type { ItemAmount } from '@/bag/ItemAmount';
import { Constants } from '@/core/Constants';
import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import { ofPlayer, onPlayerSwitch } from '@/net/loginData';
import { onceADay } from '@/player/onceADay';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { type ChapterCell, type CracksLevRow, chapterCells, levelOf } from '../forgotten_land/chapterTables';
import { ifOpen, pveForgottenLandHelper as land } from '../forgotten_land/pveForgottenLandHelper';
import { pveConStarHelper } from '../hub/pveConStarHelper';

declare module '../forgotten_land/chapterTables' {
  interface CracksLevRow {
    /** Where the level stands on its map, from the lower left corner. */
    pos: readonly [y: number, x: number];
    /** Its picture, with its size. */
    star_id: number;
    scale: number;
    /** The pictures behind the chapter. */
    pic_type: number;
    player_lev: number;
    /** A chapter, and how many stars it takes there; empty for most levels. */
    chapter_star_num: readonly number[];
    auto_award: readonly ItemAmount[];
  }
}

declare module '@/core/tables' {
  interface Tables {
    fb_cracks_config: { name: 'sweep_num' | 'sweep_star'; value: readonly number[] };
  }
}

const ALL = 30;
const LAST = 10;
const hint = () => onceADay('pvespacefindstar');

const setting = (name: 'sweep_num' | 'sweep_star'): number =>
  Invoke.Config.getRowAttr('fb_cracks_config', 'name', name, 'value')?.[0] ?? 0;

/** The chapters of the forgotten land as a map of stars: which level it shows, and what is left to do there. */
@ofPlayer
export class pveSpaceTimeHelper {
  /** The level that the player has chosen away from the furthest one. */
  private static chosen: readonly [chapterId: number, lev: number] | null = null;

  static readonly getSerData = land.getSerData;
  static readonly isReachCondition = pveConStarHelper.isReachCondition;
  static readonly getRaceAndJobPriority = pveConStarHelper.getRaceAndJobPriority;

  // ---- Where the player is

  /** Choosing the furthest level lets the map follow it from then on. */
  static setChapterId(chapterId: number | null, lev = 1): void {
    const [chapter, last] = land.getFrontier();
    const isFurthest = chapterId === chapter && lev === last;
    pveSpaceTimeHelper.chosen = chapterId === null || isFurthest ? null : [chapterId, lev];
    forgetBattle();
  }

  static getChapterId(): readonly [chapterId: number, lev: number] {
    if (pveSpaceTimeHelper.chosen) return pveSpaceTimeHelper.chosen;
    const [chapter, lev] = land.getFrontier();
    const open = pveSpaceTimeHelper.getChapterIndex();
    return [open, open === chapter ? lev : LAST];
  }

  /** The chapter that is open: who has just completed one stays there. */
  static getChapterIndex(): number {
    if (pveSpaceTimeHelper.chosen) return pveSpaceTimeHelper.chosen[0];
    const [chapter, lev] = land.getFrontier();
    const { PveSTChapterId: fought, PveSTLevId: foughtLev } = Constants;
    return fought && fought + 1 === chapter && lev === 1 && foughtLev === LAST ? fought : chapter;
  }

  /** Behind a chapter that is almost done, the next one can be looked at. */
  static getPveSpaceTimeData(): ChapterCell[] {
    const [chapter, lev] = land.getFrontier();
    const reached = lev === LAST ? chapter + 1 : chapter;
    const cells = chapterCells(land.getSerData(), pveSpaceTimeHelper.getChapterIndex());
    return cells.map((cell) => ({ ...cell, lock: cell.chapter_id > reached }));
  }

  /** The text of what keeps the player from a level; nothing if it can be fought. */
  static getRefusal(level: CracksLevRow): readonly [key: string, params?: number[]] | undefined {
    const [chapter, stars] = level.chapter_star_num;
    if (Invoke.userData.getLevel() < level.player_lev) return ['4_SPACE9', [level.player_lev]];
    if (chapter && land.getStarByChapterId(chapter) < stars) return ['4_SPACE10', [chapter, stars]];
    if (!land.isOpen(level.chapter_id, level.lev)) return ['4_SPACE11'];
    return undefined;
  }

  // ---- Stars that are missing

  /** The first chapter that was left without all of its stars. */
  static getFindStarChapter(): number | undefined {
    const [chapter] = land.getFrontier();
    const cells = chapterCells(land.getSerData(), chapter);
    return cells.find(({ chapter_id, star }) => star < ALL && chapter_id < chapter)?.chapter_id;
  }

  static getFindStarRed(): 0 | 1 {
    return !hint().isDone && pveSpaceTimeHelper.getFindStarChapter() !== undefined ? 1 : 0;
  }

  static setFindStarRed(): void {
    hint().done();
  }

  // ---- Sweeps

  static getSweepMax = (): number => setting('sweep_num');
  static getSweepStars = (): number => setting('sweep_star');

  static getSweepsLeft(): number {
    return Math.max(0, setting('sweep_num') - (land.getSerData().sweepCount ?? 0));
  }

  /** The level that a sweep goes through: the furthest one that has the stars for it. */
  static getSweepLevel(): CracksLevRow | undefined {
    const { dunStarMap = {} } = land.getSerData();
    const swept = Object.keys(dunStarMap).map(Number);
    const dun_id = Math.max(0, ...swept.filter((id) => dunStarMap[id] === setting('sweep_star')));
    return dun_id ? (Invoke.Config.getRowInfo('fb_cracks_lev', 'dun_id', dun_id) ?? undefined) : undefined;
  }

  static getSweepDataRed(): 0 | 1 {
    return pveSpaceTimeHelper.getSweepsLeft() > 0 && pveSpaceTimeHelper.getSweepLevel() ? 1 : 0;
  }

  static sweep(done: (rewards: ItemAmount[]) => void): void {
    ask<{ rewardData: ItemAmount[] } | undefined>('game.cracksHandler.sweep', {}, (result) => {
      if (result) done(result.rewardData);
    });
  }
}

export const shownLevel = (): CracksLevRow | undefined => levelOf(...pveSpaceTimeHelper.getChapterId());

function forgetBattle(): void {
  Constants.PveSTChapterId = Constants.PveSTLevId = null;
}

onPlayerSwitch(forgetBattle);
ReminderProxy.registerCommand(Red.PVESPACETIMESWEEP, ifOpen(pveSpaceTimeHelper.getSweepDataRed));
