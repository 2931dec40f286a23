import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { DropListEntry } from '@/bag/dropList';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { tap } from '@/engine';
import { login, push } from '@/testing/login';
import { opened, run, stage } from '@/testing/stage';
import { buyWays } from './buyWays';

const demo = await useDemo();
const player = demo.player('tester', 1);
const ITEM = 'public/prefabs/itemInfo/itemInfoOtherPrefab';
const USE = 'mainScene/prefabs/bagPrefab/itemUse';
const [GOLD, ENERGY, CORE, CELL] = [2, 4, 1023, 2007];

beforeAll(() => login());
beforeEach(() => stage(ITEM, USE));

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

test('a box of which one thing can be chosen opens with the one that the player came for', async () => {
  itemInfoPrefab.show({ id: CORE });
  const item = await opened(ITEM);
  run(0.1);
  tap(item.findDescendant('_buys')!.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(0)!);
  const box = await opened(USE);
  const drops = () => box.findDescendant('_drops')!.$ScrollViewE.getScrollviewDatas<DropListEntry>();
  await vi.waitUntil(() => drops().length > 0);
  expect(drops().filter(({ isSelect }) => isSelect)).toMatchObject([{ id: CORE }]);
});
