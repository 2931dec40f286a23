import { beforeEach, expect, it, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { connectorHelper } from '@/net/connectorHelper';
import '@/net/netHelper';
import { clearPlayer } from '@/net/loginData';
import { NO_REPLY } from '@/net/protocol/SocketClient';
import { eventRow, stageRow } from '@/testing/mainLine';
import { useTables } from '@/testing/tables';
import type { ThreadData } from './mainLineData';
import { type FinishEventInfo, type FinishedEvent, mainLineHelper } from './mainLineHelper';
import { PLACEHOLDER_EVENT } from './mainLineTables';

const [FIGHT, RARE, SIDE_FIGHT] = [7, 8, 9];
const BRANCH = 10103;

const request = vi.spyOn(connectorHelper, 'request');
const state = (): ThreadData => Invoke.mainLineData.getMainLineInfo();

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  request.mockReset();
  useTables({
    principal_chapter: [
      stageRow(1, 1, { event1: [FIGHT], event2: [FIGHT], branch: BRANCH }),
      stageRow(1, 2, { event1: [FIGHT] }),
      stageRow(1, 3, { type: 2, event1: [SIDE_FIGHT] }),
      stageRow(2, 1),
    ],
    prcipal_event: [eventRow(FIGHT, { event_type: 3 }), eventRow(RARE, { event_type: 4 })],
  });
  be({ threadId: 10101, threadPro: [1, 1], campMap: { 1: 5 }, torture: { whether: 1 } });
});

function be(threadData: ThreadData): void {
  clearPlayer();
  Invoke.userData.setUserInfo({ level: 4, levelExp: 30, threadData });
}

/** Reports an event to a server that answers with this. */
function finish(event: FinishedEvent, result: object, code = 200): FinishEventInfo | undefined {
  let info: FinishEventInfo | undefined;
  request.mockImplementation((_route, _data, callback) => callback?.({ code, result } as never));
  mainLineHelper.finishEvent(event, (told) => {
    info = told;
  });
  return info;
}

test('a win leads to the next stage and is remembered', () => {
  const rewards = [{ id: 2, num: 10 }];
  const info = finish({ id: 1, branch: 0 }, { threadId: 10201, winTeam: 1, rewards, campMap: {} });
  expect(info).toMatchObject({
    bWin: true,
    bFinishEvent: true,
    chapterNext: true,
    chapterNextMax: false,
    oThreadId: 10101,
    event_id: FIGHT,
    event_type: 3,
    rewards,
    oldLevel: 4,
    oldExp: 30,
  });
  expect(state()).toMatchObject({
    threadId: 10201,
    threadPro: [2, 1],
    recodeMap: { '10101-1': [FIGHT, 1] },
    campMap: { 1: 5 },
    torture: {},
  });
});

test('a loss changes neither the stage nor a running inquiry', () => {
  expect(finish({ id: 1 }, { threadId: 10101, winTeam: 2 })).toMatchObject({ bWin: false, bFinishEvent: false });
  expect(state()).toMatchObject({ threadId: 10101, torture: { whether: 1 } });
});

test('a win that leads nowhere is the end of the main line', () => {
  expect(finish({ id: 1 }, { threadId: 10101, winTeam: 1 })).toMatchObject({
    bFinishEvent: true,
    chapterNextMax: true,
  });
});

test('replacements are remembered with their stage and do not turn up on the next one', () => {
  be({ threadId: 10101, randomEvent: { 1: RARE, 2: RARE } });
  expect(finish({ id: 2 }, { threadId: 10102, winTeam: 1, randomEvent: { 3: RARE } })?.event_id).toBe(RARE);
  expect(state()).toMatchObject({ randomEventExt: { 10101: { 1: RARE, 2: RARE } } });
  expect(state().randomEvent).toEqual({ 3: RARE });
});

