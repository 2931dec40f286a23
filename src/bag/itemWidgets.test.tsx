import { useDemo } from '@demo/testing';
import { AmountStrip, ItemNum, NeedNum, OwnedCost } from '@kit';
import { beforeAll, expect, it, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap, toHex } from '@/engine';
import { login, push } from '@/testing/login';
import { open, place, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { showPrice } from './amountStrip';
import { countOwned } from './countOwned';
import { detourItemJump } from './itemInfoJumpItem';
import { itemInfoOtherPrefab } from './itemInfoOtherPrefab';
import { itemInfoPrefab, popupFor } from './itemInfoPrefab';
import { itemInfoRight } from './itemInfoRight';
import { showOwnedCost } from './showOwnedCost';

const demo = await useDemo();
const player = demo.player('tester', 1);
const GENERAL = 'public/prefabs/itemInfo/itemInfoOtherPrefab';
const PANEL = 'public/prefabs/itemInfo/itemInfoRight';
const [GOLD, ORE, PACK, SHARD] = [2, 1014, 2008, 3102];

beforeAll(async () => {
  await login();
  await stage(GENERAL);
});

/** The client has dealt with all that was pushed. */
const heard = () => push(player, 'test', {});
const opened = (): Node | null => Invoke.Loader.findPrefabNode(GENERAL);

it.each([
  [{ id: GOLD, idAlias: 'x' }, GENERAL, { id: GOLD, idAlias: '' }],
  [{ id: ORE }, GENERAL, { id: ORE }],
  [{ id: PACK }, 'mainScene/prefabs/bagPrefab/itemUserPreview', { id: PACK }],
  [{ id: PACK, idAlias: `${PACK}` }, GENERAL, { id: PACK, idAlias: `${PACK}` }],
  [{ id: SHARD }, 'mainScene/prefabs/bagPrefab/itemFragmentUsePreview', { id: SHARD }],
  [{ id: 404 }, GENERAL, { id: 404 }],
])('explains %j in %s', (request, path, data) => {
  expect(popupFor(request)).toEqual([path, data]);
});

test('a cost that is too high is explained, and the way to more closes the explanation', async () => {
  const owned = player.count(ORE);
  expect(itemInfoPrefab.checkCountShow([{ id: ORE, num: owned }])).toBe(false);
  expect(itemInfoPrefab.checkCountShow([{ id: ORE, num: owned + 1 }], false)).toBe(true);
  expect(opened()).toBeNull();
  expect(itemInfoPrefab.checkCountShow([{ id: ORE, num: owned + 1 }])).toBe(true);
  await vi.waitFor(() => expect(opened()).not.toBeNull());
  run(0.3);
  const { _labCount, _scrollview } = opened()!.getComponent(itemInfoOtherPrefab)!.$ui._itemInfo.$itemInfo.$ui;
  expect(_labCount.$Label.string).toBe(`${owned}`);
  const detour = vi.fn(() => true);
  detourItemJump(_scrollview.$ScrollViewE.getScrollviewDatas()[0] as number, detour);
  tap(_scrollview.$ScrollViewE.cellMap.get(0)!);
  expect(detour).toHaveBeenCalledWith(ORE);
  expect(opened()).toBeNull();
});

test('the panel beside a choice explains what was tapped last, also while its preview is still to come', async () => {
  const panel = await open(PANEL, 'Canvas', (node) => {
    for (const driver of [7002, 7003]) node.getComponent(itemInfoRight)!.explain(driver);
  });
  const preview = await vi.waitUntil(() => panel.findDescendant('itemPilot')?.children[0]);
  run(0.1);
  expect(preview.getComponent(Diza)!.$ui._txt_pilotName.$i18nLabel.string).toBe(Invoke.Bag.GetNameById(7003));
});

test('what the player has one by one is counted, too', () => {
  const { heroMap, pilotMap, artifactMap, reinforceMap, collectMap, pibroMap } = player.data.bagData;
  const owned = [heroMap, pilotMap, artifactMap, collectMap, pibroMap].map((kept) => Object.values(kept)[0].id);
  const robot = Object.values(reinforceMap)[0].reinforceId;
  expect([...owned, robot].filter((id) => countOwned(id) === 0)).toEqual([]);
  expect([countOwned(ORE), countOwned(404)]).toEqual([player.count(ORE), 0]);
});

test('counters follow their own item and no other', async () => {
  const owned = player.count(ORE);
  const need = { id: ORE, num: owned + 2, showNeedNum: true, normalColor: '#00ff00', lessColor: '#ff0000' };
  const counter = place(<ItemNum />, (node) => node.$itemNum.setData({ id: ORE })).$itemNum.$ui._labNum;
  const price = place(<NeedNum />, (node) => node.$needNum.setData(need)).$needNum.$ui._labNum;
  const shown = () => [counter.$Label.string, price.$Label.string, toHex(price.color)];
  expect(shown()).toEqual([`${owned}`, `${owned}/${owned + 2}`, '#ff0000']);

  counter.$Label.string = 'untouched';
  player.gain([{ id: GOLD, num: 1 }]);
  await heard();
  expect(counter.$Label.string).toBe('untouched');
  player.gain([{ id: ORE, num: 2 }]);
  await heard();
  expect(shown()).toEqual([`${owned + 2}`, `${owned + 2}/${owned + 2}`, '#00ff00']);
});

test('a price follows what the player owns, until its label says something else', async () => {
  const owned = player.count(ORE);
  const cost = { id: ORE, num: owned + 1 };
  const strip = place(<AmountStrip name="_costs" />);
  showPrice(strip, [cost]);
  const single = place(<OwnedCost icon="icon" count="count" />);
  const label = single.getChildByName('count')!;
  showOwnedCost(single.getChildByName('icon')!, label, cost);
  expect([label.$Label.string, toHex(label.$Label.color)]).toEqual([`${owned}/${owned + 1}`, '#ff3131']);
  const shown = () => [strip.findDescendant('num')!.$Label.string.trim(), label.$Label.string];
  const gain = async () => {
    player.gain([{ id: ORE, num: 1 }]);
    await heard();
    run(0.1);
  };
  await gain();
  expect(shown()).toEqual(Array(2).fill(`${owned + 1}/${owned + 1}`));
  label.$Label.string = 'MAX';
  await gain();
  expect(shown()).toEqual([`${owned + 2}/${owned + 1}`, 'MAX']);
});

test('only gold has the exchange beside its counter', async () => {
  const counter = place(<ItemNum />, (node) => node.$itemNum.setData({ id: GOLD }));
  const exchange = () => counter.children.find((child) => child.children[0]?.name === 'midasRedPrefab');
  await vi.waitFor(() => expect(exchange()?.active).toBe(true));
  counter.$itemNum.setData({ id: ORE });
  expect(exchange()?.active).toBe(false);
});
