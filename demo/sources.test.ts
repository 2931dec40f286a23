/*
 * Checks the tables in the finished archive against each other: whether the ways in the `obtain`
 * column of the items lead somewhere sensible, and whether items have a use. The archive is
 * unpacked once, when the module loads, and all tests share the `items` read from it. The lists of
 * ids in the tests are exceptions. Where one is compared as a whole, an item or way that stops
 * being an exception has to leave it.
 */
import { strFromU8, unzipSync } from 'fflate';
import { expect, test } from 'vitest';
import '@/app/AppMain';
import { Invoke } from '@/core/services';
import '@/features';
import { refusalOf } from '@/player/jumpRules';
import type { ItemAmount } from './player';
import { config } from './world';

const tables = JSON.parse(strFromU8(unzipSync(config().archive)['clientCfg.json']));
/**
 * Tables keep column names apart from the rows. Head `['id', 'name']` and row `[7, 'x']` become `{
 * id: 7, name: 'x' }`. `T` is taken on trust, not checked.
 */
const rowsOf = <T>(name: string): T[] => {
  const { head, data } = tables[name] as { head: string[]; data: unknown[][] };
  return data.map((row) => Object.fromEntries(head.map((column, i) => [column, row[i]])) as T);
};
const items = rowsOf<{ id: number; itemType: number; useType: number; bagType: number; obtain: number[] }>('item');

test('items lead to places with a name, and to no shop that does not sell them', () => {
  const places = new Map(rowsOf<Record<string, string>>('jump').map((jump) => [Number(jump.id), jump]));
  // Maps the path that opens a shop to the ids it sells, going by the first entry of `goods`.
  const shops = new Map(
    rowsOf<{ id: number; name: string }>('comShopConfig').map(({ id, name }) => [
      `cmdOpen://shop,${id}`,
      rowsOf<{ goods: ItemAmount[] }>(name).map(({ goods }) => goods[0].id),
    ]),
  );
  // A way without a row in `jump` falls back to `{}` and is wrong for want of an icon. The
  // comparison with `false` matters: for a way that leads to no shop the result is `undefined`,
  // which is fine.
  const isWrong = (way: number, item: number): boolean => {
    const { prefabPath = '', icon, name } = places.get(way) ?? {};
    return !icon || !name || shops.get(prefabPath)?.includes(item) === false;
  };
  const wrong = items.flatMap(({ id, obtain }) => obtain.flatMap((way) => (isWrong(way, id) ? [`${id}: ${way}`] : [])));
  expect(wrong).toEqual([]);
});

test('only ways into events are closed at times', () => {
  const EVENTS = [136, 147];
  // Hands the client's own configuration the same archive. This has to come before `isClosed`
  // reads rows from it.
  Invoke.Config.useArchive(config().archive);
  // Nothing is running, gathered or joined yet.
  const isClosed = (way: number) => refusalOf(way, Invoke.Config.getRowInfo('jump', 'id', way)!) !== false;
  const ways = new Set(items.flatMap(({ obtain }) => obtain));
  expect([...ways].filter(isClosed).sort()).toEqual(EVENTS);
});

test('there is a way to every material', () => {
  const MATERIALS = 4;
  /** Fields of research, and the points of errands, which come back with each day. */
  const SIGNS = [2701, 8701, 8702, 8703, 8704];
  const lost = items.filter(({ bagType, obtain }) => bagType === MATERIALS && obtain.length === 0);
  // Sorted as numbers, since `sort` alone compares as text.
  expect(lost.map(({ id }) => id).sort((a, b) => a - b)).toEqual(SIGNS);
});

/** Columns and settings that say what something takes. */
const TAKES = /cost|need|price|consume|expend|reset|equip_upgrade|item_?id|token|exp_item|dispatch_item/;
/** What is taken without a word in the tables, or is good for something by being there. */
const OTHERWISE = {
  'names a player anew': [1104],
  'stands in for units that a star takes': [1072, 1073, 1074],
  'moves on the board of the travels, and counts there': [16, 21, 22],
  'counts for boxes and passes': [11, 1901, 1902, 1903, 1904],
  'is sold in other cities': [2801, 2802, 2803, 2804, 2805],
  'is read in the atlas': [2601, 2602, 2603, 2604, 2605, 2606],
  'opens the expedition': [8951],
  'works while it is there': [8961, 8962, 8963, 8964, 8965, 8966, 8967],
  'grants a title': [2051, 2052, 2053, 2054, 2055, 2056],
  'is only a sign': [8701, 8702, 8703, 8704, 10_061, 10_062],
};

test('everything that players can get is good for something', () => {
  const [THING, NOT_USED] = [1, 0];
  // Collects ids at any depth: `[{ id: 3 }, [5]]` gives 3 and 5. Text becomes `NaN`, which matches
  // no item.
  const idsIn = (cell: unknown): number[] => {
    if (Array.isArray(cell)) return cell.flatMap(idsIn);
    return typeof cell === 'object' && cell ? idsIn((cell as ItemAmount).id) : [Number(cell)];
  };
  // A cell counts when its column name or the first cell of its row matches `TAKES`; the latter
  // finds settings, whose name stands in front. The first column is tested against an empty text
  // and so never counts itself.
  const taken = Object.values(tables as Record<string, { head?: string[]; data: unknown[][] }>).flatMap(
    ({ head = [], data }) =>
      data.flatMap((row) => row.flatMap((cell, i) => (TAKES.test(i ? `${head[i]} ${row[0]}` : '') ? idsIn(cell) : []))),
  );
  const known = new Set([...taken, ...Object.values(OTHERWISE).flat()]);
  const useless = items.filter(
    ({ id, itemType, useType }) => itemType === THING && useType === NOT_USED && !known.has(id),
  );
  expect(useless.map(({ id }) => id)).toEqual([]);
});
