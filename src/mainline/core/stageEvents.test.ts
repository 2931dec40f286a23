/*
 * Checks which events a stage offers and how the main line's rules read the player's records.
 * Small tables and a player on stage 10102 are set up before each test; be replaces the player's
 * state where a test needs another. Stage ids follow from chapter and level, so stageRow(1, 2) is
 * 10102, and records are keyed by stage id and slot. The later tests cover the chain of battles,
 * the extent of a chapter and the bands of renown.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { Invoke } from '@/core/services';
import { eventRow, stageRow } from '@/testing/mainLine';
import { useTables } from '@/testing/tables';
import { MainLineManager } from './MainLineManager';
import type { ThreadData } from './mainLineData';
import { LAST_EVENT, PLACEHOLDER_EVENT, type StageRow } from './mainLineTables';
import { stageEvents } from './stageEvents';
import './principalLineManager';

/**
 * HIDDEN asks for a win on stage 1-1, slot 1, and SHOWN for a loss there. LOCKED has a condition
 * for joining, and RARE is of the type 6 that wave_replace_event lists.
 */
const [PLAIN, OTHER, HIDDEN, SHOWN, RARE, LOCKED] = [1, 2, 3, 4, 5, 6];
const MAX_RENOWN = 100;

beforeEach(() => {
  useTables({
    principal_chapter: [
      stageRow(1, 1),
      stageRow(1, 2),
      stageRow(1, 3, { next_lev: [1, 3] }),
      stageRow(2, 1, { next_lev: [2, 1] }),
    ],
    prcipal_event: [
      eventRow(PLAIN),
      eventRow(OTHER),
      eventRow(LAST_EVENT),
      eventRow(HIDDEN, { trigger_condition1: 2, trigger_value1: [1, 1, 1] }),
      eventRow(SHOWN, { trigger_condition1: 3, trigger_value1: [1, 1, 1] }),
      eventRow(RARE, { event_type: 6 }),
      eventRow(LOCKED, { join_condition1: 1, join_value1: [7, 50] }),
    ],
    principal_config: [
      { name: 'wave_replace_event', value: [6] },
      { name: 'renown_max', value: [MAX_RENOWN] },
    ],
    principal_renown_lev: [
      { renown_min: 0, renown_max: 49, camp_name: 'strangers', bar_colour: 10 },
      { renown_min: 50, renown_max: 100, camp_name: 'friends', bar_colour: 11 },
    ],
  });
  // The first stage was lost, and then passed.
  be({ threadId: 10102, recodeMap: { '10101-1': [PLAIN, 2] } });
});

function be(state: ThreadData): void {
  // Cleared first, so nothing of an earlier state is left; the replay flag below is reset because
  // one test turns it on.
  Invoke.userData.clearUserInfo();
  Invoke.userData.setUserInfo({ threadData: state });
  Invoke.mainLineData.setBackChapterState(false);
}

/**
 * Puts the events into the slots in order. A 0 becomes an empty list, which is a slot without an
 * event.
 */
const stageWith = (...events: number[]): StageRow =>
  stageRow(1, 2, Object.fromEntries(events.map((event, i) => [`event${i + 1}`, event ? [event] : []])));

const offered = (stage: StageRow) => stageEvents(stage).eventDatas.map(({ eventId }) => eventId);

// The default state has a loss in 10101-1, so SHOWN is triggered and HIDDEN is not. In the third
// case SHOWN therefore pushes PLAIN and OTHER aside.
it.each([
  ['those without conditions', [PLAIN, 0, OTHER], [PLAIN, OTHER]],
  ['the last one behind the others', [LAST_EVENT, PLAIN], [PLAIN, LAST_EVENT]],
  ['only triggered ones, if there are any', [PLAIN, SHOWN, OTHER], [SHOWN]],
  ['none whose conditions are not met', [HIDDEN, LOCKED, PLAIN], [PLAIN]],
  ['a placeholder where nothing is left', [HIDDEN, LOCKED], [PLACEHOLDER_EVENT]],
])('a stage offers %s', (_case, events, expected) => {
  const stage = stageWith(...events);
  expect(offered(stage)).toEqual(expected);
  const { eventDatas, eventIndex } = stageEvents(stage);
  // Nothing counts as done on the present stage, so the first offer is selected. With HIDDEN,
  // LOCKED and PLAIN that offer sits in slot 3, and eventIndex must be 3 and not its place in the
  // list.
  expect(eventDatas.map(({ normalSel }) => normalSel)).toEqual(expected.map((_, i) => i === 0));
  expect(eventDatas[0].indexPos).toBe(eventIndex);
});

