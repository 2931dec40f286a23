import { product } from '@demo/features/economy/pay';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { Confirm } from '@/ui/overlays/Confirm';
import { netPayHelper } from './netPayHelper';

const payId = product({ price: 250, rewards: [{ id: 3, num: 60 }] });
const demo = await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

test('goods that were paid reach the player and the screens, whether or not anybody waits for the order', async () => {
  const heard = new Promise((done) => Invoke.Event.once(EventKeyEnum.recharge_succ, done));
  const show = vi.spyOn(getItems, 'show').mockReturnValue();
  const before = Invoke.Bag.getPropertyCount(3);
  netPayHelper.pay(payId);
  expect(await heard).toBe(payId);
  expect(Invoke.Bag.getPropertyCount(3)).toBe(before + 60);
  expect(show.mock.calls[0][0].getItemList).toEqual([{ id: 3, num: 60 }]);
});

test('an offer whose goods came while the connection was lost is not made again', async () => {
  const heard = vi.fn();
  Invoke.Event.on(EventKeyEnum.recharge_succ, heard);
  const comeBack = () =>
    new Promise<void>((done) => void Invoke.Net.login({ uid: 'tester', gameId: 1 }, true, () => done()));
  const { userData } = demo.player('tester', 1).data;
  // A new day has forgotten what was bought on the last one.
  userData.payData = {};
  await comeBack();
  expect(heard).not.toHaveBeenCalled();
  Object.assign(userData, { payCount: Number(userData.payCount) + 1, payData: { '100-0': { [payId]: 7 } } });
  await comeBack();
  expect([heard.mock.calls.length, netPayHelper.getBuyNum(payId)]).toEqual([1, 7]);
});

test('a VIP level that the player has long had is not celebrated with a delivery', () => {
  const open = vi.spyOn(Invoke.Loader, 'loadPrefab').mockReturnValue();
  vi.spyOn(getItems, 'show').mockImplementation(({ cbClick }) => cbClick?.());
  netPayHelper.onRecharge({} as never);
  expect(open).not.toHaveBeenCalled();
  const { vip } = Invoke.userData.getVip();
  vi.spyOn(Invoke.userData, 'getVip').mockReturnValue({ vip: vip + 1 } as never);
  netPayHelper.onRecharge({} as never);
  netPayHelper.onRecharge({} as never);
  expect(open).toHaveBeenCalledTimes(1);
});

test('vouchers are only used when the player agrees', () => {
  const request = vi.spyOn(Invoke.Net, 'request').mockImplementation(() => {});
  const ask = vi.spyOn(Confirm, 'show').mockReturnValue(() => {});
  const owned = vi.spyOn(Invoke.Bag, 'getPropertyCount').mockReturnValue(2);
  netPayHelper.pay(payId);
  expect([ask.mock.calls.length, request.mock.calls.length]).toEqual([0, 1]);

  owned.mockReturnValue(3);
  netPayHelper.pay(payId);
  expect(request).toHaveBeenCalledTimes(1);
  expect(ask.mock.calls[0][0].itemInfo).toEqual({ id: 99999, num: 2.5 });
  ask.mock.calls[0][0].cbClickR!();
  expect(request).toHaveBeenCalledTimes(2);
});

test.each([
  [1, 30_000, 'game.payHandler.pay'],
  [2, 0, 'game.payHandler.thirdParyPay'],
  [3, 19_999, 'game.payHandler.pay'],
  [3, 20_000, 'game.payHandler.thirdParyPay'],
])('on iOS the server decides where to pay: status %i after %i cents', (status, payTotalAmount, expected) => {
  vi.spyOn(AppConst, 'PLATFORM_NAME', 'get').mockReturnValue('ios-vorla2');
  Invoke.userData.setUserInfo({ payCount: 3, payTotalAmount });
  const request = vi.spyOn(Invoke.Net, 'request').mockImplementation(((
    route: string,
    _: object,
    cb: (reply: object) => void,
  ) => {
    if (route.endsWith('checkPayLogic')) cb({ code: 200, result: { status } });
  }) as typeof Invoke.Net.request);
  netPayHelper.pay(payId);
  expect(request.mock.calls[1][0]).toBe(expected);
});
