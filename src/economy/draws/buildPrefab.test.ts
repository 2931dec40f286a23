import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { type Node, tap, touchInput } from '@/engine';
import { announceMissed } from '@/net/missed';
import { JumpManager } from '@/player/JumpManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { buildEnmu, buildHelper, Pool } from './buildHelper';
import { confirmPrice, costOf, priceOf } from './drawPrice';
import type { Draw } from './drawTypes';
import { openReveal, requestDraw, setSkipsAnimation, specialUnits } from './reveal/drawing';

const FOLDER = 'mainScene/prefabs/buildPrefab/';
const REWARDS = 'public/prefabs/getItems';
const QUESTION = 'mainScene/prefabs/assemblingPrefab/asToastPrefab';
const [TICKET, DIAMOND] = [1102, 3];

const demo = await useDemo();
const player = demo.player('tester', 1);
let hub: Node;

beforeAll(async () => {
  await login();
  // There is no art here to wait for.
  globalThis.customRetryLoadMaxTimesFile = 0;
  vi.spyOn(Invoke.userData, 'getHeroBagNum').mockReturnValue(1_000);
  await new Promise<void>((done) => buildHelper.getMsg(() => done()));
});
beforeEach(async () => {
  const names = ['buildPrefab', 'buildCardVideoPrefab', 'buildDrawCardAniPrefab', 'buildDrawCardSpine'];
  const more = ['buildDrawCardPrefab', 'buildCardPrefab', 'buildSelectItemPrefab', 'buildSelectBtnPrefab'];
  const popups = [
    'buildAttributePrefab',
    'buildDrawElementalPrefab',
    'buildFriendPrefab',
    'buildLimitPrefab',
    'buildDrawScorePrefab',
    'buildPilotPrefab',
  ];
  await stage(REWARDS, ...[...names, ...more, ...popups].map((name) => FOLDER + name));
  setSkipsAnimation(true);
  buildHelper.setJumpBuildType(buildEnmu.advanceBuild);
  hub = await open(`${FOLDER}buildPrefab`, 'TopFullScreen');
  run(1);
});

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const press = (screen: Node, name: string): void => tap(nodeOf(screen, name));
const listOf = <T>(screen: Node, name: string): readonly T[] => nodeOf(screen, name).$ScrollViewE.getScrollviewDatas();
const isOpen = (name: string): boolean => Invoke.Loader.isOpenPrefab(FOLDER + name);

/** Taps through the special units, if there are any. */
async function cards(): Promise<Node> {
  await vi.waitUntil(() => {
    const reveal = Invoke.Loader.findPrefabNode(`${FOLDER}buildDrawCardPrefab`);
    run(1);
    if (reveal) press(reveal, '_bg');
    return Invoke.Loader.findPrefabNode(`${FOLDER}buildCardPrefab`);
  });
  const screen = await opened(`${FOLDER}buildCardPrefab`);
  run(3);
  return screen;
}

test('ten draws cost tickets, show all cards and can be made again', async () => {
  player.gain([{ id: TICKET, num: 20 }]);
  const tickets = player.count(TICKET);
  press(hub, '_wishTen');
  const screen = await cards();
  expect([nodeOf(screen, '_cardLayer').children.length, player.count(TICKET)]).toEqual([10, tickets - 10]);

  press(screen, '_again');
  await vi.waitUntil(() => player.count(TICKET) === tickets - 20);
  await vi.waitUntil(() => !screen.isValid || nodeOf(screen, '_cardLayer').children.length === 0);
  const next = await cards();
  expect(nodeOf(next, '_cardLayer').children).toHaveLength(10);
  press(next, '_qure');
  expect([next.isValid, isOpen('buildPrefab')]).toEqual([false, true]);
});

test('the animation leads to the same cards', async () => {
  player.gain([{ id: TICKET, num: 10 }]);
  press(hub, '_gou');
  press(hub, '_wishTen');
  const stageNode = await opened(`${FOLDER}buildCardVideoPrefab`);
  const screen = await cards();
  expect([nodeOf(screen, '_cardLayer').children.length, stageNode.isValid]).toEqual([10, false]);
});

test('a hundred draws bring a list', async () => {
  player.gain([{ id: TICKET, num: 100 }]);
  const tickets = player.count(TICKET);
  await vi.waitUntil(() => Invoke.Bag.getPropertyCount(TICKET) === tickets);
  press(hub, '_wish100');
  await vi.waitUntil(() => {
    const reveal = Invoke.Loader.findPrefabNode(`${FOLDER}buildDrawCardPrefab`);
    run(1);
    if (reveal) press(reveal, '_bg');
    return Invoke.Loader.isOpenPrefab(REWARDS);
  });
  const units = listOf<{ num: number }>(await opened(REWARDS), '_items');
  expect([units.reduce((sum, { num }) => sum + num, 0), player.count(TICKET)]).toEqual([100, tickets - 100]);
});