test('chance replaces events of the present stage, and its choice is remembered for the passed ones', () => {
  // Both stages name RARE. For 10101, which lies behind the player, the choice comes from
  // randomEventExt; for 10102 it comes from randomEvent.
  const [passed, present] = [stageRow(1, 1, { event1: [RARE] }), stageRow(1, 2, { event1: [RARE] })];
  be({
    threadId: 10102,
    recodeMap: { '10101-1': [OTHER, 1] },
    randomEvent: { 1: PLAIN },
    randomEventExt: { 10101: { 1: OTHER } },
  });
  expect([offered(passed), offered(present)]).toEqual([[OTHER], [PLAIN]]);
  // The record in slot 1 makes eventPos 1, and an event on a stage where something was done is not
  // selected.
  expect(stageEvents(passed).eventDatas[0]).toMatchObject({ eventPos: 1, normalSel: false });
});

test('in a chapter that is played again its own records count, and those of earlier chapters stay', () => {
  const rules = MainLineManager.getInstance();
  const isShown = () => rules.chkChapterTiggerEvent(HIDDEN);
  const won = { '10101-1': [PLAIN, 1] } as const;
  be({ threadId: 10201, recodeMap: won, backRecodeMap: {}, backChapterId: 1 });
  Invoke.mainLineData.setBackChapterState(true);
  // The replay of chapter 1 has no records yet, so its win on 1-1 doesn't count. With true as the
  // second argument the win from the first run does.
  expect([isShown(), rules.chkChapterTiggerEvent(HIDDEN, true)]).toEqual([false, true]);
  // Now chapter 2 is the one played again. Stage 1-1 lies before it, so the win in recodeMap
  // counts once more.
  Invoke.mainLineData.setMainLineInfo({ backChapterId: 2 });
  expect(isShown()).toBe(true);
});

test('other features see the same conditions met', () => {
  // The number is the event's first trigger condition, the flag whether the loss on 10101-1 meets
  // it.
  expect([HIDDEN, SHOWN].map((event) => Invoke.PrincipalLineMgr.isChkTiggerEvent(event))).toEqual([
    [2, false],
    [3, true],
  ]);
});

// The columns are the changes to stage 10102, the player's records and the slot of the next
// battle, null for none. In the last case a loss in slot 2 ends the chain although the event is in
// slot 1.
it.each([
  ['goes on with the first filled slot', { event2: [PLAIN] }, {}, 2],
  ['goes on inside a branch', { event1: [PLAIN], type: 2 }, {}, 1],
  ['waits for the level', { event1: [PLAIN], lev_limit: 9 }, {}, null],
  ['ends with events that are no battles', { event1: [RARE], event2: [PLAIN] }, {}, null],
  ['ends where something was done', { event1: [PLAIN] }, { '10102-2': [PLAIN, 2] }, null],
])('a chain of battles %s', (_case, stage, recodeMap, eventPos) => {
  useTables({
    principal_chapter: [stageRow(1, 1), stageRow(1, 2, stage)],
    prcipal_event: [eventRow(PLAIN), eventRow(RARE, { event_type: 6 })],
    public: [],
  });
  be({ threadId: 10102, recodeMap: recodeMap as ThreadData['recodeMap'] });
  const next = MainLineManager.getInstance().getNextChallengeInfo();
  expect(next?.eventPos ?? null).toBe(eventPos);
  // Only the branch case sets type, so its presence tells that the stage's own id is expected as
  // the branch.
  if (next) expect(next.branch).toBe('type' in stage ? 10102 : 0);
});

test('the stages of a chapter end with the one that names itself', () => {
  const stages = (threadId: number) =>
    MainLineManager.getInstance()
      .GetChapterAllInfo(threadId)
      .map(({ id }) => id);
  // Asking from 10102 still gives the chapter from its first stage on. Stage 10103 names itself in
  // next_lev and closes the list; the unknown stage 99 gives an empty one.
  expect([stages(10102), stages(10201), stages(99)]).toEqual([[10101, 10102, 10103], [10201], []]);
});

// 20 lies in the first band and 60 in the second. 101 is above the highest band and keeps its
// name, while -1 is below the lowest and has none.
it.each([
  [20, ['strangers', 0]],
  [60, ['friends', 1]],
  [MAX_RENOWN + 1, ['friends', 11]],
  [-1, ['', 0]],
])('renown of %i', (renown, expected) => {
  expect(MainLineManager.getInstance().GetRenownState(renown)).toEqual(expected);
});
