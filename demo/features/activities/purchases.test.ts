/*
 * Buys the registered products one after the other and checks what follows: one event at most
 * takes note of a sale, no payment fails, and the packs hold enough tickets for the wheel.
 */
import { sumBy } from 'es-toolkit';
import { expect, test, vi } from 'vitest';
import { answer } from '../../args';
import type { ItemAmount } from '../../player';
import { routes, World } from '../../world';
import { FIRST_ID, product } from '../economy/pay';
import packs from './openServer/recharge';
import wheel from './openServer/turntable';

test('what one event sells counts as bought in no other', () => {
  const player = new World().player('demo');
  const changed = vi.spyOn(player, 'changeUser');
  /** The events in which a purchase changes something. */
  const eventsWith = (payId: number): string[] => {
    // The spy collects calls from all purchases, so it is emptied before each one.
    changed.mockClear();
    answer(routes.get('game.payHandler.pay')!, player, { payId, ext: {} });
    return changed.mock.calls.flatMap(([{ activityData = {} }]) => Object.keys(activityData as object));
  };
  // A fresh product that belongs to no event. What its purchase changes is changed by any payment,
  // such as the sum that redGift.ts adds up, and is left out of the comparison. Its id also ends
  // the range of ids to try.
  const last = product({ price: 10_000 });
  const withAnyPayment = new Set(eventsWith(last));
  const shared = Array.from({ length: last - FIRST_ID }, (_, i) => eventsWith(FIRST_ID + i))
    .map((events) => events.filter((event) => !withAnyPayment.has(event)))
    .filter((events) => events.length > 1);
  expect(shared).toEqual([]);
});

test('what is paid for comes, also beyond its limit and to those who have left their guild', () => {
  const player = new World().player('newcomer');
  const last = product({ price: 10_000 });
  for (let payId = FIRST_ID; payId < last; payId++) {
    const pay = () => answer(routes.get('game.payHandler.pay')!, player, { payId, ext: {} });
    // Six purchases are more than the limits of 1 to 3 that points.ts sets. A failure names the
    // product's id.
    for (const _ of Array(6)) expect(pay, `${payId}`).not.toThrow();
  }
});

test('who buys all packs of a new server has tickets for every prize of its wheel', () => {
  const costs = wheel.tables!.eventOpenItemDrawConfig[0].draw_cost_item as unknown as ItemAmount[];
  const sold = packs.tables!.eventOpenDailyCharge.flatMap(({ reward }) => reward as unknown as ItemAmount[]);
  const tickets = sold.filter(({ id }) => id === costs[0].id);
  // The packs hold 4 to 10 tickets, 49 in all; the wheel takes 18 in its first round and 28 in its
  // second, 46 together.
  expect(sumBy(tickets, ({ num }) => num)).toBeGreaterThanOrEqual(sumBy(costs, ({ num }) => num));
});
