import { beforeEach, expect, it, test } from 'vitest';
import { Invoke } from '@/core/services';
import '@/features';
import { Node, toHex } from '@/engine';
import { Label } from '@/engine/ui/Label';
import { clearPlayer } from '@/net/loginData';
import { useTables } from '@/testing/tables';
import './BagManager';
import { BagType } from './itemKinds';

const { Bag } = Invoke;

/** What the player owns: `own({ 101: 5 }, { e1: { id: 201 } })` are five of a thing and one piece of equipment. */
function own(
  props: Record<number, number>,
  gear: Record<string, { id: number; num?: number; isWear?: number; lock?: number }> = {},
) {
  const records = (map: Record<string, object>) =>
    Object.fromEntries(Object.entries(map).map(([idAlias, record]) => [idAlias, { idAlias, num: 1, ...record }]));
  Invoke.bagData.mergeBagData({
    propMap: records(Object.fromEntries(Object.entries(props).map(([id, num]) => [id, { id: Number(id), num }]))),
    equipMap: records(gear),
    chipMap: {},
    heroMap: {},
  } as never);
}

beforeEach(() => {
  clearPlayer();
  useTables({
    item: [
      { id: 101, bagType: 4, useType: 0, color: 3, sales: [{ id: 2, num: 5 }] },
      { id: 102, bagType: 4, useType: 0, color: 2, sales: [] },
      { id: 103, bagType: 2, useType: 1, color: 7 },
      { id: 104, bagType: 2, useType: 1, color: 4 },
      { id: 105, bagType: 2, useType: 1, color: 4 },
      { id: 201, bagType: 1, useType: 0, color: 3 },
      { id: 301, bagType: 3, useType: 4, color: 5 },
      { id: 302, bagType: 3, useType: 4, color: 6 },
    ],
    itemUse: [
      { id: 103, type: 2 },
      { id: 104, type: 1 },
      { id: 105, type: 1 },
    ],
    itemPiece: [
      { id: 301, heroCostNum: 10 },
      { id: 302, heroCostNum: 10 },
    ],
    dropGroup: [{ id: 1, drop: [9, 11, 9, 12, 9, 404] }],
    drop: [
      { id: 11, drop: [9, 101, 5] },
      { id: 12, drop: [9, 102, 1, 9, 101, 2] },
    ],
    public: [{ name: 'backpack_one_touch_item', value: [105] }],
    heroConfig: [{ bagNum: 3 }],
  });
});

test('counts what is owned and not worn, by item and by record', () => {
  own({ 101: 7, 102: 0 }, { e1: { id: 201 }, e2: { id: 201 }, e3: { id: 201, isWear: 1 }, e4: { id: 102 } });
  expect([101, '101', 102, 201, 999].map((id) => Bag.getItemCount(id))).toEqual([7, 7, 0, 2, 0]);
  expect(Bag.getItemCount(201, 'e3')).toBe(1);
});

it.each([
  [BagType.all, [102, 101, 201, 999, 104, 103]],
  [BagType.equip, [201]],
  [BagType.use, [104, 103]],
])('lists the items of tab %i in order', (bagType, expected) => {
  own({ 101: 1, 102: 1, 103: 1, 104: 1, 105: 0, 999: 1 }, { e1: { id: 201 }, e2: { id: 201, isWear: 1 } });
  const list = Bag.GetItemListByBagType(bagType).map(({ id }) => id);
  expect(list.toSorted()).toEqual(expected.toSorted());
  expect(list.filter((id) => id !== 999)).toEqual(expected.filter((id) => id !== 999));
});

test('sorts the stronger record first, and lists only what can be sold for sale and isn’t locked', () => {
  own({ 101: 1, 102: 1 }, { e1: { id: 101, lock: 1 } });
  const records = [1, 3, 2].map((nPower) => ({ id: 201, idAlias: `e${nPower}`, num: 1, nPower }));
  expect(Bag.SortItemList(records).map(({ nPower }) => nPower)).toEqual([3, 2, 1]);
  expect(Bag.GetSalesItemListByBagType(BagType.all).map(({ id }) => id)).toEqual([101]);
});

test('opens drop groups in order, without merging', () => {
  expect(Bag.getRewardsByDropGroupId(1)).toEqual([
    { id: 101, num: 5 },
    { id: 102, num: 1 },
    { id: 101, num: 2 },
  ]);
});

test('uses in batches what needs no choice and is not kept', () => {
  own({ 103: 1, 104: 2, 105: 3 });
  expect(Bag.getItemUseBatchInfo().useList).toEqual([{ id: 104, num: 2 }]);
});

it.each([
  [3, ['302 x20', '301 x10']],
  [1, ['302 x10']],
  [0, []],
])('composes as many units as there is room for: %i', (room, expected) => {
  own({ 301: 45, 302: 20 });
  Invoke.bagData.getBagData().heroBagNum = room - 3;
  const { pieceList, useList } = Bag.getHeroPieceUseList();
  const texts = (list: { id: number; num: number }[]) => list.map(({ id, num }) => `${id} x${num}`);
  expect(texts(pieceList)).toEqual(['302 x20', '301 x40']);
  expect(texts(useList)).toEqual(expected);
});

test('the name of another item on the same label loses the gradient', () => {
  const node = new Node();
  node.addComponent(Label);
  Bag.setQualityColor(node, 103);
  expect(node.$Label.corners?.map(toHex)).toEqual(['#ffa2be', '#ffa2be', '#87f2ff', '#87f2ff']);
  Bag.setQualityColor(node, 101);
  expect([node.$Label.corners, toHex(node.$Label.color)]).toEqual([null, '#94d3ff']);
});
