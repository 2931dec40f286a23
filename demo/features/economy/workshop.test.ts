import { expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { HOUR } from '../../durations';
import type { Body } from '../../feature';
import { GOLD, type ItemAmount, type Player } from '../../player';
import { routes, World } from '../../world';

const ask = (player: Player, route: string, body: Body = {}) =>
  answer(routes.get(`game.workShopHandler.${route}`)!, player, body);
const madeFor = (player: Player) =>
  (ask(player, 'getList') as { workShipMap: { previewDropArr: ItemAmount[] } }).workShipMap.previewDropArr;

test('what the workshop has made stays as it is when its units change', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  ask(player, 'receive');
  vi.setSystemTime(Date.now() + 8 * HOUR);
  const before = madeFor(player);
  ask(player, 'dispatchHero', { id: 1, heroIds: [] });
  expect(madeFor(player)).toEqual(before);
  ask(player, 'receive');
  expect(madeFor(player)).toEqual([]);
  vi.useRealTimers();
});

test('the top-up privilege raises what was made until it ended, whenever that is collected', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const [without, halfway, always] = [0, 4, 8].map((hours) => {
    const player = new World().player('demo');
    ask(player, 'receive');
    player.changeUser({ privilegeTime: player.data.userData.workShopData.receiveTime + hours * HOUR });
    vi.setSystemTime(Date.now() + 8 * HOUR);
    return madeFor(player).find(({ id }) => id === GOLD)!.num;
  });
  vi.useRealTimers();
  expect(always).toBeGreaterThan(without);
  expect(halfway).toBeCloseTo((without + always) / 2, -1);
});
