import { countBy } from 'es-toolkit';
import { expect, test } from 'vitest';
import type { ItemAmount } from '@/bag/ItemAmount';
import { answer } from '../../args';
import { routes, World } from '../../world';
import draws, { guarantee } from './draws';

test.each([
  ['standard', 9, 1109],
  ['favoured', 10, 1105],
])('%s relics are drawn as often as their published chances say', (_which, pool, ticket) => {
  const player = new World().player('demo');
  player.gain([{ id: ticket, num: 10_000 }]);
  const drawn = Array.from({ length: 100 }, () => {
    const { rewards } = answer(routes.get('game.luckyDrawHandler.operation')!, player, { id: pool, num: 100 }) as {
      rewards: readonly ItemAmount[];
    };
    return rewards;
  }).flat();
  const shares = countBy(drawn, ({ id }) => id);
  const published = draws.tables!.summonPilotReward.filter(({ id }) => id === pool);
  const chances = published.map(({ item, per }) => [(item as unknown as ItemAmount[])[0].id, Number(per)] as const);
  expect(chances.reduce((sum, [, per]) => sum + per, 0)).toBeCloseTo(10_000, -1);
  for (const [id, per] of chances) expect(Math.abs((shares[id] ?? 0) - per)).toBeLessThan(150);
});

test('a unit is certain after so many draws without it, counted anew whenever it comes', () => {
  const [other, unit] = [7, 9].map((id) => ({ id, num: 1 }));
  const drawn = [other, unit, other, other, other, other];
  expect(guarantee(drawn, 9, 4, 2)).toEqual({ rewards: drawn.with(5, unit), count: 0 });
  expect(guarantee(drawn, 9, 5, 2)).toEqual({ rewards: drawn, count: 4 });
});
