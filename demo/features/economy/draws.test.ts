import { countBy } from 'es-toolkit';
import { expect, test } from 'vitest';
import type { ItemAmount } from '@/bag/ItemAmount';
import { answer } from '../../args';
import { routes, World } from '../../world';
import draws from './draws';

test('relics are drawn as often as their published chances say', () => {
  const player = new World().player('demo');
  player.gain([{ id: 1109, num: 10_000 }]);
  const drawn = Array.from({ length: 100 }, () => {
    const { rewards } = answer(routes.get('game.luckyDrawHandler.operation')!, player, { id: 9, num: 100 }) as {
      rewards: readonly ItemAmount[];
    };
    return rewards;
  }).flat();
  const shares = countBy(drawn, ({ id }) => id);
  const published = draws.tables!.summonPilotReward!.filter(({ id }) => id === 9);
  const chances = published.map(({ item, per }) => [(item as unknown as ItemAmount[])[0]!.id, Number(per)] as const);
  expect(chances.reduce((sum, [, per]) => sum + per, 0)).toBeCloseTo(10_000, -1);
  for (const [id, per] of chances) expect(Math.abs((shares[id] ?? 0) - per)).toBeLessThan(150);
});
