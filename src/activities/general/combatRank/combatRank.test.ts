/*
 * Tests the activity rankings on a demo: the order and claiming of tasks, a push that completes
 * one, the rewards for a place, and when the panel's buttons appear. The tests share one login and
 * the state that goes with it, so their order matters: the push test expects no reminder at its
 * start, which holds once the first test has claimed what was due. The screens are opened as a
 * player would see them and then read through their nodes.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { combatRankPrefab } from './combatRankPrefab';
import { combatRankRewardsPrefab } from './combatRankRewardsPrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/combatRank/';
const PANEL = `${FOLDER}combatRankPrefab`;
const TASKS = `${FOLDER}combatRankTaskPrefab`;
const BANDS = `${FOLDER}combatRankRewardsPrefab`;
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
beforeAll(() => login());

// Both kinds of ranking go through the same panel, so the cases differ only in type, reminder and
// order. The lists hold the tasks' order fields as shown from the top: task 2 can be claimed and
// leads, while task 1 stands behind all the others.
test.each([
  ['combatRank', Red.combatRankTask, [2, 3, 4, 1]],
  ['virtualRanking', Red.VIRTUALRANK, [2, 3, 1]],
] as const)('%s: what is due comes first, and is claimed by one touch', async (type, red, order) => {
  await stage(PANEL, TASKS, REWARDS);
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType[type])!;
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(combatRankPrefab)!.setActivityId(activityId));
  tap(panel.findDescendant('_btnTask')!);
  const dialog = await opened(TASKS);
  run(0.1);
  const list = dialog.findDescendant('_scrollview')!.$ScrollViewE;
  const shown = () => list.getScrollviewDatas<{ order: number }>().map((task) => task.order);
  expect([shown(), ReminderProxy.getReminderCount(red, activityId)]).toEqual([order, 1]);
  tap(list.getNodeItemByIndex(0)!.findDescendant('_btnReceive')!);
  // Waits for the screen with the rewards, and so for the claim to go through, before the reminder
  // is read again.
  (await opened(REWARDS)).destroy();
  run(0.1);
  expect(ReminderProxy.getReminderCount(red, activityId)).toBe(0);
});

test('units that get stronger in play count for the tasks', async () => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.combatRank)!;
  const due = () => ReminderProxy.getReminderCount(Red.combatRankTask, activityId);
  expect(due()).toBe(0);
  // The push names task 3 alone. Its 99 units meet what the task needs, so the reminder goes from
  // 0 to 1 without a new login.
  await push(demo.player('tester'), 'on_activity_541_change', { combatRankCountMap: { 3: 99 } });
  expect(due()).toBe(1);
});

test('the own place selects the rewards of its band', async () => {
  await stage(BANDS);
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.combatRank)!;
  const dialog = await open(BANDS, 'Canvas');
  const view = dialog.getComponent(combatRankRewardsPrefab)!;
  const rewards = (rank: number) => {
    // One view gets all the ranks in turn, so this also checks that new rewards replace those of
    // the rank before.
    view.setData(activityId, { rank });
    run(0.1);
    return view.$ui._rewards.$ScrollViewE.getScrollviewDatas<{ num: number }>().map(({ num }) => num);
  };
  // Rank 0 means no place and brings nothing. Ranks 3, 7 and 58 fall into different bands, with
  // one prize each.
  expect([0, 3, 7, 58].map(rewards)).toEqual([[], [800], [600], [200]]);
});

test('the whole ranking opens once it is known, its prizes at any time', async () => {
  await stage(PANEL);
  // The request is replaced by a function that does nothing, so the ranking stays unknown until
  // the test itself answers.
  const ask = vi.spyOn(ActivityHelper, 'requestRank123').mockReturnValue();
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.combatRank)!;
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(combatRankPrefab)!.setActivityId(activityId));
  const canOpen = () => ['_btnDetail', '_btnRank'].map((name) => panel.findDescendant(name)!.active);
  // Until the panel has asked there is no callback to answer.
  await vi.waitUntil(() => ask.mock.lastCall);
  const before = canOpen();
  // Index 3 is the callback that the panel passes as its fourth argument. An empty list is enough,
  // as the button depends on the answer and not on its length.
  ask.mock.lastCall![3]({ code: 200, result: { rankList: [] } } as never);
  expect([before, canOpen()]).toEqual([
    [true, false],
    [true, true],
  ]);
});
