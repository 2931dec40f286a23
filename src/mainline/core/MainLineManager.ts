import { EventKeyEnum, eventOf } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { publicValue } from '@/core/publicValue';
import { Invoke, provide } from '@/core/services';
import { unlockProgress } from '@/player/unlockProgress';
import type { TaskRecord } from '@/tasks/taskData';
import { isJoinable, isTriggered } from './eventConditions';
import { eventOfId, MainLineRules, mainLineSetting } from './MainLineRules';
import { type FinishedSlot, recordKey, type StageRecords } from './mainLineData';
import { SLOTS, type Slot, type StageRow, StageType } from './mainLineTables';

declare module '@/core/services' {
  interface Services {
    MainLineManager: MainLineManager;
  }
}

declare module '@/core/publicValue' {
  interface PublicValues {
    /** The stages behind which the player returns to the map. */
    principal_next: readonly number[];
  }
}

type TaskRow = NonNullable<ReturnType<typeof taskRow>>;

/** The battle that may follow the last one without a way over the map. */
export interface NextChallengeInfo {
  threadId: number;
  eventPos: Slot;
  event_type: number;
  /** The stage if it is a branch, else 0. */
  branch: number;
}

const MAIN_TASKS = 13;
/** The last type of event that is a plain battle. */
const LAST_BATTLE = 3;

/** The rules of the main line, as `Invoke.MainLineManager`. In a chapter that is played again they follow its records. */
export class MainLineManager extends MainLineRules {
  private static instance: MainLineManager | undefined;

  static getInstance(): MainLineManager {
    MainLineManager.instance ??= new MainLineManager();
    return MainLineManager.instance;
  }

  GetChapterLev(threadId?: number): [chapter: number, lev: number] {
    return (threadId && Invoke.mainLineData.GetChapterLev(threadId)) || [0, 1];
  }

  // ---- Events

  chkChapterIsTiggerEvent(eventId: number): boolean {
    const event = eventOfId(eventId);
    return Boolean(event?.event_type && event.trigger_condition1);
  }

  /** Whether the event shows at all. */
  chkChapterTiggerEvent(eventId: number, mainRecordsOnly = false): boolean {
    const event = eventOfId(eventId);
    if (!event?.event_type) return false;
    const { campMap = {}, recodeMap = {}, backChapterId = 0 } = Invoke.mainLineData.getMainLineInfo();
    return isTriggered(event, {
      campMap,
      isWon: (chapter, lev, slot) => {
        const records = mainRecordsOnly || chapter < backChapterId ? recodeMap : this.records();
        return isWon(this.find(records, chapter, lev, slot));
      },
    });
  }

  chkChapterIsAllowJoin(eventId: number): boolean {
    const event = eventOfId(eventId);
    const { campMap = {} } = Invoke.mainLineData.getMainLineInfo();
    return !event || isJoinable(event, { campMap, isWon: (...stage) => isWon(this.isChkFinishLayer(...stage)) });
  }

  /** What was done in that slot. */
  isChkFinishLayer(chapter: number, lev: number, slot: number): FinishedSlot | undefined {
    return this.find(this.records(), chapter, lev, slot);
  }

  /** Whether chance may put another event in its place. */
  chkRandomEventAllow(eventId: number): boolean {
    return (eventOfId(eventId)?.event_type ?? 0) === mainLineSetting('wave_replace_event');
  }

  private records(): StageRecords {
    const { recodeMap, backRecodeMap } = Invoke.mainLineData.getMainLineInfo();
    return (Invoke.mainLineData.getBackChapterState() ? backRecodeMap : recodeMap) ?? {};
  }

  private find(records: StageRecords, chapter: number, lev: number, slot: number): FinishedSlot | undefined {
    const id = Invoke.Config.getRowAttrByKey2('principal_chapter', 'chapter', chapter, 'lev', lev, 'id');
    return id === null ? undefined : records[recordKey(id, slot)];
  }

