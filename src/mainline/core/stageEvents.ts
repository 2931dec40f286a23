import { partition } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { eventIn, MainLineManager } from './MainLineManager';
import { eventOfId } from './MainLineRules';
import { recordKey } from './mainLineData';
import { LAST_EVENT, PLACEHOLDER_EVENT, SLOTS, type Slot, type StageRow } from './mainLineTables';

/** An event that a stage offers. */
export interface StageEventEntry {
  /** What the table names. */
  oEventId: number;
  /** What takes its place, or the same. */
  eventId: number;
  /** On other stages than the present one the first slot that was done there, else 0. */
  eventPos: number;
  /** It shows only under conditions. */
  isTigger: boolean;
  normalSel: boolean;
  /** Its slot. */
  indexPos: number;
  threadId: number;
}

export interface StageEvents {
  eventDatas: StageEventEntry[];
  /** The slot of the event that the player is to do. */
  eventIndex: number;
}

/** The event that a slot of the stage has for the player; 0 for none. */
export function chkChapterEventAllowAction(stage: StageRow, eventId: number, slot: Slot): number {
  const rules = MainLineManager.getInstance();
  if (!rules.chkChapterIsAllowJoin(eventId)) return 0;
  if (rules.chkChapterIsTiggerEvent(eventId) && !rules.chkChapterTiggerEvent(eventId)) return 0;
  return (rules.chkRandomEventAllow(eventId) && replacementOf(stage.id, slot)) || eventId;
}

function replacementOf(stageId: number, slot: Slot): number | undefined {
  const { threadId = 0, randomEvent, randomEventExt } = Invoke.mainLineData.getMainLineInfo();
  return threadId > stageId ? randomEventExt?.[stageId]?.[slot] : randomEvent?.[slot];
}

/** What the stage offers; events under conditions that are met push aside those without. */
export function stageEvents(stage: StageRow): StageEvents {
  const rules = MainLineManager.getInstance();
  const eventPos = firstDone(stage.id);
  const entries = SLOTS.map((slot): StageEventEntry => {
    const oEventId = eventIn(stage, slot);
    const eventId = chkChapterEventAllowAction(stage, oEventId, slot);
    const isTigger = rules.chkChapterIsTiggerEvent(eventId);
    return { oEventId, eventId, eventPos, isTigger, normalSel: false, indexPos: slot, threadId: stage.id };
  });
  const [last, others] = partition(entries, ({ eventId }) => eventId === LAST_EVENT);
  const isAnyTriggered = entries.some(({ isTigger }) => isTigger);
  const eventDatas = [...others, ...last.slice(0, 1)].filter((entry) =>
    isAnyTriggered ? entry.isTigger : entry.eventId,
  );
  const [first] = eventDatas;
  if (!first) return placeholderOf(stage.id);
  first.normalSel = first.eventPos === 0;
  return { eventDatas, eventIndex: first.normalSel ? first.indexPos : 1 };
}

function firstDone(stageId: number): number {
  const { threadId, recodeMap = {} } = Invoke.mainLineData.getMainLineInfo();
  return stageId === threadId ? 0 : (SLOTS.find((slot) => recodeMap[recordKey(stageId, slot)]) ?? 0);
}

const placeholderOf = (threadId: number): StageEvents => ({
  eventDatas: [
    {
      oEventId: PLACEHOLDER_EVENT,
      eventId: PLACEHOLDER_EVENT,
      eventPos: 0,
      isTigger: false,
      normalSel: true,
      indexPos: 1,
      threadId,
    },
  ],
  eventIndex: 1,
});

const ICONS = '$bundleRes/public/img/mainLine/newWorld/';
/** By the type of the event. */
const ICON_NAMES: Record<number, string> = {
  3: 'battle',
  4: 'wuzi',
  8: 'panwen',
  9: 'qianxing',
  10: 'poyi',
  13: 'fuli',
  14: 'pinzhuang',
};

/** The picture of the stage's first event. */
export function stageIcon(stage: StageRow): string {
  const eventId = SLOTS.map((slot) => eventIn(stage, slot)).find(Boolean) ?? 0;
  return ICONS + (ICON_NAMES[eventOfId(eventId)?.event_type ?? 0] ?? 'zhuxian');
}

/** Stages count within their road: below and above others of it. */
export const placeOf = (threadId = 0): number => threadId % 10_000;

/** Where the player stands among them: behind the last one once that is won. */
export const placeOfPlayer = (): number =>
  placeOf(Invoke.mainLineData.getThreadId()) + Number(Invoke.mainLineData.isAtEnd());
