import { FESTIVAL_COIN } from '@demo/features/activities/festival/coins';
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { MINUTE } from '@/core/TimeTool';
import { type Node, tap } from '@/engine';
import { hangupHelper } from '@/mainline/city/hangupHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { workshop } from './workshop';
import { workshopAddHero } from './workshopAddHero';
import { workshopHelper } from './workshopHelper';

const FOLDER = 'mainScene/prefabs/workshop/';
const [EXP, GOLD] = [1, 2];

const demo = await useDemo();
const player = demo.player('tester', 1);

beforeAll(async () => {
  await login();
  const screens = [
    'workshop',
    'workShopGetItems',
    'workshopFacilities',
    'workshopAddHero',
    'workshopHeroAddStar',
    'workshopUpgradeSucc',
  ];
  await stage(...screens.map((name) => FOLDER + name));
});

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];

test('what has gathered is collected once, and shown with the way back', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const screen = await open(`${FOLDER}workshop`);
  await vi.waitFor(() => expect(nodeOf(screen, '_scrollview').$ScrollViewE.getScrollviewDatas()).not.toEqual([]));
  const [before, coins] = [player.count(GOLD), player.count(FESTIVAL_COIN)];
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0);
  tap(nodeOf(screen, '_btnReceive'));
  const result = await opened(`${FOLDER}workShopGetItems`);
  luck.mockRestore();
  expect([screen.isValid, player.count(GOLD) > before]).toEqual([false, true]);
  // What the event adds is announced without a number, and may come with each hour.
  const left = hangupHelper.hangupRewardList();
  expect([hangupHelper.isWorthOpening(), left]).toEqual([
    false,
    [{ id: FESTIVAL_COIN, num: 0, isHangUpActivity: true }],
  ]);
  expect(player.count(FESTIVAL_COIN)).toBeGreaterThan(coins);
  // The free speed-up waits behind the city's chest, which is closed now.
  expect([Red.Workshop, Red.WorkshopFreeSpeedUp].map((red) => ReminderProxy.getReminderCount(red))).toEqual([0, 1]);

  tap(nodeOf(result, '_btnWorkshop'));
  const again = await opened(`${FOLDER}workshop`);
  tap(nodeOf(again, '_btnReceive'));
  expect(toast).toHaveBeenCalledWith('5_workShopGetTime');
  again.destroy();
  toast.mockRestore();
});

test('the best units are sent to a facility in one touch, and the player hears what that brings', async () => {
  const screen = await open(`${FOLDER}workshopFacilities`);
  run(0.5);
  const slots = () => nodeOf(screen, '_scrollviewHeros').$ScrollViewE.getScrollviewDatas<{ hero: object | null }>();
  expect(slots().filter(({ hero }) => hero)).toHaveLength(1);
  tap(nodeOf(screen, '_btnQuickAddHero'));
  const news = await opened(`${FOLDER}workshopHeroAddStar`);
  expect(slots().filter(({ hero }) => hero)).toHaveLength(4);
  news.destroy();
  screen.destroy();
});

test('who is sent to another facility meanwhile can no longer be chosen', async () => {
  const picker = await open(`${FOLDER}workshopAddHero`, 'Canvas', (node) =>
    node.getComponent(workshopAddHero)!.setFacilitiesId(1),
  );
  const rows = <T>(list: string) => nodeOf(picker, list).$ScrollViewE.getScrollviewDatas<T>();
  const chosen = () => rows<{ hero: { heroId: number } | null }>('_scrollviewSlots').map(({ hero }) => hero?.heroId);
  const offered = () => rows<{ heroId: number }>('_scrollview').map(({ heroId }) => heroId);
  const id = chosen()[0]!;
  expect(offered()).toContain(id);
  workshopHelper.dispatchHero({ id: 2, heroIds: [{ id, pos: 1 }] }, () => {});
  await vi.waitFor(() => expect([...chosen(), ...offered()]).not.toContain(id));
  picker.destroy();
});

test('what has gathered follows the level while the chest is open', async () => {
  const hours = 3 * 3_600_000;
  player.changeUser({ workShopData: { receiveTime: Date.now() - hours } });
  const screen = await open(`${FOLDER}workshop`);
  const gold = () =>
    nodeOf(screen, '_scrollview')
      .$ScrollViewE.getScrollviewDatas<ItemAmount>()
      .find(({ id }) => id === GOLD)?.num ?? 0;
  await vi.waitFor(() => expect(gold()).toBeGreaterThan(0));
  const before = gold();
  player.gain([{ id: 1011, num: 10_000 }]);
  workshopHelper.upGrade(() => {});
  await vi.waitFor(() => expect(gold()).toBeGreaterThan(before));
  screen.destroy();
});

test('what can be collected shows as soon as a period is over', async () => {
  player.changeUser({ workShopData: { receiveTime: Date.now() } });
  const screen = await open(`${FOLDER}workshop`);
  const isEmpty = () => nodeOf(screen, '_labEmpty').active;
  await vi.waitFor(() => expect(isEmpty()).toBe(true));
  run(1.1);
  player.data.userData.workShopData.receiveTime -= 10 * MINUTE;
  const periods = vi.spyOn(workshopHelper, 'getCumulativeResourcesCount').mockReturnValue(1);
  run(1.1);
  await vi.waitFor(() => expect(isEmpty()).toBe(false));
  periods.mockRestore();
  screen.destroy();
});

test('a level is promised once collecting brings it, which counts whole ten minutes', async () => {
  const screen = await open(`${FOLDER}workshop`);
  const speed = workshopHelper.getResourcesSpeedList().find(({ id }) => id === EXP)!.num;
  const needed = vi.spyOn(Invoke.userData, 'getUpLevelNeedExp').mockReturnValue(15 * speed);
  const isPromised = (minutes: number): boolean => {
    screen.getComponent(workshop)!.updateLvUpTime(minutes * MINUTE);
    return nodeOf(screen, '_lab_lv_up_enable').active;
  };
  expect([19, 20].map(isPromised)).toEqual([false, true]);
  needed.mockRestore();
  screen.destroy();
});
