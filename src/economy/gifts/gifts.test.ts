/*
 * Checks the rules of the gift activities, both on the helpers alone and on opened panels with the
 * demo answering. A state is written straight into the player's record with have, which is a plain
 * assignment, and then read back as a helper's dot or list. Where changeUser is used, the change
 * comes through the demo instead, so the test waits until the panel has followed. The tests share
 * one record, so a test has to set the fields that it depends on.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { openServerTimes } from '@/net/openServer';
import { PlayerEvent } from '@/net/PlayerEvent';
import { netPayHelper } from '@/pay/netPayHelper';
import type { UserInfo } from '@/player/userInfo';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { PopupManager } from '@/ui/screens/PopupManager';
import { contiChargeHelper } from './chargeDays/contiChargeHelper';
import { dailySavingsHelper } from './daily/dailySavingsHelper';
import { halfMonthGiftHelper } from './halfMonth/halfMonthGiftHelper';
import { listPacks } from './levels/levelGiftPrefab';
import { royalSupplyHelper } from './royalSupply/royalSupplyHelper';
import { specialGiftHelper } from './special/specialGiftHelper';
import { upFixStarGiftPrefab } from './starUp/upFixStarGiftPrefab';
import { upStarGiftHelper } from './starUp/upStarGiftHelper';
import { welfarePrefabHelper } from './welfare/welfarePrefabHelper';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';
const REWARDS = 'public/prefabs/getItems';
const DAY = 86_400_000;

/**
 * The demo has to be up before the login, and the login before a test reads the player's record.
 */
const demo = await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

/** Replaces parts of the player's record, where a push would merge them. */
const have = (data: Partial<UserInfo>): void => void Object.assign(Invoke.userData.getUserInfo(), data);

/** The state of the first activity of a kind; gives its id. */
function haveState(type: ActivityType, state: object): number {
  const { activityId } = ActivityHelper.getActivityInfoByType(type)!;
  const { activityData } = Invoke.userData.getUserInfo();
  // The other activities are copied along, as have replaces the whole of activityData.
  have({ activityData: { ...activityData, [`${type}-${activityId}`]: state } as UserInfo['activityData'] });
  return activityId;
}

/** Cycles have 30 days of the server. */
test.each([
  { day: 5, receiveDay: 3, due: [4, 5], red: 1 },
  { day: 5, receiveDay: 5, due: [], red: 0 },
  { day: 30, receiveDay: 0, due: [], red: 0 },
  { day: 31, receiveDay: 0, due: [1], red: 1 },
])('a supply on day $day after $receiveDay were claimed', ({ day, receiveDay, due, red }) => {
  // The opening day is day 1: for day 5 the server opened 4 days ago, and day 31 is day 1 of the
  // next cycle.
  openServerTimes.set(Invoke.userData.getGameId(), Invoke.userData.getServerTime() - (day - 1) * DAY);
  have({ royalSupplyData: { 1: { id: 1, startTime: 1, receiveDay } } });
  const isDue = (id: number) => royalSupplyHelper.chkRoyalSupplyRedTabItem({ id: 1, day: id }) === 1;
  expect([1, 2, 3, 4, 5, 6].filter(isDue)).toEqual(due);
  expect(royalSupplyHelper.chkRoyalSupplyRedTab(1)).toBe(red);
});

test.each([
  [undefined, 3, 1],
  [40, 10, 0],
  [40, 11, 1],
])('supplies that nobody bought, last looked at on day %s, call on day %s of the cycle: %s', (visit, day, red) => {
  const { userId } = Invoke.userData.getUserInfo();
  // Day 3 means that the server opened 62 days ago, so today is its day 63, the third of the third
  // cycle. After a visit on day 40, day 70 is still quiet and day 71 calls again.
  openServerTimes.set(Invoke.userData.getGameId(), Invoke.userData.getServerTime() - (59 + day) * DAY);
  have({ royalSupplyData: {} });
  StorageEx.set(`user_${userId}_royalsupply`, visit ?? 0);
  expect(royalSupplyHelper.chkRoyalSupplyRed()).toBe(red);
});

