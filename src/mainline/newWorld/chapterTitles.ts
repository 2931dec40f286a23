import { Invoke } from '@/core/services';
import '@/player/userData';
import { StageType } from '../core/mainLineTables';
import '../core/principalLineManager';
import { placeOf, placeOfPlayer } from '../core/stageEvents';
import type { TitlePlace } from './newWorldConfig';
import { newWorldHelper } from './newWorldHelper';

/** A chapter on the map. */
export interface ChapterTitle extends TitlePlace {
  chapter: number;
  /** 255 once the player has come to the chapter, else 0. */
  opacity: number;
  /** The level that the next locked stage asks for. */
  levLimit?: number;
  mainCount: number;
  mainNum: number;
  branchCount: number;
  branchNum: number;
  /** It is in focus. */
  center: boolean;
  /** Its place leads to the recovery. */
  openRecovery: boolean;
}

/** Chapters beyond the map's places have no title. */
export function chapterTitles(focus: number, firstRecovery: number): ChapterTitle[] {
  const [current] = Invoke.PrincipalLineMgr.GetCurChapterLev();
  const chapters: number[] = [];
  Invoke.Config.forEachTable('principal_renown_chapter', (row) => {
    chapters.push(row.getValFromColName('chapter'));
  });
  return newWorldHelper
    .getNewWorldConfig()
    .slice(0, chapters.length)
    .map((place, i) => {
      const chapter = chapters[i];
      const isReached = current >= chapter;
      return {
        ...place,
        chapter,
        opacity: isReached ? 255 : 0,
        center: isReached && chapter === focus,
        openRecovery: chapter >= firstRecovery && chapter < current,
        ...progressOf(chapter, isReached),
      };
    });
}

export function progressOf(chapter: number, isReached: boolean) {
  const { branchMap = {} } = Invoke.mainLineData.getMainLineInfo();
  const level = Invoke.userData.getLevel();
  const stages = Invoke.PrincipalLineMgr.GetChapterEvent(chapter);
  const main = stages.filter(({ type }) => type === StageType.main);
  const branches = stages.filter(({ type }) => type === StageType.branch);
  return {
    levLimit: isReached ? undefined : stages.find(({ lev_limit }) => lev_limit > level)?.lev_limit,
    mainCount: main.length,
    mainNum: main.filter(({ id }) => placeOf(id) < placeOfPlayer()).length,
    branchCount: branches.length,
    branchNum: branches.filter(({ id }) => branchMap[id]).length,
  };
}
