/*
 * Checks the activity column by opening its prefab on a stage and reading which button nodes are
 * active. The login happens once, the stage is set before each test, and the tests then drive the
 * column through `updateUI`, taps, an emitted event or `checkBtnDownloadApp`. Lists in
 * `ActivityHelper` are overwritten directly, so a refresh or an event has to follow before the
 * nodes show the change.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { VLASDKHelper } from '@/net/bridges/VLASDKHelper';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, type ActivityInfo, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { baseActivity } from './baseActivity';

const PATH = 'mainScene/prefabs/baseActivity';

await useDemo();
beforeAll(() => login());
beforeEach(() => stage(PATH));

const show = async () => (await open(PATH)).getComponent(baseActivity)!;
const trial = (activityId: number) =>
  ({
    activityId,
    type: ActivityType.rentHero,
    tag: ActivityTag.mainEntrance,
    name: '',
    dataList: { sum: 20401 },
  }) as ActivityInfo;

test('an entry shows while its activities are open, unless the screen has no room for them', async () => {
  const column = await show();
  const { _btn_xianshihuodong } = column.$ui;
  ActivityHelper.limitTimeActivityList = [];
  // At 0 `updateActiveBtn` returns before it reaches the entries, so the button stays although the
  // list is empty.
  column._type = 0;
  column.updateUI();
  expect(_btn_xianshihuodong.active).toBe(true);
  column._type = 1;
  column.updateUI();
  expect(_btn_xianshihuodong.active).toBe(false);
});

test.each([
  ['_btn_jincai', 'jincaiActivities/jincaiActivities', ActivityType.monthSign],
  ['_btn_reinforcement', 'reinforcement/reinforcementPrefab', ActivityType.reinforcement],
  ['_btn_exchange', 'limitTimeExchange/limitTimeAllExchange', ActivityType.exchangeActivity],
])('%s leads to what its dot counts', async (button, container, type) => {
  const path = `mainScene/prefabs/ActivityPrefab/${container}`;
  await stage(PATH, path);
  const column = await show();
  expect(column.$ui[button].active).toBe(true);
  tap(column.$ui[button]);
  const hub = await opened(path);
  run(0.1);
  const { activityId } = ActivityHelper.getActivityInfoByType(type)!;
  // The page may be attached later than the hub, so this polls until a first child exists.
  const page = await vi.waitUntil(() => hub.findDescendant('_NodeA')!.children[0]);
  expect([`activity_${type}_${activityId}`, 'score']).toContain(page.name);
});

test('each unit to try has one button, however often the column is refreshed', async () => {
  const column = await show();
  const entry = column.$ui._btn_shanggongneng_shiyongjiti;
  // Copies are named by position, so `+name` is truthy for "1" and "2" but NaN for the other
  // buttons. Hidden copies stay in the column and must not count.
  const shown = () =>
    entry.parent!.children.filter(({ name, active }) => active && (name === entry.name || +name)).length;
  const others = ActivityHelper.activityList.filter(({ type }) => type !== ActivityType.rentHero);
  // The second 3 has to reuse the copies of the first; 1 hides both copies, and 0 the original
  // too.
  for (const count of [3, 3, 1, 0]) {
    ActivityHelper.activityList = [...others, ...[1, 2, 3].slice(0, count).map(trial)];
    column.updateUI();
    expect(shown()).toBe(count);
  }
});

test('a unit to try has no button any more once the trial has ended', async () => {
  const column = await show();
  column._type = 1;
  ActivityHelper.activityList = [trial(1), trial(2)];
  const entry = column.$ui._btn_shanggongneng_shiyongjiti;
  const shown = () => [entry.active, entry.parent!.getChildByName('1')!.active];
  const ends = (timeOut: number) => {
    Invoke.userData.setUserInfo({ activityData: { [`${ActivityType.rentHero}-1`]: { timeOut } } });
    Invoke.Event.emit(EventKeyEnum.UPDATEALLHEROATTR);
    return shown();
  };
  const now = Invoke.userData.getServerTime();
  // The running case comes first because it makes sure of the copy "1", which `shown` looks up
  // unchecked. When trial 1 ends, trial 2 moves up to the original button, so the copy is the one
  // to go.
  expect([ends(now + 60_000), ends(now)]).toEqual([
    [true, true],
    [true, false],
  ]);
});

test('only builds of a publisher with an app ask for its download, and show it once it is open', async () => {
  // The mock passes on this same object and calls back at once, so the loop can change the next
  // answer and check the button without waiting.
  const reply = { code: 200, result: { openDownStatus: 0 } };
  const ask = vi
    .spyOn(Invoke.Http, 'getRequest')
    .mockImplementation((_url, _params, done) => done(200, reply as never));
  const column = await show();
  expect(ask).not.toHaveBeenCalled();
  vi.spyOn(VLASDKHelper, 'getAppPackage').mockReturnValue('app.one');
  AppConst.PLATFORM_NAME = 'gp-vorla2';
  for (const openDownStatus of [0, 1]) {
    reply.result.openDownStatus = openDownStatus;
    column.checkBtnDownloadApp();
    expect(ask.mock.lastCall?.[1]).toEqual({ packageName: 'app.one' });
    expect(column.$ui._btnDownloadApp.active).toBe(openDownStatus === 1);
  }
});
