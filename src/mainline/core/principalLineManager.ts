/*
 * Answers questions of other features about the main line by combining the player's state from
 * mainLineData with rows of the stage and event tables. Most answers start from the present
 * stage's row, which currentRow looks up anew at each call. Whether conditions are met is judged
 * through progress, which reads the win and loss records of principalLineData. Loading the module
 * also provides the service and subscribes the prompt for a role name to logins and stage
 * progress.
 */
import { maxBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { StorageName } from '@/core/Constants';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { StorageEx } from '@/core/StorageEx';
import { Invoke, provide } from '@/core/services';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import { isJoinable, isTriggered, type Progress } from './eventConditions';
import { nextChapterHelper } from './nextChapterHelper';
import './MainLineManager';
import { eventOfId, MainLineRules, stagesOf } from './MainLineRules';
import { recordKey } from './mainLineData';
import { SLOTS, type StageRow } from './mainLineTables';
import './principalLineData';

declare module '@/core/services' {
  interface Services {
    PrincipalLineMgr: principalLineManager;
  }
}

/** The stage from which on a role must have a name. */
const NAMING_STAGE = 10201;
const NAMING = 'mainScene/prefabs/login/createRolePrefab';

/** What other features ask of the main line, as `Invoke.PrincipalLineMgr`: mostly about the present stage. */
export class principalLineManager extends MainLineRules {
  private static instance: principalLineManager | undefined;

  static getInstance(): principalLineManager {
    // Names the class and not this, because provide receives the method detached from its class.
    principalLineManager.instance ??= new principalLineManager();
    return principalLineManager.instance;
  }

  // ---- The present stage

  GetChapterLev(threadId = Invoke.mainLineData.getFirstThreadId()): [chapter: number, lev: number] {
    // Without an argument this is about the stage of getFirstThreadId, not the present one. An
    // unknown stage gives [0, 0], so the result can be destructured.
    return Invoke.mainLineData.GetChapterLev(threadId) ?? [0, 0];
  }

  GetCurChapterLev(): [chapter: number, lev: number] {
    return this.GetChapterLev(Invoke.mainLineData.getThreadId());
  }

  getCurLimitLevel(): number {
    return currentRow()?.getValFromColName('lev_limit') ?? 0;
  }

  getCurIsBoss(): boolean {
    return Boolean(currentRow()?.getValFromColName('boss'));
  }

  /** Of the old chapter until the player has gone over to the new one. */
  getGroupName(): string {
    // A switch is pending only on a chapter's stage 1, so the row before it, at offset -1, is
    // still one of the old chapter.
    return currentRow(nextChapterHelper.isNeedSwitchChapter() ? -1 : 0)?.getValFromColName('group_name') ?? '';
  }

  getCurEventId(): number {
    // Looks at the first slot alone; its list is empty when there is no event, which gives 0.
    return currentRow()?.getValFromColName('event1')?.[0] ?? 0;
  }

  getCurTalkId(): number {
    return eventOfId(this.getCurEventId())?.talk_id ?? 0;
  }

  // ---- The last story talk that was shown, kept on the device

  getPlotTipsRecord(): number {
    return StorageEx.getInt(talkKey(), 0);
  }

  savePlotTipsRecord(talkId: number): void {
    // Writes to the device only when the talk has changed.
    if (talkId !== this.getPlotTipsRecord()) StorageEx.set(talkKey(), talkId);
  }

  // ---- Chapters and events

  GetChapterLevFailReward(chapter: number, lev: number): readonly ItemAmount[] {
    // A chapter that is played again has its own column of rewards for a loss.
    const column = Invoke.mainLineData.getBackChapterState() ? 'repeat_fail_reward' : 'principal_fail_reward';
    return Invoke.Config.getRowAttrByKey2('principal_chapter', 'chapter', chapter, 'lev', lev, column) ?? [];
  }

  GetChapterEvent(chapter: number): StageRow[] {
    return (Invoke.Config.get('principal_chapter')?.getRowsFromColName('chapter', chapter) ?? []).map((row) =>
      row.getInfo(),
    );
  }

  chkChapterIsXz(chapter: number, lev: number): number {
    return Invoke.Config.getRowAttrByKey2('principal_chapter', 'chapter', chapter, 'lev', lev, 'is_branch') ?? 0;
  }

  isChkTiggerEvent(eventId: number): [condition: number, isMet: boolean] {
    const event = eventOfId(eventId);
    // The number is the first condition only, while isTriggered judges the event as a whole. An
    // unknown event, or one of type 0, gives [0, false].
    return event?.event_type ? [event.trigger_condition1, isTriggered(event, this.progress())] : [0, false];
  }

  chkChapterIsAllowJoin(eventId: number): boolean {
    const event = eventOfId(eventId);
    // An event that the table doesn't know counts as open.
    return !event || isJoinable(event, this.progress());
  }

  /** 1 if the event of that slot was won, 0 if it was lost. */
  isChkFinishLayer(chapter: number, lev: number, slot: number): number | undefined {
    const id = Invoke.Config.getRowAttrByKey2('principal_chapter', 'chapter', chapter, 'lev', lev, 'id');
    // The stage's id and the slot make the key: stage 1-1, slot 1 is looked up as 10101-1.
    // Undefined means that nothing was done there or that the stage doesn't exist, so callers must
    // tell it from the 0 of a loss.
    return id === null ? undefined : Invoke.principalLineData.getPrincipalLineInfo().recodeMap[recordKey(id, slot)];
  }

  private progress(): Progress {
    return {
      campMap: Invoke.principalLineData.getPrincipalLineInfo().campMap,
      // Keeps three answers apart: true for won, false for lost and undefined for not done.
      // Folding undefined into false would make an untouched event look lost.
      isWon: (...stage) => {
        const result = this.isChkFinishLayer(...stage);
        return result === undefined ? undefined : result === 1;
      },
    };
  }

  getBigChaptersConfig(bigChapter: number): StageRow[] {
    const chapters = Invoke.Config.get('principal_renown_chapter')?.getRowsFromColName('big_chapter', bigChapter) ?? [];
    return chapters.flatMap((row) => stagesOf(row.getValFromColName('chapter')));
  }

  /** Whether something was done on its last stage. */
  chkPrincipalLineChapterFinish(chapter: number): boolean {
    const last = stagesOf(chapter).at(-1);
    // A loss counts as well, since only undefined means untouched. A chapter without stages is not
    // finished.
    return last !== undefined && SLOTS.some((slot) => this.isChkFinishLayer(chapter, last.lev, slot) !== undefined);
  }

  chkChapterLastLev(chapter?: number, threadId?: number): boolean {
    // With no chapter or stage to compare, the answer is true.
    if (!chapter || !threadId) return true;
    // The last stage is the one with the highest lev_show, not the last row.
    return maxBy(this.GetChapterEvent(chapter), ({ lev_show }) => lev_show)?.id === threadId;
  }

  isShowCreateName(): boolean {
    const { bCreateRole, threadData } = Invoke.userData.getUserInfo();
    // Without thread data the stage reads as 0, so a player who hasn't begun isn't asked.
    return !bCreateRole && (threadData?.threadId ?? 0) >= NAMING_STAGE;
  }
}

/**
 * The user's id is part of the key, so accounts on one device keep separate records.
 */
const talkKey = (): string => StorageName.PLOT_TIPS_RECORD + Invoke.userData.getUserInfo().userId;

/**
 * The offset counts rows from the present stage's row; 0 is that row itself.
 */
const currentRow = (addIndex = 0) =>
  Invoke.Config.getRow('principal_chapter', { key: 'id', value: Invoke.mainLineData.getThreadId(), addIndex });

provide('PrincipalLineMgr', principalLineManager.getInstance);
/** Every login asks again, also one that follows a loss while the screen is open. */
const isNameDue = (): boolean => Invoke.PrincipalLineMgr.isShowCreateName() && !Invoke.Loader.isOpenPrefab(NAMING);

function askForName(): void {
  if (!Invoke.Net.isLogin() || !isNameDue()) return;
  // The condition goes along with the screen, so it can be checked again later than this call.
  PopupManager.getInstance().addScreen(PopupType.roleName, NAMING, { isDue: isNameDue });
}
// The login catches players who are already past the naming stage, the progress event those who
// reach it while playing.
EventManager.Event.on(EventKeyEnum.login_succ, askForName);
EventManager.Event.on(EventKeyEnum.notify_updateThreadProgress, askForName);
