import { afterEach, expect, test, vi } from 'vitest';
import { answer } from '../../args';
import type { ItemAmount } from '../../player';
import { routes, World } from '../../world';

afterEach(() => void vi.restoreAllMocks());

test('an experiment brings an item as rare as luck has it, and the more the dearer its field is', () => {
  const player = new World().player('tester');
  const random = vi.spyOn(Math, 'random');
  const yields = (type: number, luck: number): ItemAmount[] => {
    random.mockReturnValue(luck);
    player.changeUser({ experimentData: { slotMap: { 1: { type, finishTime: 1 } } } });
    const reply = answer(routes.get('game.experimentHandler.receive')!, player, { tableId: 1 });
    return (reply as { itemArr: ItemAmount[] }).itemArr;
  };
  expect([0, 0.69, 0.71, 0.94, 0.96].map((luck) => yields(1, luck).map(({ num }) => num))).toEqual([
    [4],
    [4],
    [3],
    [3],
    [2],
  ]);
  expect([0, 0.4, 0.69].map((luck) => yields(1, luck)[0].id)).toEqual([1002, 1012, 10_020]);
  expect([1, 2, 3, 4].map((type) => yields(type, 0)[0].num)).toEqual([4, 8, 12, 20]);
});
