/*
 * Tests the exchange from two sides: a purchase made by touch through the panel, the dialog and
 * the rewards screen, and the red dot computed by the helper alone. The first test relies on the
 * goods of the demo data. The cases of the second put a single good of their own in their place,
 * so they have to come after it.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { UnlockManager } from '@/player/UnlockManager';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { limitTimeExchange } from './limitTimeExchange';
import { type ExchangeGood, limitTimeExchangeHelper } from './limitTimeExchangeHelper';

const PANEL = 'mainScene/prefabs/ActivityPrefab/limitTimeExchange/limitTimeExchange';
const DIALOG = 'mainScene/prefabs/ActivityPrefab/activityBuyPrefab';
const REWARDS = 'public/prefabs/getItems';
const KEY = 1105;
const LOCKED = 1204;

await useDemo();
beforeAll(() => login());
beforeEach(() => StorageEx.removeAll());

const activity = () => ActivityHelper.getActivityInfoByType(ActivityType.exchangeActivity)!;

test('as many of a good are exchanged as the player picks, and what the player cannot have is explained', async () => {
  await stage(PANEL, DIALOG, REWARDS);
  const { activityId } = activity();
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(limitTimeExchange)!.setActivityId(activityId));
  run(0.1);
  const touch = (index: number): void => {
    const card = panel.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(index)!;
    // The touch goes to the price, the part of the card that starts an exchange.
    tap(card.getChildByName('_img_price')!);
  };
  // Counted before the purchase, since the test compares only the difference.
  const keys = Invoke.Bag.getPropertyCount(KEY);
  touch(1);
  const dialog = await opened(DIALOG);
  // One touch of plus raises the amount from one to two.
  tap(dialog.findDescendant('_btnPlus')!);
  tap(dialog.findDescendant('_btnBuy')!);
  (await opened(REWARDS)).destroy();
  run(0.1);
  const [, good] = limitTimeExchangeHelper.getGoods(activityId);
  // Two pieces at 2 keys each make the 4 that are gone; the dialog has closed by itself.
  expect([dialog.isValid, Invoke.Bag.getPropertyCount(KEY)]).toEqual([false, keys - 4]);
  expect(limitTimeExchangeHelper.getTaken(activityId, good)).toBe(2);

  const toast = vi.spyOn(TooltipText, 'i18nShow');
  // The third good is already used up in the demo data, so the card answers with this text instead
  // of opening the dialog.
  touch(2);
  expect(toast).toHaveBeenCalledWith('1_activity_100011');
});

// Each pair holds the dot before and after the activity was looked at. A free good keeps its dot
// at 1, while a dear one drops from 1 to 0. Dear starts at 2,500, so 2,000 never calls. The player
// must own more than the price: 3,000 leaves something over, 5,320 does not.
test.each([
  ['a free good', { num: 0 }, 0, [1, 1]],
  ['a free good that was taken', { num: 0 }, 1, [0, 0]],
  ['a dear one that leaves something', { num: 3_000 }, 0, [1, 0]],
  ['a dear one that takes all', { num: 5_320 }, 0, [0, 0]],
  ['a cheap one', { num: 2_000 }, 0, [0, 0]],
  ['one of a feature that is locked', { num: 0, system_unlock: LOCKED }, 0, [0, 0]],
])('the red dot today and after a look at it: %s', (_, { num, ...more }, taken, expected) => {
  const { activityId, type, dataList } = activity();
  const good: ExchangeGood = { id: 1, item: [], costItem: [{ id: 5, num }], maxExchange: 1, ...more };
  // Replaces the goods in the activity's own data, which is where getGoods reads them.
  Object.assign(dataList, { exchange: [good] });
  // The state is stored under type and activity id, and exchangeMap counts by the id of the good,
  // here 1.
  Invoke.userData.setUserInfo({ activityData: { [`${type}-${activityId}`]: { exchangeMap: { 1: taken } } } });
  // Everything but LOCKED is open, so that case fails only because getGoods drops the good,
  // although it is free.
  vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockImplementation((id) => id !== LOCKED);
  const today = limitTimeExchangeHelper.limitTimeExchangeRed(activityId);
  // From here on isTodayNotOpen is false, which silences dear goods but not free ones.
  ActivityHelper.saveLastOpenTime(activityId);
  expect([today, limitTimeExchangeHelper.limitTimeExchangeRed(activityId)]).toEqual(expected);
});
