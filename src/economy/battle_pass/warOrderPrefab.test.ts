import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { joinEqual } from '@/bag/ItemAmount';
import { DIAMOND } from '@/core/currency';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { netPayHelper } from '@/pay/netPayHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { Diza } from '@/ui/screens/Diza';
import { activityPassHelper } from './activityPassHelper';
import { makePass, type PassRecord, SlotState, slotsOf } from './passModel';
import { warOrderBuyPrefab } from './warOrderBuyPrefab';
import { warOrderHelper } from './warOrderHelper';
import { warOrderPrefab } from './warOrderPrefab';
import { rewardsOf, warOrderUnLockPrefab } from './warOrderUnLockPrefab';

const FOLDER = 'mainScene/prefabs/warOrderPrefab/';
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
const player = demo.player('tester', 1);
const load = (): Promise<void> => new Promise((done) => warOrderHelper.warMakesList({}, done));
const change = (id: string, record: PassRecord) => push(player, 'on_user_change', { passData: { [id]: record } });
const nodeOf = (view: Node, name: string): Node => view.getComponent(Diza)!.$ui[name];

beforeAll(async () => {
  await login();
  await load();
});

const { closed, claimed, claimable } = SlotState;

test.each<[string, PassRecord, level: number | undefined, base: SlotState[], advanced: SlotState[]]>([
  ['below the first level', { exp: 199 }, undefined, [closed, closed, closed], [closed, closed, closed]],
  ['on a level', { exp: 400 }, 2, [claimable, claimable, closed], [closed, closed, closed]],
  [
    'with the advanced line',
    { exp: 400, unLock2: true },
    2,
    [claimable, claimable, closed],
    [claimable, claimable, closed],
  ],
  ['on a locked line', { exp: 400, unLock: false }, 2, [closed, closed, closed], [closed, closed, closed]],
  [
    'with claimed rewards',
    { exp: 0, exchangeList: [1, null, 1] },
    undefined,
    [claimed, closed, claimed],
    [closed, closed, closed],
  ],
])('a pass %s', (_, record, level, base, advanced) => {
  const pass = makePass(Invoke.Config.getRowInfo('passConfig', 'id', 'VirtualPass')!, record);
  const slots = slotsOf(pass).slice(0, 3);
  expect([pass.nowLev, slots.map((slot) => slot.itemType), slots.map((slot) => slot.itemType1)]).toEqual([
    level,
    base,
    advanced,
  ]);
});

test('the pass of the main line follows its stages', () => {
  const reached = () => [
    warOrderHelper.warOrderDatas.PrincipalPass.exp,
    warOrderHelper.warOrderDatas.PrincipalPass.nowLev,
  ];
  // The player stands before 11-4.
  expect(reached()).toEqual([11_103, 10]);
  const threadId = Invoke.mainLineData.getThreadId()!;
  Invoke.mainLineData.setMainLineInfo({ threadId: 10_501 });
  expect(reached()).toEqual([10_410, 4]);
  Invoke.mainLineData.setMainLineInfo({ threadId });
});

test('a family has one tab, which stands for its last member with rewards left; the daily pass has none', () => {
  const ids = warOrderHelper.getWarOrderTagArr().map(({ id }) => id);
  expect(ids).toEqual([
    'FortPass2',
    'VirtualPass',
    'PrincipalPass',
    'PrincipalSupplyPass',
    'CracksPass',
    'summonPass',
    'colstarPass',
  ]);
  expect([warOrderHelper.getCurFortPassKey(), warOrderHelper.getCurPassKey('None')]).toEqual(['FortPass2', '']);
});

test('the advanced line is sold with what it gives at once, each item once', () => {
  const { now, all } = rewardsOf(warOrderHelper.warOrderDatas.VirtualPass);
  // Levels 3 and 4 wait on the base line, and 1 to 4 on the advanced one.
  expect(joinEqual(now).slice(0, 2)).toEqual([
    { id: 3, num: 50 + 60 + 70 + 80 + 50 },
    { id: 1022, num: 3 },
  ]);
  expect(joinEqual(all).map(({ id }) => id)).toEqual([3, 1022, 1033]);
});

