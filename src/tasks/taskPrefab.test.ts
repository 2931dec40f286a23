/*
 * Plays the task screen and the growth road as a player would, with taps on real prefabs and a
 * demo server that answers the claims. The first two tests need no screen: they write records into
 * `Invoke.taskData` and check order and due rounds. The others open a panel, claim, and look at
 * the list before and after the rewards are closed. Login happens once for the whole file, so the
 * tests work on one player.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { announceMissed } from '@/net/missed';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { netTaskHelper } from './netTaskHelper';
import { currentLevel } from './road/growthRoad';
import { zevroRoad } from './road/zevroRoad';
import { taskDayWeek } from './taskDayWeek';
import { TaskKind } from './taskKinds';
import { sortTasks } from './taskLists';
import { taskPrefab } from './taskPrefab';

const FOLDER = 'mainScene/prefabs/taskPrefab/';
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
beforeAll(() => login());

/**
 * The panel's component bears the name of its node; the cast to `taskPrefab` only serves the
 * types.
 */
const rows = (panel: Node) => panel.getComponent<taskPrefab>(panel.name)!.$ui._scrollview.$ScrollViewE;
const ids = (panel: Node): number[] =>
  rows(panel)
    .getScrollviewDatas<{ id: number }>()
    .map(({ id }) => id);

/**
 * Opens the task screen on one tab and returns the panel inside it. `openTaskType` has to be set
 * before `open`, since `start` picks the first tab from it. The panel arrives later and two levels
 * down, in the room that `_page` holds, hence the wait.
 */
async function openTab(kind: TaskKind, panel: string): Promise<Node> {
  await stage(...['taskPrefab', panel, 'taskDayWeekBox'].map((name) => `${FOLDER}${name}`), REWARDS);
  taskPrefab.openTaskType = kind;
  const hub = await open(`${FOLDER}taskPrefab`, 'TopFullScreen');
  const find = () => hub.getComponent(taskPrefab)!.$ui._page.children[0]?.children[0];
  const shown = await vi.waitUntil(find);
  run(0.1);
  return shown;
}

test('tasks stand in the order in which the player needs them', () => {
  const state = { totalProgress: 10, isReceive: false };
  // 903 and 905 are full and come first, by id; 12 of 10 counts no more than 10 of 10. Then 904
  // with 0.2 left stands before 901 with 0.5 left, and 902 follows as claimed. 108 is full too,
  // but still locked, so it goes last.
  Invoke.taskData.updateTaskList([
    { taskId: 108, progress: 10, ...state },
    { taskId: 905, progress: 10, ...state },
    { taskId: 903, progress: 12, ...state },
    { taskId: 901, progress: 5, ...state },
    { taskId: 904, progress: 8, ...state },
    { taskId: 902, progress: 10, totalProgress: 10, isReceive: true },
  ]);
  const sorted = sortTasks([108, 901, 902, 903, 904, 905].map((taskId) => ({ taskId })));
  expect(sorted.map(({ taskId }) => taskId)).toEqual([903, 905, 904, 901, 902, 108]);
});

test('a task that can be done several times is due once for each round', () => {
  // Needs a row with a `repeat_limit` of exactly 3 in the tables.
  const { id: taskId } = Invoke.Config.getRowInfos('task', 'repeat_limit', 3)[0];
  const isDue = (progress: number, receiveCount: number): boolean => {
    Invoke.taskData.updateTaskList([
      { taskId, progress, totalProgress: 10, receiveCount, isReceive: receiveCount === 3 },
    ]);
    return Invoke.taskData.isEnableReceiveByTaskId(taskId);
  };
  // With 10 to a round, a progress of 25 fills two: one is due after one claim, none after two. At
  // 30 the third round is due after two claims, and nothing is left after three.
  expect([isDue(25, 1), isDue(25, 2), isDue(30, 2), isDue(30, 3)]).toEqual([true, false, true, false]);
});

test('one claim takes the rewards of all tasks of the day, and brings the next chest', async () => {
  // The spy only listens; the request still goes out and gets its answer.
  const request = vi.spyOn(netTaskHelper, 'receive');
  const panel = await openTab(TaskKind.daily, 'taskDayWeek');
  expect(ids(panel).slice(0, 3)).toEqual([101, 102, 103]);
  // The chests are a panel of their own within the panel and come later than the rows.
  const chests = await vi.waitUntil(() => panel.getComponent(taskDayWeek)!.$ui._taskDayWeekBox.children[0]);
  run(0.1);
  const chest = (index: number): Node => rows(chests).getNodeItemByIndex(index)!;
  expect(chest(3).getChildByName('_imgComplete_1')!.active).toBe(false);

  tap(rows(panel).getNodeItemByIndex(0)!.getChildByName('_btnReceive')!);
  const rewards = await opened(REWARDS);
  // The tap was on the row of 101, yet 102 is claimed along with it; 103 isn't done and stays out.
  expect(request.mock.calls[0][0]).toEqual({ taskIds: [101, 102] });
  // Under the rewards the list keeps still.
  expect(ids(panel)[0]).toBe(101);
  rewards.destroy();
  run(1.2);
  // Now 101 and 102 are claimed and sink below what is still open.
  expect(ids(panel)[0]).toBe(103);
  expect(chest(3).getChildByName('_imgComplete_1')!.active).toBe(true);
  // For a single task the count is 0 or 1; 194 is the task behind the chest at index 3.
  expect(ReminderProxy.getReminderCount(Red.TaskById, 194)).toBe(1);

  tap(chest(3).getChildByName('_imgComplete_1')!);
  (await opened(REWARDS)).destroy();
  run(0.1);
  expect(Invoke.taskData.isReceiveByTaskId(194)).toBe(true);
});