test('the currencies at the top stay those of its own pool while another page draws', async () => {
  const shown = () => ['_itemNumGold', '_itemNumDiamond'].map((name) => nodeOf(hub, name).$itemNum.data?.id);
  expect(shown()).toEqual([DIAMOND, TICKET]);
  await open('mainScene/prefabs/carrierPrefab/reinforce/reinforceBuild/reinforceBuild', 'TopFullScreen');
  expect(shown()).toEqual([DIAMOND, TICKET]);
});

test('points call in the pool of friends, which knows no blessing', () => {
  const counts = () =>
    [undefined, 'blessing', 'points'].map((part) => ReminderProxy.getReminderCount(Red.BuildHighBless, part));
  buildHelper.setBuildDataById(Pool.senior, { blessingValue: 100, blessingCount: 0 });
  Invoke.userData.getUserInfo().pointSummonPoint = 299;
  expect(counts()).toEqual([1, 1, 0]);
  Invoke.userData.getUserInfo().pointSummonPoint = 300;
  expect(counts()).toEqual([1, 1, 1]);
});

test('a pool that ends with the day leaves its place to the first, also while it is open', () => {
  const { $ScrollViewE: tabs } = nodeOf(hub, '_tabs');
  const types = () => tabs.getScrollviewDatas<{ type: buildEnmu }>().map(({ type }) => type);
  const before = types();
  tap(tabs.getNodeItemByIndex(before.indexOf(buildEnmu.limitBuild))!.findDescendant('_bg0')!);
  const { activityList } = ActivityHelper;
  ActivityHelper.activityList = activityList.filter(({ type }) => type !== ActivityType.limitBuild);
  announceMissed();
  run(0.1);
  expect(types()).toEqual(before.filter((type) => type !== buildEnmu.limitBuild));
  expect(tabs.getNodeItemByIndex(0)!.findDescendant('_bg1')!.active).toBe(true);
  ActivityHelper.activityList = activityList;
});

test('once no blessing is left, draws no longer lead to one', () => {
  const gauge = (blessingCount: number): string => {
    buildHelper.setBuildDataById(Pool.senior, { blessingValue: 40, blessingCount });
    Invoke.Event.emit(EventKeyEnum.BUILD_WISHLIST);
    return nodeOf(hub, '_labBless').$Label.string;
  };
  expect([2, 3].map(gauge)).toEqual(['40/300', '']);
});

test('a refused draw leaves the repeat button in use', async () => {
  player.gain([{ id: TICKET, num: 30 }]);
  press(hub, '_wishTen');
  const screen = await cards();
  demo.disturb('game.luckyDrawHandler.operation', { code: 500, times: 1 });
  const tickets = player.count(TICKET);
  press(screen, '_again');
  await vi.waitUntil(() => {
    if (screen.isValid) press(screen, '_again');
    return player.count(TICKET) < tickets;
  });
});

test('two taps draw once while the server is slow', async () => {
  player.gain([{ id: TICKET, num: 30 }]);
  const tickets = player.count(TICKET);
  demo.disturb('game.luckyDrawHandler.operation', { delay: 1500, times: 1 });
  press(hub, '_wishTen');
  await new Promise((done) => setTimeout(done, 250));
  press(hub, '_wishTen');
  await cards();
  expect(player.count(TICKET)).toBe(tickets - 10);
});

test('two fingers draw once: the price of the other draw was that from before it', async () => {
  player.gain([{ id: TICKET, num: 10 }]);
  const draw = vi.spyOn(buildHelper, 'operation');
  const places = ['_wishTen', '_wishOne'].map((name) => nodeOf(hub, name).worldPosition);
  for (const [finger, place] of places.entries()) touchInput.press(finger, place);
  for (const [finger, place] of places.entries()) touchInput.release(finger, place);
  await cards();
  expect(draw).toHaveBeenCalledOnce();
  draw.mockRestore();
});

test('a draw is judged by the stars from before it, though the server enters it first', async () => {
  player.gain([{ id: TICKET, num: 10 }]);
  player.data.userData.heroStarMap = {};
  Invoke.userData.getUserInfo().heroStarMap = {};
  const { rewards, heroStarMap } = await new Promise<Draw>((done, failed) =>
    requestDraw({ obj: costOf(Pool.senior), args: { id: Pool.senior, num: 10 } }, done, () => failed(new Error())),
  );
  const best = new Set(rewards.map(({ id }) => id).filter((id) => Invoke.Card.GetStarById(id) >= 4));
  expect(new Set(specialUnits(rewards, heroStarMap).map(({ id }) => id))).toEqual(best);
  expect(Object.keys(Invoke.userData.getUserInfo().heroStarMap ?? {})).toEqual(
    expect.arrayContaining([...best].map(String)),
  );
});

test('a unit is presented as new however many of it have come at once', async () => {
  const owned = vi.spyOn(Invoke.heroData, 'getDatasById');
  const isNew = async (now: number) => {
    owned.mockReturnValue(Array(now));
    openReveal([{ id: 20405, num: 2 }]);
    const reveal = await opened(`${FOLDER}buildDrawCardPrefab`);
    run(0.1);
    const { active } = nodeOf(reveal, '_new');
    reveal.destroy();
    return active;
  };
  expect([await isNew(2), await isNew(3)]).toEqual([true, false]);
  owned.mockRestore();
});

