/*
 * Exercises what surrounds the fighting of the star-map war: tokens, the bonus for trailing camps,
 * tasks, the turntable, the roaming shop, hourly rewards and notices. Most tests open the real
 * prefabs on a test stage, tap their buttons, and compare the screen with the player's data. The
 * demo player and the login are shared, so purchases and rewards of one test are still there in
 * the next. Spies, in contrast, are undone after each test.
 */
import { changeWar, WarEvent, witnesses } from '@demo/colstar';
import { catchUp } from '@demo/colstarClock';
import { teamFor } from '@demo/colstarFights';
import { OTHERS } from '@demo/others';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { GOLD } from '@/core/currency';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { lightTimes, placeOfPrize } from '@/ui/widgets/wheelRing';
import { comebackBonus } from './pvpColstarCampBuff';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData as war } from './pvpColstarData';
import { pvpColstarLogMgr } from './pvpColstarLogMgr';
import { pvpColstarNet } from './pvpColstarNet';
import { pvpColstarTaskHelper } from './pvpColstarTaskHelper';
import { stepsOf } from './pvpColstarTaskPrefab';
import { pvpColstarTokenBuy } from './pvpColstarTokenBuy';

const FOLDER = 'mainScene/prefabs/pvpColstar/';
const [TOKENS, BUY_TOKEN] = ['Token', 'TokenBuy'].map((name) => `${FOLDER}pvpColstarToken/pvpColstar${name}`) as [
  string,
  string,
];
const TASKS = `${FOLDER}pvpColstarTask/pvpColstarTaskPrefab`;
const TURNTABLE = `${FOLDER}pvpColstarTurnTable/pvpColstarTurnTablePrefab`;
const [SHOP, BUY] = ['Shop', 'Buy'].map((name) => `${FOLDER}pvpColstarShop/pvpColstar${name}Prefab`) as [
  string,
  string,
];
const NOTICE = `${FOLDER}pvpColstarNotice/pvpColstarNotice`;
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
// The order counts: the war is entered with a player who has logged in, and the tests wait until
// that entry has been answered.
beforeAll(async () => {
  await login();
  await stage();
  await new Promise<void>((done) => war.checkFirstEnter(done));
});
afterEach(() => vi.restoreAllMocks());

const find = (screen: Node, name: string): Node => screen.findDescendant(name)!;
const isOpen = (path: string): boolean => Boolean(Invoke.Loader.findPrefabNode(path));
/**
 * Replaces the tooltip by a recorder, so it has to be called before the tap whose message is
 * expected.
 */
const toasts = () => vi.spyOn(TooltipText, 'i18nShow').mockReturnValue(undefined as never);

test('tokens can be bought a few times a day; the bar follows, and stops the sale at the cap', async () => {
  await stage(TOKENS, BUY_TOKEN);
  const bar = await open(TOKENS);
  const owned = () => Number(find(bar, '_labToken1').$Label.string);
  const before = owned();
  expect(find(bar, '_labRefill1').active).toBe(true);
  // Buys one token per round until the cap is reached. The button is tapped twice, yet the count
  // may rise by just one, so a hasty second tap must not buy again.
  while (owned() < cfg.getAtkTokenLimit()) {
    const had = owned();
    tap(find(bar, '_btnAdd1'));
    const dialog = await opened(BUY_TOKEN);
    tap(find(dialog, '_btnR'));
    tap(find(dialog, '_btnR'));
    await vi.waitUntil(() => !dialog.isValid);
    expect(owned()).toBe(had + 1);
  }
  // Each round has raised the day's count by one, so it equals the gap that there was at the
  // start.
  expect(war.getUserColstarData().todayBuyAtkToken).toBe(cfg.getAtkTokenLimit() - before);
  expect([find(bar, '_labRefill1').active, find(bar, '_btnAdd1').$Button.interactable]).toEqual([false, false]);

  const toast = toasts();
  // Written straight into the player's data, so that the dialog opens with the day's purchases
  // already used. The tap then brings a message, and the dialog stays.
  war.getUserColstarData().todayBuyAtkToken = 5;
  const dialog = await open(BUY_TOKEN, 'Canvas', (node) => node.getComponent(pvpColstarTokenBuy)!.setData({ type: 1 }));
  tap(find(dialog, '_btnR'));
  expect([toast.mock.calls, dialog.isValid]).toEqual([[['colstar_buy_tips']], true]);
});

// A camp that is ahead gets nothing, as in the second row, however large the factor.
test.each([
  [1000, 5000, 5000, 28.5],
  [5000, 1000, 5000, 0],
  [0, 8000, 20_000, 50],
  [0, 100, 10_000, 4.7],
])('with %i points against %i and a factor of %i, those behind gain %f percent', (own, other, factor, percent) => {
  // Whatever table is asked, the factor of the row is the answer, so the result doesn't hang on
  // the configured one.
  vi.spyOn(Invoke.Config, 'getRowAttr').mockReturnValue([factor] as never);
  // Cuts to one decimal of a percent without rounding up: a share of 0.2857 becomes 285, then
  // 28.5.
  expect(Math.floor(comebackBonus(own, other) * 1000) / 10).toBe(percent);
});

