/*
 * Runs the recharge screens, privileges and skin shop against a demo server, mostly by opening
 * real prefabs, tapping nodes and comparing what is shown with the player's data. A test first
 * stages the prefabs it will need, then opens one and lets time pass with `run` or waits for what
 * loads. The login happens once for all tests, and the hooks here take back mocks but not
 * purchases or changed player data, so mind the order when adding tests.
 */
import { EMPTIED } from '@demo/merge';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { announceMissed } from '@/net/missed';
import { netPayHelper } from '@/pay/netPayHelper';
import { newPrivilegeHelper } from '@/pay/newPrivilegeHelper';
import { getRechargeGiftListByTableName } from '@/pay/rechargeOffers';
import { rowOfOffer } from '@/pay/rechargeRedHelper';
import { ReminderBadge } from '@/player/ReminderBadge';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, type ActivityInfo, type ActivityType } from '@/timed/ActivityHelper';
import { Diza } from '@/ui/screens/Diza';
import { skinShopMgr } from '../skins/skinShopMgr';
import { rechargeGiftBuy } from './rechargeGiftBuy';
import { dialogOffer } from './rechargeHelper';
import { rechargePrefab } from './rechargePrefab';
import { RechargeTab } from './rechargeTabs';

const FOLDER = 'mainScene/prefabs/rechargePrefab/';
const SCREEN = `${FOLDER}rechargePrefab`;
const BUY = `${FOLDER}rechargeGift/rechargeGiftBuy`;
const CARDS = `${FOLDER}monthlyCardPrefab/`;
const REWARDS = 'public/prefabs/getItems';

/**
 * The demo has to be there before `beforeAll` logs in.
 */
const demo = await useDemo();
beforeAll(() => login());
// Several tests move the clock; without this the next ones would run in that other time.
afterEach(() => vi.restoreAllMocks());

/**
 * Reaches a node by the name that the screen's own code uses; the root must carry a `Diza`.
 */
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const openAt = (tab: number, subTab = 0) =>
  open(SCREEN, 'TopFullScreen', (node) => node.getComponent(rechargePrefab)!.setData(tab, subTab));

test('the screen opens on the packs that it was asked for, and sells them', async () => {
  await stage(SCREEN, `${FOLDER}rechargeGift/rechargeGift`, BUY, REWARDS);
  const screen = await openAt(RechargeTab.gifts, 2);
  // The tab's panel is loaded into the screen, so it is not there as soon as the screen is open.
  const panel = await vi.waitUntil(() => nodeOf(screen, '_NodeA').findDescendant('rechargeGift')?.children[0]);
  run(0.2);
  const packs = () => nodeOf(panel, '_scrollview').$ScrollViewE;
  // The array's length is compared too: sub-tab 2 must hold exactly four weekly packs.
  expect(packs().getScrollviewDatas()).toMatchObject(Array(4).fill({ tableName: 'rechargeWeekly' }));

  const diamonds = Invoke.Bag.getPropertyCount(3);
  tap(packs().getNodeItemByIndex(1)!);
  const dialog = await opened(BUY);
  tap(nodeOf(dialog, '_btn_big'));
  await opened(REWARDS);
  // The purchase must close the dialog and add exactly 300 of item 3, counted from before the tap.
  expect([dialog.isValid, Invoke.Bag.getPropertyCount(3)]).toEqual([false, diamonds + 300]);
});

