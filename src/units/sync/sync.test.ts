/*
 * Plays through the hero sync screens against the demo server: tests tap real nodes, then check
 * the store, the bag or the texts. Changes are made either by the interface or directly on the
 * demo player, and then need a moment to reach the client. The tests share one login and one
 * player, so slots and levels changed by one test are still there for those after it.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { isEnableHeroLevelUp, isEnableHeroStepUp } from '../growth/growthChecks';
import { obstacleOf } from '../level/levelRules';
import { syncTargetSelect } from './slots/syncTargetSelect';

const FOLDER = 'mainScene/prefabs/syncDataPrefab/';
const PREFABS = ['syncDataPrefab', 'syncUpgrade', 'syncBreachLevel', 'syncLink', 'syncLinkReward', 'syncUnlock'];
const POPUPS = ['syncTargetSelect', 'syncTargetDel', 'syncCleanCD', 'syncLinkHeros', 'syncLinkUpMax'];
const [DATA, KEY, DIAMOND] = [1511, 1512, 3];

const demo = await useDemo({ log: () => {} });
const player = demo.player('tester', 1);
/**
 * Finds a named node of a screen through the Diza component on its root.
 */
const ui = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const popup = (name: string): Promise<Node> => opened(FOLDER + name);
/**
 * Sets the count of an item to `num`, rather than adding to it.
 */
const own = (id: number, num: number): void => {
  player.changeBag({ propMap: { [id]: { id, idAlias: String(id), num } } });
};
/**
 * Gives a change made on the demo player time to arrive at the client.
 */
const told = (): Promise<void> => new Promise((done) => setTimeout(done, 50));
const openScreen = async (): Promise<Node> => {
  const screen = await open(`${FOLDER}syncDataPrefab`, 'TopFullScreen');
  await told();
  run(0.1);
  return screen;
};
/**
 * Positions start at 1 and list indexes at 0, so slot 1 is item 0.
 */
const slotAt = (screen: Node, pos: number): Node =>
  ui(ui(screen, '_target'), '_slots').$ScrollViewE.getNodeItemByIndex(pos - 1)!;

beforeAll(() => login());
beforeEach(async () => {
  // Without keys the slot panel does not open the unlock popup by itself, which would get in the
  // way of tests about other things.
  own(KEY, 0);
  own(DATA, 5000);
  await stage(...[...PREFABS, ...POPUPS].map((name) => FOLDER + name));
});

test('link rewards are claimed by opening the screen, once', async () => {
  await vi.waitFor(() => expect(ReminderProxy.getReminderCount(Red.SyncDataLinkReward)).toBe(1));
  await openScreen();
  const rewards = ui(await popup('syncLinkReward'), '_list').$ScrollViewE.getScrollviewDatas<{ id: number }>();
  expect(rewards).toContainEqual({ heroId: '20405', maxStar: 8, id: DATA, num: 50 });
  expect(ReminderProxy.getReminderCount(Red.SyncDataLinkReward)).toBe(0);
  // A fresh stage without the earlier popup; anything found after the second opening would have
  // been opened by it.
  await stage(...PREFABS.map((name) => FOLDER + name));
  await openScreen();
  expect(Invoke.Loader.findPrefabNode(`${FOLDER}syncLinkReward`)).toBeFalsy();
});

test('a unit takes a slot, fights at the shared level and leaves it again; the slot then cools down', async () => {
  const screen = await openScreen();
  const unit = () => Invoke.heroData.getDataByIdAlias('h_8')!;
  // Runs for longer than the 0.2 seconds of the slide, so the panel is at rest before a slot is
  // tapped.
  const openPanel = () => {
    tap(ui(ui(screen, '_target'), '_btnArrow'));
    run(0.3);
  };
  openPanel();
  tap(slotAt(screen, 1));
  const choice = await popup('syncTargetSelect');
  const list = ui(choice, '_list').$ScrollViewE;
  // It would take levels from the strongest, but none from those at the shared one.
  const offered = list.getScrollviewDatas<{ idAlias: string }>().map(({ idAlias }) => idAlias);
  expect(['h_1', 'h_4', 'h_8'].filter((key) => offered.includes(key))).toEqual(['h_4', 'h_8']);
  // The cells follow the order of the data, so an index in `offered` is also the index of the
  // cell.
  tap(list.getNodeItemByIndex(offered.indexOf('h_8'))!);
  tap(ui(choice, '_btnOk'));
  // The popup destroys itself only in the success callback, so its end shows that the unit is in
  // the slot.
  await vi.waitFor(() => expect(choice.isValid).toBe(false));
  // While in a slot, a unit can't be raised on its own, and the level rules name sync as the
  // obstacle.
  expect([isEnableHeroLevelUp('h_8'), isEnableHeroStepUp('h_8'), obstacleOf(unit())]).toEqual([false, false, 'sync']);
  // The unit's own level stays at 40; the shared one is kept beside it.
  expect(unit()).toMatchObject({ level: 40, syncLevel: 100, syncHeroSteps: 4 });

  // A touch beside the panel folds it.
  tap(ui(ui(screen, '_upgrade').getChildByName('syncUpgrade')!.children[0], '_btnUp'));
  run(0.3);
  // The unit follows the shared level from 100 to 101 without a request of its own.
  await vi.waitFor(() => expect(unit().syncLevel).toBe(101));

  openPanel();
  tap(slotAt(screen, 1));
  tap(ui(await popup('syncTargetDel'), '_btnOk'));
  // Out of the slot the borrowed level is gone, and 0 stands for none.
  await vi.waitFor(() => expect(unit().syncLevel).toBe(0));
  run(0.1);
  // The same slot now leads to another popup, as it is empty but still closed.
  tap(slotAt(screen, 1));
  const wait = await popup('syncCleanCD');
  const diamonds = player.count(DIAMOND);
  tap(ui(wait, '_btnOk'));
  await vi.waitFor(() => expect(wait.isValid).toBe(false));
  expect(player.count(DIAMOND)).toBe(diamonds - 30);
});

