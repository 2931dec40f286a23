/*
 * Plays the task board against the demo server: claiming, calling others to a leader, following
 * their calls, and the red dots that go with it. The tests share one login and one demo player, so
 * what a test changes on the server can still be there in the next. Changes are made on the demo's
 * side and reach the client later, which is why most expectations wait for huntData or for a count
 * of reminders first.
 */
import { beatPublished, callPlayer } from '@demo/features/modes/huntTasks';
import { changeHunt, finishEvent } from '@demo/hunt';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, showNotices } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { huntBattleHelper } from './huntBattleHelper';
import { huntData } from './huntData';
import { huntRules } from './huntRules';
import { huntTaskGetItemsPrefab } from './huntTaskGetItemsPrefab';
import { huntTaskItemPrefab } from './huntTaskItemPrefab';

const FOLDER = 'mainScene/prefabs/huntPrefab/hunTask/';
const [BOARD, REWARDS] = [`${FOLDER}huntTaskPrefab`, `${FOLDER}huntTaskGetItemsPrefab`] as const;
const WIN = 'battleScene/prefabs/battleEnd/battleEndWin';
/**
 * OWN can be published from the start, OWN2 not yet; the test about calling others needs both
 * states.
 */
const [FETTER, CALL, CALL2, OWN, OWN2] = [281_101, 281_201, 281_202, 281_301, 281_302] as const;

const demo = await useDemo();
showNotices();
beforeAll(async () => {
  // A Tuesday.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-08T04:00:00Z') });
  await login();
});
beforeEach(() => stage(BOARD, REWARDS, WIN));
afterEach(() => vi.restoreAllMocks());

const tester = () => demo.player('tester');
const taskOf = (id: number) => huntData.getHuntInfo()!.taskData[id]!;

/** The row of a task on the board, whatever it shows now. */
async function row(board: Node, id: number): Promise<Node> {
  // Engine time has to pass before the cells are read, so that the list can take in changed data.
  // The row is then found by the task in its data, not by its place.
  run(0.3);
  return board
    .findDescendant('_tasks')!
    .getComponentsInChildren(huntTaskItemPrefab)
    .find(({ data }) => data?.taskId === id)!.node;
}
/**
 * The names come in the order of this list, not of the screen, and expectations have to follow it.
 * _heads, _boss, _labPause and _labWaiting are not reported, so a test that cares must look for
 * them itself.
 */
const shown = (cell: Node): string[] =>
  ['_btnReceive', '_labReceived', '_labAgain', '_btnAccept', '_labNotYet', '_btnPublish', '_btnCancel'].filter(
    (name) => cell.findDescendant(name)!.active,
  );

test('events of the maps bring the daily task on; its reward raises the fetter, and it waits for tomorrow', async () => {
  const board = await open(BOARD);
  const { fetterLev } = huntData.getHuntInfo()!;
  expect(shown(await row(board, FETTER))).toEqual([]);
  // These three events of map 1 together bring the task to 5, which is enough to claim it.
  for (const id of [1, 2, 3]) finishEvent(tester(), 1, id);
  await vi.waitFor(() => expect(taskOf(FETTER).progress).toBe(5));
  const cell = await row(board, FETTER);
  expect(shown(cell)).toEqual(['_btnReceive']);
  const calls = () => ReminderProxy.getReminderCount(Red.HuntTaskReward);
  expect(calls()).toBe(1);
  // While the hunt is being settled nothing can be claimed.
  const isClosed = vi.spyOn(huntRules, 'isInLimitTime').mockReturnValue(true);
  expect(calls()).toBe(0);
  // Must be lifted before the tap, because the button asks the same rule and would only show its
  // tip.
  isClosed.mockRestore();
  tap(cell.findDescendant('_btnReceive')!);
  const rewards = await opened(REWARDS);
  run(0.5);
  // The levels of the fetter are put behind the items, so they are the last entry. The same 4 must
  // then be found in fetterLev.
  expect(rewards.findDescendant('_items')!.$ScrollViewE.getScrollviewDatas().at(-1)).toEqual({ add_buff_num: 4 });
  expect(huntData.getHuntInfo()!.fetterLev).toBe(fetterLev + 4);
  expect(shown(await row(board, FETTER))).toEqual(['_labReceived', '_labAgain']);
});

test('the fetter adds nothing before its first level', async () => {
  const board = await open(BOARD);
  // The board is already open, so the change has to reach a label that is on the screen.
  changeHunt(tester(), { fetterLev: 0, todayFetterLev: 0 });
  await vi.waitFor(() => expect(board.findDescendant('_labBuff')!.$i18nLabel.params).toEqual(['0']));
});

