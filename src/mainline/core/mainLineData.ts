import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke, provide } from '@/core/services';
import { ofPlayer, onUserData } from '@/net/loginData';
import { mergeData } from '@/net/mergeData';
import { SLOTS } from './mainLineTables';

declare module '@/core/services' {
  interface Services {
    mainLineData: MainLineData;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    threadData: ThreadData;
  }
}

/** What was done in a slot of a stage, and which team has won; 1 is the player's. */
export type FinishedSlot = readonly [eventId: number, winTeam: number];
/** By `recordKey`. */
export type StageRecords = Record<string, FinishedSlot>;
/** Events that take the place of a stage's own, by slot. */
export type RandomEvents = Record<number, number>;

/** How far the player is in the main line. Keys that begin with "back" tell of a chapter that is played again. */
export interface ThreadData {
  /** The present stage; missing until the server has told it. */
  threadId?: number;
  threadPro?: [chapter: number, lev: number];
  recodeMap?: StageRecords;
  /** Renown, by camp. */
  campMap?: Record<number, number>;
  waveValue?: number;
  randomEvent?: RandomEvents;
  /** Those of stages that were passed, by stage. */
  randomEventExt?: Record<number, RandomEvents>;
  /** Opened branch stages: 0, or who has won there. */
  branchMap?: Record<number, number>;
  /** The running inquiry. */
  torture?: Torture;
  /** How many chapters were played again. */
  backCount?: number;
  /** The claimed rewards, by id. */
  onlineRewardMap?: Record<number, unknown>;
  chapterRewardMap?: Record<number, unknown>;
  backThreadId?: number;
  backThreadPro?: [chapter: number, lev: number];
  backRecodeMap?: StageRecords;
  backRandomEvent?: RandomEvents;
  backChapterId?: number;
}

export interface Torture {
  whether?: number;
  clear?: number;
}

export const recordKey = (threadId: number, slot: number): string => `${threadId}-${slot}`;

/** The main-line state, which is the `threadData` of the player record. */
export class MainLineData {
  /** The map has just been dragged: the touch that ends is no tap on a dot. */
  mainLineMapMove = false;
  private isBack = false;
  private canStart = true;

  static getInstance(): MainLineData {
    return Invoke.mainLineData;
  }

  /** The live record. */
  getMainLineInfo(): ThreadData {
    const record = Invoke.userData.getUserInfo();
    record.threadData ??= {};
    return record.threadData;
  }

  /** Merges a change; an empty one empties the state, until the list is fetched again. */
  setMainLineInfo(change: ThreadData = {}): void {
    if (Object.keys(change).length > 0) mergeData(this.getMainLineInfo(), change);
    else Invoke.userData.getUserInfo().threadData = {};
    tellProgress();
  }

  getThreadId(): number | undefined {
    return this.getMainLineInfo().threadId;
  }

  /** Whether there is nothing behind the present stage: the last one stays the present one when it is won. */
  isAtEnd(): boolean {
    const { threadId = 0, recodeMap = {} } = this.getMainLineInfo();
    return SLOTS.map((slot) => recodeMap[recordKey(threadId, slot)]).find(Boolean)?.[1] === 1;
  }

  /** The stage that every player begins with. */
  getFirstThreadId(): number {
    return Invoke.Config.get('principal_chapter')?.getRow(0)?.getValFromColName('id') ?? 0;
  }

  GetChapterLev(threadId: number): [chapter: number, lev: number] | null {
    const row = Invoke.Config.getRow('principal_chapter', { key: 'id', value: threadId, isAllowRowNull: true });
    return row && [row.getValFromColName('chapter'), row.getValFromColName('lev')];
  }

  /** Whether the player is in a chapter that is played again. */
  getBackChapterState(): boolean {
    return this.isBack;
  }

  setBackChapterState(isBack: boolean): void {
    this.isBack = isBack;
  }

  getTorture(): Torture {
    return this.getMainLineInfo().torture ?? {};
  }

  setTorture(torture: Torture): void {
    this.getMainLineInfo().torture = torture;
  }

  /** One event starts at a time: who starts one closes the gate, and whoever ends it opens it again. */
  getStartWayAllowState(): boolean {
    return this.canStart;
  }

  setStartWayAllowState(canStart: boolean): void {
    this.canStart = canStart;
  }
}

const tellProgress = (): void => EventManager.Event.emit(EventKeyEnum.notify_updateThreadProgress);

provide('mainLineData', () => ofPlayer(new MainLineData()));
onUserData('threadData', (_, isChange) => {
  if (isChange) tellProgress();
});
