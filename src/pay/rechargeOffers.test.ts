import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { netPayHelper } from './netPayHelper';
import { getRechargeGiftListByTableName, type OfferRow } from './rechargeOffers';

await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

const payId = (row: number): number => Invoke.Config.getRowAttr('rechargeDaily', 'id', row, 'pay')!;

/** The table's rows, with more cells in each. */
function offer(...more: Partial<OfferRow & { event_id: number; show: number }>[]): void {
  const [row] = Invoke.Config.getRowInfos('rechargeDaily');
  const rows = more.map((cells, i) => ({ ...row, id: i + 1, ...cells }));
  const { getRowInfos } = Invoke.Config;
  vi.spyOn(Invoke.Config, 'getRowInfos').mockImplementation(((table: string) =>
    table === 'rechargeDaily' ? rows : getRowInfos.call(Invoke.Config, table)) as never);
}
const listed = () => getRechargeGiftListByTableName('rechargeDaily').map(({ id }) => id);

test('purchases count within their day only', () => {
  const time = Invoke.userData.getServerTime();
  const { payData } = Invoke.userData.getUserInfo();
  payData!['102-0'] = { exchangeArr: [payId(2), payId(2), payId(3)], time };
  expect([payId(2), payId(3), payId(4)].map(netPayHelper.getBuyNum)).toEqual([2, 1, 0]);
  payData!['102-0'] = { exchangeArr: [payId(2), payId(3)], time: time - 86_400_000 };
  expect(netPayHelper.isFirstBuy(payId(2))).toBe(true);
  netPayHelper.paySuccUpdateRechargeData(payId(2));
  expect([payId(2), payId(3)].map(netPayHelper.getBuyNum)).toEqual([1, 0]);
});

test('one of the conditions that an offer sets has to be met', () => {
  offer(
    { vip_limit: 5, main_limit: [3, 10] },
    { vip_limit: 9, main_limit: [3, 10] },
    { vip_limit: 9, main_limit: [3, 11] },
    { level_bottom: 63 },
    { level_top: 61 },
    { pay: 1 },
    { show: 1 },
  );
  vi.spyOn(Invoke.MainLineManager, 'GetFinishChapterLev').mockReturnValue([3, 10]);
  expect(listed()).toEqual([1, 2]);
});

test('an offer ends when its last day begins', () => {
  offer({ open_time: [2024, 4, 20, 2024, 5, 1] });
  const end = Invoke.userData.getActivityTime([2024, 5, 1, 0, 0]);
  const now = vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(end - 1);
  expect(listed()).toEqual([1]);
  now.mockReturnValue(end);
  expect(listed()).toEqual([]);
});

test('an activity puts its own offers in the place of the usual ones', () => {
  offer({}, { event_id: 7 }, { event_id: 8 });
  expect(listed()).toEqual([1]);
  vi.spyOn(ActivityHelper, 'getEnableActivitysInfoByType').mockImplementation(((type: ActivityType) =>
    type === ActivityType.recharge_switch ? [{ dataList: { sum: 7 } }] : []) as never);
  expect(listed()).toEqual([2]);
});

test('offers that the player has not seen come first, until the list was closed', () => {
  const key = `rechargeDaily_${Invoke.userData.getUserInfo().userId}`;
  const isNew = () => ReminderProxy.getReminderCount(Red.rechargeNew);
  expect(isNew()).toBe(0);
  StorageEx.set(key, { 1: 1, 2: 1, 3: 1, 5: 1 });
  expect([listed(), isNew()]).toEqual([[4, 1, 2, 3, 5], 1]);
  netPayHelper.saveShowIds();
  expect([listed(), isNew()]).toEqual([[1, 2, 3, 4, 5], 0]);
});

test('a free pack calls until it was taken', async () => {
  const isFree = () => ReminderProxy.getReminderCount(Red.rechargeDaily);
  expect([isFree(), ReminderProxy.getReminderCount(Red.rechargeDaily, 2)]).toEqual([1, 0]);
  netPayHelper.pay(payId(1));
  await vi.waitFor(() => expect(isFree()).toBe(0));
});
