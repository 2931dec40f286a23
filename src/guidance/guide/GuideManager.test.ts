import { beforeEach, expect, it, test, vi } from 'vitest';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import type { Emitter } from '@/engine';
import { storage } from '@/engine/platform/storage';
import '@/mainline/core/mainLineData';
import { connectorHelper } from '@/net/connectorHelper';
import { PlayerEvent } from '@/net/PlayerEvent';
import { useTables } from '@/testing/tables';
import '@/player/userData';
import { GuideManager } from './GuideManager';
import { type GuideProgress, getSaveGuideProgress } from './guideProgress';

/** A step that waits for the event "done <id>", unless told otherwise. */
const step = (id: number, group: number, columns: object = {}) => ({
  id,
  group,
  saveserver: 1,
  checking: 0,
  Essential: 0,
  type: 8,
  cmd: '',
  nextCondition: `done ${id}`,
  condition: '',
  ...columns,
});

const STEPS = [
  step(11, 1),
  step(21, 2, { Essential: 1 }),
  step(22, 2),
  step(23, 2),
  step(24, 2),
  step(31, 3),
  step(32, 3, { cmd: 'guide_end' }),
  step(91, 5, { checking: 1, Essential: 1, cmd: 'goto: 24' }),
  step(71, 1, { saveserver: 7 }),
  step(72, 1, { saveserver: 7, cmd: 'guide_end' }),
];

const saved = (group: number, saveid = 0, more: Partial<GuideProgress> = {}): GuideProgress => ({
  group,
  saveid,
  bEnd: false,
  time: 10,
  ...more,
});

const emit = (event: string, ...args: unknown[]): void => (EventManager.Event as Emitter).emit(event, ...args);
const current = (): number | undefined => {
  const guide = GuideManager.getCurGuide();
  return guide?.guideRows[guide.curGuideRowIndex]?.id;
};
const finish = (...ids: number[]): void => {
  for (const id of ids) emit(`done ${id}`);
};

/** A player at the first stage, with what the server knows of their guides. */
function enter(guide?: GuideProgress, threadId = 10101): void {
  Invoke.userData.setUserInfo({ userId: 5, level: 3, threadData: { threadId }, clientData: { guide_1: guide } });
  GuideManager.startServerGuide();
}

const OF_FEATURE = [{ id: 7, systeam_open_id: 12, event: '', guide_id: 71 }];

function setSteps(steps: object[], event_guide = OF_FEATURE): void {
  useTables({
    guide: steps,
    event_guide,
    public: [{ name: 'guideColseLv', value: [10] }],
    principal_chapter: [{ id: 10101, chapter: 1, lev: 1 }],
  });
}

/** What the server does with the client's data. */
function keep(data: object): void {
  const { key, val } = data as { key: string; val: never };
  Invoke.userData.setUserInfo({ clientData: { [key]: val } });
}

beforeEach(() => {
  vi.spyOn(connectorHelper, 'request').mockImplementation((_route, data) => keep(data));
  GuideManager.forgetPlayer();
  Invoke.userData.clearUserInfo();
  storage.clear();
  setSteps(STEPS);
});

it.each<[string, GuideProgress | undefined, number[]]>([
  ['a new player at the first step', undefined, [11, 21, 22]],
  ['after a completed group with the next', saved(1), [21, 22, 23]],
  ['within a group with its essential steps, then where it was left', saved(2, 23), [21, 23, 24, 31]],
  ['at a check step where that leads', saved(5, 91), [24, 31]],
])('begins %s', (_case, progress, steps) => {
  enter(progress);
  for (const id of steps) {
    expect(current()).toBe(id);
    finish(id);
  }
});

test('a guide that has ended stays so, on the device and on the server', () => {
  enter();
  finish(11, 21, 22, 23);
  expect(getSaveGuideProgress(1)).toMatchObject({ group: 2, saveid: 24, bEnd: false });
  finish(24, 31);
  expect(current()).toBeUndefined();
  for (const copy of ['getSaveGuideProgressFromServer', 'getLocalStorageGuideProgress'] as const) {
    expect(GuideManager[copy](1)).toMatchObject({ group: 3, saveid: 0, bEnd: true });
  }
  GuideManager.is_startServerGuide = false;
  GuideManager.startServerGuide();
  expect(current()).toBeUndefined();
});

it.each([
  [saved(3), saved(3, 15), 'server'],
  [saved(3, 15), saved(3), 'local'],
  [saved(3, 15), saved(3, 16, { time: 12 }), 'local'],
  [saved(3, 15), saved(3, 16), 'server'],
  [saved(2), saved(3, 15), 'local'],
  [saved(9), saved(1, 0, { bEnd: true }), 'local'],
])('of %j on the server and %j on the device the %s copy counts', (server, local, expected) => {
  Invoke.userData.setUserInfo({ userId: 5, clientData: { guide_1: server } });
  storage.setItem('guide_progress5_1', JSON.stringify(local));
  expect(getSaveGuideProgress(1)).toEqual(expected === 'server' ? server : local);
});

