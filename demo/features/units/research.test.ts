import { afterEach, expect, test, vi } from 'vitest';
import { answer } from '../../args';
import type { ItemAmount } from '../../player';
import { routes, World } from '../../world';

afterEach(() => void vi.restoreAllMocks());

test('an experiment brings any of the items on its list, and the more the dearer its field is', () => {
  const player = new World().player('tester');
  const random = vi.spyOn(Math, 'random');
  const yields = (type: number, luck: number): ItemAmount[] => {
    random.mockReturnValue(luck);
    player.changeUser({ experimentData: { slotMap: { 1: { type, finishTime: 1 } } } });
    const reply = answer(routes.get('game.experimentHandler.receive')!, player, { tableId: 1 });
    return (reply as { itemArr: ItemAmount[] }).itemArr;
  };
  const ids = [0, 0.5, 0.99].flatMap((luck) => yields(1, luck).map(({ id }) => id));
  expect(new Set(ids).size).toBe(5);
  const common = [1, 2, 3, 4].map((type) => yields(type, 0.99)[0]!.num);
  expect(common).toEqual([4, 8, 12, 20]);
});
