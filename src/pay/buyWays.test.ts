import { useDemo } from '@demo/testing';
import { beforeAll, expect, test } from 'vitest';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { tap } from '@/engine';
import { login, push } from '@/testing/login';
import { opened, run, stage } from '@/testing/stage';
import { buyWays } from './buyWays';

const demo = await useDemo();
const player = demo.player('tester', 1);
const ITEM = 'public/prefabs/itemInfo/itemInfoOtherPrefab';
const USE = 'mainScene/prefabs/bagPrefab/itemUse';
const [GOLD, ENERGY, CELL] = [2, 4, 2007];

beforeAll(async () => {
  await login();
  await stage(ITEM, USE);
});

test('gold is in packs of the day that are paid for', () => {
  const packs = buyWays(GOLD).filter((way) => typeof way === 'object');
  expect(packs.map(({ info }) => info)).toEqual(['rechargeDaily_2', 'rechargeDaily_5']);
});

test('what holds an item can be used from where that is explained, until there is none left', async () => {
  itemInfoPrefab.show({ id: ENERGY });
  const buys = (await opened(ITEM)).findDescendant('_buys')!;
  run(0.1);
  const list = buys.findDescendant('_scrollview')!.$ScrollViewE;
  expect(list.getScrollviewDatas()).toEqual([CELL]);
  tap(list.getNodeItemByIndex(0)!);
  (await opened(USE)).destroy();

  player.spend([{ id: CELL, num: player.count(CELL) }]);
  await push(player, 'test', {});
  expect(buys.active).toBe(false);
});
