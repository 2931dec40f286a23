import { DAY } from '@demo/durations';
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { pointOf } from './boardGround';
import { standingAt } from './moveSteps';
import { tradeCityPrefab } from './tradeCityPrefab';
import { tradeHelper } from './tradeHelper';

const FOLDER = 'mainScene/prefabs/spacePortPrefab/tradePrefab/';
const DIALOG = 'mainScene/prefabs/warOrderPrefab/warOrderBuyPrefab';
const COIN = 46;

const demo = await useDemo();
const player = demo.player('tester', 1);
let board: Node;

beforeAll(async () => {
  player.changeUser({ tradeData: { curLattice: 5 } });
  await login();
  StorageEx.set(`${Invoke.userData.getUserInfo().userId}_tradeFirst`, 1);
  const pieces = ['tradePrefab', 'tradeDicePrefab', 'tradeItemCityPrefab', 'tradeCityPrefab', 'tradeStartPrefab'];
  const markers = [1, 2, 3].map((kind) => `tradeItem${kind}Prefab`);
  await stage(...[...pieces, ...markers, 'tradeBoxPrefab'].map((name) => FOLDER + name), DIALOG);
  board = await open(`${FOLDER}tradePrefab`, 'TopFullScreen');
  await vi.waitFor(() => expect(nodeOf(board, '_diceLayer').children.length).toBeGreaterThan(0));
  run(1.5);
});

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const die = (face: number): Node => nodeOf(board, '_diceLayer').getChildByName(`${face}`)!;
/** Where the board still has something to be won. */
const marks = (screen: Node): number[] =>
  ['_itemsLayer', '_itemsLayerTop']
    .flatMap((layer) => nodeOf(screen, layer).children)
    .filter((piece) => piece.active && /^tradeItem\d/.test(piece.name))
    .map(({ x }) => x)
    .toSorted((a, b) => a - b);
/** The cities with a way in. */
const trading = (): Node[] =>
  ['_itemsLayer', '_itemsLayerTop']
    .flatMap((layer) => nodeOf(board, layer).children)
    .filter((piece) => piece.findDescendant('_trade')?.activeInHierarchy);
/** Lets the figure walk, however many pictures and replies it waits for. */
const walk = (isThere: () => boolean, step = 0.5) =>
  vi.waitUntil(() => {
    run(step);
    return isThere();
  });

test('a die takes the figure to a city, where goods are bought, also by players who close it before it is open', async () => {
  expect(tradeHelper.getSerData().curLattice).toBe(5);
  tap(die(2));
  await walk(() => Invoke.Loader.findPrefabNode(`${FOLDER}tradeCityPrefab`) !== null, 0.05);
  (await opened(`${FOLDER}tradeCityPrefab`)).destroy();
  run(1);
  expect([tradeHelper.getSerData().curLattice, nodeOf(board, '_diceMask').active]).toEqual([7, false]);
  const anew = await open(`${FOLDER}tradePrefab`);
  await vi.waitFor(() => expect(marks(anew)).toEqual(marks(board)));
  anew.destroy();

  tap(trading()[0].findDescendant('_trade')!);
  const city = await opened(`${FOLDER}tradeCityPrefab`);
  const [coins, goods] = [player.count(COIN), tradeHelper.getWarehouseCount()];
  tap(nodeOf(city, '_offers').$ScrollViewE.getNodeItemByIndex(0)!);
  const dialog = await opened(DIALOG);
  tap(nodeOf(dialog, '_btnAdd1'));
  tap(nodeOf(dialog, '_buy'));
  await vi.waitFor(() => expect(dialog.isValid).toBe(false));
  const price = tradeHelper.getOffers(7)[0].curPrice;
  expect([player.count(COIN), tradeHelper.getWarehouseCount()]).toEqual([coins - 2 * price, goods + 2]);
  city.destroy();
});

test('a city trades no more once the figure sets out for another one', async () => {
  const [left] = trading();
  player.changeUser({ tradeData: { curLattice: 9 } });
  await vi.waitFor(() => expect(tradeHelper.getSerData().curLattice).toBe(9));
  const load = vi.spyOn(Invoke.Loader, 'loadPrefab');
  tap(left.findDescendant('_trade')!);
  expect(load).not.toHaveBeenCalled();
  load.mockRestore();
});

test('where another device has taken the figure while the line was away, it stands and trades', async () => {
  const left = await open(`${FOLDER}tradeCityPrefab`, 'Canvas', (node) =>
    node.getComponent(tradeCityPrefab)!.setData(standingAt(9)),
  );
  demo.drop();
  player.changeUser({ tradeData: { curLattice: 13 } });
  await vi.waitFor(() => expect(trading().map(({ x }) => x)).toEqual([pointOf(13).x]));
  expect(left.isValid).toBe(false);
});

test('after a move that fails the board is that of the server again', async () => {
  demo.disturb('game.tradeHandler.move', { code: 500, times: 1 });
  player.changeUser({ tradeData: { curLattice: 9 } });
  const thrown = die(4);
  tap(thrown);
  await walk(() => !thrown.isValid && die(4)?.active);
  expect(tradeHelper.getSerData().curLattice).toBe(9);
  expect(nodeOf(board, '_diceMask').active).toBe(false);
});

test('with the last dice the lap ends, and another one begins', async () => {
  const { curRound } = tradeHelper.getSerData();
  for (const face of [5, 4, 3, 1]) {
    tap(die(face));
    await walk(() => !nodeOf(board, '_diceMask').active);
    Invoke.Loader.findPrefabNode(`${FOLDER}tradeCityPrefab`)?.destroy();
  }
  expect(tradeHelper.getSerData()).toMatchObject({ curRound: curRound + 1, curLattice: 1 });
  expect(nodeOf(board, '_diceLayer').children.filter(({ active }) => active)).toHaveLength(6);
});

test('a privilege that is bought meanwhile brings its laps', async () => {
  const laps = () => ['_leftDiceNum', '_allDiceNum'].map((name) => nodeOf(board, name).$Label.string);
  expect(laps()).toEqual(['3', '/5']);
  player.changeUser({ privilegeTime: Date.now() + 9 * DAY, tradeData: { rewardRound: 3 } });
  await vi.waitFor(() => expect(laps()).toEqual(['6', '/8']));
});

test('a die won on the way joins the hand', async () => {
  const { diceList } = player.data.userData.tradeData;
  player.changeUser({ tradeData: { diceList: [...diceList, { type: 3 }] } });
  tap(die(1));
  await walk(() => !nodeOf(board, '_diceMask').active);
  const shown = () => nodeOf(board, '_diceLayer').children.map(({ name }) => Number(name));
  await vi.waitFor(() => expect(shown()).toEqual([3, 6, 2, 4, 5, 3]));
});
