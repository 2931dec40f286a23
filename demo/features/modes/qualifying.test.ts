import { expect, test } from 'vitest';
import { answer } from '../../args';
import { routes, World } from '../../world';

test('whoever looks into another group finds the own place again', () => {
  const player = new World().player('demo');
  const placeIn = (group: number): number => {
    answer(routes.get('game.pvpQualifyingHandler.selectGroup')!, player, { group });
    return player.data.userData.pvpQualifyingData.rank;
  };
  player.changeUser({ pvpQualifyingData: { rank: 4 } });
  expect([placeIn(2), placeIn(1)]).toEqual([17, 4]);
});
