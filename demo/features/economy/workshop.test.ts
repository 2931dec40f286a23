import { expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { HOUR } from '../../durations';
import type { Body } from '../../feature';
import { routes, World } from '../../world';

test('what the workshop has made stays as it is when its units change', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  const ask = (route: string, body: Body = {}) => answer(routes.get(`game.workShopHandler.${route}`)!, player, body);
  const made = () => (ask('getList') as { workShipMap: { previewDropArr: object[] } }).workShipMap.previewDropArr;
  ask('receive');
  vi.setSystemTime(Date.now() + 8 * HOUR);
  const before = made();
  ask('dispatchHero', { id: 1, heroIds: [] });
  expect(made()).toEqual(before);
  ask('receive');
  expect(made()).toEqual([]);
  vi.useRealTimers();
});