test('whoever sees the supplies is called no more that day, from wherever they were opened, nor the next with them open', async () => {
  const path = `${FOLDER}royalSupply/royalSupplyPrefab`;
  await stage(path);
  have({ royalSupplyData: {} });
  const forget = () => StorageEx.set(`user_${Invoke.userData.getUserInfo().userId}_royalsupply`, 0);
  forget();
  expect(royalSupplyHelper.chkRoyalSupplyRed()).toBe(1);
  // Nothing but the opening happens between the two checks, so it is the panel that must note the
  // visit.
  await open(path, 'Canvas');
  expect(royalSupplyHelper.chkRoyalSupplyRed()).toBe(0);
  // With the visit wiped again, only the open panel's answer to the new day can keep the dot away.
  forget();
  Invoke.Event.emit(PlayerEvent.dayTurned);
  expect(royalSupplyHelper.chkRoyalSupplyRed()).toBe(0);
});

test.each([
  [{ 1: 1, 2: 0, 3: 0 }, true, 3, 1],
  [{ 1: 1, 2: 0, 3: 0 }, false, 4, 1],
  [{ 1: 1 }, true, 1, 0],
])('after savings of %o, with today counted %s, the player is at step %s', (exchangeMap, todayStatus, step, red) => {
  // Three steps in the map mean step 3 if today is among them, else step 4 is the one to reach. A
  // value of 0 is a reward not yet claimed, which gives the dot.
  have({ dailySavingsData: { startId: 1, startTime: 1, todayStatus, exchangeMap } });
  expect([dailySavingsHelper.getdailySavingsDay(), dailySavingsHelper.dailySavingsRed()]).toEqual([step, red]);
  // Without a startTime no cycle runs, and the day is 0.
  have({ dailySavingsData: { startId: 1 } });
  expect(dailySavingsHelper.getdailySavingsDay()).toBe(0);
});

test('packs for levels: bought ones last, and those far ahead keep their secret', () => {
  have({ level: 25, levelPackData: { 10: true } });
  const packs = listPacks();
  // Unbought packs come in order of level, and the bought 10 goes to the end.
  expect(packs.map(({ level }) => level)).toEqual([20, 30, 40, 50, 60, 10]);
  expect(packs.filter(({ show }) => show).map(({ level }) => level)).toEqual([50, 60, 10]);
  have({ level: 99 });
  expect(listPacks().some(({ show }) => show)).toBe(false);
});

test('the weekend has gifts on its own days only', () => {
  const friday = Invoke.userData.getServerRefreshMoment().startOf('week').add(4, 'day');
  const refresh = vi.spyOn(Invoke.userData, 'getServerRefreshMoment');
  have({ weekendGiftData: { 7: true } });
  const reds = [0, 1, 2, 3, 4].map((days) => {
    // Five days in a row: one without gifts, three with them, one without. The middle one is shown
    // without a dot, as its gift is the claimed 7.
    refresh.mockReturnValue(friday.add(days, 'day'));
    return [welfarePrefabHelper.showWeekendGift(), welfarePrefabHelper.openWeekGiftRed()];
  });
  expect(reds).toEqual([
    [false, 0],
    [true, 1],
    [true, 0],
    [true, 1],
    [false, 0],
  ]);
});

/** It is the third day. */
test.each([
  ['all that was paid for is claimed', { oneStatus: true, oneExchangeMap: { 1: 0, 2: 0, 3: 1 } }, []],
  ['a day is left', { oneStatus: true, oneExchangeMap: { 1: 0, 2: 0 } }, [3]],
  ['nothing was bought', {}, []],
])('half a month: %s', (_, state, due) => {
  const activityId = haveState(ActivityType.halfMoonGiftBag, state);
  expect(halfMonthGiftHelper.isEnableReceive(activityId)).toBe(due.length > 0);
  // isClaimable takes a pack and a day but no activity, so the state has to be handed over first.
  halfMonthGiftHelper.setActivityData(state, activityId);
  // A day is claimed when its key is in the map, even with the value 0; day 4 hasn't come yet on
  // day 3.
  expect([1, 2, 3, 4].filter((day) => halfMonthGiftHelper.isClaimable(1, day))).toEqual(due);
});

