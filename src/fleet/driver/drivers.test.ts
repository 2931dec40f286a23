/*
 * Plays the life of a driver through the screens with a demo player: mounting, dropping,
 * levelling, learning, reminders and changing. The player is made and logged in once, so what one
 * test changes in him can reach the next; before each test the two item counts are set again and
 * the prefabs are staged. Taps start the requests, and the tests wait for the data to change
 * before they look at the nodes.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';

const FOLDER = 'mainScene/prefabs/pilotPrefab/';
const PREFABS = ['pilotItemPrefab', 'pilotPrefab', 'pilotDetailPrefab', 'pilotStudyAndUpgrade', 'pilotUpgradePrefab'];
const [MANUAL, NOTES] = [7051, 7052];
const LIN = 'dr_7001';

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
/**
 * Sets both counts, whatever earlier tests have used up, instead of adding to them.
 */
const own = (manuals: number, notes: number): Promise<void> => {
  const item = (id: number, num: number) => ({ [id]: { id, idAlias: String(id), num } });
  player.changeBag({ propMap: { ...item(MANUAL, manuals), ...item(NOTES, notes) } });
  return push(player, 'test', {});
};
const driver = () => Invoke.driverData.getDataByIdAlias(LIN)!;
const driverOn = (unit: string) => Invoke.heroData.getDataByIdAlias(unit)!.driverIdAlias;

beforeAll(() => login());
beforeEach(async () => {
  await own(500, 5);
  await stage(...PREFABS.map((name) => FOLDER + name));
});

/**
 * The unit's record is read when the slot opens, so call this after the changes that the slot
 * should show.
 */
const slotOf = (unit: string): Promise<Node> =>
  open(`${FOLDER}pilotItemPrefab`, 'Canvas', (node) =>
    node
      .getComponent<{ setData(unit: unknown): void } & Diza>('pilotItemPrefab')!
      .setData(Invoke.heroData.getDataByIdAlias(unit)),
  );

it('a unit gets a driver from the list, and gives him back', async () => {
  tap(await slotOf('h_1'));
  const list = await opened(`${FOLDER}pilotPrefab`);
  tap(nodeOf(list, '_scrollview').$ScrollViewE.getNodeItemByIndex(0)!);
  const detail = await opened(`${FOLDER}pilotDetailPrefab`);
  tap(nodeOf(detail, '_btnDress'));
  await vi.waitUntil(() => driverOn('h_1') === LIN);
  run(0.1);
  // The detail stays open: `PILOTBAGSELECT` makes it draw itself again, and the mounted driver now
  // gets the drop button in place of the dress button.
  expect([nodeOf(detail, '_btnDress').active, nodeOf(detail, '_btnDrop').active]).toEqual([false, true]);
  tap(nodeOf(detail, '_btnDrop'));
  await vi.waitUntil(() => driverOn('h_1') === '');
  // The link is kept on both sides, so the driver must be freed as well as the unit.
  expect(driver().heroIdAlias).toBe('');
});

it('nobody is offered to units of few stars', async () => {
  const slot = await slotOf('h_10');
  expect([nodeOf(slot, '_img_lock').active, nodeOf(slot, '_img_add').active]).toEqual([true, false]);
  expect(['h_10', 'h_1'].map((unit) => ReminderProxy.getReminderCount(Red.PILOTDRESS, unit))).toEqual([0, 1]);
});

it('the way to a free driver is marked for every unit that can carry him, but for none that is lent', () => {
  // It has the stars of h_6, so h_50 can be left out only because it is lent.
  const hero = { ...Invoke.heroData.getDataByIdAlias('h_6')!, idAlias: 'h_50' };
  const endTime = Invoke.userData.getServerTime() + 60_000;
  Invoke.userData.setUserInfo({ rentHeroData: { h_50: { hero, endTime, battles: {} } } }, false);
  const isMarked = (unit: string) => ReminderProxy.getReminderCount(Red.AddDriverByMainHeroIdAlias, unit) > 0;
  expect(['h_1', 'h_6', 'h_10', 'h_50'].map(isMarked)).toEqual([true, true, false, false]);
});

