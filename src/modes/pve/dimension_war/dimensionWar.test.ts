/*
 * Checks the rules of the map's nodes and pop-ups against a demo player who is logged in once.
 * Each test gets a freshly prepared stage, and spies are undone after it. The first tests cover
 * which ways lead on and what a node shows for a given record; the others cover sorting,
 * restoring, buying and choosing. Answers to requests are awaited, while the passing of time is
 * advanced by run.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { DIAMOND } from '@/core/currency';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import type { EmbattleHeroInfo } from '@/formation/EmbattleHeroInfo';
import { asToastPrefab } from '@/player/asToastPrefab';
import { login } from '@/testing/login';
import { open, opened, run, stage, tapOn } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { type DimensionWarRecord, DimensionWarHelper as war } from './DimensionWarHelper';
import { servedBy } from './DimensionWarItem';
import { DimensionWarMovePoint1 } from './DimensionWarMovePoint1';
import { DimensionWarRepair, RepairMode, sortForRepair } from './DimensionWarRepair';
import { DimensionWarShop } from './DimensionWarShop';
import { DimensionWarSpoils } from './DimensionWarSpoils';

const FOLDER = 'mainScene/prefabs/pveDimensionWar/';
const [NODE, SHOP, SPOILS, PASS] = [
  'DimensionWarMovePoint1',
  'DimensionWarShop',
  'DimensionWarSpoils',
  'DimensionWarPass',
].map((name) => FOLDER + name) as [string, string, string, string];
const REPAIR = `${FOLDER}DimensionWarRepair`;
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
/**
 * This is the demo's side of the player, used to set the record and to count what was really paid.
 */
const player = demo.player('tester', 1);
beforeAll(() => login());
beforeEach(() => stage(NODE, SHOP, SPOILS, PASS, REPAIR, REWARDS));
afterEach(() => vi.restoreAllMocks());

const isShown = (node: Node, name: string): boolean => node.findDescendant(name)!.activeInHierarchy;
const textOf = (node: Node, name: string): string => node.findDescendant(name)!.$Label.string;

// Between columns of two and three nodes a row leads to its neighbours: from 2_1 to rows 1 and 2,
// but from 3_1 to rows 0 and 1. The last case skips a column, so nothing may be reached.
test.each([
  [1, 0, 2, [0, 1]],
  [2, 0, 3, [0, 1]],
  [2, 1, 3, [1, 2]],
  [3, 0, 4, [0]],
  [3, 1, 4, [0, 1]],
  [3, 2, 4, [1]],
  [8, 1, 9, [0]],
  [9, 0, 10, [0]],
  [3, 1, 5, []],
])('from column %i, row %i the way leads on', (column, row, next, rows) => {
  // Odd columns are tried with three rows and even ones with two.
  const reached = [0, 1, 2].filter((one) => one < (next % 2 ? 3 : 2) && war.isMove(column, row, next, one));
  // Columns 9 and 10 have a single node, so only the first row found counts there.
  expect(next > 8 ? reached.slice(0, 1) : reached).toEqual(rows);
});

async function nodeAt(name: string, record: DimensionWarRecord): Promise<Node> {
  // The player's own mapData is the default, and the record given by a test can replace it.
  const mapData = war.getDimensionWarData().mapData;
  return open(NODE, 'Canvas', (node) =>
    node.getComponent(DimensionWarMovePoint1)!.setData({ mapData, ...record }, name),
  );
}

/** Whether the node can be seen, and whether it is dark. */
test.each([
  ['3_0', false, false],
  ['3_1', true, false],
  ['4_0', true, true],
  ['2_0', false, false],
])('seen from 2_1, the node %s', async (name, isVisible, isDark) => {
  // From 2_1 the next column is 3: 3_1 can be reached and is bright, 3_0 can't and is gone. 4_0 is
  // two columns ahead and therefore dark, while 2_0 lies in the column already reached.
  const node = await nodeAt(name, { floorId: 2, selectIndex: 1, recode: [{ floorId: 1, index: 0 }] });
  expect([isShown(node, '_node'), isShown(node, '_mask')]).toEqual([isVisible, isDark]);
});

test('whoever has a buff to choose still stands at the node before', async () => {
  const recode = [1, 2].map((floorId) => ({ floorId, index: 0 }));
  // The record already says 3_2, but the open buff keeps the player's figure at the last entry of
  // recode, 2_0.
  const record = { floorId: 3, selectIndex: 2, randomBuff: [1, 4, 6], recode };
  const won = await nodeAt('3_2', record);
  expect([textOf(won, '_labName'), isShown(won, '_people'), isShown(won, '_starArry')]).toEqual([
    '待选择',
    false,
    false,
  ]);
  // The same component is given another name, so what it showed for 3_2 must be replaced
  // completely.
  won.getComponent(DimensionWarMovePoint1)!.setData(record, '2_0');
  expect(isShown(won, '_people')).toBe(true);
});

test('the end of the last difficulty says so once', async () => {
  const node = await nodeAt('10_0', { floorId: 9, difficulty: 3, bigRewards: [1, 2, 3] });
  // The first notice is removed, so that finding one later could only mean a second.
  (await opened(PASS)).destroy();
  // The new data triggers another drawing of the same component, which has to remember that it has
  // spoken.
  node.getComponent(DimensionWarMovePoint1)!.setData({ floorId: 9, difficulty: 3, bigRewards: [3] }, '10_0');
  run(0.2);
  expect(Invoke.Loader.findPrefabNode(PASS)).toBeFalsy();
});

