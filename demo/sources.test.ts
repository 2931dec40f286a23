import { strFromU8, unzipSync } from 'fflate';
import { expect, test } from 'vitest';
import '@/app/AppMain';
import { Invoke } from '@/core/services';
import '@/features';
import { refusalOf } from '@/player/jumpRules';
import type { ItemAmount } from './player';
import { config } from './world';

const tables = JSON.parse(strFromU8(unzipSync(config().archive)['clientCfg.json']!));
const rowsOf = <T>(name: string): T[] => {
  const { head, data } = tables[name] as { head: string[]; data: unknown[][] };
  return data.map((row) => Object.fromEntries(head.map((column, i) => [column, row[i]])) as T);
};
const items = rowsOf<{ id: number; bagType: number; obtain: number[] }>('item');

test('items lead to places with a name, and to no shop that does not sell them', () => {
  const places = new Map(rowsOf<Record<string, string>>('jump').map((jump) => [Number(jump.id), jump]));
  const shops = new Map(
    rowsOf<{ id: number; name: string }>('comShopConfig').map(({ id, name }) => [
      `cmdOpen://shop,${id}`,
      rowsOf<{ goods: ItemAmount[] }>(name).map(({ goods }) => goods[0]!.id),
    ]),
  );
  const isWrong = (way: number, item: number): boolean => {
    const { prefabPath = '', icon, name } = places.get(way) ?? {};
    return !icon || !name || shops.get(prefabPath)?.includes(item) === false;
  };
  const wrong = items.flatMap(({ id, obtain }) => obtain.flatMap((way) => (isWrong(way, id) ? [`${id}: ${way}`] : [])));
  expect(wrong).toEqual([]);
});

test('only ways into events are closed at times', () => {
  const EVENTS = [136, 147];
  Invoke.Config.useArchive(config().archive);
  // Nothing is running, gathered or joined yet.
  const isClosed = (way: number) => refusalOf(way, Invoke.Config.getRowInfo('jump', 'id', way)!) !== false;
  const ways = new Set(items.flatMap(({ obtain }) => obtain));
  expect([...ways].filter(isClosed).sort()).toEqual(EVENTS);
});

test('there is a way to every material', () => {
  const MATERIALS = 4;
  /** Fields of research, what the station makes, and the points of errands, which come back with each day. */
  const SIGNS = [25, 2701, 8701, 8702, 8703, 8704, 10_020, 29_905];
  const lost = items.filter(({ bagType, obtain }) => bagType === MATERIALS && obtain.length === 0);
  expect(lost.map(({ id }) => id).sort((a, b) => a - b)).toEqual(SIGNS);
});
