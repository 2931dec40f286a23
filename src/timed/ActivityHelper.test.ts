/*
 * Checks which announced activities ActivityHelper takes in, lists and counts, with a fixed clock,
 * a few table rows and a set of unlocked features in place of the player's progress. Most tests
 * announce activities, change the server's opening day, the unlocks or the player's state, and ask
 * again. ActivityHelper keeps its lists in static fields, so each test announces its own first.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import '@/features';
import { pilotgiftHelper } from '@/activities/open_server/fund/pilotgiftHelper';
import { openServerTimes } from '@/net/openServer';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { useTables } from '@/testing/tables';
import { ActivityHelper, type ActivityInfo, ActivityTag as Tag, ActivityType as Type } from './ActivityHelper';
import { activityPanel } from './ActivityUIManager';

const DAY = 86_400_000;
/**
 * Noon of 10 May: months count from 0 here, but from 1 in `at` and in the tables.
 */
const NOW = Date.UTC(2026, 4, 10, 12);
const unlocked = new Set<number>();

beforeEach(() => {
  useTables({
    public: [{ name: 'refreshTimeDelay', value: [0] }],
    summon: [
      { id: 1, one_costitem: [{ id: 1101, num: 1 }] },
      { id: 2, one_costitem: [] },
    ],
    activityLevel: [{ id: 1, type: 1, level: 5 }],
    serverSignGift: [{ day: 1 }, { day: 2 }],
    openWeekGift: [{ id: 'lasts', value: [7] }],
    eventPackOpenConfig: [{ id: 1, open_server: [2026, 5, 8] }],
  });
  Invoke.userData.setServerTime(NOW, 0);
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(NOW);
  vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockImplementation((id) => unlocked.has(id));
  Invoke.userData.setGameId(1);
  // The opening day counts as day 1, so three days later is day 4: a limitTime of 4 is reached,
  // one of 5 isn't.
  openServerTimes.set(1, NOW - 3 * DAY);
  unlocked.clear();
});

const at = (day: number, hour = 12) => [2026, 5, day, hour, 0];
/**
 * Without times takeIn lets it in, but isRunning doesn't count it as running, since its end is
 * then 0.
 */
const activity = (more: Partial<ActivityInfo> = {}): ActivityInfo => ({
  activityId: 1,
  type: Type.limitBuild,
  tag: Tag.limitTimeActivity,
  name: '',
  dataList: {},
  ...more,
});
const announce = (...activityList: ActivityInfo[]) => ActivityHelper.ChangeActivityList({ activityList });
const known = () => ActivityHelper.getActivityInfoById(1) !== undefined;
const listed = (tag = Tag.limitTimeActivity) => ActivityHelper.getActivityListByTag(tag).map((one) => one.activityId);

// Both bounds meet NOW exactly: a start at(10) has begun, while an end at(10) is already over.
test.each([
  [{}, true],
  [{ startTime: at(10), endTime: at(11) }, true],
  [{ startTime: at(10, 13) }, false],
  [{ endTime: at(10) }, false],
  [{ limitTime: 4 }, true],
  [{ limitTime: 5 }, false],
])('takes in %o: %s', (more, isKnown) => {
  announce(activity(more));
  expect(known()).toBe(isKnown);
});

test('what a feature hides is there as soon as the feature opens', () => {
  announce(activity({ type: Type.openServerLvUp }));
  expect(known()).toBe(false);
  unlocked.add(182);
  // The set alone changes nothing in the list; the event makes takeIn filter again what the server
  // had sent.
  EventManager.Event.emit(EventKeyEnum.unlock_cfgids, [182]);
  expect(known()).toBe(true);
});

test('lists what has a place among the tabs and suits the server; entrances as they come', () => {
  const gift = (activityId: number, sum?: number) =>
    activity({ activityId, type: Type.limitTimeGift, dataList: { sum } });
  // The server opened on 7 May, too early for row 1, which asks for 8 May. Row 9 doesn't exist and
  // the third gift names none, so neither is held back.
  announce(gift(1, 1), gift(2, 9), gift(3), activity({ activityId: 4, type: Type.highBuild, btnSort: 1 }));
  expect(listed()).toEqual([2, 3]);
  // Midnight of 8 May is just enough, as the opening day itself counts.
  openServerTimes.set(1, Date.UTC(2026, 4, 8));
  expect(listed()).toEqual([1, 2, 3]);
  // For the main entrance the list is returned before isListed and the sorting, so a type that has
  // no tab above appears here.
  announce(activity({ type: Type.highBuild, tag: Tag.mainEntrance }));
  expect(listed(Tag.mainEntrance)).toEqual([1]);
});

test('offers for everybody go when the player has had them', () => {
  const fund = { exchangeArr: [1], exchangeArr2: [] as number[] };
  const offers = [Type.pilotgift, Type.openServerSign, Type.openWeekGift];
  // takeIn leaves out fixed activities whose type has no panel.
  for (const type of offers) activityPanel(type, 'panel');
  Invoke.userData.setUserInfo({ openServerSignData: { 1: {} } });
  pilotgiftHelper.setlevelFundData(fund);
  announce();
  const own = () =>
    [...listed(Tag.wonderfulActivity), ...listed(Tag.limitTimeOpenServerActivity)].filter((id) => offers.includes(id));
  expect(own()).toEqual([Type.pilotgift, Type.openWeekGift, Type.openServerSign]);

  fund.exchangeArr2.push(1);
  // Now it is day 9, past the 7 days of openWeekGift; day 2 below is the last row of
  // serverSignGift.
  openServerTimes.set(1, NOW - 8 * DAY);
  Invoke.userData.setUserInfo({ openServerSignData: { 2: {} } });
  announce();
  expect(own()).toEqual([]);
});

test('a sign-in leaves the limited activities with its last day', () => {
  const days = [{ id: 1, reward: [] }];
  announce(activity({ type: Type.sevenActivity, dataList: { sevenDay: days } as object }), activity({ activityId: 2 }));
  expect(ActivityHelper.getLimitTimeActivityList()).toHaveLength(2);
  // The key is "<type>-<id>". One claim for one day completes the sign-in, and the getter filters
  // at each call, so nothing has to be announced again.
  Invoke.userData.setUserInfo({ activityData: { '504-1': { exchangeArr: [1] } } });
  expect(ActivityHelper.getLimitTimeActivityList().map((one) => one.activityId)).toEqual([2]);
});

test('knows who sells what a draw costs, as long as the draw runs', () => {
  const draw = (activityId: number, sum: number, bossType: number, endTime?: number[]) =>
    activity({ activityId, dataList: { sum, bossType }, startTime: at(1), endTime });
  // Only the first counts: row 2 costs nothing, the third has no seller, and the fourth has no end
  // and so isn't running. Otherwise it would replace 70 by 72, as later sellers of an item win.
  announce(draw(1, 1, 70, at(11)), draw(2, 2, 71, at(11)), draw(3, 1, 0, at(11)), draw(4, 1, 72));
  expect([...ActivityHelper.getActivityConstJumpMap()]).toEqual([[1101, 70]]);
});

test('an activity has no red dot while its container is locked', () => {
  const count = () => ReminderProxy.getReminderCount(Red.DiaFirstGift, 1);
  announce(activity({ type: Type.diaRecharge }));
  expect(count()).toBe(0);
  // Feature 10 stands before the container of limitTimeActivity, the default tag here.
  unlocked.add(10);
  expect(count()).toBe(1);
  ActivityHelper.saveLastOpenTime(1);
  expect(count()).toBe(0);
});
