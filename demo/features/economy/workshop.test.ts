import { expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { HOUR } from '../../durations';
import type { Body } from '../../feature';
import { GOLD, type ItemAmount, type Player } from '../../player';
import { routes, World } from '../../world';

const ask = (player: Player, route: string, body: Body = {}) =>
  answer(routes.get(`game.workShopHandler.${route}`)!, player, body);
const goldIn = (items: readonly ItemAmount[]): number => items.find(({ id }) => id === GOLD)!.num;

test('the top-up privilege raises what was made until it ended, whenever that is collected', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const [without, halfway, always] = [0, 4, 8].map((hours) => {
    const player = new World().player('demo');
    ask(player, 'receive');
    player.changeUser({ privilegeTime: player.data.userData.workShopData.receiveTime + hours * HOUR });
    vi.setSystemTime(Date.now() + 8 * HOUR);
    const { workShipMap } = ask(player, 'getList') as { workShipMap: { previewDropArr: ItemAmount[] } };
    return goldIn(workShipMap.previewDropArr);
  });
  vi.useRealTimers();
  expect(always).toBeGreaterThan(without);
  expect(halfway).toBeCloseTo((without + always) / 2, -1);
});

test('a speed-up brings all that the top-up privilege adds, as long as that is in force', () => {
  const [always, ending] = [48, 1].map((hours) => {
    const player = new World().player('demo');
    player.changeUser({ privilegeTime: Date.now() + hours * HOUR });
    return goldIn((ask(player, 'quicken') as { rewards: ItemAmount[] }).rewards);
  });
  expect(ending).toBe(always);
});
