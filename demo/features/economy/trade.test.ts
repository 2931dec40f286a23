import { expect, test } from 'vitest';
import { answer } from '../../args';
import { routes, World } from '../../world';

test('clock squares move the period on, but not beyond its end', () => {
  const player = new World().player('demo');
  const clock = { 3: { type: 2, subType: 3 } };
  const countAfter = (curActionCount: number) => {
    const diceList = [{ type: 1 }, { type: 2 }];
    player.changeUser({ tradeData: { curLattice: 2, curRound: 1, curActionCount, diceList, latticeMap: clock } });
    answer(routes.get('game.tradeHandler.move')!, player, { diceType: 1 });
    return player.data.userData.tradeData.curActionCount;
  };
  expect([0, 6, 8].map(countAfter)).toEqual([3, 8, 3]);
});
