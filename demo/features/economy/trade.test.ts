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

test('news that are over don’t stay beside the new ones', () => {
  const player = new World().player('news');
  const news = () => Object.keys(player.data.userData.tradeData.eventMap);
  const before = news();
  player.changeUser({ tradeData: { curActionCount: 7 } });
  answer(routes.get('game.tradeHandler.move')!, player, { diceType: 1 });
  expect([before.length, news().length, news()]).toEqual([2, 2, expect.not.arrayContaining(before)]);
});