test('the placeholder is jumped over', () => {
  const event = { jump: 1, id: PLACEHOLDER_EVENT, branch: 0 } as const;
  expect(finish(event, { threadId: 10102, winTeam: 1 })?.event_id).toBe(PLACEHOLDER_EVENT);
  expect(request).toHaveBeenCalledWith('game.threadHandler.jump', event, expect.anything());
});

test('a branch opens with the stage before it and closes with its own event', () => {
  const titles = vi.fn();
  EventManager.Event.on(EventKeyEnum.NEW_WORLD_TITLE, titles);
  finish({ id: 1, branch: 0 }, { threadId: 10102, winTeam: 1 });
  expect(state().branchMap).toEqual({ [BRANCH]: 0 });
  finish({ id: 1, branch: BRANCH }, { threadId: 10102, winTeam: 2 });
  expect(state().branchMap).toEqual({ [BRANCH]: 0 });
  const info = finish({ id: 1, branch: BRANCH }, { threadId: 10102, winTeam: 1 });
  expect(state().branchMap).toEqual({ [BRANCH]: 1 });
  // The stage where the player stands is still to be won.
  expect(info).toMatchObject({ event_id: SIDE_FIGHT, bFinishEvent: false });
  expect(state().recodeMap).not.toHaveProperty('10102-1');
  expect(titles.mock.calls).toEqual([[1]]);
});

test('a chapter that is played again has a place of its own', () => {
  be({ threadId: 10201, backThreadId: 10101 });
  const info = finish({ id: 1, back: true }, { threadId: 10102, winTeam: 1 });
  expect(info).toMatchObject({ oThreadId: 10101, chapterNext: false });
  const record = { '10101-1': [FIGHT, 1] };
  expect(state()).toMatchObject({ threadId: 10201, backThreadId: 10102, recodeMap: record, backRecodeMap: record });
});

it.each([
  ['a busy server', 2206, 10101],
  ['a refusal, after which the state is in doubt', 1101, undefined],
])('the next event may start after %s', (_case, code, threadId) => {
  Invoke.mainLineData.setStartWayAllowState(false);
  mainLineHelper.setProgress(true);
  expect(finish({ id: 1 }, {}, code)).toBeUndefined();
  expect([Invoke.mainLineData.getStartWayAllowState(), mainLineHelper.isProgress()]).toEqual([true, false]);
  expect(state().threadId).toBe(threadId);
});

test('a won battle whose answer got lost has its story, and tutorials hear of it', () => {
  const heard = ['guide_battle_win_1', EventKeyEnum.progress_principal_line_level, EventKeyEnum.principalLine_end];
  const listeners = heard.map((event) => {
    const listener = vi.fn();
    EventManager.Event.once(event, listener);
    return listener;
  });
  const calls = () => listeners.map(({ mock }) => mock.calls.length);
  const report = (model: ThreadData): void => {
    request.mockImplementation((route, _data, callback) =>
      callback?.((route.endsWith('getList') ? { code: 200, result: { model } } : { code: NO_REPLY }) as never),
    );
    mainLineHelper.finishEvent({ id: 1, mapId: '1_10101_1_0' }, () => {});
  };
  report({ recodeMap: { '10101-1': [FIGHT, 2] } });
  expect(calls()).toEqual([0, 1, 0]);
  report({ threadId: 10102, recodeMap: { '10101-1': [FIGHT, 1] } });
  expect(calls()).toEqual([1, 1, 1]);
});

test('an event counts that is done before the state is back after a refusal', () => {
  finish({ id: 1 }, {}, 500);
  const model = { threadId: 10102, threadPro: [1, 2] };
  request.mockImplementation((route, _data, callback) =>
    callback?.({ code: 200, result: route.endsWith('getList') ? { model } : { threadId: 10201, winTeam: 1 } } as never),
  );
  const told = vi.fn();
  mainLineHelper.finishEvent({ id: 1 }, told);
  expect(told.mock.calls[0][0]).toMatchObject({ oThreadId: 10102, chapterNext: true });
  expect(state()).toMatchObject({ threadId: 10201, recodeMap: { '10102-1': [FIGHT, 1] } });
});
