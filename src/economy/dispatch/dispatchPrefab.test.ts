import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap, touchInput } from '@/engine';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { planMissions } from './autoDispatch';
import { dispatchHelper } from './dispatchHelper';
import { type DispatchListEntry, listMissions } from './dispatchPrefab';
import { missionOf } from './missions';

const FOLDER = 'mainScene/prefabs/dispatchPrefab/';
const REWARDS = 'public/prefabs/getItems';

await useDemo();
let list: Node;

beforeAll(async () => {
  await login();
  await stage(`${FOLDER}dispatchPrefab`, `${FOLDER}dispatchDetailsPrefab`, REWARDS);
  list = await open(`${FOLDER}dispatchPrefab`, 'TopFullScreen');
});

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const rowOf = (index: number): Node => nodeOf(list, '_scrollview').$ScrollViewE.getNodeItemByIndex(index)!;
const offered = () => listMissions().flatMap(({ index, eventID }) => (index === undefined ? eventID : []));
const running = () => dispatchHelper.getDispatchData().processingList.length;

test('a mission that is done is collected, and leaves the list', async () => {
  const before = running();
  tap(nodeOf(rowOf(0), '_btnReceive'));
  (await opened(REWARDS)).destroy();
  expect(running()).toBe(before - 1);
});

test('units are chosen for a mission, which then stands under way where it was', async () => {
  const before = running();
  const place = listMissions().findIndex(
    ({ eventID, index }) => index === undefined && missionOf(eventID).quality === 1,
  );
  nodeOf(list, '_scrollview').$ScrollViewE.scrollToIndex(place);
  run(0.2);
  tap(nodeOf(rowOf(place), '_btnOpen'));
  const details = await opened(`${FOLDER}dispatchDetailsPrefab`);
  tap(nodeOf(details, '_btn_autoAdd'));
  tap(nodeOf(details, '_btn_dispatch'));
  await vi.waitFor(() => expect(details.isValid).toBe(false));
  expect(running()).toBe(before + 1);
  expect((rowOf(place).getComponent(Diza) as unknown as { data: DispatchListEntry }).data.index).toBe(before);
});

test('the missions of a new day take the place of those in the open list', () => {
  const [first] = offered();
  dispatchHelper.mergePveFortData({ eventList: [first] });
  run(0.1);
  expect(nodeOf(list, '_scrollview').$ScrollViewE.getCellMap().size).toBe(running() + 1);
  Invoke.Event.emit(PlayerEvent.dayTurned);
  expect(dispatchHelper.dispatchClick).toBe(true);
});

test('missions that are newer than the tables of this page wait, the others keep their places', () => {
  const { processingList } = dispatchHelper.getDispatchData();
  const newer = { eventId: 999999, aliasList: [], endTime: 1 };
  const places = listMissions().map(({ index }) => index !== undefined && index + 1);
  dispatchHelper.mergePveFortData({ eventList: [999999, ...offered()], processingList: [newer, ...processingList] });
  expect(listMissions().map(({ index }) => index ?? false)).toEqual(places);
  expect(planMissions(1)).not.toContainEqual(expect.objectContaining({ eventId: 999999 }));
  dispatchHelper.mergePveFortData({ processingList: [newer] });
  expect(ReminderProxy.getReminderCount(Red.DispatchIsReceiveRed)).toBe(0);
  dispatchHelper.mergePveFortData({ processingList });
});

test('once that is ticked, missions start by themselves after a refresh', async () => {
  const toggle = () => {
    tap(nodeOf(list, '_btn_auto'));
    nodeOf(list, '_dispatchGetTaskPrefab').active = false;
  };
  toggle();
  const before = running();
  dispatchHelper.mergePveFortData({ eventList: [] });
  tap(nodeOf(list, '_btn_freeRefresh'));
  await vi.waitFor(() => expect(running()).toBeGreaterThan(before));
  toggle();
});

test('a double click on a refresh pays for one: the next may cost diamonds', async () => {
  const countTo = (count: number) =>
    vi.waitFor(() => expect(dispatchHelper.getDispatchData().flushCount).toBeGreaterThanOrEqual(count));
  dispatchHelper.flushEvent(null, 0);
  await countTo(2);
  vi.spyOn(dispatchHelper, 'getOffered').mockReturnValue([]);
  const flush = vi.spyOn(dispatchHelper, 'flushEvent');
  const place = nodeOf(list, '_btn_refresh').worldPosition;
  for (const time of [10, 10.2]) {
    touchInput.press(1, place, undefined, time);
    touchInput.release(1, place, undefined, time);
    await countTo(3);
    run(0.1);
  }
  expect(flush).toHaveBeenCalledOnce();
  vi.restoreAllMocks();
});

test('the next level is called for, and offered, only where there is one', async () => {
  await stage(`${FOLDER}dispatchLevelPrefab`);
  const panel = await open(`${FOLDER}dispatchLevelPrefab`);
  vi.spyOn(Invoke.taskData, 'isReachByTaskId').mockReturnValue(true);
  const offers = [5, 6].map((level) => {
    dispatchHelper.mergePveFortData({ level });
    Invoke.Event.emit(EventKeyEnum.DISPATCH_ENERGE);
    return [ReminderProxy.getReminderCount(Red.DispatchIsLevelRed), nodeOf(panel, '_btnUp').active];
  });
  expect(offers).toEqual([
    [1, true],
    [0, false],
  ]);
  vi.restoreAllMocks();
});
