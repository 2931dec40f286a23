/*
 * Holds what the server says of the player's progress in the memory corridor and works out from it
 * which chapters are done, open or hidden. `take` replaces that data as a whole, after the list is
 * fetched or a battle has ended, and the other methods derive their answers from it and the tables
 * at each call. Loading the module also registers the battle mode, the lent units, the stars and
 * the red dot. Shown talks and the daily visit are kept apart from the server's data.
 */
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import '@/units/data/monsterRow';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Constants } from '@/core/Constants';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { type EmbattleHeroInfo, heroInfo } from '@/formation/EmbattleHeroInfo';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { lineUpModes } from '@/formation/lineUpModes';
import { ask, askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { onceADay } from '@/player/onceADay';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/screens/openScreen';
import { bringStars } from '../hub/levelStars';

/**
 * Adds these tables to the shared `Tables` type, so that `Invoke.Config` knows the columns of
 * their rows.
 */
declare module '@/core/tables' {
  interface Tables {
    memory_big_chapter: {
      big_chapter: number;
      big_chapter_name: string;
      /** How many normal chapters there are; the hidden one follows them. */
      max_chapter: number;
      hero_id: number;
      unlock_des: string;
    };
    memory_chapter: MemoryChapter;
    /**
     * The rows of a chapter must stand in the order of its levels, because a level's number is its
     * place among them.
     */
    memory_lev: {
      id: number;
      big_chapter: number;
      chapter: number;
      event_id: number;
      reward: readonly ItemAmount[];
      clearance_info: readonly number[];
      lev_pic: string;
    };
    memory_event: {
      event_id: number;
      /** The enemies, a group of table `npc`. */
      unit_id: number;
      talk_id: number | '';
      after_talk_id: number | '';
    };
  }
}

export interface MemoryChapter {
  big_chapter: number;
  chapter: number;
  /** 1, or 2 for the hidden one. */
  type: number;
  chapter_name: string;
  chapter_des: string;
  head_id: string;
  max_lev: number;
  reward: readonly ItemAmount[];
  hero_id: number;
  unlock_des: string;
  /** A monster that helps here, and what its combat is said to be. */
  support_hero: number | '';
  suppoer_power: number | '';
}

/** What the server keeps of the player. */
interface MemoryData {
  /** The levels that are to be fought; 0 for none. */
  memoryId?: number;
  hideMemoryId?: number;
  /** What was fought: whether it was won, and the conditions that were met. */
  recodeMap?: Record<number, { isPass: boolean; list: readonly number[] }>;
}

/** The chapters that all players see, and the hidden ones. */
export enum MemoryLine {
  common = 1,
  hidden = 2,
}

export enum BigChapterState {
  closed = -1,
  open = 0,
  done = 1,
}

const SCENE = BATTLE_SCENE.MEMORYCORRIDOR;
const FEATURE = 252;
const SCREEN = 'mainScene/prefabs/pveMemoryCorridor/pveMemoryCorridor';
const ROUTES = 'game.memoryCorridorHandler.';

const opened = onceADay('memoryCorridor');
const { MEMORY_COMMON_RECORD, MEMORY_HIDE_RECORD } = Constants.StorageName;
/**
 * The user id is part of the key, so two accounts on one device don't share their talks.
 */
const talkKey = (line: MemoryLine): string =>
  `${line === MemoryLine.common ? MEMORY_COMMON_RECORD : MEMORY_HIDE_RECORD}${Invoke.userData.getUserInfo().userId}`;

const levelBy = (id: number) => Invoke.Config.getRowInfo('memory_lev', 'id', id, true);
const bigChapters = () => Invoke.Config.getRowInfos('memory_big_chapter');

/** The memory corridor: chapters of a story, with a hidden one behind those of each big chapter. */
@ofPlayer
export class pveMemoryCorridorHelper {
  /**
   * Empty until the first answer: the level ids then count as 0 and nothing as won.
   */
  private static data: MemoryData = {};

  /**
   * `done` isn't called when the answer is empty, and the data held before stays.
   */
  static getList(_request: Record<string, never>, done: () => void): void {
    ask<MemoryData | undefined>(`${ROUTES}getList`, {}, (data) => {
      if (!data) return;
      pveMemoryCorridorHelper.take(data);
      done();
    });
  }

  static take(data: MemoryData): void {
    pveMemoryCorridorHelper.data = data;
    ReminderProxy.changeValue(Red.memoryCorridor);
  }

  static getRecodeMap = (): NonNullable<MemoryData['recodeMap']> => pveMemoryCorridorHelper.data.recodeMap ?? {};

  private static isPassed = (levelId: number): boolean =>
    pveMemoryCorridorHelper.getRecodeMap()[levelId]?.isPass ?? false;

  // ---- Chapters and levels

  static getChapterRow(bigChapter: number, chapter: number): MemoryChapter | undefined {
    // Chapter numbers start again in each big chapter, so a row is found only by both.
    const key = { key: 'big_chapter', value: bigChapter, key2: 'chapter', value2: chapter } as const;
    return Invoke.Config.getRow('memory_chapter', key)?.getInfo();
  }

  private static levelsOf(bigChapter: number, chapter: number) {
    const levels = Invoke.Config.getRowInfos('memory_lev');
    return levels.filter((level) => level.big_chapter === bigChapter && level.chapter === chapter);
  }

  /** 0 where there is no such level. */
  static getChaperLvId(bigChapter: number, chapter: number, level: number): number {
    // `level` counts from 1, so level 4 is at index 3. Level 0 asks for index -1 and ends as 0 as
    // well.
    return pveMemoryCorridorHelper.levelsOf(bigChapter, chapter)[level - 1]?.id ?? 0;
  }

  private static lastLevelOf(bigChapter: number, chapter: number): number {
    // An unknown chapter has 0 levels and so the last level 0, which counts as not won.
    const { max_lev = 0 } = pveMemoryCorridorHelper.getChapterRow(bigChapter, chapter) ?? {};
    return pveMemoryCorridorHelper.getChaperLvId(bigChapter, chapter, max_lev);
  }

  /** How many normal chapters are done in the big one where the player is. */
  static getCompleteChapter(): number {
    const level = levelBy(pveMemoryCorridorHelper.data.memoryId ?? 0);
    if (!level) return 0;
    const isDone = pveMemoryCorridorHelper.isPassed(
      pveMemoryCorridorHelper.lastLevelOf(level.big_chapter, level.chapter),
    );
    // Earlier chapters count as done because the player has got past them. At level 1203 that
    // makes 1; at 1204 it is still 1 until 1204 itself is won, then 2.
    return isDone ? level.chapter : level.chapter - 1;
  }

  // ---- The hidden chapters

  /** A hidden chapter opens behind the last normal one. */
  static getHideChapterNum(): number {
    // These two can be taken out of the class because they name it instead of using `this`; with
    // `this` they would fail here.
    const { isPassed, lastLevelOf } = pveMemoryCorridorHelper;
    // With 1304 and 2304 won this gives 2. `getHideMemoryId` takes the number as the last open big
    // chapter, so they must be numbered from 1 and finished in order.
    return bigChapters().filter(({ big_chapter, max_chapter }) => isPassed(lastLevelOf(big_chapter, max_chapter)))
      .length;
  }

  static hasOpenHide = (): boolean => pveMemoryCorridorHelper.getHideChapterNum() > 0;

  static getHideMemoryCofing(): Pick<MemoryChapter, 'big_chapter' | 'chapter' | 'max_lev'>[] {
    return bigChapters().map(({ big_chapter, max_chapter }) => {
      // Behind three normal chapters the hidden one is number 4, which is the chapter of level
      // 1403.
      const chapter = max_chapter + 1;
      return {
        big_chapter,
        chapter,
        max_lev: pveMemoryCorridorHelper.getChapterRow(big_chapter, chapter)?.max_lev ?? 0,
      };
    });
  }

  /** The hidden level that is to be fought: behind a finished chapter the next open one, and never one that is closed. */
  static getHideMemoryId(): number {
    const id = pveMemoryCorridorHelper.data.hideMemoryId ?? 0;
    // The big chapter of the saved level, or 0 if the level isn't known.
    const place = levelBy(id)?.big_chapter ?? 0;
    const open = pveMemoryCorridorHelper.getHideChapterNum();
    // The list counts from 0 and big chapters from 1, so `hidden[place - 1]` is the chapter where
    // the player is and `hidden[place]` the one after it.
    const hidden = pveMemoryCorridorHelper.getHideMemoryCofing();
    // Without `level` it gives the chapter's last level, and 0 where there is no entry.
    const levelOf = (entry: (typeof hidden)[number] | undefined, level?: number): number =>
      entry ? pveMemoryCorridorHelper.getChaperLvId(entry.big_chapter, entry.chapter, level ?? entry.max_lev) : 0;
    // In the last open chapter the saved level stands even when it is won, since the next chapter
    // is still closed.
    if (!id || open === 0 || open === place) return id;
    // Saved at 2402 with one chapter open, the player gets 1403, the last level of that one.
    if (place > open) return levelOf(hidden[open - 1]);
    // From here on a later chapter is open. Saved at 1403 with two open, the player goes on to
    // 2401 if 1403 is won and otherwise stays.
    const isFinished = id === levelOf(hidden[place - 1]) && pveMemoryCorridorHelper.isPassed(id);
    return isFinished ? levelOf(hidden[place], 1) : id;
  }

  // ---- Where the player is on a line

  static getChapterId(line: MemoryLine): number {
    // The normal line takes the server's level as it is; the hidden one may be moved.
    if (line === MemoryLine.common) return pveMemoryCorridorHelper.data.memoryId ?? 0;
    return pveMemoryCorridorHelper.getHideMemoryId();
  }

  /**
   * Falls back to 1 when the level isn't known, so the screens then start at the first big
   * chapter.
   */
  static getBigChapter = (line: MemoryLine): number =>
    levelBy(pveMemoryCorridorHelper.getChapterId(line))?.big_chapter ?? 1;

  static getChapter = (line: MemoryLine): number => levelBy(pveMemoryCorridorHelper.getChapterId(line))?.chapter ?? 1;

  private static currentLevels(line: MemoryLine) {
    return pveMemoryCorridorHelper.levelsOf(
      pveMemoryCorridorHelper.getBigChapter(line),
      pveMemoryCorridorHelper.getChapter(line),
    );
  }

  static getChapterLv(line: MemoryLine): number {
    const current = pveMemoryCorridorHelper.getChapterId(line);
    // The level's place counted from 1; a level that isn't found gives -1 + 1 = 0.
    return pveMemoryCorridorHelper.currentLevels(line).findIndex(({ id }) => id === current) + 1;
  }

  /**
   * Counts within the current chapter only, so it starts anew when the line moves to the next one.
   */
  static getChapterPass(line: MemoryLine): number {
    return pveMemoryCorridorHelper.currentLevels(line).filter(({ id }) => pveMemoryCorridorHelper.isPassed(id)).length;
  }

  static getMinBigChapter = (): number => bigChapters()[0]?.big_chapter ?? 1;
  /**
   * First and last go by the order of the rows, which must rise by `big_chapter`.
   */
  static getMaxBigChapter = (): number => bigChapters().at(-1)?.big_chapter ?? 1;

  static getStatusByBigChapter(bigChapter: number): BigChapterState {
    const current = pveMemoryCorridorHelper.getBigChapter(MemoryLine.common);
    // With the player in big chapter 2, the third is closed. The first and second are done once
    // 1304 and 2304 are won, and open until then.
    if (bigChapter > current) return BigChapterState.closed;
    const { max_chapter = 0 } = bigChapters().find((row) => row.big_chapter === bigChapter) ?? {};
    const isDone = pveMemoryCorridorHelper.isPassed(pveMemoryCorridorHelper.lastLevelOf(bigChapter, max_chapter));
    return isDone ? BigChapterState.done : BigChapterState.open;
  }

  // ---- Talks

  /** The last talk that was shown before a battle. */
  static getCommonRecord = (): number => StorageEx.getInt(talkKey(MemoryLine.common), 0);
  static getHideRecord = (): number => StorageEx.getInt(talkKey(MemoryLine.hidden), 0);

  /**
   * Overwrites without comparing; the chapter screen calls it only for a talk above the record.
   */
  static saveRecord(line: MemoryLine, talkId: number): void {
    StorageEx.set(talkKey(line), talkId);
  }

  static saveTodayOpen(): void {
    opened.done();
    // Comes after the visit is noted, so that the dot is worked out with it.
    ReminderProxy.changeValue(Red.memoryCorridor);
  }

  // ---- Who helps

  /** The unit that the chapter of a level lends; "sh_" tells it from the player's own. */
  static getHeroList(levelId: number): EmbattleHeroInfo[] {
    const level = levelBy(levelId);
    // An unknown level or chapter gives an empty object, and with no `support_hero` the list is
    // empty.
    const { support_hero, suppoer_power } =
      (level && pveMemoryCorridorHelper.getChapterRow(level.big_chapter, level.chapter)) || {};
    const monster = support_hero ? Invoke.Config.getRowInfo('monster', 'bid', support_hero) : null;
    if (!monster) return [];
    const { spine, lv, star, race, job, head, model_scale } = monster;
    // The combat value comes from the chapter's row, the other figures from the monster's; an
    // empty cell counts as 0.
    const figures = { star, level: lv, race, job, head, spine, model_scale, combat: suppoer_power || 0 };
    return [heroInfo({ id: Number(spine), idAlias: `sh_${support_hero}`, ...figures, c_isTryMemory: true })];
  }
}

const memory = pveMemoryCorridorHelper;

// Outside a level `pveFloor` is missing and becomes 0, which lends nobody.
lineUpModes.lentUnits[SCENE] = ({ pveSceneParam }) => memory.getHeroList(pveSceneParam?.pveFloor ?? 0);

bringStars(SCENE, (_line, levelId) => levelBy(levelId)?.clearance_info);

battleModes[SCENE] = {
  start({ pveSceneParam: { pveSubType: type = 1, pveFloor: id = 0 } = {} }: CurEmbattleParam, failed) {
    // Nothing is done here on success; only a failure is passed back to the caller.
    askOr(`${ROUTES}battleStart`, { type, id }, undefined, failed);
  },
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    askOr<Settlement & { memoryData?: MemoryData }>(
      `${ROUTES}battleEnd`,
      { uuid, mapId },
      ({ result = {} }) => {
        // The order matters: the new data has to be in place before the event, because the chapter
        // screen compares it with what it shows to decide whether to close. Without `memoryData`
        // the old state stays and the screens are still redrawn.
        if (result.memoryData) memory.take(result.memoryData);
        Invoke.Event.emit(Event.REFRESH_MEMORYCORRIDOR);
        settled(result);
      },
      failed,
    );
  },
  back(_place, _settlement, done) {
    // After a battle the way back leads to the corridor's main screen, not to the chapter.
    openWanted(SCREEN, 'TopFullScreen', done);
  },
};

/** The player hasn't looked in today. */
ReminderProxy.registerCommand(Red.memoryCorridor, () =>
  UnlockManager.getInstance().isUnlockByCfgId(FEATURE) && !opened.isDone ? 1 : 0,
);
