import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { netPayHelper } from '@/pay/netPayHelper';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { limitTimeGiftBuy } from './limitTimeGiftBuy';
import { limitTimeGiftConfig1 } from './limitTimeGiftConfig1';
import { limitTimeGiftHelper } from './limitTimeGiftHelper';

await useDemo();
beforeAll(() => login());
beforeEach(() => StorageEx.removeAll());

const activityOf = (type: ActivityType) => ActivityHelper.getActivityInfoByType(type)!;

function dots(type: ActivityType, state: object): [today: number, afterwards: number] {
  const { activityId } = activityOf(type);
  Invoke.userData.getUserInfo().activityData![`${type}-${activityId}`] = state;
  const today = limitTimeGiftHelper.limitTimeGiftRed(activityId);
  ActivityHelper.saveLastOpenTime(activityId);
  return [today, limitTimeGiftHelper.limitTimeGiftRed(activityId)];
}

/** The first of the sample's five packs is free. */
test.each([
  ['nothing was bought', [], [1, 1]],
  ['the free one was taken', [1], [1, 0]],
  ['as many purchases as packs', [1, 2, 2, 3, 3], [0, 0]],
])('a list of packs calls for free ones, and once a day for the others: %s', (_, exchangeArr, expected) => {
  expect(dots(ActivityType.limitTimeGift, { exchangeArr })).toEqual(expected);
});

test('packs from a table call until all are sold out', () => {
  const { activityId } = activityOf(ActivityType.limitTimeGift1);
  const packs = limitTimeGiftHelper.getPacks(activityId);
  const bought = (count: number) =>
    Object.fromEntries(packs.slice(0, count).map(({ payId, purchaseLimit }) => [payId, purchaseLimit]));
  expect(dots(ActivityType.limitTimeGift1, { buyLimit: {} })).toEqual([1, 1]);
  StorageEx.removeAll();
  expect(dots(ActivityType.limitTimeGift1, { buyLimit: bought(4) })).toEqual([1, 0]);
  StorageEx.removeAll();
  expect(dots(ActivityType.limitTimeGift1, { buyLimit: bought(5) })).toEqual([0, 0]);
});

test('a pack that costs an item is bought in its dialog, which the list then follows', async () => {
  const LIST = 'mainScene/prefabs/ActivityPrefab/limitTimeGiftConfig/limitTimeGiftConfig1';
  const DIALOG = 'mainScene/prefabs/ActivityPrefab/limitTimeGift/limitTimeGiftBuy';
  await stage(LIST, DIALOG, 'public/prefabs/getItems');
  const { activityId, type } = activityOf(ActivityType.limitTimeGift1);
  Invoke.userData.getUserInfo().activityData![`${type}-${activityId}`] = { buyLimit: {} };
  const packs = limitTimeGiftHelper.getPacks(activityId);
  const panel = await open(LIST, 'Canvas', (node) =>
    node.getComponent(limitTimeGiftConfig1)!.setActivityId(activityId, packs),
  );
  run(0.1);
  const card = () => panel.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(1)!;
  tap(card());
  const dialog = await opened(DIALOG);
  const diamonds = Invoke.Bag.getPropertyCount(3);
  tap(dialog.findDescendant('_oneBg')!);
  await opened('public/prefabs/getItems');
  expect([dialog.isValid, Invoke.Bag.getPropertyCount(3)]).toEqual([false, diamonds - 180]);
  expect(limitTimeGiftHelper.getLeft(activityId, packs[1])).toBe(2);
});

test('a pack is no longer paid for once its event is over', async () => {
  const DIALOG = 'mainScene/prefabs/ActivityPrefab/limitTimeGift/limitTimeGiftBuy';
  await stage(DIALOG);
  const activity = activityOf(ActivityType.limitTimeGift);
  const { payId, item } = limitTimeGiftHelper.getPacks(activity.activityId)[2];
  const offer = { payId, price: 600, itemList: item, addVipExp: 0, levelNum: 1, activityId: activity.activityId };
  const dialog = await open(DIALOG, 'Canvas', (node) => node.getComponent(limitTimeGiftBuy)!.setData(offer));
  run(0.1);
  const pay = vi.spyOn(netPayHelper, 'pay').mockReturnValue();
  const paid = (endTime?: number[]) => {
    vi.spyOn(ActivityHelper, 'getActivityInfoById').mockReturnValue(endTime && { ...activity, endTime });
    tap(dialog.findDescendant('_btn_big')!);
    return pay.mock.calls.length;
  };
  expect([paid(), paid([2020, 1, 1, 12, 0]), paid([2050, 1, 1, 0, 0])]).toEqual([0, 0, 1]);
  vi.restoreAllMocks();
});