test('a refused claim lets the list go on', async () => {
  const panel = await openTab(TaskKind.weekly, 'taskDayWeek');
  // Only the client's store hears of this progress, so the server has no reason to grant the
  // claim.
  Invoke.taskData.updateTaskList([{ taskId: 201, progress: 20 }]);
  // Writing to the store by hand doesn't redraw the list, so the panel is told.
  panel.getComponent(taskDayWeek)!.updateUI();
  run(0.1);
  tap(rows(panel).getNodeItemByIndex(0)!.getChildByName('_btnReceive')!);
  // The tap holds the list still at once. A refusal brings no rewards to close, so the answer
  // itself must let go, or the list would never move again.
  expect(taskDayWeek.stopUpdate).toBe(true);
  await vi.waitUntil(() => !taskDayWeek.stopUpdate);
});

test('the next stage of an achievement comes once the player has seen the rewards', async () => {
  const panel = await openTab(TaskKind.achievement, 'taskAchievement');
  const stages = () =>
    rows(panel)
      .getScrollviewDatas<{ taskId: number }>()
      .map(({ taskId }) => taskId);
  expect(stages()[0]).toBe(302);
  tap(rows(panel).getNodeItemByIndex(0)!.getComponent<taskPrefab>('taskAchievementItem')!.$ui._btnReceive);
  const rewards = await opened(REWARDS);
  // 302 is claimed by now, but its row stays until the rewards are gone.
  expect(stages()[0]).toBe(302);
  tap(rewards);
  run(0.1);
  // Where 303 lands depends on its own progress, so only its presence is checked.
  expect(stages()).toContain(303);
});

test('the growth road goes on to the next level once the tasks and the reward of one are claimed', async () => {
  const road = 'mainScene/prefabs/zevroRoad/zevroRoad';
  await stage(road, `${road}BottomPrefab`, REWARDS);
  const screen = (await open(road, 'TopFullScreen')).getComponent(zevroRoad)!;
  run(0.1);
  const { _labProgress, _btnReceiveLev, _scrollview } = screen.$ui;
  // One tap on the first row claims what is done; closing the rewards lets the screen go on.
  const claimTasks = async (): Promise<void> => {
    tap(_scrollview.$ScrollViewE.getNodeItemByIndex(0)!.getChildByName('_btnReceive')!);
    (await opened(REWARDS)).destroy();
    run(0.1);
  };
  expect([screen.curLev, _labProgress.$Label.string]).toEqual([3, '25%']);

  // Back from an earlier level by a claim, which takes all that is done.
  Invoke.Event.emit(EventKeyEnum.ZEVROROADITEM_CLICK, { lev: 2, obj: screen.node });
  expect([screen.curLev, _labProgress.$Label.string]).toEqual([2, '100%']);
  Invoke.Event.emit(EventKeyEnum.ZEVROROADITEM_CLICK, { lev: 3, obj: screen.node });
  run(0.1);
  await claimTasks();
  // The tasks of the level aren't all claimed yet, so the button for its reward stays hidden.
  expect([_labProgress.$Label.string, _btnReceiveLev.active]).toEqual(['75%', false]);

  // 19133 arrives as claimed already, which completes the tasks; 19130 is the level's own task and
  // gets its progress from the second push.
  demo.player('tester').push('task_progress', { taskProList: [{ taskId: 19133, progress: 20, isReceive: true }] });
  demo.player('tester').push('task_progress', { taskProList: [{ taskId: 19130, progress: 4 }] });
  await vi.waitUntil(() => _btnReceiveLev.active);
  // The stand-in refuses what it hasn't counted itself.
  vi.spyOn(netTaskHelper, 'receive').mockImplementationOnce((_body, done) => {
    // Does what a granted claim would: the record is marked first, then the caller gets its
    // answer. It holds for one call only.
    Invoke.taskData.updateTaskList([{ taskId: 19130, isReceive: true }]);
    done({ code: 200 } as never);
  });
  tap(_btnReceiveLev);
  (await opened(REWARDS)).destroy();
  expect(screen.curLev).toBe(4);

  // The tutorial also waits for a claim whose answer got lost.
  const claimed = vi.fn();
  Invoke.Event.once('guide_zevroRoadReceiveLev', claimed);
  // The record says claimed, but no answer to a request came with it; `announceMissed` has to make
  // up for that.
  Invoke.taskData.updateTaskList([{ taskId: currentLevel()!.id, isReceive: true }]);
  announceMissed();
  // One claim leads one level on, from 4 to 5, and the tutorial hears of it once.
  expect([screen.curLev, claimed.mock.calls.length]).toEqual([5, 1]);
});
