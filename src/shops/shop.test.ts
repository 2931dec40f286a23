import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { engine, tap, toHex, touchInput } from '@/engine';
import { announceMissed } from '@/net/missed';
import '@/player/whenDayTurns';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { buySysShop } from './buySysShop';
import { getRefreshes } from './refreshes';
import { shop_item } from './shop_item';
import { shopBuyPrefab } from './shopBuyPrefab';
import { shopHelper } from './shopHelper';
import { shopPrefab } from './shopPrefab';
import { canBuy, findGoods, soldAs } from './trade';

const SHOP = 'mainScene/prefabs/shopPrefab/shopPrefab';
const CELL = 'mainScene/prefabs/shopPrefab/shop_item';
const BUY = 'mainScene/prefabs/shopPrefab/shopBuyPrefab';
const REWARDS = 'public/prefabs/getItems';
const HOUR = 3_600_000;

await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

test('free refreshes add up to their most, and VIP players may pay for more', () => {
  const since = Invoke.userData.getServerTime();
  const now = vi.spyOn(Invoke.userData, 'getServerTime');
  vi.spyOn(Invoke.userData, 'getVipRightValue').mockReturnValue(2);
  shopHelper.setShopInfo({ shopId: 1, buyMap: {}, shopFreeResTime: since, refNum: 8 });
  now.mockReturnValue(since + HOUR);
  expect(getRefreshes(1)).toMatchObject({ free: 0, wait: 3 * HOUR, paid: 0, paidMax: 7 });
  now.mockReturnValue(since + 100 * HOUR);
  expect(getRefreshes(1)).toMatchObject({ free: 2, freeMax: 2, wait: 0 });
});

test('the tab of the shop that was asked for is in sight, however many there are', async () => {
  await stage(SHOP);
  const lastOfMany = 114;
  const screen = await open(SHOP, 'TopFullScreen', (node) => node.getComponent(shopPrefab)!.setShopID(lastOfMany));
  run(1);
  const { $ScrollViewE: tabs } = screen.getComponent(shopPrefab)!.$ui._shopTabs;
  const tab = tabs.getNodeItemByIndex(tabs.getScrollviewDatas().indexOf(lastOfMany))!;
  const [shown, { x, width }] = [tabs.view.transform!.worldRect, tab.transform!.worldRect];
  expect(x + width).toBeLessThanOrEqual(shown.x + shown.width + 1);
});

test('a good that is sold out is grey, and the next one in its place has the colour of its own quality', async () => {
  await stage(CELL);
  const left = vi.spyOn(shopHelper, 'getLevelBuyLimit').mockReturnValue(0);
  const articles = shopHelper.getGoods(2).map(({ id: goodsId }) => ({ shopId: 2, goodsId, randGoodsId: null }));
  const node = await open(CELL, 'Canvas', (cell) => cell.getComponent(shop_item)!.setData(articles[0] as never));
  expect(node.findDescendant('_icon')!.$Sprite.grayscale).toBe(true);
  left.mockRestore();
  const cell = node.getComponent(shop_item)!;
  const colorOf = (article: unknown): string => {
    cell.setData(article as never);
    return toHex(cell.$ui._labName.$Label.color);
  };
  const other = articles.find((article) => colorOf(article) !== colorOf(articles[0]))!;
  const expected = colorOf(other);
  const sold = vi.spyOn(shopHelper, 'getLevelBuyLimit').mockReturnValue(0);
  colorOf(articles[0]);
  sold.mockRestore();
  expect(colorOf(other)).toBe(expected);
  node.destroy();
});

test('what other screens buy counts for the draw, if the server has drawn the goods', () => {
  vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const sells = (bought: number) =>
    shopHelper.setShopInfo({ shopId: 1, buyMap: { 10007: bought }, randomShopList: [{ id: 10_007, goodsId: 1 }] });
  sells(0);
  const goods = findGoods(1, 1001)!;
  expect([soldAs(1, goods), canBuy(1, goods, 1)]).toEqual([10_007, true]);
  sells(1);
  expect(canBuy(1, goods, 1)).toBe(false);
});

test('the shop opens where it was asked to, sells, and goes on to others', async () => {
  await stage(SHOP, BUY, REWARDS);
  const screen = await open(SHOP, 'TopFullScreen', (node) => node.getComponent(shopPrefab)!.setShopID(2));
  const ui = screen.getComponent(shopPrefab)!.$ui;
  const goods = () => ui._goods.$ScrollViewE.getScrollviewDatas() as { shopId: number }[];
  await vi.waitFor(() => expect(goods()[0]?.shopId).toBe(2));
  run(0.1);
  const before = Invoke.Bag.getPropertyCount(1102);
  tap(ui._goods.$ScrollViewE.getNodeItemByIndex(0)!);
  const dialog = await opened(BUY);
  tap(dialog.findDescendant('_btnPlus')!);
  tap(dialog.findDescendant('_btnBuy')!);
  tap((await opened(REWARDS)).findDescendant('_title')!);
  run(0.1);
  expect([Invoke.Bag.getPropertyCount(1102), shopHelper.getLevelBuyLimit(2, 1, null)]).toEqual([before + 2, 18]);

  tap(ui._mainTabs.$ScrollViewE.getNodeItemByIndex(2)!);
  await vi.waitFor(() => expect(goods()[0]?.shopId).toBe(8));
  expect([shopPrefab.curShopId, ui._shopTabsBg.active]).toEqual([8, false]);
});