test('whoever trails a camp fights it with more attack and hit points', () => {
  const player = demo.player('tester');
  const own = { userId: player.userId, index: 0 };
  // The order of the two game ids matters: the user of server 2 is `ahead`, the one of server 1
  // `behind`.
  const [ahead, behind] = [2, 1].map((gameId) => ({
    userId: OTHERS.find((other) => other.gameId === gameId)!.userId,
    index: 0,
  }));
  changeWar(player, { campScoreMap: { 1001: { score: 0 }, 1002: { score: 8000 } } });
  // The attack against a given opponent divided by that without one, so 1 means no bonus.
  const share = (who: typeof own, against: typeof own): number =>
    teamFor(player, who, against)!.heroes[0].atk / teamFor(player, who)!.heroes[0].atk;
  // The trailing player gains half as much again, the leading opponent gains nothing, and against
  // the user of server 1 there is no bonus either.
  expect([share(own, ahead), share(ahead, own), share(own, behind)]).toEqual([1.5, 1, 1]);
});

// Repeatable tasks count whole rounds: 7 of 2 makes 3, and 5 of 2 makes 2 of 3. With 0 times the
// progress itself counts, held at its total, so 15 of 10 shows 10. Rounds already taken count even
// if the progress is now lower, as in the last row.
test.each([
  [{ progress: 7, totalProgress: 2 }, 3, 0, [3, 3]],
  [{ progress: 5, totalProgress: 2 }, 3, 0, [2, 3]],
  [{ progress: 15, totalProgress: 10 }, 0, 0, [10, 10]],
  [{ progress: 1, totalProgress: 2 }, 3, 3, [3, 3]],
])('a task at %o that can be done %i times, taken %i times', (task, times, received, steps) => {
  expect(stepsOf({ taskId: 1, isReceive: false, ...task }, times, received)).toEqual(steps);
});

test('the tasks of a stage make room for the next one, and the dot looks there', async () => {
  await stage(TASKS, REWARDS);
  const player = demo.player('tester');
  // Reports both events to all witnesses, so that the tasks of the first stage can be collected.
  for (const cmdNum of [WarEvent.taken, WarEvent.won]) {
    for (const see of witnesses) see(player, { cmdNum, data: { userId: player.userId } });
  }
  const screen = await open(TASKS);
  const rows = () => find(screen, '_tasks').$ScrollViewE;
  expect(rows().getScrollviewDatas()).toHaveLength(3);
  // Row 0 is looked up anew in each round, because a collected task gives up its place at the top
  // to one that can still be collected.
  for (let i = 0; i < 3; i++) {
    run(0.1);
    tap(find(rows().getNodeItemByIndex(0)!, '_btnReceive'));
    (await opened(REWARDS)).destroy();
  }
  run(0.1);
  // Taking the third reward moves on to group 2, where one reminder is already waiting.
  expect([pvpColstarTaskHelper.getGroup(), ReminderProxy.getReminderCount(Red.pvpColstarTask)]).toEqual([2, 1]);
});

// Both id and amount have to match: 50 finds place 2, not the 50 gold at place 1. An amount that
// matches no prize, such as 7, falls back to place 0.
test.each([
  [50, 2],
  [500, 0],
  [7, 0],
])('%i diamonds among prizes of 500, gold and 50 are place %i', (num, place) => {
  const prizes = [
    { id: 3, num: 500 },
    { id: 2, num: 50 },
    { id: 3, num: 50 },
  ];
  expect(placeOfPrize(prizes, { id: 3, num })).toBe(place);
});

test('a light that slows down thirty times around the turntable leads to the prizes, once for two taps', async () => {
  // Three full turns of 8 places and 5 more make 29 steps, which with the starting light gives 30
  // times.
  const times = lightTimes(8, 0, 5, { quick: 0.03, slowSteps: 3, slower: 0.04 });
  const gaps = times.slice(1).map((time, i) => Math.round((time - times[i]) * 100));
  // In hundredths of a second. The outermost step takes 0.03 + 2 × 0.04 = 0.11, the next 0.07 and
  // the third 0.03; the end mirrors the start.
  expect([gaps.length + 1, gaps.slice(0, 4), gaps.slice(-3)]).toEqual([30, [11, 7, 3, 3], [3, 7, 11]]);

  await stage(TURNTABLE, REWARDS);
  const screen = await open(TURNTABLE);
  const before = Invoke.Bag.getPropertyCount(8972);
  tap(find(screen, '_btnDraw10'));
  tap(find(screen, '_btnDraw10'));
  // Two taps on the tenfold draw may cost ten items, not twenty.
  await vi.waitUntil(() => Invoke.Bag.getPropertyCount(8972) === before - 10);
  run(0.5);
  // The light is still running here, so this tap must neither open the rewards nor cost an item;
  // the last line checks the cost again.
  tap(find(screen, '_btnDraw1'));
  expect(isOpen(REWARDS)).toBe(false);
  run(2);
  const rewards = await opened(REWARDS);
  expect(find(rewards, '_items').$ScrollViewE.getScrollviewDatas()).toHaveLength(10);
  expect(Invoke.Bag.getPropertyCount(8972)).toBe(before - 10);
});