beforeEach(() =>
  stage(...['warOrderPrefab', 'warOrderBuyPrefab', 'warOrderUnLockPrefab'].map((name) => `${FOLDER}${name}`), REWARDS),
);

test('the screen opens on the wanted member of a family, whose rewards are claimed there', async () => {
  const node = await open(`${FOLDER}warOrderPrefab`, 'TopFullScreen', (screen) =>
    screen.getComponent(warOrderPrefab)!.setData('FortPass1'),
  );
  const board = nodeOf(node, '_board');
  await vi.waitUntil(() => warOrderHelper.getId() === 'FortPass1');
  run(0.5);
  const levels = nodeOf(board, '_scrollview').$ScrollViewE;
  const level = levels.getNodeItemByIndex(4)!;
  expect(level.getChildByName('_btn')!.getChildByName('dot')!.active).toBe(true);
  tap(level.getChildByName('_btn')!);
  (await opened(REWARDS)).destroy();
  run(0.1);
  expect(warOrderHelper.warOrderDatas.FortPass1.arr[4].itemType).toBe(claimed);
  expect(level.getChildByName('_btn')!.getChildByName('dot')!.active).toBe(false);

  tap(nodeOf(board, '_buyLevel'));
  const dialog = await opened(`${FOLDER}warOrderBuyPrefab`);
  // Two levels are left up to the top, however many are asked for.
  tap(nodeOf(dialog, '_btnMax'));
  expect([nodeOf(dialog, '_count').$Label.string, nodeOf(dialog, '_nextLev').$Label.string]).toEqual(['120', '10']);
  tap(nodeOf(dialog, '_buy'));
  await vi.waitUntil(() => !dialog.isValid);
  expect(warOrderHelper.warOrderDatas.FortPass1.nowLev).toBe(10);
  expect(warOrderHelper.getId()).toBe('FortPass1');
});

test('whoever asks for levels as a period ends buys none of the next one', async () => {
  const dialog = await open(`${FOLDER}warOrderBuyPrefab`, 'Canvas', (node) =>
    node.getComponent(warOrderBuyPrefab)!.setData('warOrder', warOrderHelper.warOrderDatas.CracksPass),
  );
  const diamonds = player.count(DIAMOND);
  await change('CracksPass', { startTime: warOrderHelper.warOrderDatas.CracksPass.endTime });
  tap(nodeOf(dialog, '_buy'));
  await push(player, 'test', {});
  expect([dialog.isValid, player.count(DIAMOND)]).toEqual([false, diamonds]);
});

test('nobody pays for the line of a pass whose rewards have just begun anew', async () => {
  const dialog = await open(`${FOLDER}warOrderUnLockPrefab`, 'Canvas', (node) =>
    node.getComponent(warOrderUnLockPrefab)!.setData('summonPass'),
  );
  const pay = vi.spyOn(netPayHelper, 'pay').mockReturnValue();
  await change('summonPass', { startTime: warOrderHelper.warOrderDatas.summonPass.endTime, exp: 0 });
  tap(nodeOf(dialog, '_btn'));
  expect([dialog.isValid, pay.mock.calls]).toEqual([false, []]);
});

test.each([
  ['the last reward was taken first', [...Array(9).fill(null), 1]],
  ['all are taken', Array(10).fill(1)],
])('a family whose next period hasn’t begun opens on the running one, also when %s', async (_, exchangeList) => {
  await change('FortPass1', { exchangeList });
  const screen = await open(`${FOLDER}warOrderPrefab`, 'TopFullScreen');
  await vi.waitUntil(() => nodeOf(screen, '_board').active);
  expect(warOrderHelper.getId()).toBe('FortPass1');
});

test('the red dot of a family waits for the week, too', async () => {
  const count = (): number => ReminderProxy.getReminderCount(Red.CracksPass);
  const all = Array.from({ length: 8 }, () => 1);
  await change('CracksPass', { exchangeList: all, exchangeList2: all, unLock2: true, weekExpTime: 0 });
  expect(count()).toBe(1);
  await change('CracksPass', { weekExpTime: 1 });
  expect(count()).toBe(0);
});

