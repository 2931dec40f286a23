import { expect, test } from 'vitest';
import { answer } from '../../args';
import { Refusal } from '../../feature';
import { GOLD, type Player } from '../../player';
import { routes, World } from '../../world';

const use = (player: Player, sent: object) => answer(routes.get('game.bagHandler.use')!, player, { ...sent });

test('using items takes them, gives their rewards, and pushes both changes', () => {
  const player = new World().player('tester');
  const pushed: object[] = [];
  player.session = { push: (route, delta) => void (route === 'on_bag_change' && pushed.push(delta)), kick: () => {} };
  const gold = player.count(GOLD);

  expect(use(player, { useList: [{ id: 2005, num: 22 }] })).toEqual({ rewards: [{ id: GOLD, num: 1_100_000 }] });
  expect(pushed).toEqual([
    { propMap: { 2005: Number.MIN_SAFE_INTEGER } },
    { propMap: { [GOLD]: { id: GOLD, idAlias: '2', num: gold + 1_100_000 } } },
  ]);
  expect(player.data.bagData.propMap).not.toHaveProperty('2005');
});

test('pieces become units of their own, a choice gives what was chosen', () => {
  const player = new World().player('tester');
  const units = () => Object.values(player.data.bagData.heroMap).filter(({ id }) => id === 21401).length;
  const before = units();
  const { heroCountMap } = player.data.bagData;
  const had = heroCountMap[21401];
  use(player, { useList: [{ id: 3003, num: 100 }] });
  expect(units()).toBe(before + 2);
  expect(heroCountMap[21401]).toBe(had + 2);
  expect(player.count(3003)).toBe(12);
  expect(use(player, { useList: [{ id: 2101, num: 2, dropId: 21011 }] })).toEqual({ rewards: [{ id: 1022, num: 8 }] });
});

test.each([
  [
    'that the player cannot pay in full',
    [
      { id: 2001, num: 30 },
      { id: 2001, num: 30 },
    ],
  ],
  ['of parts for a companion whom he has', [{ id: 3301, num: 30 }]],
])('a use %s changes nothing', (_, useList) => {
  const player = new World().player('tester');
  const before = structuredClone(player.data.bagData);
  expect(() => use(player, { useList })).toThrow(Refusal);
  expect(player.data.bagData).toEqual(before);
});

test('who names the role gets the welcome gift, once', () => {
  const player = new World().player('newcomer');
  const name = (nickname: string) =>
    answer(routes.get('game.userHandler.modifyUserData')!, player, { updateData: { nickname } });
  expect([name('Ann'), player.count(2008)]).toEqual([{ isFirstRename: true }, 1]);
  expect([name('Bea'), player.count(2008)]).toEqual([{ isFirstRename: false }, 1]);
});

test.each([
  [9801, { id: 3301, num: 30 }],
  [7001, { id: 7051, num: 20 }],
])('who has %i already is told and given what comes in its place', (id, other) => {
  const player = new World().player('tester');
  const before = player.count(other.id);
  expect(player.gain([{ id, num: 1 }])).toEqual([other]);
  expect(player.count(other.id)).toBe(before + other.num);
});