  /** The battle to go on with after a win; null when the player has to return to the map. */
  getNextChallengeInfo(): NextChallengeInfo | null {
    const { threadId = 0, recodeMap = {} } = Invoke.mainLineData.getMainLineInfo();
    const stage = Invoke.Config.getRowInfo('principal_chapter', 'id', threadId, true);
    if (!stage || stage.lev === 1 || SLOTS.some((slot) => recodeMap[recordKey(threadId, slot)])) return null;
    if (publicValue('principal_next', true)?.includes(threadId)) return null;
    const eventPos = SLOTS.find((slot) => eventIn(stage, slot));
    const event_type = eventPos ? (eventOfId(eventIn(stage, eventPos))?.event_type ?? 0) : 0;
    if (!eventPos || event_type < 1 || event_type > LAST_BATTLE) return null;
    if (Invoke.userData.getLevel() < stage.lev_limit) return null;
    return { threadId, eventPos, event_type, branch: branchOf(stage) };
  }

  // ---- Tasks

  getMainLineAllTaskType13(): TaskRow[] {
    const rows = Invoke.Config.get('task')?.getRowsFromColName('sys_type', MAIN_TASKS) ?? [];
    return rows.map((row) => row.getInfo());
  }

  /** Those whose reward is still to be had. */
  getMainLineTaskType13(): TaskRecord[] {
    return recordsOf(this.getMainLineAllTaskType13().map(({ id }) => id));
  }

  getMainLineAllChapterTaskType14(): { chapter: number; chapterSelect: number }[] {
    const chapters = new Set<number>();
    Invoke.Config.forEachTable('taskPass', (row) => {
      chapters.add(row.getValFromColName('chapter'));
    });
    return [...chapters].map((chapter) => ({ chapter, chapterSelect: -1 }));
  }

  /** Claimable ones first, claimed ones last. */
  getMainLineChapterTaskType14(chapter: number): TaskRow[] {
    const order = (id: number) => {
      if (Invoke.taskData.isReceiveByTaskId(id)) return 2;
      return Invoke.taskData.isReachByTaskId(id) ? 0 : 1;
    };
    return passTasks(chapter)
      .flatMap(({ task }) => taskRow(task) ?? [])
      .sort((a, b) => order(a.id) - order(b.id));
  }

  /** The tasks that passed stages have opened, in the present chapter or in that of an index from 0. */
  getMainLineTaskType14(chapterIndex?: number): TaskRecord[] {
    const { threadPro, backThreadPro } = Invoke.mainLineData.getMainLineInfo();
    const isBack = Invoke.mainLineData.getBackChapterState();
    let [chapter, reached] = (isBack ? backThreadPro : threadPro) ?? [0, 0];
    if (chapterIndex !== undefined) {
      chapter = chapterIndex + 1;
      const stages = Invoke.Config.get('principal_chapter')?.getRowsFromColName('chapter', chapter);
      reached = stages?.at(-1)?.getValFromColName('lev') ?? 0;
    }
    const tasks = passTasks(chapter).filter(
      ({ lev, task }) => lev < reached && Invoke.taskData.isUnlockByQuestUnlockNum(task),
    );
    return recordsOf(tasks.map(({ task }) => task));
  }
}

/** The event that the table puts into a slot; 0 for none. */
export const eventIn = (stage: StageRow, slot: Slot): number => stage[`event${slot}`]?.[0] ?? 0;

/** How requests name the branch that an event belongs to; 0 on the main road. */
export const branchOf = ({ id, type }: StageRow): number => (type === StageType.branch ? id : 0);

const isWon = (record?: FinishedSlot): boolean | undefined => record && record[1] === 1;

const taskRow = (id: number) => Invoke.Config.getRowInfo('task', 'id', id);

const passTasks = (chapter: number) =>
  (Invoke.Config.get('taskPass')?.getRowsFromColName('chapter', chapter) ?? []).map((row) => row.getInfo());

const recordsOf = (ids: readonly number[]): TaskRecord[] =>
  ids.flatMap((id) => (Invoke.taskData.isReceiveByTaskId(id) ? [] : (Invoke.taskData.getTaskByTaskId(id) ?? [])));

provide('MainLineManager', MainLineManager.getInstance);

unlockProgress(EventKeyEnum.progress_principal_line_level, () => {
  const chapters = MainLineManager.getInstance().GetFinishChapterLev();
  EventManager.Event.emit(eventOf.guideMainProgress(...chapters));
  return { chapters };
});