test('the free draw comes back with the daily reset, not a whole day later', async () => {
  player.data.userData.drawData[Pool.senior].freeTime = TimeTool.getLastDayServerRefreshTime() - 1;
  const tickets = player.count(TICKET);
  const args = { id: Pool.senior, num: 1 };
  await new Promise<Draw>((done, failed) =>
    requestDraw({ obj: costOf(Pool.senior), args }, done, () => failed(new Error())),
  );
  expect(player.count(TICKET)).toBe(tickets);
});

test('what was drawn is listed if its screens cannot be loaded', async () => {
  player.gain([{ id: TICKET, num: 10 }]);
  const { loadPrefab } = Invoke.Loader;
  const load = vi.spyOn(Invoke.Loader, 'loadPrefab').mockImplementation(function (this: unknown, ...args) {
    if (/build(DrawCard|Card)Prefab$/.test(args[0])) args[3]?.();
    else loadPrefab.apply(Invoke.Loader, args);
  });
  press(hub, '_wishTen');
  expect(listOf(await opened(REWARDS), '_items').length).toBeGreaterThan(0);
  load.mockRestore();
});

test('wishes are one for each race, and can only be replaced', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  buildHelper.setBuildDataById(Pool.senior, { totalCount: 60, wishList: [20405, 21401], hitWishList: [21401] });
  press(hub, '_item1');
  const screen = await opened(`${FOLDER}buildSelectItemPrefab`);
  const choose = (tab: number, unit: number) => {
    tap(nodeOf(screen, '_left').$ScrollViewE.getNodeItemByIndex(tab)!);
    run(0.1);
    tap(nodeOf(screen, '_right').$ScrollViewE.getNodeItemByIndex(unit)!);
    run(0.1);
  };
  choose(1, 0); // has come true
  choose(0, 0); // taken back
  press(screen, '_qure');
  expect(toast.mock.calls.map(([key]) => key)).toEqual(['4_wish64', '4_wish120']);
  choose(3, 1);
  choose(3, 0); // the same race
  expect(toast).toHaveBeenLastCalledWith('4_wish51');
  press(screen, '_qure');
  await vi.waitUntil(() => !screen.isValid);
  expect(buildHelper.getBuildDataById(Pool.senior)?.wishList).toHaveLength(2);
});

test('an element is drawn for its own ticket', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const popup = await open(`${FOLDER}buildDrawElementalPrefab`);
  press(popup, '_tag_5');
  press(popup, '_btn');
  expect(toast).toHaveBeenLastCalledWith('13_build_24');
  const before = player.count(1111);
  press(popup, '_tag_1');
  press(popup, '_btn');
  expect(listOf(await opened(REWARDS), '_items')).toHaveLength(2);
  expect(player.count(1111)).toBe(before - 1);
});

test('diamonds are only spent after a question; silenced, it is still asked for what costs much more or less', async () => {
  player.spend([{ id: TICKET, num: player.count(TICKET) }]);
  player.gain([{ id: DIAMOND, num: 50_000 }]);
  run(0.5);
  await vi.waitUntil(() => Invoke.Bag.getPropertyCount(TICKET) === 0);
  const diamonds = player.count(DIAMOND);
  press(hub, '_wishTen');
  const question = await opened(QUESTION);
  expect(player.count(DIAMOND)).toBe(diamonds);
  press(question, '_toggleSilent');
  press(question, '_btnR');
  await vi.waitUntil(() => player.count(DIAMOND) === diamonds - 2800);
  const asks = (pool: number, num: number, isPolit = false): boolean => {
    const draw = vi.fn();
    const obj = costOf(pool, { isPolit, ten_costitem: [] });
    confirmPrice(priceOf(obj, num)!, { obj, args: { id: pool, num } }, draw);
    return draw.mock.calls.length === 0;
  };
  asks(Pool.pilot, 10, true);
  const other = await opened(QUESTION);
  press(other, '_toggleSilent');
  press(other, '_btnR');
  const asked = [asks(Pool.senior, 10), asks(Pool.senior, 100), asks(Pool.advancedPilot, 10, true)];
  expect(asked).toEqual([false, true, true]);
});

test('who cannot pay for a hundred draws is not sent to buy places for them', async () => {
  player.spend([TICKET, DIAMOND].map((id) => ({ id, num: player.count(id) })));
  await vi.waitUntil(() => Invoke.Bag.getPropertyCount(DIAMOND) === 0);
  const places = vi.spyOn(Invoke.userData, 'getHeroBagNum').mockReturnValue(0);
  press(hub, '_wish100');
  places.mockReturnValue(1_000);
  await opened('public/prefabs/itemInfo/itemInfoOtherPrefab');
});

test.each([
  ['relics', 'relicDraws', 'buildPilotPrefab'],
  ['offers for limited draws', 'draws,3', 'buildLimitPrefab'],
])('%s lead to the tab that they speak of', async (_, command, page) => {
  JumpManager.cmdOpen(command);
  await vi.waitFor(() => {
    run(1);
    expect(isOpen(page)).toBe(true);
  });
});