test('what lies on the screen leads to other tabs: its panels on the spot, dialogs to a new one above them', async () => {
  await stage(SCREEN, `${FOLDER}rechargeGift/rechargeGift`, `${FOLDER}vipPrefab/vipPrefab`, BUY);
  const screen = await openAt(RechargeTab.vip);
  // Panels lie side by side under `_NodeA`, so the active one tells which tab is shown.
  const tabOf = (shown: Node) => nodeOf(shown, '_NodeA').children.find(({ active }) => active)?.name;
  rechargePrefab.show(RechargeTab.gifts);
  // Nothing lies above the screen yet, so the same screen changes its tab.
  expect(tabOf(screen)).toBe('rechargeGift');
  await open(BUY, 'Canvas');
  rechargePrefab.show(RechargeTab.vip);
  // With a dialog above, the old screen has to go and a new one, last in the list, shows the tab.
  await vi.waitUntil(() => !screen.isValid);
  run(0.1);
  expect(tabOf(Invoke.Loader.getScreens().at(-1)!)).toBe('vipPrefab');
});

test('the tab of the offers for newcomers goes when they end, and leaves its place to the first', async () => {
  await stage(SCREEN, `${FOLDER}rechargeGift/rechargeGift`, `${FOLDER}rechargeGift/rechargeOpen`);
  const screen = await openAt(RechargeTab.newRole);
  const { endTime = 0 } = Invoke.userData.getUserInfo().createRoleGiftData!;
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(endTime + 1);
  // The clock now stands one millisecond past the end; a little over a second gives the open
  // screen time to notice.
  run(1.1);
  const tabs = nodeOf(screen, '_scrollview').$ScrollViewE.getScrollviewDatas<{ id: number; curId: number }>();
  expect(tabs.map(({ id }) => id)).not.toContain(RechargeTab.newRole);
  // `curId` shows that the selection moved as well, since the selected tab was the one that went.
  expect(tabs[0]).toEqual({ id: RechargeTab.gifts, curId: RechargeTab.gifts });
});

test('packs of a single kind need no tabs, and leave the time above them free', async () => {
  const path = `${FOLDER}rechargeGift/rechargeGift`;
  await stage(path);
  const { Config } = Invoke;
  // Bound before the spy replaces the method; calling `Config.getRowInfo` inside the mock would
  // recurse without end.
  const getRowInfo = Config.getRowInfo.bind(Config) as (table: string, ...key: unknown[]) => object;
  // Other tables pass through unchanged; just two columns of `rechargeShopConfig` are overlaid,
  // leaving a single kind of pack.
  vi.spyOn(Config, 'getRowInfo').mockImplementation(((table: string, ...key: unknown[]) => ({
    ...getRowInfo(table, ...key),
    ...(table === 'rechargeShopConfig' && { menu_2: [1], config_id: 'rechargeDaily' }),
  })) as never);
  const panel = await open(path, 'Canvas');
  const [tabs, time, list] = ['_tabs', '_time', '_scrollview'].map((name) => nodeOf(panel, name));
  const { y, height } = list.transform!.worldRect;
  // `y` is the lower edge, so the list's upper edge must not reach above the lower edge of the
  // time.
  expect([tabs.active, time.active, y + height <= time.transform!.worldRect.y]).toEqual([false, true, true]);
});

test('the packs of an event that begins with the day take the place of the usual ones at once', async () => {
  const path = `${FOLDER}rechargeGift/rechargeGift`;
  await stage(path);
  const packs = nodeOf(await open(path, 'Canvas'), '_scrollview').$ScrollViewE;
  const usual = packs.getScrollviewDatas();
  const event = { dataList: { sum: 1 } } as ActivityInfo<ActivityType.recharge_switch>;
  vi.spyOn(ActivityHelper, 'getEnableActivitysInfoByType').mockReturnValue([event]);
  // Nothing is tapped or reopened: the announcement alone must make the open panel fetch its packs
  // again.
  announceMissed();
  expect(packs.getScrollviewDatas()).not.toEqual(usual);
});

test('the pictures of a pack lie on each other once, however often it is drawn', async () => {
  await stage(BUY);
  const offer = { ...dialogOffer(getRechargeGiftListByTableName('rechargeWeekly')[1]), packImg: 'a,b,c' };
  const dialog = await open(BUY, 'Canvas', (node) => node.getComponent(rechargeGiftBuy)!.setData(offer));
  // A copy, so that the second drawing gets a new object with the same pictures. If the first
  // drawing's nodes stayed, there would be four children instead of two.
  dialog.getComponent(rechargeGiftBuy)!.setData({ ...offer });
  expect(nodeOf(dialog, '_icon').children).toHaveLength(2);
});

