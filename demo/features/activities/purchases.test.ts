import { expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { routes, World } from '../../world';
import { FIRST_ID, product } from '../economy/pay';

test('what one event sells counts as bought in no other', () => {
  const player = new World().player('demo');
  const changed = vi.spyOn(player, 'changeUser');
  /** The events in which a purchase changes something. */
  const eventsWith = (payId: number): string[] => {
    changed.mockClear();
    answer(routes.get('game.payHandler.pay')!, player, { payId, ext: {} });
    return changed.mock.calls.flatMap(([{ activityData = {} }]) => Object.keys(activityData as object));
  };
  const last = product({ price: 10_000 });
  const withAnyPayment = new Set(eventsWith(last));
  const shared = Array.from({ length: last - FIRST_ID }, (_, i) => eventsWith(FIRST_ID + i))
    .map((events) => events.filter((event) => !withAnyPayment.has(event)))
    .filter((events) => events.length > 1);
  expect(shared).toEqual([]);
});