test('the roaming shop counts what is bought by day, sells the rest without an end, and closes when it moves on', async () => {
  await stage(SHOP, BUY, REWARDS);
  const shop = await open(SHOP);
  // Opens the goods at a place counted from 0, buys once and clears the rewards away, so that the
  // shop can be tapped again.
  const buy = async (place: number): Promise<void> => {
    run(0.1);
    tap(find(shop, '_goods').$ScrollViewE.getNodeItemByIndex(place)!);
    const dialog = await opened(BUY);
    tap(find(dialog, '_btnBuy'));
    (await opened(REWARDS)).destroy();
  };
  const toast = toasts();
  await buy(0);
  run(0.1);
  // The first goods are used up after one purchase, so the tap brings a message.
  tap(find(shop, '_goods').$ScrollViewE.getNodeItemByIndex(0)!);
  expect(toast).toHaveBeenCalledWith('3_buySysShop2');
  for (let i = 0; i < 2; i++) await buy(7);
  // Goods are keyed from 1 while places count from 0: place 0 is goods 1, and place 7, bought
  // twice, is goods 8.
  expect(war.getUserColstarData().randomShopBuyCountMap).toEqual({ 1: 1, 8: 2 });

  run(0.1);
  tap(find(shop, '_goods').$ScrollViewE.getNodeItemByIndex(7)!);
  const dialog = await opened(BUY);
  // Asked before the change, since afterwards no point has the shop.
  const point = war.getRandShopPointId()!;
  const change = { strongPointMap: { [point]: { randomRewardId: 0 } } };
  await push(demo.player('tester'), 'on_colstar_change', { mapDataMap: change });
  // With the reward of the point set to 0 the shop is gone, and the purchase dialog on top of it
  // has to close as well.
  expect([shop.isValid, dialog.isValid]).toEqual([false, false]);
});

test('points pay by the hour, and a player collects that once', async () => {
  // Turns the two callbacks into one promise: true for a reward, false for a refusal.
  const collect = () =>
    new Promise<boolean>((end) =>
      pvpColstarNet.receiveHourReward(
        () => end(true),
        () => end(false),
      ),
    );
  const gold = Invoke.Bag.getPropertyCount(GOLD);
  expect(ReminderProxy.getReminderCount(Red.pvpColstarReward)).toBe(1);
  expect([await collect(), await collect()]).toEqual([true, false]);
  expect(ReminderProxy.getReminderCount(Red.pvpColstarReward)).toBe(0);
  expect(Invoke.Bag.getPropertyCount(GOLD)).toBeGreaterThan(gold);

  // Read before the clock is replaced; inside the replacement, `Date.now()` would call itself
  // without end.
  const now = Date.now();
  vi.spyOn(Date, 'now').mockImplementation(() => now + 3_600_000);
  // Lets the demo server work off the hour that has just been skipped. The reminder follows later,
  // hence the wait.
  catchUp(demo.player('tester'));
  await vi.waitUntil(() => ReminderProxy.getReminderCount(Red.pvpColstarReward) === 1);
});

test('the notice tells of an event once, and of a newer one when it has passed', async () => {
  await stage(NOTICE);
  // Both events use the same key 1 and differ only in their point, so the notice can't tell them
  // apart by key.
  const happened = (strongPointId: number) => {
    const event = { cmdNum: 3, data: { campId: 1001, nickname: 'Vega', strongPointId } };
    pvpColstarLogMgr.classifyLog({ mapDataMap: { eventRecoedMap: { 1: event } } }, false);
  };
  happened(2001);
  const notice = await open(NOTICE);
  const band = find(notice, '_band');
  const words = () => find(notice, '_text').$i18nLabel.params[2];
  happened(2002);
  run(1);
  // The second event has arrived, but the first one keeps the band until its time is over.
  expect([band.active, words()]).toEqual([true, '<LAN>colstar_point2001</LAN>']);
  run(12);
  expect(words()).toBe('<LAN>colstar_point2002</LAN>');
  run(12);
  // Nothing newer is waiting now, and neither event is told again, so the band goes.
  expect(band.active).toBe(false);
});
