import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { openServerTrunTablePrefab } from '@/activities/open_server/turntable/openServerTrunTablePrefab';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { openServerTimes } from '@/net/openServer';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { activityTurntableHelper } from './activityTurntableHelper';
import { activityTurntablePrefab } from './activityTurntablePrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';
const WHEEL = `${FOLDER}turntable/activityTurntablePrefab`;
const SELECT = `${FOLDER}turnCard/atcSelectPrefab`;
const OPENING = `${FOLDER}openServerTrunTable/openServerTrunTablePrefab`;
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
beforeAll(() => login());

const isOpen = (path: string): boolean => Boolean(Invoke.Loader.findPrefabNode(path));

test('the wheel asks for big rewards first, then draws once for as many taps, and stops at the prize', async () => {
  await stage(WHEEL, SELECT, REWARDS);
  const [activity] = ActivityHelper.getActivitysInfoByType(ActivityType.turnTable, ActivityTag.limitTimeActivity);
  const { activityId } = activity;
  const node = await open(WHEEL, 'Canvas', (panel) =>
    panel.getComponent(activityTurntablePrefab)!.setActivityId(activityId),
  );
  const { $ui } = node.getComponent(activityTurntablePrefab)!;
  const points = () => activityTurntableHelper.getState(activityId).point!;
  const before = points();
  const sure = () => Number($ui._drawLabel.$Label.string.replace(/\D/g, ''));

  tap($ui._wishOne);
  const select = await opened(SELECT);
  for (let pool = 0; pool < 3; pool++) {
    const first = select.getChildByName('_box')!.getChildByName('_options')!.$ScrollViewE.getNodeItemByIndex(0)!;
    tap(first.getChildByName('_qure')!);
    run(0.1);
  }
  expect(select.isValid).toBe(false);
  await vi.waitUntil(() => activityTurntableHelper.getChosen(activityId, 3));

  const left = sure();
  tap($ui._wishOne);
  tap($ui._wishOne);
  await vi.waitUntil(() => points() !== before);
  run(1);
  tap($ui._wishOne);
  // Neither does the way to the next grand prize tell what was won.
  expect([points(), isOpen(REWARDS), sure()]).toEqual([before + 10, false, left]);
  run(2.2);
  (await opened(REWARDS)).destroy();
  expect(sure()).not.toBe(left);
});

test('where the grand prize is another one on late servers, the wheel names that', async () => {
  await stage(WHEEL);
  openServerTimes.set(Invoke.userData.getGameId(), Date.now());
  const rowsOf = Invoke.Config.getRowInfos.bind(Invoke.Config);
  const late = { pool_item_2: [{ id: 1102, num: 1 }], open_server_switch: [2000, 1, 1] };
  vi.spyOn(Invoke.Config, 'getRowInfos').mockImplementation(((table: 'eventItemDraw', ...key: []) =>
    rowsOf(table, ...key).map((row) => ({ ...row, ...late }))) as typeof rowsOf);
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.turnTable)!;
  const wheel = await open(WHEEL, 'Canvas', (panel) =>
    panel.getComponent(activityTurntablePrefab)!.setActivityId(activityId),
  );
  expect(wheel.findDescendant('_bestName')!.$i18nLabel.string).toBe(Invoke.Bag.GetNameById(1102));
  vi.restoreAllMocks();
});

test('the wheel announces a grand prize only while that can be won', async () => {
  await stage(WHEEL);
  const [{ activityId }] = ActivityHelper.getActivitysInfoByType(ActivityType.turnTable, ActivityTag.limitTimeActivity);
  const wheel = await open(WHEEL, 'Canvas', (panel) =>
    panel.getComponent(activityTurntablePrefab)!.setActivityId(activityId),
  );
  const { _bestName, _skin } = wheel.getComponent(activityTurntablePrefab)!.$ui;
  const key = `${ActivityType.turnTable}-${activityId}`;
  for (const [exchangeMap, id] of [
    [{ 1: 1, 2: 0 }, 21401],
    [{ 1: 1, 2: 2 }, null],
    [{ 1: 0, 2: 0 }, 23406],
  ] as const) {
    await push(demo.player('tester', 1), 'on_user_change', { activityData: { [key]: { exchangeMap } } });
    expect(_skin.active && _bestName.$i18nLabel.string).toBe(id !== null && Invoke.Bag.GetNameById(id));
  }
});

