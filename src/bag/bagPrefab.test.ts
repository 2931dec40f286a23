import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, it, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { announceMissed } from '@/net/missed';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { bagItem } from './bagItem';
import { itemUse } from './itemUse';

const FOLDER = 'mainScene/prefabs/bagPrefab/';
const REWARDS = 'public/prefabs/getItems';
const CHIP_DETAILS = 'public/prefabs/cardChipDetailsPrefab';
const [GOLD, RECORD, FIELD_RECORD, CRATE, CHOICE, SHARD, CHIP] = [2, 1001, 1002, 2001, 2101, 3101, 6003];

const demo = await useDemo();
const player = demo.player('tester', 1);
const heard = () => push(player, 'test', {});
let bag: Node;

beforeAll(() => login());
beforeEach(async () => {
  const popups = ['itemUse', 'itemUseSelect', 'itemPiece', 'itemFragmentUseSelect', 'itemSalesCount', 'itemUseBatch'];
  await stage(`${FOLDER}bagPrefab`, REWARDS, CHIP_DETAILS, ...popups.map((name) => FOLDER + name));
  bag = await open(`${FOLDER}bagPrefab`, 'TopFullScreen');
  run(1);
});

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const press = (screen: Node, name: string): void => tap(nodeOf(screen, name));
const text = (screen: Node, name: string): string => nodeOf(screen, name).$Label.string;
const listOf = <T>(screen: Node, name: string): readonly T[] => nodeOf(screen, name).$ScrollViewE.getScrollviewDatas();

const pressTab = (type: number): void => tap(nodeOf(bag, '_tabs').getChildByName(`${type}`)!);

/** The card of an item in one of the bag's lists, wherever it has scrolled. */
function cardOf(id: number, list = '_items'): Node {
  const index = listOf<{ id: number }>(bag, list).findIndex((record) => record.id === id);
  return nodeOf(bag, list).$ScrollViewE.getNodeItemByIndex(index)!;
}

async function openItem(tab: number, id: number, popup: string): Promise<Node> {
  pressTab(tab);
  run(0.1);
  press(cardOf(id), '_imgColor');
  return opened(FOLDER + popup);
}

it.each([
  [2, '_btnBatchUse'],
  [3, '_btnPieceCom'],
  [7, '_btnChipCompound'],
  [1, undefined],
  [4, undefined],
])('tab %i offers what can be done there', (tab, expected) => {
  pressTab(tab);
  const buttons = ['_btnBatchUse', '_btnPieceCom', '_btnChipCompound'];
  expect(buttons.filter((name) => nodeOf(bag, name).active)).toEqual(expected ? [expected] : []);
});

test('a push redraws the card of its item and no other', async () => {
  pressTab(4);
  run(0.1);
  const drawn = vi.spyOn(bagItem.prototype as unknown as { showCount(id: number, num: number): void }, 'showCount');
  player.gain([{ id: RECORD, num: 5 }]);
  await heard();
  run(0.1);
  expect(drawn.mock.calls).toEqual([[RECORD, player.count(RECORD)]]);
  expect(text(cardOf(RECORD), '_labCount')).toBe(`${player.count(RECORD)}`);
});

test('a crate is used as often as the player says, and its contents are shown', async () => {
  const [crates, gold] = [player.count(CRATE), player.count(GOLD)];
  const popup = await openItem(2, CRATE, 'itemUse');
  press(popup, '_btnPlus');
  press(popup, '_btnUse');
  expect(listOf(await opened(REWARDS), '_items')).toMatchObject([
    { id: GOLD, num: 10_000 },
    { id: RECORD, num: 10 },
  ]);
  expect([player.count(CRATE), player.count(GOLD), popup.isValid]).toEqual([crates - 2, gold + 10_000, false]);
});