test('a monthly card brings its reward once a day', async () => {
  await stage(`${CARDS}monthlyCard1`, REWARDS);
  const card = await open(`${CARDS}monthlyCard1`, 'Canvas');
  const shown = () => ['_btn_linqu1', '_btn_yilinqu1', '_btn_jihuo'].filter((name) => nodeOf(card, name).active);
  // This relies on the demo player having the first card in force with today's reward unclaimed.
  expect([shown(), ReminderProxy.getReminderCount(Red.receiveMonthlyCard)]).toEqual([['_btn_linqu1'], 1]);
  tap(nodeOf(card, '_btn_linqu1'));
  await opened(REWARDS);
  expect([shown(), ReminderProxy.getReminderCount(Red.receiveMonthlyCard)]).toEqual([['_btn_yilinqu1'], 0]);
});

test('the VIP panel leads from level to level to the pack that its dot counts', async () => {
  const path = `${FOLDER}vipPrefab/vipPrefab`;
  await stage(path, 'public/prefabs/ReminderBadge');
  const left = 3;
  // Every VIP pack counts as bought but that of level 3, so a single dot has to lead there.
  const bought = Invoke.Config.getRowInfos('vipPack').flatMap(({ id }) => (id === left ? [] : id));
  Invoke.userData.setUserInfo({ commonCountData: { vipReceiveList: bought } });
  const panel = await open(path, 'Canvas');
  const isMarked = (name: string) =>
    nodeOf(panel, name).getComponentsInChildren(ReminderBadge)[0]?.node.active ?? false;
  const pages = [Invoke.userData.getVip().vip];
  // Follows the dot downwards: from level 5, say, the pages would be 5, 4 and 3. The loop ends
  // where the previous button has no dot.
  while (isMarked('_btnPrevious')) {
    tap(nodeOf(panel, '_btnPrevious'));
    run(0.2);
    pages.push(pages.at(-1)! - 1);
  }
  // More than one page proves that the walk took place, which needs a player above level 3.
  expect([pages.length > 1, pages.at(-1), isMarked('_btnNext')]).toEqual([true, left, false]);
});

test('what is paid counts for the rewards of the day, and is forgotten on the next', async () => {
  const player = demo.player('tester', 1);
  const [, pack] = getRechargeGiftListByTableName('rechargeDaily');
  const payId = rowOfOffer(pack).pay;
  // Resolves when `pay` calls back, so the checks after it see the order taken.
  const buy = () => new Promise((done) => netPayHelper.pay(payId, done));
  const dots = () => [Red.DailyRecharge, Red.dailySavingsRed].map((red) => ReminderProxy.getReminderCount(red));
  player.changeUser({ payEveryDayAmount: 0, dailyRechargeMap: EMPTIED, dailySavingsData: { exchangeMap: { 1: 1 } } });
  await buy();
  // One purchase lights both dots and counts once against the limit.
  expect([dots(), netPayHelper.getBuyNum(payId)]).toEqual([[1, 1], 1]);

  const now = Date.now();
  // 86,400,000 ms are one day. `now` is read before the spy, so the new time is a fixed number.
  vi.spyOn(Date, 'now').mockReturnValue(now + 86_400_000);
  await buy();
  // Type 102 counts by the day. Had the first purchase not been forgotten, the id would stand here
  // twice and the amount below would be 1200.
  expect(player.data.userData.payData).toMatchObject({ '102-0': { exchangeArr: [payId] } });
  expect(player.data.userData.payEveryDayAmount).toBe(600);
});

