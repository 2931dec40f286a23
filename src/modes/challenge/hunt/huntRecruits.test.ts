/*
 * Plays the screens for recruits, camps and idle rewards as the demo player. A test usually writes
 * the fields it depends on into the hunt record, pushes them to the client, opens a screen and
 * taps, then checks labels, toasts, coins and huntData. Login happens once for all tests, while
 * beforeEach just clears the toasts and stages the screens, so a test should set whatever part of
 * the record it relies on.
 */
import { changeHunt, freshHunt, RECRUITS } from '@demo/hunt';
import { useDemo } from '@demo/testing';
import { HuntCard } from '@kit';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { moveClock, onWednesday } from '@/testing/day';
import { login, push } from '@/testing/login';
import { open, opened, place, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import * as settings from './huntData';
import { huntData } from './huntData';
import { huntRules } from './huntRules';

const FOLDER = 'mainScene/prefabs/huntPrefab/';
/**
 * map returns a plain string array; the cast restores the length of six, so each name is a string
 * and not possibly undefined.
 */
const [FIRST, NORMAL, JOINED, FACTORY, CAMPS, IDLE] = [
  'huntCall/huntCallFirstPrefab',
  'huntCall/huntCallNormalPrefab',
  'huntCall/huntCallGetHerosPrefab',
  'huntCall/huntCallFactoryPrefab',
  'huntLvUp/huntLvUpPrefab',
  'huntHook/huntHookTimePrefab',
].map((name) => FOLDER + name) as [string, string, string, string, string, string];
const [MINUTE, HOUR] = [60_000, 3_600_000];

onWednesday();
const demo = await useDemo();
const tester = demo.player('tester');
// Calls back at once, so that no screen waits for a real skeleton to load.
vi.spyOn(Invoke.Loader, 'loadSpineSkeleton').mockImplementation((_path, _skeleton, done) => done?.());
const toasts = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
/**
 * changeHunt edits the record on the demo's side; the empty push after it brings the change to the
 * client.
 */
const change = async (record: Parameters<typeof changeHunt>[1]): Promise<void> => {
  changeHunt(tester, record);
  await push(tester, 'test', {});
};
const setCoins = async (coins: number): Promise<void> => {
  // gain adds to what is there, so the difference is given: with 1000 coins and 270 wanted it is
  // -730.
  tester.gain([{ id: huntRules.coinId, num: coins - Invoke.Bag.getPropertyCount(huntRules.coinId) }]);
  await push(tester, 'test', {});
};

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const press = (screen: Node, name: string): void => tap(nodeOf(screen, name));
/**
 * The short run gives the list time to build its cells before they are fetched by their place in
 * the data.
 */
const cellsOf = (screen: Node): Node[] => {
  run(0.1);
  const { $ScrollViewE } = nodeOf(screen, '_list');
  return $ScrollViewE.getScrollviewDatas().map((_, i) => $ScrollViewE.getNodeItemByIndex(i)!);
};
const recruits = (): number[] => Object.keys(huntData.getHuntInfo()!.heroMap).map(Number);

beforeAll(() => login());
beforeEach(async () => {
  toasts.mockClear();
  await stage(FIRST, NORMAL, JOINED, FACTORY, CAMPS, IDLE);
});

test('the first recruits join once as many are chosen as may come', async () => {
  await change({ ...freshHunt(), gradeTime: Date.now() });
  const screen = await open(FIRST);
  const chosen = () => cellsOf(screen).flatMap((cell, i) => (nodeOf(cell, '_select').active ? i : []));
  // The screen opens with one unit already chosen. Tapping it again clears it, so the count below
  // starts from none.
  const [first] = chosen();
  press(cellsOf(screen)[first], '_btnSelect');
  expect(chosen()).toEqual([]);

  for (const cell of cellsOf(screen).slice(0, 4)) press(cell, '_btnSelect');
  // Four are too few: this confirmation must leave the screen open and the choice as it is.
  press(screen, '_btnConfirm');
  // All remaining cells are tapped, but only the first still fits, which makes 4 + 1 = 5.
  for (const cell of cellsOf(screen).slice(4)) press(cell, '_btnSelect');
  expect(chosen()).toEqual([0, 1, 2, 3, 4]);

  const ended = vi.fn();
  Invoke.Event.on(EventKeyEnum.HUNT_FIRST_CALL_END, ended);
  press(screen, '_btnConfirm');
  await opened(JOINED);
  expect([ended.mock.calls.length, screen.isValid, huntData.getIsEnabledFirstCall()]).toEqual([1, false, true]);
  // Integer keys of heroMap come out in ascending order, so the chosen ids are sorted as well.
  // sort compares them as text, which gives the same order while they have equally many digits.
  expect(recruits()).toEqual(huntData.getHuntInfo()!.firstCallHeroArr.slice(0, 5).sort());
});

test('one recruit is free, the next ones cost what treasures leave of the price', async () => {
  await change({ treasureArr: [8961] });
  // Without a coin in the bag, the first call can only succeed if it is free.
  await setCoins(0);
  const screen = await open(NORMAL);
  await vi.waitFor(() => expect(cellsOf(screen)).toHaveLength(5));
  const [first, second] = cellsOf(screen) as [Node, Node];
  const before = recruits().length;
  press(first, '_btnCall');
  await opened(FACTORY);
  await opened(JOINED).then((joined) => joined.destroy());
  expect(recruits()).toHaveLength(before + 1);
  // The recruited unit is marked and shows no price; the other now shows one, since the free call
  // is used up.
  const looks = [first, second].map((cell) => ['_called', '_needNum'].map((name) => nodeOf(cell, name).active));
  expect(looks).toEqual([
    [true, false],
    [false, true],
  ]);

  run(1);
  press(second, '_btnCall');
  expect(toasts).toHaveBeenLastCalledWith('9_hunt_97');
  // 270 is exactly the reduced price: the call goes through and the bag ends at 0.
  await setCoins(270);
  press(second, '_btnCall');
  await vi.waitFor(() => expect(recruits()).toHaveLength(before + 2));
  expect(Invoke.Bag.getPropertyCount(huntRules.coinId)).toBe(0);
});

test('a free recruit calls for the player as long as somebody on offer has not joined', async () => {
  const isCalling = () => ReminderProxy.getReminderCount(Red.HuntFreeCall) > 0;
  // A fresh refresh time matters: a list due for renewal would make the reminder show by itself,
  // whoever is on offer.
  await change({ generalCallHeroCount: 0, callRefreshTime: Date.now() });
  expect(isCalling()).toBe(true);
  const [first] = recruits();
  // Fills each place on offer with a unit that has already joined. The call is still free, so only
  // the lack of anybody new can silence the reminder.
  const everybody = Object.keys(huntData.getHuntInfo()!.generalCallHeroMap).map((place) => [place, { heroId: first }]);
  await change({ generalCallHeroMap: Object.fromEntries(everybody) });
  expect(isCalling()).toBe(false);
});

test('the list of recruits renews itself in time, and earlier as often as is paid for', async () => {
  await setCoins(1_000);
  // Four of the five paid renewals are used, which leaves one for the first tap and none for the
  // second.
  await change({ callRefreshNum: 4, callRefreshTime: Date.now() });
  const screen = await open(NORMAL);
  const left = () => nodeOf(screen, '_left').$Label.string;
  await vi.waitFor(() => expect(left()).toBe('[1/5]'));
  press(screen, '_btnRenew');
  await vi.waitFor(() => expect(left()).toBe('[0/5]'));
  run(1);
  press(screen, '_btnRenew');
  expect(toasts).toHaveBeenLastCalledWith('9_hunt_98');
  screen.destroy();

  // The list renews after 8 hours, so one minute is left. Moving the clock by that minute must
  // also restore all five paid renewals.
  await change({ callRefreshTime: Date.now() - 8 * HOUR + MINUTE });
  const again = await open(NORMAL);
  // Each poll runs the engine a little, as the label changes only when the screen updates.
  const renewed = () => {
    run(0.1);
    return nodeOf(again, '_left').$Label.string;
  };
  await vi.waitFor(() => expect(renewed()).toBe('[0/5]'));
  moveClock(MINUTE);
  await vi.waitFor(() => expect(renewed()).toBe('[5/5]'));
});

test('once all units have joined, no recruit calls and no renewal is paid for', async () => {
  await setCoins(1_000);
  // A refresh time of 0 makes the list long overdue, so the reminder stays off only if the check
  // for missing units comes before the one for renewal.
  await change({ heroMap: Object.fromEntries(RECRUITS.map((heroId) => [heroId, { heroId }])), callRefreshTime: 0 });
  expect(ReminderProxy.getReminderCount(Red.HuntFreeCall)).toBe(0);
  await change({ callRefreshNum: 0, callRefreshTime: Date.now() });
  const refused = vi.fn();
  // Asks the server directly, past the screen. The callback runs on the reply, and the untouched
  // 1000 coins show that nothing was paid.
  Invoke.Net.request('game.huntHandler.generalHeroCallRefresh', {}, refused);
  await vi.waitFor(() => expect(refused).toHaveBeenCalled());
  expect(Invoke.Bag.getPropertyCount(huntRules.coinId)).toBe(1_000);
});

test('a camp rises for what the treasures leave of its price, up to its highest level', async () => {
  // The first camp starts at the bottom and the second at 30, the highest level, where a tip
  // replaces the preview of the next one.
  await change({ treasureArr: [8964], campLevMap: { 1: { level: 0 }, 2: { level: 30 } } });
  // One coin short of the reduced price of 90, to test the limit from both sides.
  await setCoins(89);
  const screen = await open(CAMPS);
  const [first, highest] = cellsOf(screen) as [Node, Node];
  expect([nodeOf(highest, '_maxTip').active, nodeOf(highest, '_nodeNextLv').active]).toEqual([true, false]);
  press(first, '_btnLvUp');
  expect(toasts).toHaveBeenLastCalledWith('9_hunt_97');
  await setCoins(90);
  press(first, '_btnLvUp');
  await vi.waitFor(() => expect(huntData.getCampLevel(1)).toBe(1));
  run(0.1);
  expect(nodeOf(first, '_atk').$Label.string).toBe('1.5%');
});

test('idle rewards pile up until the store is full, and are there to claim once', async () => {
  // 13 hours are enough to fill the store, so the label shows the text for a full one instead of a
  // time.
  await change({ gradeTime: Date.now(), gradeLev: 1, hookTime: Date.now() - 13 * HOUR });
  const screen = await open(IDLE);
  const time = () => nodeOf(screen, '_time').$i18nLabel.string;
  expect(time()).toBe('9_hunt_66');
  press(screen, '_btnReceive');
  await opened('public/prefabs/getItems').then((rewards) => rewards.destroy());
  run(1);
  expect(time()).toMatch(/^00:00:0/);
  press(screen, '_btnReceive');
  expect(toasts).toHaveBeenLastCalledWith('9_hunt_99');
});

test.each([
  [12, false, ''],
  [13, true, 'skill0'],
  [14, true, 'skill1'],
  [16, true, 'skill2'],
])('units of %i stars shine: %s %s', (star, isShining, animation) => {
  // Every number asked of huntNumber is now the star, whichever name is given, so the mock is
  // removed as soon as the card is placed.
  const number = vi.spyOn(settings, 'huntNumber').mockReturnValue(star);
  const { active, $Skeleton } = nodeOf(
    place(HuntCard({}), ({ $huntCallHeroPrefab }) => $huntCallHeroPrefab.setData({ heroId: 20405 })),
    '_effect',
  );
  number.mockRestore();
  // The animation is compared only while the effect is active; for 12 stars an empty text stands
  // in.
  expect([active, active ? $Skeleton.animation : '']).toEqual([isShining, animation]);
});