test('a choice gives what was chosen, even if the server adds nothing to it and the line was lost meanwhile', async () => {
  demo.disturb('game.commonViewHandler.back', { code: 500, times: 1 });
  const popup = await openItem(2, CHOICE, 'itemUseSelect');
  await vi.waitFor(() => expect(listOf(popup, '_drops')).toHaveLength(3));
  run(0.3);
  expect(nodeOf(popup, '_main').x).toBe(-175);
  const second = player.count(1022);
  tap(nodeOf(popup, '_drops').$ScrollViewE.getNodeItemByIndex(1)!);
  announceMissed();
  press(popup, '_btnUse');
  await opened(REWARDS);
  expect(player.count(1022)).toBe(second + 4);
});

test('a box marks and explains its own choice, whatever is chosen in one that lies over it', async () => {
  const dropsOf = (popup: Node) => nodeOf(popup, '_drops').$ScrollViewE;
  const choose = async (popup: Node, place: number) => {
    await vi.waitFor(() => expect(listOf(popup, '_drops')).toHaveLength(3));
    run(0.3);
    tap(dropsOf(popup).getNodeItemByIndex(place)!);
    run(0.1);
  };
  const box = await openItem(2, CHOICE, 'itemUseSelect');
  await choose(box, 1);
  const above = await open(`${FOLDER}itemUse`, 'Canvas', (node) =>
    node.getComponent(itemUse)!.setData(Invoke.propertyData.getDataByIdAlias(CHOICE)),
  );
  await choose(above, 2);
  const marks = [0, 1, 2].map((i) => nodeOf(dropsOf(box).getNodeItemByIndex(i)!, '_select').active);
  const explained = [box, above].map(
    (popup) => nodeOf(popup.findDescendant('itemInfoRight')!, '_itemInfo').$itemInfo.data?.id,
  );
  expect([marks, explained]).toEqual([
    [false, true, false],
    [1, 2].map((i) => listOf<{ id: number }>(box, '_drops')[i].id),
  ]);
});

test('fragments make the chosen unit, in whole compositions only', async () => {
  const before = player.count(SHARD);
  const popup = await openItem(3, SHARD, 'itemFragmentUseSelect');
  expect([text(popup, '_labCountNow'), text(popup, '_labMax')]).toEqual(['0', `/${Math.floor(before / 30)}`]);
  press(popup, '_btnMin');
  tap(nodeOf(popup, '_drops').$ScrollViewE.getNodeItemByIndex(2)!);
  press(popup, '_btnUse');
  expect(listOf(await opened(REWARDS), '_items')).toMatchObject([{ id: 23403, num: 1 }]);
  expect(player.count(SHARD)).toBe(before - 30);
});

test('pieces of a relic that the player has make what he gets in its place', async () => {
  const [RELIC, RUBBING, DUST] = [8107, 3201, 8301];
  player.gain([
    { id: RELIC, num: 1 },
    { id: RUBBING, num: 40 },
  ]);
  await heard();
  const popup = await openItem(3, RUBBING, 'itemPiece');
  const promised = listOf<{ id: number; count: number }>(popup, '_drops').map(({ id, count }) => [id, count]);
  press(popup, '_btnUse');
  const got = listOf<{ id: number; num: number }>(await opened(REWARDS), '_items').map(({ id, num }) => [id, num]);
  expect([promised, got]).toEqual([[[DUST, 160]], [[DUST, 160]]]);
});

test('parts of a companion that the player has are explained, as they build no other one', async () => {
  const [PIP, FIREFLY] = [3301, 3303];
  const popup = await openItem(3, FIREFLY, 'itemPiece');
  popup.destroy();
  press(cardOf(PIP), '_imgColor');
  await opened('public/prefabs/itemInfo/itemInfoOtherPrefab');
});