test('cloud sync says when it opens, and lets nobody in before', async () => {
  // Makes the feature count as locked whatever the player's level, so that the tap gives the
  // message.
  const unlocked = vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(false);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  tap(ui(await openScreen(), '_btnCloud'));
  expect(toast).toHaveBeenLastCalledWith('unlock_tip_level', ['20']);
  unlocked.mockRestore();
  toast.mockRestore();
});

test('who can open the next slot is asked at once; without its price diamonds do', async () => {
  // Exactly the price of one slot: the first purchase uses up the keys, so the second has to fall
  // back on diamonds.
  own(KEY, 3);
  await told();
  await openScreen();
  // Nothing opens this popup in the test; the slot panel does so on start, because the keys
  // suffice.
  tap(ui(await popup('syncUnlock'), '_btnOk'));
  await vi.waitFor(() => expect(Invoke.syncData.getUnlockMaxId()).toBe(7));
  expect(player.count(KEY)).toBe(0);
  const diamonds = player.count(DIAMOND);
  // Opened by hand this time, since without keys the panel no longer asks.
  tap(ui(await open(`${FOLDER}syncUnlock`), '_btnOk'));
  await vi.waitFor(() => expect(Invoke.syncData.getUnlockMaxId()).toBe(8));
  expect(player.count(DIAMOND)).toBe(diamonds - 800);
});

test('until the breach the strongest units make the shared level and take no slot', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow');
  // Puts the player back before the breach, where the shared level comes from the strongest units.
  player.changeUser({ heroSyncData: { breachLevel: 0, syncMaxHeroList: [] } });
  await told();
  const screen = await openScreen();
  await vi.waitFor(() => expect(Invoke.syncData.getSyncMinLevel()).toBe(100));
  tap(ui(screen, '_linkLock'));
  expect(toast).toHaveBeenLastCalledWith('sync_link_limit');
  // Opened directly with its position, so the test does not depend on the state of slot 1.
  const choice = await open(`${FOLDER}syncTargetSelect`, 'Canvas', (node) =>
    node.getComponent(syncTargetSelect)!.setData({ pos: 1 }),
  );
  const units = ui(choice, '_list').$ScrollViewE.getScrollviewDatas<{ idAlias: string }>();
  // h_1 is one of the units that make the shared level, so it must not be among the candidates.
  expect(units.map(({ idAlias }) => idAlias)).not.toContain('h_1');
  choice.destroy();
  toast.mockRestore();
});

test('past the last level of the link more can be bought, each for the same gain', async () => {
  // Returns to after the breach, which the test before had undone. Link level 20 and one extra
  // level make the 21 expected below.
  player.changeUser({ heroSyncData: { breachLevel: 1, syncLevel: 20, bonusMaxLevel: 1 } });
  await told();
  const shop = await open(`${FOLDER}syncLinkUpMax`);
  const text = (name: string) => ui(shop, name).$Label.string;
  expect([text('_labLevel'), text('_lab_atk_per'), text('_more_atk_per')]).toEqual(['Lv 21', '+1.15%', '[+1.15%]']);
  tap(ui(shop, '_btnBuy'));
  // Two levels at 1.15% each.
  await vi.waitFor(() => expect(text('_lab_atk_per')).toBe('+2.3%'));
  // With none of the item left the price can't be paid, so the next tap ends in a message instead
  // of a request.
  own(DATA, 0);
  await told();
  const toast = vi.spyOn(TooltipText, 'i18nShow');
  tap(ui(shop, '_btnBuy'));
  expect(toast).toHaveBeenLastCalledWith('3_common6');
});

test('a unit is offered its link reward once, however many copies the player has', async () => {
  // Two copies of one unit, which the gallery has to merge into a single entry by id.
  player.gain([{ id: 24401, num: 2 }]);
  await told();
  const gallery = await open(`${FOLDER}syncLinkHeros`);
  const units = ui(gallery, '_list').$ScrollViewE.getScrollviewDatas<{ heroId: number }>();
  expect(units.filter(({ heroId }) => heroId === 24401)).toHaveLength(1);
});
