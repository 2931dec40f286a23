import { product, publisher } from '@demo/features/economy/pay';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { clearPlayer } from '@/net/loginData';
import { login, push } from '@/testing/login';
import { opened, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { netPayHelper } from './netPayHelper';

const PRICE = 98_00;
const DIAMONDS = 980;
const sell = () => product({ price: PRICE, rewards: [{ id: 3, num: DIAMONDS }] });
const [skin, pack, card, supply] = [sell(), sell(), sell(), sell()];
const PAGE = 'mainScene/prefabs/rechargePrefab/thirdRechargePrefab';

const demo = await useDemo();
const player = demo.player('tester', 1);
beforeAll(() => login());
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  Object.assign(publisher, { isAwaited: false, page: '' });
});

/** Has players pay at a publisher; gives the orders that it was asked to charge for. */
function usePublisher(): string[] {
  const charged: string[] = [];
  publisher.isAwaited = true;
  vi.spyOn(AppConst, 'PLATFORM_NAME', 'get').mockReturnValue('web-mobile-vorla2');
  vi.stubGlobal('vorlaSDK', { pay: ({ orderId }: { orderId: string }) => charged.push(orderId) });
  return charged;
}

const order = (payId: number) => new Promise((done) => netPayHelper.pay(payId, done));
const owned = (): number => Invoke.Bag.getPropertyCount(3);
const delivered = () => new Promise((done) => Invoke.Event.once(EventKeyEnum.recharge_succ, done));

test('an order is charged once, whether it is paid late, told twice, or given up', async () => {
  const charged = usePublisher();
  const show = vi.spyOn(getItems, 'show').mockReturnValue();
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const before = owned();
  await order(skin);
  netPayHelper.pay(skin);
  await order(pack);
  expect([charged.length, toast.mock.calls, owned()]).toEqual([2, [['pay_justOrdered', [], 3]], before]);

  // The window was closed.
  const now = performance.now();
  vi.spyOn(performance, 'now').mockReturnValue(now + 10_000);
  await order(skin);
  expect(charged).toHaveLength(3);

  const arrival = delivered();
  publisher.tellPaid(charged[2]);
  publisher.tellPaid(charged[2]);
  expect(await arrival).toBe(skin);
  await order(skin);
  expect([charged.length, show.mock.calls.length, owned()]).toEqual([4, 1, before + DIAMONDS]);
});

test.each([
  ['without a line', true],
  ['and began anew', false],
])('goods and a new VIP level are shown to a player who was away %s while the order was paid', async (_, isBack) => {
  const charged = usePublisher();
  const show = vi.spyOn(getItems, 'show').mockImplementation(({ cbClick }) => cbClick?.());
  const open = vi.spyOn(Invoke.Loader, 'loadPrefab').mockReturnValue();
  player.changeUser({ vip: 0, vipExp: 0 });
  await push(player, 'test', {});
  await order(card);
  demo.drop();
  await vi.waitUntil(() => !player.session);
  publisher.tellPaid(charged[0]);
  expect(show).not.toHaveBeenCalled();
  if (!isBack) clearPlayer();
  await new Promise<void>((done) => void Invoke.Net.login({ uid: 'tester', gameId: 1 }, isBack, () => done()));
  expect(show.mock.calls.map(([{ getItemList }]) => getItemList)).toEqual([[{ id: 3, num: DIAMONDS }]]);
  expect(open.mock.calls.map(([path]) => path)).toEqual([expect.stringContaining('vipUpgradePrefab')]);
});

test('the page that the server names for a payment stands over the game until the goods come', async () => {
  await stage(PAGE);
  publisher.isAwaited = true;
  publisher.page = 'pay.example/order?id=1';
  const { result } = (await order(supply)) as { result: { order: string } };
  const page = await opened(PAGE);
  expect(page.findDescendant('_web')!.$WebView.url).toBe('https://pay.example/order?id=1');
  publisher.tellPaid(result.order);
  await vi.waitFor(() => expect(page.isValid).toBe(false));
});
