/*
 * Tests what the hunt's finds do, by tapping real screens against a demo player: how treasures
 * change prices, what a trader charges, and how a treasure is chosen. Each test first sets the
 * treasures it needs, then waits for the client to follow before it checks anything.
 */
import { changeHunt } from '@demo/hunt';
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { tap, touchInput } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { huntData } from './huntData';
import { huntRules } from './huntRules';
import { huntShopPrefab } from './huntShopPrefab';
import { huntTreasureHelper } from './huntTreasureHelper';
import { huntTreasurePrefab } from './huntTreasurePrefab';

const FOLDER = 'mainScene/prefabs/huntPrefab/';
const SHOP = `${FOLDER}huntShop/huntShopPrefab`;
const CHOICE = `${FOLDER}huntTreasure/huntTreasurePrefab`;
const REWARDS = `${FOLDER}hunTask/huntTaskGetItemsPrefab`;
/** Events of the first map. */
const [TRADER, TREASURE] = [3, 4];

const demo = await useDemo();
// Only Date is faked: real timers go on, so waitFor can still poll, while whatever depends on the
// weekday comes out the same on each run.
beforeAll(async () => {
  // A Tuesday.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-08T04:00:00Z') });
  await login();
});
beforeEach(() => stage(SHOP, CHOICE, REWARDS));

/**
 * The change is made on the demo's side and reaches the client later; without the wait a test
 * would still count with the old treasures.
 */
const own = async (treasureArr: number[]): Promise<void> => {
  changeHunt(demo.player('tester'), { treasureArr });
  await vi.waitFor(() => expect(huntData.getHuntInfo()!.treasureArr).toEqual(treasureArr));
};
const coins = () => Invoke.Bag.getPropertyCount(huntRules.coinId);

test('rates of treasures add up, each from the price itself', async () => {
  const [draft, flag, seal] = [8961, 8962, 8963];
  // Five units hunt, and the flag asks for more.
  await own([draft, draft, flag, seal]);
  // Both prices lose a fifth: 100 becomes 80 and 85 becomes 68.
  expect([huntTreasureHelper.callCostEffect(100), huntTreasureHelper.shopCostEffect(85)]).toEqual([80, 68]);
  changeHunt(demo.player('tester'), { heroMap: { 21403: { heroId: 21403 } } });
  // One more hero makes the flag count. It takes 10 from the full 100, hence 70; a tenth off the
  // reduced 80 would give 72.
  await vi.waitFor(() => expect(huntTreasureHelper.callCostEffect(100)).toBe(70));
  expect(huntTreasureHelper.recoveryBackLimitNum()).toBe(2);
});

test('a trader takes the price with the treasures, once for each trait, and renews the offers a few times', async () => {
  await own([8963]);
  const shop = (
    await open(SHOP, 'Canvas', (node) => node.getComponent(huntShopPrefab)!.setData({ mapId: 1, eventIncId: TRADER }))
  ).getComponent(huntShopPrefab)!;
  const list = shop.$ui._list.$ScrollViewE;
  await vi.waitFor(() => expect(list.getScrollviewDatas()).toHaveLength(5));
  run(0.1);

  const [before, cell] = [coins(), list.getNodeItemByIndex(0)!];
  // Taken from the cell itself, so the later check proves that the player pays just what was
  // shown.
  const price = Number(cell.findDescendant('_labNum')!.$Label.string);
  tap(cell.findDescendant('_btnBuy')!);
  await vi.waitFor(() => expect(list.getScrollviewDatas()).toHaveLength(4));
  run(0.3);
  // Another trait has just come there: a slow double click doesn't buy it.
  const { worldPosition } = list.getNodeItemByIndex(0)!.findDescendant('_btnBuy')!;
  touchInput.press(1, worldPosition);
  touchInput.release(1, worldPosition);
  // Two taps, yet one price paid and one trait bought.
  expect([coins(), huntData.getHuntInfo()!.buyBuffArr.length]).toEqual([before - price, 1]);

  // Waiting for the counter each time makes sure that a renewal has arrived before the next is
  // asked for.
  for (const left of ['[2/3]', '[1/3]', '[0/3]']) {
    tap(shop.$ui._btnRenew);
    await vi.waitFor(() => expect(shop.$ui._left.$Label.string).toBe(left));
  }
  // The three renewals cost 180 together, and the list is back at five offers. A second purchase
  // that arrived late would show here as missing coins.
  expect([coins(), list.getScrollviewDatas().length]).toEqual([before - price - 180, 5]);
});

test('one of the treasures that an event offers is the player’s, and the event is over', async () => {
  await own([]);
  const choice = await open(CHOICE, 'Canvas', (node) =>
    node.getComponent(huntTreasurePrefab)!.setData({ mapId: 1, eventIncId: TREASURE }),
  );
  const list = choice.getComponent(huntTreasurePrefab)!.$ui._list.$ScrollViewE;
  await vi.waitFor(() => expect(list.getScrollviewDatas()).toHaveLength(3));
  run(0.1);
  // The second offer is taken, so a choice that ignored the index and took the first would fail.
  const { treasureId } = list.getScrollviewDatas<{ treasureId: number }>()[1];
  tap(list.getNodeItemByIndex(1)!.findDescendant('_btnSelect')!);
  // Once the rewards are open the answer has come, so the checks below need no waiting.
  await opened(REWARDS);
  expect(choice.isValid).toBe(false);
  expect(huntData.getHuntInfo()!.treasureArr).toEqual([treasureId]);
  expect(huntData.getEventInfo(1, TREASURE)!.bFinished).toBe(true);
});