test('what is picked for sale adds up, and is sold in one go', async () => {
  const [records, gold] = [player.count(RECORD), player.count(GOLD)];
  press(bag, '_btnSales');
  run(0.2);
  const card = () => cardOf(RECORD, '_salesItems');
  const pick = async (more: string) => {
    press(card(), '_imgColor');
    const popup = await opened(`${FOLDER}itemSalesCount`);
    press(popup, more);
    press(popup, '_btnOk');
    run(0.1);
  };
  await pick('_btnPlus');
  expect([text(card(), '_labSelect'), text(bag, '_labSelected')]).toEqual([`2/${records}`, '1']);
  expect(listOf(bag, '_salesGets')).toEqual([{ id: GOLD, num: 10 }]);

  const used = [{ id: RECORD, num: records - 1 }];
  player.spend(used);
  await heard();
  run(0.1);
  expect([text(card(), '_labSelect'), listOf(bag, '_salesGets')]).toEqual(['1/1', [{ id: GOLD, num: 5 }]]);
  player.gain(used);
  await heard();
  run(0.1);

  press(card(), '_btnMinus');
  run(0.1);
  expect(listOf(bag, '_salesGets')).toEqual([]);

  await pick('_btnMin');
  press(bag, '_btnSell');
  await opened(REWARDS);
  expect([player.count(RECORD), player.count(GOLD), text(bag, '_labSelected')]).toEqual([records - 1, gold + 5, '0']);
});

test('a choice for a sale counts for its item, though a gift has moved that to another place', async () => {
  const records = [{ id: RECORD, num: player.count(RECORD) }];
  player.spend(records);
  await heard();
  press(bag, '_btnSales');
  run(0.2);
  press(cardOf(FIELD_RECORD, '_salesItems'), '_imgColor');
  const popup = await opened(`${FOLDER}itemSalesCount`);
  press(popup, '_btnPlus');
  player.gain(records);
  await heard();
  run(0.1);
  press(popup, '_btnOk');
  run(0.1);
  const picked = [RECORD, FIELD_RECORD].map((id) => text(cardOf(id, '_salesItems'), '_labSelect').split('/')[0]);
  expect(picked).toEqual(['0', '2']);
});

test('the player is asked before everything is used, until told not to ask', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  press(bag, '_btnBatchUse');
  const popup = await opened(`${FOLDER}itemUseBatch`);
  const used = listOf<{ id: number }>(popup, '_items').map(({ id }) => id);
  press(popup, '_toggleSilent');
  press(popup, '_btnBack');
  press(bag, '_btnBatchUse');
  (await opened(REWARDS)).destroy();
  expect(used.map((id) => player.count(id))).toEqual(used.map(() => 0));
  press(bag, '_btnBatchUse');
  expect(toast).toHaveBeenCalledWith('backpack_3');
});

test('pieces are not used up while the hangar is full', async () => {
  const dialog = vi.spyOn(Confirm, 'show').mockReturnValue(() => {});
  player.changeBag({ heroBagNum: -95 });
  await heard();
  pressTab(3);
  press(bag, '_btnPieceCom');
  expect(dialog).toHaveBeenCalledOnce();
  expect(Invoke.Loader.isOpenPrefab(`${FOLDER}pieceCom`)).toBe(false);
});

test('a chip can be recast and taken apart from the bag', async () => {
  pressTab(7);
  run(0.1);
  press(cardOf(CHIP), '_imgColor');
  const details = await opened(CHIP_DETAILS);
  expect(['_btn_up', '_btn_unwear'].map((name) => nodeOf(details, name).activeInHierarchy)).toEqual([true, true]);
});

test('chips that can be combined are hinted at once a day, pieces as long as they make a whole', async () => {
  const count = (type: Red) => ReminderProxy.getReminderCount(type);
  expect(count(Red.BagPieceEnableUse) > 0).toBe(true);
  const before = count(Red.BAGCHIPCOMPOUND);
  player.changeBag({ chipMap: { c_twin: { id: 6001, idAlias: 'c_twin', num: 1, isWear: 0, combat: 1 } } });
  await heard();
  expect(count(Red.BAGCHIPCOMPOUND)).toBe(before + 1);
  pressTab(7);
  press(bag, '_btnChipCompound');
  expect(count(Red.BAGCHIPCOMPOUND)).toBe(0);
});