test('a push that ends another pass leaves the shown one on its screen, and bound dots follow it', async () => {
  await open(`${FOLDER}warOrderPrefab`, 'TopFullScreen', (screen) =>
    screen.getComponent(warOrderPrefab)!.setData('CracksPass'),
  );
  await vi.waitUntil(() => warOrderHelper.getId() === 'CracksPass');
  const dot = vi.fn();
  ReminderProxy.registerReminder(dot, Red.WarOrderDaily, dot);
  const ended = Number.MIN_SAFE_INTEGER as never;
  await push(player, 'on_user_change', { passData: { PrincipalSupplyPass: ended, dailyQuestPass: { unLock: true } } });
  expect(warOrderHelper.getWarOrderTagArr().map(({ id }) => id)).not.toContain('PrincipalSupplyPass');
  expect(warOrderHelper.getId()).toBe('CracksPass');
  await vi.waitUntil(() => dot.mock.calls.length > 0);
  expect(ReminderProxy.getReminderCount(Red.WarOrderDaily)).toBe(1);
  ReminderProxy.removeReminder(dot);
});

const ACTIVITIES = 'mainScene/prefabs/ActivityPrefab/';
const openPanel = async (path: string, activityId: number): Promise<Node> => {
  await stage(`${ACTIVITIES}${path}`, REWARDS, 'mainScene/prefabs/assemblingPrefab/asToastPrefab');
  const panel = await open(`${ACTIVITIES}${path}`, 'Canvas', (node) =>
    node.getComponent(ActivityPanel)!.setActivityId(activityId),
  );
  run(0.1);
  return panel;
};
const column = (panel: Node, index: number): Node =>
  nodeOf(panel, '_scrollview').$ScrollViewE.getNodeItemByIndex(index)!;

test('a claim on the pass of an activity takes all that waits, and then its last level is shown apart', async () => {
  const { activityId } = activityPassHelper;
  const panel = await openPanel('activityPass/activityPass', activityId);
  const dots = (): number => ReminderProxy.getReminderCount(Red.WarOrderActivityPass, activityId);
  expect([activityPassHelper.getPassLastReward()!.level, dots()]).toEqual([8, 1]);
  tap(column(panel, 2).getChildByName('_btn')!);
  (await opened(REWARDS)).destroy();
  expect(activityPassHelper.getActivityData().exchangeArr).toEqual([1, 2, 3, 4]);

  const exchangeArr = [1, 2, 3, 4, 5, 6, 7, 8];
  await push(player, 'on_user_change', { activityData: { [`510-${activityId}`]: { level: 8, exchangeArr } } });
  // Done tasks still wait.
  expect([activityPassHelper.getPassLastReward()!.level, dots()]).toEqual([12, 1]);
  Invoke.taskData.updateTaskList([19301, 19302].map((taskId) => ({ taskId, isReceive: true })));
  expect(dots()).toBe(0);
});

test('a bought tier of a day pass gives its rewards up to today', async () => {
  const panel = await openPanel('limitWarOrder/limitWarOrder1Prefab', 5421);
  const marks = (place: string): boolean[] =>
    [0, 3, 4].map(
      (day) => column(panel, day).getChildByName('_pair')!.getChildByName(place)!.getChildByName('dot')!.active,
    );
  expect(marks('_btn1')).toEqual([false, false, false]);
  tap(nodeOf(panel, '_btnBuy'));
  tap(nodeOf(await opened('mainScene/prefabs/assemblingPrefab/asToastPrefab'), '_btnR'));
  await vi.waitUntil(() => nodeOf(panel, '_haveBuy').active);
  run(0.1);
  expect([marks('_btn1'), marks('_btn2')]).toEqual([
    [true, true, false],
    [false, false, false],
  ]);
  tap(nodeOf(panel, '_btnGet'));
  (await opened(REWARDS)).destroy();
  expect(ReminderProxy.getReminderCount(Red.limitWarOrder, 5421)).toBe(0);
});
