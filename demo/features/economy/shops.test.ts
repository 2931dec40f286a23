/*
 * Tests the refresh clock of the shops, and their prices against packs sold for diamonds and
 * against what recycling pays. The price tests read the built tables through ConfigManager, which
 * beforeAll loads first.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { ConfigManager } from '@/core/ConfigManager';
import { answer } from '../../args';
import { HOUR } from '../../durations';
import { GOLD, type ItemAmount } from '../../player';
import { config, routes, World } from '../../world';
import { priceInShops } from './shops';

test('a free refresh leaves the time that has run towards the next one', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('newcomer');
  const ask = (what: 'getList' | 'refresh'): number => {
    const visit = answer(routes.get(`game.shopHandler.${what}`)!, player, { shopId: 1 });
    return (visit as { shopFreeResTime: number }).shopFreeResTime;
  };
  // A new visit starts 1.25 delays back, which is 5 hours for a delay of 4; the refresh then uses
  // up 4 of them. The faked clock stands still, so exact times can be compared.
  expect(ask('getList')).toBe(Date.now() - 5 * HOUR);
  expect(ask('refresh')).toBe(Date.now() - HOUR);
  // Two are the most: one of them is left then.
  vi.setSystemTime(Date.now() + 100 * HOUR);
  expect(ask('refresh')).toBe(Date.now() - 4 * HOUR);
  vi.useRealTimers();
});

beforeAll(() => ConfigManager.getInstance().useArchive(config().archive));
const rowsOf = <T>(table: string) => ConfigManager.getInstance().getRowInfos(table) as T[];

test.each(['event_limit_pack', 'event_summon_pack'])(
  '%s takes no more diamonds than the shops for the same',
  (table) => {
    const packs = rowsOf<{ reward: ItemAmount[]; dia_cost: ItemAmount[] }>(table).filter(
      ({ dia_cost: [cost] }) => cost,
    );
    // An empty list would pass the check below without testing anything.
    expect(packs.length).toBeGreaterThan(0);
    // A pack at 300 diamonds whose contents cost 280 in the shops would be listed here.
    expect(packs.filter(({ reward, dia_cost: [cost] }) => priceInShops(reward) < cost.num)).toEqual([]);
  },
);

test('nobody earns gold by recycling what shops sell for it', () => {
  const goldFor = new Map(
    rowsOf<{ paging: number; recovery_id: number; get_item: ItemAmount[] }>('recovery_item')
      .filter(({ paging }) => paging === 1)
      .map(({ recovery_id, get_item: [given] }) => [recovery_id, given.num]),
  );
  // Rows of comShopConfig name the goods tables, which are read in turn.
  const offers = rowsOf<{ name: string }>('comShopConfig').flatMap(({ name }) =>
    rowsOf<{ goods: ItemAmount[]; price: ItemAmount[] }>(name).map(({ goods: [item], price: [price] }) => ({
      item: item,
      price: price,
    })),
  );
  const sold = offers.filter(({ item, price }) => price.id === GOLD && price.num > 0 && goldFor.has(item.id));
  expect(sold.length).toBeGreaterThan(0);
  // For 10 pieces sold at 20,000 gold, recycling has to pay less than 2,000 a piece; an equal sum
  // is already too much.
  expect(sold.filter(({ item, price }) => item.num * goldFor.get(item.id)! >= price.num)).toEqual([]);
});