test('who leaves a wheel that turns still sees the prize, and can go on later', async () => {
  await stage(OPENING, REWARDS);
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.openServerTrunTable)!;
  const node: Node = await open(OPENING, 'Canvas', (panel) =>
    panel.getComponent(openServerTrunTablePrefab)!.setActivityId(activityId),
  );
  const panel = node.getComponent(openServerTrunTablePrefab)!;
  for (const count of [1, 2]) {
    tap(panel.$ui._btnDraw);
    await vi.waitUntil(() => panel.state.count === count);
    run(0.5);
    expect(isOpen(REWARDS)).toBe(false);
    node.active = false;
    (await opened(REWARDS)).destroy();
    node.active = true;
    run(0.1);
  }
  const ticked = panel.$ui._ring.children.filter((cell) => cell.getChildByName('_tick')!.active);
  expect(ticked).toHaveLength(2);
});

test('the opening wheel promises its grand prize until that is won', async () => {
  await stage(OPENING);
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.openServerTrunTable)!;
  const node = await open(OPENING, 'Canvas', (panel) =>
    panel.getComponent(openServerTrunTablePrefab)!.setActivityId(activityId),
  );
  const { _hint } = node.getComponent(openServerTrunTablePrefab)!.$ui;
  const key = `${ActivityType.openServerTrunTable}-${activityId}`;
  for (const [rewardMap, promised] of [
    [{}, '10'],
    [{ 201: 1 }, '9'],
    [{ 200: 1 }, false],
  ] as const) {
    await push(demo.player('tester', 1), 'on_user_change', { activityData: { [key]: { round: 2, rewardMap } } });
    expect(_hint.active && _hint.$RichText.string.replace(/\D/g, '')).toBe(promised);
  }
});

test('a big reward that is chosen anew stays chosen over a restart, until a draw has told the server of another', async () => {
  const [{ activityId }] = ActivityHelper.getActivitysInfoByType(ActivityType.turnTable, ActivityTag.limitTimeActivity);
  const key = `${ActivityType.turnTable}-${activityId}`;
  const player = demo.player('tester', 1);
  const drawWith = (rewardId1: number) => {
    player.changeUser({ activityData: { [key]: { rewardId1 } } });
    return push(player, 'test', {});
  };
  const chosen = () => activityTurntableHelper.getChosen(activityId, 1)?.id;
  await drawWith(3);
  activityTurntableHelper.setRewardIdData(activityId, 1, 2);
  await login('other');
  await login();
  expect(chosen()).toBe(2);
  await drawWith(1);
  expect(chosen()).toBe(1);
});

test('an event that begins again asks for the big rewards anew', () => {
  const [wheel] = ActivityHelper.getActivitysInfoByType(ActivityType.turnTable, ActivityTag.limitTimeActivity);
  const { activityId, startTime = [] } = wheel;
  const [first] = activityTurntableHelper.getPool(activityId, 1);
  activityTurntableHelper.setRewardIdData(activityId, 1, first.id);
  expect(activityTurntableHelper.getChosen(activityId, 1)).toEqual(first);
  Invoke.userData.setUserInfo({ activityData: { [`${ActivityType.turnTable}-${activityId}`]: { rewardId1: 0 } } });
  ActivityHelper.ChangeActivityList({ activityList: [{ ...wheel, startTime: startTime.with(0, 2000) }] });
  expect(activityTurntableHelper.getChosen(activityId, 1)).toBeUndefined();
});
