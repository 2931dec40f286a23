import { expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { HOUR } from '../../durations';
import { routes, World } from '../../world';

test('a free refresh leaves the time that has run towards the next one', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('newcomer');
  const ask = (what: 'getList' | 'refresh'): number => {
    const visit = answer(routes.get(`game.shopHandler.${what}`)!, player, { shopId: 1 });
    return (visit as { shopFreeResTime: number }).shopFreeResTime;
  };
  expect(ask('getList')).toBe(Date.now() - 5 * HOUR);
  expect(ask('refresh')).toBe(Date.now() - HOUR);
  // Two are the most: one of them is left then.
  vi.setSystemTime(Date.now() + 100 * HOUR);
  expect(ask('refresh')).toBe(Date.now() - 4 * HOUR);
  vi.useRealTimers();
});
