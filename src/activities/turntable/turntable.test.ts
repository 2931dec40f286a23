import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { openServerTrunTablePrefab } from '@/activities/open_server/turntable/openServerTrunTablePrefab';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { activityTurntableHelper } from './activityTurntableHelper';
import { activityTurntablePrefab } from './activityTurntablePrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';
const WHEEL = `${FOLDER}turntable/activityTurntablePrefab`;
const SELECT = `${FOLDER}turnCard/atcSelectPrefab`;
const OPENING = `${FOLDER}openServerTrunTable/openServerTrunTablePrefab`;
const REWARDS = 'public/prefabs/getItems';

await useDemo();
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

  tap($ui._wishOne);
  const select = await opened(SELECT);
  for (let pool = 0; pool < 3; pool++) {
    const first = select.getChildByName('_box')!.getChildByName('_options')!.$ScrollViewE.getNodeItemByIndex(0)!;
    tap(first.getChildByName('_qure')!);
    run(0.1);
  }
  expect(select.isValid).toBe(false);
  await vi.waitUntil(() => activityTurntableHelper.getChosen(activityId, 3));

  tap($ui._wishOne);
  tap($ui._wishOne);
  await vi.waitUntil(() => points() !== before);
  run(1);
  tap($ui._wishOne);
  expect([points(), isOpen(REWARDS)]).toEqual([before + 10, false]);
  run(2.2);
  (await opened(REWARDS)).destroy();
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
