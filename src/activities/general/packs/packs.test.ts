/*
 * Buys packs through the real list and dialog with the demo behind them, and checks the order of
 * the rows, the reminder count and the diamonds spent. The steps build on each other: the free
 * pack goes first, and its move to the end decides which pack the second purchase takes.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { DIAMOND } from '@/core/currency';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import type { ActivityGiftRow } from '@/pay/activityPacks';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { decipherActivityGiftListPrefab } from './decipherActivityGiftListPrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';
const LIST = `${FOLDER}decipherActivity/decipherActivityGiftListPrefab`;
const DIALOG = `${FOLDER}farSail/farSailBuyPrefab`;
const REWARDS = 'public/prefabs/getItems';

await useDemo();
beforeAll(() => login());

test('packs of a draw pool are bought for an item; the free one calls until it is taken, and then comes last', async () => {
  await stage(LIST, DIALOG, REWARDS);
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.limitBuild)!;
  const list = await open(LIST, 'Canvas', (node) =>
    node.getComponent(decipherActivityGiftListPrefab)!.setData(activityId),
  );
  run(0.1);
  const packs = list.findDescendant('_scrollview')!.$ScrollViewE;
  const orders = () => packs.getScrollviewDatas<ActivityGiftRow>().map(({ order }) => order);
  const calls = () => ReminderProxy.getReminderCount(Red.buildLimitGift, activityId);
  // Buys the row at an index and gives back the price that the dialog showed. The price is read
  // before the tap, because the dialog is gone once the purchase is done.
  const buy = async (index: number): Promise<string> => {
    tap(packs.getNodeItemByIndex(index)!.findDescendant('_btnBuy')!);
    const dialog = await opened(DIALOG);
    run(0.1);
    const price = dialog.findDescendant('_btnBuy')!.findDescendant('_labCost')!.$Label.string;
    tap(dialog.findDescendant('_btnBuy')!);
    (await opened(REWARDS)).destroy();
    // The dialog closes by itself some time after the rewards appear. Waiting for that lets the
    // next purchase start without the old dialog.
    await vi.waitUntil(() => !dialog.isValid);
    run(0.1);
    return price;
  };
  expect([orders(), calls()]).toEqual([[1, 2, 3, 4], 1]);
  expect(await buy(0)).toBe('免费');
  // Pack 1 is sold out and stands last, so index 0 now means pack 2, which the next purchase
  // takes.
  expect([orders(), calls()]).toEqual([[2, 3, 4, 1], 0]);
  const diamonds = Invoke.Bag.getPropertyCount(DIAMOND);
  await buy(0);
  // The count before less the count after is what pack 2 costs.
  expect(diamonds - Invoke.Bag.getPropertyCount(DIAMOND)).toBe(240);
});