test('others are called to a leader; a call that is withdrawn can be repeated after a while', async () => {
  const board = await open(BOARD);
  expect(shown(await row(board, OWN2))).toEqual(['_labNotYet']);
  const press = async (name: string) => {
    // The row is looked up for each press, since the board may have been redrawn since the last
    // one.
    tap((await row(board, OWN)).findDescendant(name)!);
  };
  await press('_btnPublish');
  await vi.waitFor(() => expect(taskOf(OWN).ext1101!.publishTime).toBeGreaterThan(0));
  expect(shown(await row(board, OWN))).toEqual(['_btnCancel']);
  await press('_btnCancel');
  await vi.waitFor(() => expect(taskOf(OWN).ext1101!.publishTime).toBe(0));
  // The label rounds up, so the 30 seconds still read [30] when a fraction of the first has
  // passed.
  expect((await row(board, OWN)).findDescendant('_labPause')!.$Label.string).toBe('[30]');
  const sent = vi.spyOn(Invoke.Net, 'request');
  await press('_btnPublish');
  // The button can be pressed during the pause, but the tap must end before any request.
  expect(sent).not.toHaveBeenCalled();
  // 31 seconds are just past the pause of 30, so the same tap now sends one request.
  vi.setSystemTime(Date.now() + 31_000);
  await press('_btnPublish');
  expect(sent).toHaveBeenCalledOnce();
});

test('who has called others learns who has beaten the leader, but not in the middle of a battle', async () => {
  // Loading fails at once through the fourth argument. The test learns which screen was asked for
  // without building it.
  const end = vi.spyOn(Invoke.Loader, 'loadPrefab').mockImplementation((_path, _parent, _opened, failed) => failed?.());
  BattleStateMgr.setPlayingBattleScene(BATTLE_SCENE.MAIN);
  beatPublished(tester(), OWN);
  await vi.waitFor(() => expect(huntData.getHuntInfo()!.publishTaskEndChallenge?.bCanEndChallenge).toBe(true));
  // Real time passes here, so that a notice which ignored the battle would have had the chance to
  // open.
  await new Promise((done) => setTimeout(done, 300));
  expect(end).not.toHaveBeenCalled();
  BattleStateMgr.setPlayingBattleScene(0);
  await vi.waitFor(() => expect(end).toHaveBeenCalled());
  // Telling the player uses the news up: the flag is false again, so the same result isn't told
  // twice.
  expect([end.mock.calls[0][0], huntData.getHuntInfo()!.publishTaskEndChallenge!.bCanEndChallenge]).toEqual([
    WIN,
    false,
  ]);
});

test('a call of others shows until it is seen, and can be followed as long as the leader lives', async () => {
  const board = await open(BOARD);
  expect(ReminderProxy.getReminderCount(Red.HuntBOSSTask)).toBe(0);
  // The board has to be closed first, because each redraw of it records the tasks as seen and the
  // reminder would not come up.
  board.destroy();
  callPlayer(tester());
  const calls = (count: number) =>
    vi.waitFor(() => expect(ReminderProxy.getReminderCount(Red.HuntBOSSTask)).toBe(count));
  await calls(1);
  // With progress 1 the leader is beaten and the count is 1 - 1 = 0; with progress 0 the call
  // stands again and the count is 1.
  for (const progress of [1, 0]) {
    changeHunt(tester(), { taskData: { [CALL2]: { progress } } });
    await calls(1 - progress);
  }
  const again = await open(BOARD);
  // Opening the board is enough to count as having seen the call; no tap is needed.
  await calls(0);
  const followed = vi.spyOn(huntBattleHelper, 'goHuntEmbattleByBossTask').mockImplementation(() => {});
  const cell = await row(again, CALL);
  expect(shown(cell)).toEqual(['_btnAccept']);
  tap(cell.findDescendant('_btnAccept')!);
  // 0.3 seconds go past the 0.2 after which the row closes the board, so the board is no longer
  // valid below.
  run(0.3);
  expect([followed.mock.lastCall, again.isValid]).toEqual([[CALL], false]);
  changeHunt(tester(), { taskData: { [CALL]: { progress: 1 } } });
  await vi.waitFor(() => expect(huntData.getEnableBossTask(CALL)).toBeUndefined());
});

test('without rewards nothing opens, and whoever waits goes on', () => {
  const cbClick = vi.fn();
  // Whoever passes cbClick relies on being called, so it has to run once even though no screen
  // opens that could be closed.
  huntTaskGetItemsPrefab.show({ getItemList: [], cbClick });
  expect([Invoke.Loader.isOpenPrefab(REWARDS), cbClick.mock.calls.length]).toEqual([false, 1]);
});