it.each([
  ['high enough', { level: 10, threadId: 10101 }],
  ['past the first stage', { level: 3, threadId: 10102 }],
])('spares players who are %s the tutorial, but not the guides of features', (_case, { level, threadId }) => {
  Invoke.userData.setUserInfo({ userId: 5, level, threadData: { threadId } });
  GuideManager.startServerGuide();
  expect(current()).toBeUndefined();
  emit('guide_unlock_12');
  expect(current()).toBe(71);
});

test('the guide of a feature that opens during the tutorial follows it; others wait for their event to come again', () => {
  const event_guide = [
    { id: 7, systeam_open_id: 12, event: '', guide_id: 71 },
    { id: 8, systeam_open_id: 0, event: 'battle won', guide_id: 81 },
  ];
  const end = { cmd: 'guide_end' };
  const own = (guide: number) => [
    step(10 * guide + 1, 1, { saveserver: guide }),
    step(99, 1, { ...end, saveserver: guide }),
  ];
  setSteps([step(11, 1), step(12, 1, end), ...own(7), ...own(8)], event_guide);
  enter();
  emit('battle won');
  emit('guide_unlock_12');
  expect(current()).toBe(11);
  finish(11);
  expect(current()).toBe(71);
  finish(71);
  expect(current()).toBeUndefined();
  emit('battle won');
  expect(current()).toBe(81);
});

test('who waits for a screen goes on as after a login once its answer is lost; who fights is left alone', () => {
  const skip = { type: 5, Essential: 1, cmd: 'goto:4', nextCondition: '' };
  const cards = { nextCondition: 'openUIComplete://cards' };
  setSteps([step(1, 1), step(2, 2, skip), step(3, 2, cards), step(4, 3), step(5, 3, { cmd: 'guide_end' })]);
  enter();
  emit(PlayerEvent.missed, [1]);
  expect(current()).toBe(1);
  finish(1);
  emit(PlayerEvent.missed, []);
  expect(current()).toBe(3);
  emit(PlayerEvent.missed, [1]);
  expect(current()).toBe(4);
  emit('openUIComplete://cards');
  expect(current()).toBe(4);
});

test('who comes back to a device goes on where another one has led meanwhile, or is through', () => {
  enter();
  finish(11);
  const comeBack = (guide: GuideProgress) => {
    Invoke.userData.setUserInfo({ clientData: { guide_1: guide } });
    emit(PlayerEvent.missed, []);
  };
  comeBack(saved(1));
  expect(current()).toBe(21);
  finish(21);
  comeBack(saved(2));
  expect(current()).toBe(31);
  comeBack(saved(2, 22));
  expect(current()).toBe(31);
  comeBack(saved(3, 0, { bEnd: true }));
  expect(current()).toBeUndefined();
});

test('what a device was repeating is forgotten once another one has completed it', () => {
  const last = step(5, 2, { cmd: 'guide_end' });
  setSteps([step(1, 1, { Essential: 1 }), step(2, 1), step(3, 2), step(4, 2), last]);
  enter(saved(1, 2));
  expect(current()).toBe(1);
  Invoke.userData.setUserInfo({ clientData: { guide_1: saved(1) } });
  emit(PlayerEvent.missed, []);
  finish(3);
  expect(current()).toBe(4);
});

test('steps that only act follow each other at once', () => {
  const heard = vi.fn();
  EventManager.Event.on('told', heard);
  const act = (id: number, cmd: string) => step(id, 1, { type: 5, cmd, nextCondition: '' });
  const unlocks = [act(2, 'guide_cmd_unlock_33'), act(3, 'guide_cmd_unlock_34')];
  setSteps([act(1, 'emitEvent1: told, 7, a'), ...unlocks, act(4, 'goto:1'), act(5, 'guide_end')]);
  // The record changes only once the server has told of it.
  const { request } = connectorHelper;
  const later: (() => void)[] = [];
  vi.mocked(request).mockImplementation((_route, data) => void later.push(() => keep(data)));
  Invoke.userData.setUserInfo({ clientData: { guideUnlockData: { 0: '4' } } });
  enter();
  for (const come of later) come();
  expect(heard.mock.calls).toEqual([[['7', 'a']]]);
  expect(Invoke.userData.getUserInfo().clientData?.guideUnlockData).toEqual([4, 33, 34]);
  expect(getSaveGuideProgress(1)?.bEnd).toBe(true);
});

test('a step about support ends the guide of a player who has some', () => {
  setSteps([step(1, 1, { condition: 'embattle_main_support' }), step(2, 1, { cmd: 'guide_end' })]);
  const queue = { heroIdAliasList: [], reinforceIdList: [null, 801, null, null] };
  Invoke.userData.setUserInfo({ commonCountData: { atkAndDefMap: { '1-1': [queue] } } });
  enter();
  expect([current(), getSaveGuideProgress(1)?.bEnd]).toEqual([undefined, true]);
});