it('a driver rises to the top, learns there, and keeps what the player likes', async () => {
  const develop = await open(`${FOLDER}pilotStudyAndUpgrade`, 'TopFullScreen', (node) =>
    node
      .getComponent<{ setData(driver: object): void } & Diza>('pilotStudyAndUpgrade')!
      .setData({ id: 7001, idAlias: LIN, heroIdAlias: null }),
  );
  const reds = () => [Red.PILOTUPGRADE, Red.PILOTSTUDY].map((red) => ReminderProxy.getReminderCount(red, { id: 7001 }));
  expect(reds()).toEqual([1, 0]);
  // Each try runs the stage a little further, until the button is there under its root.
  const button = (root: string, name: string): Promise<Node> =>
    vi.waitUntil(() => {
      run(0.05);
      return nodeOf(develop, root).findDescendant(name);
    });
  // One tap is for one level; the wait keeps the second tap from coming before the first is
  // answered.
  for (const level of [4, 5]) {
    tap(await button('_rootUpgrade', '_btnUp'));
    await vi.waitUntil(() => driver().level === level);
  }
  (await opened(`${FOLDER}pilotUpgradeMaxPrefab`)).destroy();
  // At the top the reminders change places: no upgrade is left, but a study is possible.
  expect([reds(), nodeOf(develop, '_btnStudy').active]).toEqual([[0, 1], true]);
  tap(await button('_rootStudy', '_btnLearn'));
  await vi.waitUntil(() => driver().tempLearnAttr?.length === 3);
  // Kept before saving, which empties `tempLearnAttr` and should leave the same values in
  // `learnAttr`.
  const learnt = driver().tempLearnAttr;
  run(0.1);
  tap(await button('_rootStudy', '_btnSave'));
  await vi.waitUntil(() => driver().tempLearnAttr?.length === 0);
  expect(driver().learnAttr).toEqual(learnt);
});

it('a driver is new until the player has looked at him, for units that can carry one', async () => {
  const { idAlias: weak } = Invoke.heroData.getDatas().find(({ star }) => star < 5)!;
  const news = () => [
    ReminderProxy.getReminderCount(Red.PILOTDNEWREDPOIN),
    ...['h_1', weak].map((unit) => ReminderProxy.getReminderCount(Red.PILOTDNEWREDPOINSINGLE, unit)),
  ];
  // Nothing is new at the start, so the counts below come from driver 7003 alone.
  expect(news()).toEqual([0, 0, 0]);
  player.gain([{ id: 7003, num: 1 }]);
  await push(player, 'test', {});
  // The total, then h_1, then the unit of less than five stars, which isn't led to new drivers.
  expect(news()).toEqual([1, 1, 0]);
  Invoke.driverData.setAddLastMap('dr_7003');
  expect(news()).toEqual([0, 0, 0]);
});

it('who looks at the driver of a unit and changes him sees the new one afterwards', async () => {
  player.gain([{ id: 7003, num: 1 }]);
  // Both sides of the link are set, since the detail finds the carrier through the driver and
  // follows a change through the unit.
  player.changeBag({ heroMap: { h_1: { driverIdAlias: LIN } }, driverMap: { [LIN]: { heroIdAlias: 'h_1' } } });
  await push(player, 'test', {});
  tap(await slotOf('h_1'));
  const shown = await opened(`${FOLDER}pilotDetailPrefab`);
  tap(nodeOf(shown, '_btnChange'));
  const list = await opened(`${FOLDER}pilotPrefab`);
  tap(nodeOf(list, '_scrollview').$ScrollViewE.getNodeItemByIndex(1)!);
  // Over the list; the first one lies under it.
  const other = await vi.waitUntil(() => list.parent!.children[list.siblingIndex + 1]);
  run(0.3);
  tap(nodeOf(other, '_btnDress'));
  await vi.waitUntil(() => driverOn('h_1') === 'dr_7003');
  run(0.1);
  // The first detail was opened for the unit, so it follows h_1 to the new driver instead of
  // keeping 7001.
  expect(shown.getComponent<Diza & { data: unknown }>('pilotDetailPrefab')!.data).toMatchObject({ id: 7003 });
});

it('a driver who is won again becomes manuals beside those that the player has', () => {
  // Taken first, so that only the gain is measured: the 500 set before the test become 520.
  const before = player.count(MANUAL);
  player.gain([{ id: 7001, num: 1 }]);
  expect(player.count(MANUAL)).toBe(before + 20);
});
