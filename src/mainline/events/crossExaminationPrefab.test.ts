/*
 * Plays the inquiry screen against the demo server: the chances, a disguise that passes, one that
 * fails and leads to battle, and coming back or leaving in between. Each test starts from the same
 * place in the line, on the server and in the client alike. Most waiting is done by running the
 * stage clock past the three-second countdown.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { mainLineHelper } from '../core/mainLineHelper';
import { crossExaminationPrefab } from './crossExaminationPrefab';
import { disguiseOf } from './inquiryRules';

const PATH = 'mainScene/prefabs/mainLinePrefab/crossExaminationPrefab/crossExaminationPrefab';
const STAGE = 11_003;
const EVENT = { threadId: STAGE, id: 110_031, pos: 1, branch: 0 };

const demo = await useDemo();
const server = demo.player('tester', 1).data.userData;
/**
 * The line-up is not opened; the tests only look at how it was called.
 */
const lineUp = vi.spyOn(CurEmbattleMgr, 'goMainEmbattle').mockImplementation(() => {});
const rewards = vi.spyOn(getItems, 'show').mockImplementation(() => {});
const told = vi.fn();
let screen: crossExaminationPrefab;

beforeAll(() => login());
beforeEach(async () => {
  vi.clearAllMocks();
  await stage(PATH);
  // The empty torture record keeps an earlier test from deciding where the inquiry goes on.
  const place = { threadId: STAGE, threadPro: [10, 3] as [number, number], torture: {} };
  Object.assign(server.threadData, place);
  Invoke.mainLineData.setMainLineInfo(place);
  Invoke.Event.on('switch_principalLine', told);
});

/** Nobody is sure to pass, nor to be seen through. */
const [PASSES, FAILS] = [0, 0.99];
const chance = vi.spyOn(Math, 'random');
afterEach(() => chance.mockReset());

/**
 * Opens the screen either as a first visit or as one that goes on after a break.
 */
const show = async (how: 'init' | 'anserResultLayer'): Promise<Node> => {
  const node = await open(PATH);
  screen = node.getComponent(crossExaminationPrefab)!;
  screen[how](EVENT);
  return node;
};
const answered = () => vi.waitUntil(() => screen.$ui._resultLayer.active);

test('chances grow with what is owned, up to the most that is possible', () => {
  Invoke.bagData.getBagData().propMap = {};
  // With an empty bag only the base is left: 2,000 ten-thousandths, or 20%.
  expect(disguiseOf(2).chance).toBe(2_000);
  Invoke.bagData.getBagData().propMap = Object.fromEntries(
    [1031, 1103, 1071].map((id) => [id, { id, num: 1 }]),
  ) as never;
  expect(disguiseOf(3).chance).toBe(8_000);
});

test('a disguise that passes finishes the event: after three seconds the map hears of it, and the player sees the rewards', async () => {
  const node = await show('init');
  chance.mockReturnValue(PASSES);
  tap(screen.$ui._btn1);
  await answered();
  // The rewards come with a later reply than the result layer, so they are awaited separately.
  await vi.waitUntil(() => screen._obj);
  // Three ticks of one second each fit into this, so the countdown ends.
  run(3.2);
  expect(told).toHaveBeenCalledWith('finishMainEvent', expect.objectContaining({ bWin: true, oThreadId: STAGE }));
  expect(rewards).toHaveBeenCalledWith(expect.objectContaining({ getItemList: screen._obj!.rewards }));
  expect([node.isValid, Invoke.mainLineData.getThreadId()]).toEqual([false, STAGE + 1]);
});

test('who is seen through gets a question, and a wrong answer leads to the battle, also after a break', async () => {
  await show('init');
  chance.mockReturnValue(FAILS);
  tap(screen.$ui._btn2);
  await answered();
  // A tap here skips the rest of the countdown.
  tap(screen.$ui._levelBtn);
  // The right answer is 3, so the tap on the first button is a wrong one.
  expect(screen._isWinIndex).toBe(3);
  tap(screen.$ui._btn1);
  await answered();
  tap(screen.$ui._btnClose);
  // The id is the event's pos, 1, and not 110,031.
  expect(lineUp).toHaveBeenCalledWith({ threadId: STAGE, id: 1, branch: 0 });
  // Pop-ups wait for the battle.
  expect(mainLineHelper.isProgress()).toBe(true);

  // The wrong answer was stored, so the screen goes to the battle without asking again.
  await show('anserResultLayer');
  run(3.2);
  expect(lineUp).toHaveBeenCalledTimes(2);
  expect(told).not.toHaveBeenCalled();
});

test('whom the guards have let through before the line was lost is asked nothing more', async () => {
  Invoke.mainLineData.setTorture({ whether: 1 });
  await show('anserResultLayer');
  await vi.waitUntil(() => screen._obj);
  run(3.2);
  expect(told).toHaveBeenCalledWith('finishMainEvent', expect.objectContaining({ bWin: true }));
});

test('who leaves at the question can start again', async () => {
  Invoke.mainLineData.setTorture({ whether: 0 });
  // Set to false first, so that the true at the end can only come from leaving.
  Invoke.mainLineData.setStartWayAllowState(false);
  await show('anserResultLayer');
  tap(screen.$ui._btnClose);
  expect(told).toHaveBeenCalledWith('closeEventUIAnimate');
  expect(Invoke.mainLineData.getStartWayAllowState()).toBe(true);
});