test.each([
  ['all is claimed', { freeExchangeArr: [1, '2', 3], payExchangeArr: [1], payAmountMap: { 1: 600, 2: 500 } }, 0],
  ['a free gift is left', { freeExchangeArr: [1, 2] }, 1],
  ['a day was paid for', { freeExchangeArr: [1, 2, 3], payAmountMap: { 2: 600 } }, 1],
  ['only a coming day was', { freeExchangeArr: [1, 2, 3], payAmountMap: { 4: 600 } }, 0],
])('paying day after day: %s', (_, state, red) => {
  const activityId = haveState(ActivityType.contiCharge, state);
  // On day 2, 500 is too little and 600 is enough; claimed ids may be strings, and a payment for
  // day 4 waits until that day.
  expect(contiChargeHelper.contiChargeRed(activityId)).toBe(red);
});

test('a second gift for nothing, as tables write it where there is none, calls nobody', () => {
  const activityId = haveState(ActivityType.contiCharge, { freeExchangeArr: [1, 2, 3], payAmountMap: { 1: 100 } });
  // A plain comparison would take 100 paid against 0 needed as enough and show a dot. The days are
  // copied, so the rows from the helper keep their own values.
  const days = contiChargeHelper.getDays(activityId).map((day) => ({ ...day, pay_needed_2: 0 }));
  vi.spyOn(contiChargeHelper, 'getDays').mockReturnValue(days);
  expect(contiChargeHelper.contiChargeRed(activityId)).toBe(0);
});

test('a gift comes by itself once for each end that it is given', () => {
  const queue = vi.spyOn(PopupManager.getInstance(), 'addPopupList').mockReturnValue();
  const now = Invoke.userData.getServerTime();
  const lose = (time: number, buyCount = 0): number => {
    have({ giftMap: { 101: { time, buyCount }, 102: { time, buyCount } } });
    // Brings the helper up to the new giftMap; calls made by this step are cleared afterwards, so
    // only the defeats count.
    specialGiftHelper.updatePopupSpecialGiftRecordMap();
    queue.mockClear();
    // Of the two only the first comes after a defeat.
    for (let i = 0; i < 2; i++) Invoke.Event.emit('closeUI://battleEndLose');
    return queue.mock.calls.length;
  };
  expect(lose(now + DAY)).toBe(1);
  // A new end would let the gift come again, so it is the purchase that keeps it away.
  expect(lose(now + 2 * DAY, 1)).toBe(0);
  expect(lose(now - 1)).toBe(0);
});

test('stars bring gifts only to those who have them', () => {
  // Star 4 is claimed and the unit has 5, so a gift is still left; the second unit, with 3 stars,
  // has none.
  have({ heroStarMap: { 20405: 5, 20401: 3 }, upStarGiftMap: { selectHeroId: 20405, rewardMap: { 4: true } } });
  expect(upStarGiftHelper.upStarGiftRed()).toBe(1);
  have({ upStarGiftMap: { selectHeroId: 20401 } });
  expect(upStarGiftHelper.upStarGiftRed()).toBe(0);
});

test('the pack of a star is sold once the unit has that star', async () => {
  const path = `${FOLDER}upStarGift/upFixStarGiftPrefab`;
  await stage(path);
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.activityUpStarGift)!;
  const [step] = upStarGiftHelper.getUpFixStarGiftConfig(activityId);
  const heroId = upStarGiftHelper.getEventHero(activityId, step);
  const pay = vi.spyOn(netPayHelper, 'pay').mockReturnValue();
  have({ heroStarMap: {} });
  const panel = await open(path, 'Canvas', (node) => node.getComponent(upFixStarGiftPrefab)!.setActivityId(activityId));
  run(0.1);
  const isKnown = () => panel.findDescendant('_labStar')!.active;
  expect(isKnown()).toBe(false);
  // Comes through the demo, unlike a change by have, so the open panel can follow it, and that
  // takes a moment.
  demo.player('tester', 1).changeUser({ heroStarMap: { [heroId]: 1 } });
  await vi.waitUntil(isKnown);
  // One star short, a tap must not pay; with the star it pays once. mockClear starts a new list of
  // calls, so the one already returned stays empty.
  const sold = [step.star - 1, step.star].map((star) => {
    have({ heroStarMap: { [heroId]: star } });
    pay.mockClear();
    tap(panel.findDescendant('_btnBuy')!);
    return pay.mock.calls;
  });
  expect(sold).toEqual([[], [[step.pay]]]);
  panel.destroy();
});