/**
 * The defaults are equal, so only the fields that a test sets can decide the order.
 */
const unit = (hpRate: number, more: Partial<EmbattleHeroInfo> = {}) => ({
  hpRate,
  level: 1,
  star: 1,
  race: 1,
  id: 1,
  ...more,
});

test.each([
  [RepairMode.damaged, [0.2, 0.5, 1, 0]],
  [RepairMode.destroyed, [0, 0.2, 0.5, 1]],
])('those that need it come first', (mode, order) => {
  // The units start in an order that neither mode expects, so an unsorted list would fail both
  // cases.
  const units = [0.5, 1, 0, 0.2].map((rate) => unit(rate)) as EmbattleHeroInfo[];
  expect(sortForRepair(units, mode).map(({ hpRate }) => hpRate)).toEqual(order);
});

test('of equal damage the higher level counts, also that of a sync slot', () => {
  // In item mode all needs are equal. The sync level of 90 beats 80 although the unit's own level
  // is 5, and between the two at 80 the three stars win.
  const units = [unit(1, { level: 80 }), unit(1, { level: 5, syncLevel: 90 }), unit(1, { level: 80, star: 3 })];
  const sorted = sortForRepair(units as EmbattleHeroInfo[], RepairMode.item);
  expect(sorted.map(({ level, star }) => [level, star])).toEqual([
    [5, 1],
    [80, 3],
    [80, 1],
  ]);
});

test.each([
  ['', [0], [0]],
  [null, [0], [0]],
  ['camp_type,1,3', [1, 3], [0]],
  ['job_type,4', [0], [4]],
])('a buff for "%s"', (range, races, jobs) => {
  // Without a range both lists are [0]. Otherwise the first word picks the list which takes the
  // numbers, and the other stays [0].
  expect(servedBy(range)).toEqual({ races, jobs });
});

test('nobody pays for restoring units that are whole', async () => {
  // The question is answered with yes at once, so the tap leads straight to the restoring.
  vi.spyOn(asToastPrefab, 'show').mockImplementation((_text, _params, _options, confirmed) => confirmed?.());
  const repair = await open(REPAIR, 'Canvas', (node) =>
    node.getComponent(DimensionWarRepair)!.setData(RepairMode.item, 0, false),
  );
  const use = repair.findDescendant('_btn_use')!;
  // This needs a damaged unit in the demo's data; otherwise the button would be off from the
  // start.
  expect(use.$Button.interactable).toBe(true);
  tap(use);
  await vi.waitFor(() => expect(use.$Button.interactable).toBe(false));
});

test('an offer is sold once, and only to those who can pay', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const shop = await open(SHOP, 'Canvas', (node) => node.getComponent(DimensionWarShop)!.setData([41], 0, false));
  // The card is looked up at every use, since the list is redrawn after the purchase.
  const offer = () => shop.findDescendant('_offers')!.$ScrollViewE.getNodeItemByIndex(0)!;
  // Owning 3 is less than the price of 60. The spy is lifted afterwards, so the second tap sees
  // the real amount.
  const owned = vi.spyOn(Invoke.Bag, 'getPropertyCount').mockReturnValue(3);
  tap(offer().findDescendant('_btn_buy')!);
  expect(toast).toHaveBeenCalledWith('2_10055');
  owned.mockRestore();
  run(0.6);
  const before = player.count(DIAMOND);
  tap(offer().findDescendant('_btn_buy')!);
  (await opened(REWARDS)).destroy();
  run(0.2);
  expect([before - player.count(DIAMOND), isShown(offer(), '_btn_buy')]).toEqual([60, false]);
  // The shop was opened as not reachable, so buying works while going on isn't offered.
  expect(isShown(shop, '_btn_go')).toBe(false);
});

test('the marked buff is taken', async () => {
  // The demo's record must hold the same buffs, or the request would have nothing to choose from.
  player.changeUser({ dimensionWarData: { randomBuff: [1, 4, 6] } });
  const selectBuff = vi.spyOn(war, 'selectBuff');
  const spoils = await open(SPOILS, 'Canvas', (node) => node.getComponent(DimensionWarSpoils)!.setData([1, 4, 6]));
  tap(spoils.findDescendant('_btn_select3')!);
  expect([1, 2, 3].map((place) => isShown(spoils, `_btn_select_img${place}`))).toEqual([false, false, true]);
  run(0.6);
  tap(spoils.findDescendant('_btn_select')!);
  await vi.waitFor(() => expect(spoils.isValid).toBe(false));
  // The third button stands for place 2.
  expect(selectBuff.mock.calls[0][0]).toBe(2);
});

test.each([
  ['selectBuff', SPOILS, (node: Node) => node.getComponent(DimensionWarSpoils)!.setData([1, 4, 6]), '_btn_select'],
  ['finish', SHOP, (node: Node) => node.getComponent(DimensionWarShop)!.setData([41], 0, true), '_btn_go'],
] as const)('who taps on at what has come asks for no %s unseen', async (request, path, fill, button) => {
  // The request is replaced and does nothing, so the screen stays open and only the calls are
  // counted.
  const sent = vi.spyOn(war, request).mockReturnValue();
  const screen = await open(path, 'Canvas', fill);
  getItems.show({ getItemList: [{ id: DIAMOND, num: 1 }] });
  await opened(REWARDS);
  // With the rewards lying over the screen, the counts must stay at 0 twice before one request
  // goes out.
  expect(tapOn(screen.findDescendant(button)!, sent)).toEqual([0, 0, 1]);
});