test('a shop that is open at the daily reset asks for its new goods, once', async () => {
  await stage(SHOP);
  await open(SHOP, 'TopFullScreen');
  const tomorrow = TimeTool.getNextDayServerRefreshTime();
  const fetch = vi.spyOn(shopHelper, 'getshoplist');
  run(2);
  expect(fetch).not.toHaveBeenCalled();
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(tomorrow);
  run(3);
  await vi.waitFor(() => expect(fetch).toHaveBeenCalledOnce());
});

test('what was sold out yesterday can be bought today, also from outside the shop', async () => {
  await stage(BUY);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const buy = () => shopBuyPrefab.show({ shopId: 2, goodsId: 2 });
  shopHelper.setShopInfo({ shopId: 2, buyMap: { 2: 5 } });
  buy();
  expect(toast).toHaveBeenCalledWith('3_buySysShop2');
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(TimeTool.getNextDayServerRefreshTime());
  buy();
  (await opened(BUY)).destroy();
});

test('a double click draws new goods once: the player has to see them first', async () => {
  await stage(SHOP);
  const { $ui } = (await open(SHOP, 'TopFullScreen')).getComponent(shopPrefab)!;
  run(1);
  const refresh = vi.spyOn(shopHelper, 'resShopList').mockImplementation((_shop, done) => done());
  const place = [$ui._btnFreeRefresh, $ui._btnPayRefresh].find((button) => button.activeInHierarchy)!.worldPosition;
  for (let taps = 0; taps < 2; taps++) {
    touchInput.press(1, place);
    touchInput.release(1, place);
    run(0.1);
  }
  expect(refresh).toHaveBeenCalledOnce();
});

test('a double tap on a good buys nothing, though "Buy" opens under the finger; who has read it can', async () => {
  await stage(CELL, BUY);
  shopHelper.setShopInfo({ shopId: 2, buyMap: {} });
  const cell = await open(CELL, 'Canvas', (node) => {
    node.getComponent(shop_item)!.setData({ shopId: 2, goodsId: 1, randGoodsId: null } as never);
    node.y = -140;
  });
  const request = vi.spyOn(Invoke.Net, 'request').mockReturnValue();
  const [place, { time }] = [cell.worldPosition, engine];
  tap(cell);
  await opened(BUY);
  const requests = [0.4, 1].map((later) => {
    touchInput.press(1, place, undefined, time + later);
    touchInput.release(1, place, undefined, time + later);
    return request.mock.calls.length;
  });
  expect(requests).toEqual([0, 1]);
});

test('the dialog of a good closes once the server has drawn others', async () => {
  await stage(BUY);
  shopHelper.setShopInfo({ shopId: 1, buyMap: {}, randomShopList: [{ id: 7, goodsId: 1 }] });
  const dialog = await open(BUY, 'Canvas', (node) =>
    node.getComponent(shopBuyPrefab)!.setData({ shopId: 1, goodsId: 1, id: 7 }),
  );
  expect(dialog.isValid).toBe(true);
  announceMissed();
  await vi.waitFor(() => expect(dialog.isValid).toBe(false));
});

test.each([
  [250 * 2.8, ['1', '2', '2', '1', '1']],
  [279, ['0', '0', '0', '0', '0']],
])('with %i the system shop sells as many as that pays for', async (owned, counts) => {
  await stage('public/prefabs/buySysShop');
  vi.spyOn(Invoke.Bag, 'getPropertyCount').mockReturnValue(owned);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue(undefined as never);
  const request = vi.spyOn(Invoke.Net, 'request').mockImplementation(() => {});
  const dialog = await open('public/prefabs/buySysShop', 'Canvas', (node) =>
    node.getComponent(buySysShop)!.setData({ id: 1 }),
  );
  const { $ui } = dialog.getComponent(buySysShop)!;
  const press = (name: string) => {
    tap($ui[name]);
    return $ui._labCount.$Label.string;
  };
  const first = $ui._labCount.$Label.string;
  expect([first, ...['_btnMax', '_btnPlus', '_btnMin', '_btnMinus'].map(press)]).toEqual(counts);
  tap($ui._btnBuy);
  expect([toast.mock.calls.length, request.mock.calls.length]).toEqual(owned > 280 ? [0, 1] : [1, 0]);
});
