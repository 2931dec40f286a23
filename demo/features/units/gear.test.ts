import { expect, test } from 'vitest';
import { answer } from '../../args';
import { routes, World } from '../../world';

test('of a stack one piece is worn, and the others stay free', () => {
  const player = new World().player('tester');
  const pieces = () => Object.values(player.data.bagData.equipMap).filter(({ id }) => id === 5011);
  const free = () => pieces().reduce((sum, { isWear, num }) => sum + (isWear ? 0 : num), 0);
  const before = free();
  const sent = { heroId: 'h_2', opType: 0, equipIds: ['e_5011_spare'] };
  answer(routes.get('game.heroHandler.wearEquip')!, player, sent);
  expect(player.data.bagData.equipMap.e_5011_spare).toMatchObject({ num: 1, toHeroIdAlias: 'h_2' });
  expect(free()).toBe(before - 1);
});

test('gained pieces lie in one stack, of which only one grows at a time', () => {
  const player = new World().player('newcomer');
  const pieces = () => Object.values(player.data.bagData.equipMap).map(({ strong, num }) => [strong, num]);
  player.gain([{ id: 5003, num: 2 }]);
  player.gain([
    { id: 5003, num: 1 },
    { id: 1011, num: 3 },
  ]);
  expect(pieces()).toEqual([[0, 3]]);
  const [idAlias] = Object.keys(player.data.bagData.equipMap);
  answer(routes.get('game.equipHandler.levelUp')!, player, { idAlias, costArr: [{ id: 1011, num: 3 }] });
  expect(pieces().sort()).toEqual([
    [0, 2],
    [1, 1],
  ]);
});

test('spare pieces are used up from the cheapest on, and those that were worked on come last', () => {
  const player = new World().player('tester');
  const { equipMap } = player.data.bagData;
  const numOf = (key: string) => equipMap[key]?.num ?? 0;
  player.changeBag({ equipMap: { e_5014: { strongExp: 0 }, e_5001: { isWear: 0, toHeroIdAlias: '', strongExp: 50 } } });
  answer(routes.get('game.equipHandler.quickForge')!, player, { heroIdAlias: 'h_1' });
  expect([numOf('e_5014'), numOf('e_5011_spare')]).toEqual([1, 13]);
  answer(routes.get('game.equipHandler.forgeSoul')!, player, { idAlias: 'e_5004' });
  expect([numOf('e_5001'), numOf('e_5001_spare')]).toEqual([1, 9]);
});