test('a card calls and can be activated once enough was paid for it', async () => {
  const path = `${CARDS}monthlyCard2`;
  await stage(path);
  // Privilege 7 is the second monthly card; an `effectiveTime` of 0 keeps it out of force, so the
  // activate button is what counts.
  const paid = (totalPayNum: number) =>
    Invoke.userData.setUserInfo({ privilegeData: { 7: { effectiveTime: 0, totalPayNum } } });
  // Requests are recorded but not sent, so the card stays inactive throughout.
  const request = vi.spyOn(Invoke.Net, 'request').mockImplementation(() => {});
  const shown = async () => {
    const card = await open(path, 'Canvas');
    const { string } = nodeOf(card, '_labActivate').$Label;
    // Closed after its label was read, so that the next call opens a card drawn from the new
    // amount.
    card.destroy();
    return [string, ReminderProxy.getReminderCount(Red.receiveMonthlyCard2)];
  };
  // One cent short of the 9800 needed: the label offers a top-up, nothing calls and no request
  // goes out.
  paid(9_799);
  expect(await shown()).toEqual(['充值', 0]);
  expect([newPrivilegeHelper.getFreeMonthlyCardRed(), request.mock.calls.length]).toEqual([0, 0]);
  paid(9_800);
  expect(await shown()).toEqual(['激活', 1]);
  // With enough paid, the activation of privilege 7 has been requested without a tap on the card.
  expect([newPrivilegeHelper.getFreeMonthlyCardRed(), request.mock.calls[0]?.[1]]).toEqual([1, { privilegeId: 7 }]);
});

test('a free skin calls until it was taken; the newest stands at the top for its time', async () => {
  expect([skinShopMgr.skinShopFreeRed(), skinShopMgr.skinShopFreeRed(1), skinShopMgr.getSelectGood()?.id]).toEqual([
    1, 0, 1,
  ]);
  // A skin without a price in `pay` is the free one.
  const [free] = skinShopMgr.getNormalGoods().filter(({ pay }) => !pay);
  const { buySkin } = await import('../skins/skinOffer');
  buySkin(free);
  // The dot goes out when the server's answer has arrived, hence the wait.
  await vi.waitFor(() => expect(skinShopMgr.skinShopFreeRed()).toBe(0));
  const now = Invoke.userData.getServerTime();
  // Thirty days on, no skin is left for the top, and the result is undefined rather than an older
  // one.
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(now + 30 * 86_400_000);
  expect(skinShopMgr.getSelectGood()).toBeUndefined();
});

test('the skin at the top is sold as it is shown, also when its time has just run out', async () => {
  const path = `${FOLDER}skinShop/skinShopPrefab`;
  await stage(path);
  const shop = await open(path);
  const [shown, next] = [skinShopMgr.getSelectGood()!, skinShopMgr.getNormalGoods().find(({ isBuy }) => !isBuy)!];
  const pay = vi.spyOn(netPayHelper, 'pay').mockReturnValue();
  // From here on the helper names another skin while the open shop still shows the first. The tap
  // must order the one shown, not ask the helper again.
  vi.spyOn(skinShopMgr, 'getSelectGood').mockReturnValue(next);
  tap(nodeOf(shop, '_btnBuy'));
  expect([shown.isBuy, pay.mock.lastCall?.[0]]).toEqual([false, shown.pay]);
});

test('a skin that has come from elsewhere is not sold again', async () => {
  expect(skinShopMgr.getSelectGood()).toMatchObject({ skin_id: 234012, isBuy: false });
  // The server adds both skins without any purchase, one to each list, and the shop must mark both
  // as bought.
  demo.player('tester').changeUser({ playerSkinData: { heroSkinList: [234012], unlockList: [6] } });
  await vi.waitFor(() => expect(skinShopMgr.getSelectGood()?.isBuy).toBe(true));
  expect(skinShopMgr.getNormalGoods()).toContainEqual(expect.objectContaining({ skin_id: 6, isBuy: true }));
});