test('the unit of an outing is chosen once, as the question says, and its own stars count', async () => {
  const [page, chooser, question] = ['upFixStarGiftPrefab', 'upFixStarGiftAdd', 'upStarGiftAdd1'].map(
    (name) => `${FOLDER}upStarGift/${name}`,
  ) as [string, string, string];
  await stage(page, chooser, question, REWARDS);
  const [outing] = ActivityHelper.getActivitysInfoByType(ActivityType.activityUpStarGift, ActivityTag.springOuting);
  const { activityId } = outing;
  const [first] = upStarGiftHelper.getUpFixStarGiftConfig(activityId);
  // This is the second of the units on offer, so a choice that fell back to the first would fail.
  const [, heroId] = first.eventHero;
  const panel = await open(page, 'Canvas', (node) => node.getComponent(upFixStarGiftPrefab)!.setActivityId(activityId));
  run(0.1);
  tap(panel.findDescendant('_btnAdd')!);
  const units = await opened(chooser);
  Invoke.Event.emit(EventKeyEnum.UPSTARGIFTITEMOPTIONAL, 'updateSelectHero', heroId);
  tap(units.findDescendant('_btnOk')!);
  const asked = await opened(question);
  expect(asked.findDescendant('_final')!.active).toBe(true);
  tap(asked.findDescendant('_btnOk')!);
  // The choice counts only once the demo has answered, and the chooser needs a moment more to
  // close.
  await vi.waitUntil(() => upStarGiftHelper.getEventHero(activityId, first) === heroId);
  run(0.3);
  expect([units.isValid, panel.findDescendant('_btnAdd')!.active]).toEqual([false, false]);
  // The stars of the chosen unit open the free gift, and claiming it puts that star into
  // exchangeArr.
  have({ heroStarMap: { [heroId]: first.star } });
  tap(panel.findDescendant('_free')!);
  (await opened(REWARDS)).destroy();
  expect(upStarGiftHelper.getEventState(activityId)).toEqual({ heroId, exchangeArr: [first.star] });
  panel.destroy();
});

test('an amount that was reached today can be claimed once', async () => {
  await stage(`${FOLDER}dailyRechargePrefab/dailyRecharge1Prefab`, REWARDS);
  have({ payEveryDayAmount: 200, dailyRechargeMap: {} });
  const panel = await open(`${FOLDER}dailyRechargePrefab/dailyRecharge1Prefab`, 'Canvas', (node) =>
    node.getComponent<import('./daily/dailyRecharge1Prefab').dailyRecharge1Prefab>('dailyRecharge1Prefab')!.setData(0),
  );
  run(0.1);
  const shown = () => ['_btn_recharg', '_btn_linqu', '_ylq'].filter((name) => panel.getChildByName(name)!.active);
  expect(shown()).toEqual(['_btn_recharg']);
  // 200 cents were short of the first tier and 600 reach it; the change has to move the open panel
  // from paying to claiming.
  demo.player('tester', 1).changeUser({ payEveryDayAmount: 600 });
  await vi.waitUntil(() => shown().includes('_btn_linqu'));
  tap(panel.getChildByName('_btn_linqu')!);
  (await opened(REWARDS)).destroy();
  expect(shown()).toEqual(['_ylq']);
  panel.destroy();
});

test('level gifts are claimed from the top of the list', async () => {
  const path = `${FOLDER}welfare/upLevelGiftPrefab`;
  await stage(path, REWARDS);
  have({ level: 30, levelGiftData: { 5: true } });
  const panel = await open(path, 'Canvas');
  run(0.1);
  const list =
    panel.getComponent<import('./welfare/upLevelGiftPrefab').upLevelGiftPrefab>('upLevelGiftPrefab')!.$ui._scrollview
      .$ScrollViewE;
  const levels = () => list.getScrollviewDatas<{ level: number }>().map(({ level }) => level);
  // Claimed levels go behind the others, so 5 is last and the first row is the claimable 10.
  expect(levels()).toEqual([10, 15, 20, 30, 40, 50, 60, 5]);
  tap(list.getNodeItemByIndex(0)!.getChildByName('_btnReceive')!);
  (await opened(REWARDS)).destroy();
  run(0.1);
  // The server knows the player's real level, and gives all that is due.
  expect(levels()).toEqual([5, 10, 15, 20, 30, 40, 50, 60]);
  expect(welfarePrefabHelper.openLevelUpRed()).toBe(0);
  panel.destroy();
});
