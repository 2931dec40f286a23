import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { SailShop } from '@/activities/general/packs/sailShop';
import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { chestRewards } from '@/tasks/chestRewards';
import { login, push } from '@/testing/login';
import { open, opened, run, stage, tapOn } from '@/testing/stage';
import { ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { farSailHelper } from './farSailHelper';
import { farSailPrefab } from './farSailPrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/farSail/';
const [SCREEN, TIMES, EXCHANGE, BUY] = [
  'farSailPrefab',
  'farSailTimesPrefab',
  'farSailExchangeListPrefab',
  'farSailBuyPrefab',
].map((name) => FOLDER + name) as [string, string, string, string];
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
beforeAll(() => login());

test('sails bring marks and rewards for their number, and the marks open the exchange', async () => {
  await stage(SCREEN, TIMES, EXCHANGE, BUY, REWARDS);
  const { activityId } = farSailHelper.getActivity()!;
  const bait = farSailHelper.getConfig(activityId).draw_cost[0].id;
  expect(chestRewards(193).filter(({ id }) => id === bait)).toEqual([{ id: bait, num: 3 }]);

  const screen = await open(SCREEN, 'TopFullScreen');
  const { $ui } = screen.getComponent(farSailPrefab)!;
  const before = Invoke.Bag.getPropertyCount(bait);
  const state = () => farSailHelper.getState(activityId);
  tap($ui._sail10);
  tap($ui._sail10);
  await vi.waitUntil(() => state().drawNum);
  (await opened(REWARDS)).destroy();
  expect(before - Invoke.Bag.getPropertyCount(bait)).toBe(10);
  await vi.waitUntil(() => $ui._ownRank.$Label.string !== '-');

  const claimable = (): number => ReminderProxy.getReminderCount(Red.SAILTASK, activityId);
  expect(claimable()).toBe(1);
  tap($ui._btnTimes);
  const times = await opened(TIMES);
  const rows = times.getChildByName('_box')!.getChildByName('_scrollview')!.$ScrollViewE;
  for (let i = 0; i < 2; i++) {
    tap(rows.getNodeItemByIndex(0)!.getChildByName('_btnReceive')!);
    (await opened(REWARDS)).destroy();
    run(0.1);
  }
  expect(claimable()).toBe(0);
  times.destroy();

  tap($ui._btnExchange);
  const box = (await opened(EXCHANGE)).getChildByName('_box')!;
  const good = (): Node =>
    box.getChildByName('_scrollview')!.$ScrollViewE.getNodeItemByIndex(0)!.getChildByName('_img_price')!;
  tap(good());
  const purchase = await opened(BUY);
  tap(purchase.getChildByName('_box')!.getChildByName('_btnBuy')!);
  (await opened(REWARDS)).destroy();
  const [first] = farSailHelper.getSailExchangeConfig(activityId);
  expect(farSailHelper.getLeft(activityId, SailShop.exchange, first)).toBe(first.maxExchange - 1);

  const toast = vi.spyOn(TooltipText, 'i18nShow');
  tap(box.getChildByName('_tabs')!.$ScrollViewE.getNodeItemByIndex(1)!);
  run(0.1);
  tap(good());
  expect(toast).toHaveBeenLastCalledWith('4_SPACE11');

  const { order } = farSailHelper.getSailNumConfig(activityId).find((row) => row.round === 2 && row.receive_type)!;
  expect($ui._next.active).toBe(true);
  const activityData = {
    [`${ActivityType.farSail}-${activityId}`]: { taskMap: { [order]: { num: 150, bReceive: true } } },
  };
  await push(demo.player('tester', 1), 'on_user_change', { activityData });
  expect($ui._next.active).toBe(false);
  Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
});

test('the next hundred sails don’t begin under a finger that taps on at what the last have brought', async () => {
  await stage(SCREEN, REWARDS);
  const sail = vi.spyOn(farSailPrefab.prototype, '_onSail100TouchEnd').mockReturnValue();
  const screen = await open(SCREEN, 'TopFullScreen');
  getItems.show({ getItemList: [{ id: 2, num: 1 }] });
  await opened(REWARDS);
  expect(tapOn(screen.findDescendant('_sail100')!, sail)).toEqual([0, 0, 1]);
});
