/*
 * Plays requests against fresh worlds and checks what they leave in the player's data: collection,
 * atlas, stars, shared levels, resets and dismantling. Requests go through `send`, which calls the
 * route's handler directly, and a refusal shows as a throw. The player "tester" has the mid-game
 * squad, whose keys `h_1` to `h_16` follow the order of `SQUAD`, while "newcomer" starts with
 * three recruits. Many checks hold on to objects of the player's data and read them again later,
 * so they rely on changes being made in place.
 */
import { expect, test } from 'vitest';
import { answer } from '../../args';
import type { Player } from '../../player';
import { routes, World } from '../../world';

const send = (player: Player, route: string, sent: object) => answer(routes.get(`game.${route}`)!, player, { ...sent });
/**
 * The squad has the first at star 6, with two spare copies; the second isn't in it.
 */
const [MET, NEW] = [22401, 20402];

test('units that come count for the collection and for the stars that were reached', () => {
  const player = new World().player('tester');
  const { heroStarMap, collectionData } = player.data.userData;
  const { exp } = collectionData.heroCollectionMap[MET];
  player.gain([
    { id: MET, num: 2 },
    { id: NEW, num: 1 },
  ]);
  // Two copies at 40 each; the new unit below brings 30. The star record stays at 6, since a fresh
  // copy has only 4.
  expect(collectionData.heroCollectionMap[MET].exp).toBe(exp + 80);
  expect(collectionData.heroCollectionMap[NEW]).toEqual({ lev: 0, exp: 30 });
  expect([heroStarMap[MET], heroStarMap[NEW]]).toEqual([6, 3]);

  // Those that a reset brings back have counted already.
  send(player, 'assemblyCenterHandler.reSetStar', { heroId: 'h_6' });
  // Three from the squad and two gained make five; the reset from star 6 to 4 brings back two
  // more.
  expect(Object.values(player.data.bagData.heroMap).filter(({ id }) => id === MET)).toHaveLength(7);
  expect(collectionData.heroCollectionMap[MET].exp).toBe(exp + 80);
});

test('of the data that are given at once, only those are taken that strengthen the unit or raise a level', () => {
  const player = new World().player('tester');
  const [DATA, LIMIT] = [2601, 20];
  player.gain([{ id: DATA, num: 100 }]);
  const owned = player.count(DATA);
  // Two short of the limit, so that most of what is offered can't go into the unit.
  const unit = { level: 12, totalProgress: 0, userProMap: { [DATA]: LIMIT - 2 } };
  player.changeUser({ atlasData: { level: 19, totalProgress: 1_850, data: { [MET]: unit } } });
  const giveAll = () => send(player, 'atlasHandler.usePro', { heroId: MET, cost: [{ id: DATA, num: owned }] });
  giveAll();
  // Five are taken: two fill the unit up to its limit, the other three go into reaching level 20.
  expect([player.data.userData.atlasData.level, player.count(DATA)]).toEqual([20, owned - 5]);
  expect(giveAll).toThrow();
});

test('a star takes the units that it names, and who is used up leaves the sync slots and the friends', () => {
  const player = new World().player('tester');
  // Gives back a function, so that `expect` can catch the refusal; the second pair of brackets
  // sends the request.
  const raise = (cost1: string[], cost2: (string | number)[]) => () =>
    send(player, 'heroHandler.heroUpStar', { costs: [{ heroId: 'h_13', cost1, cost2 }] });
  send(player, 'bagHandler.setSyncHero', { heroList: [{ id: 'h_11', pos: 1 }] });
  const lend = (...idAliasArr: string[]) => send(player, 'friendHelpHandler.selectHeroList', { idAliasArr });
  const lent = () => Object.keys(player.data.userData.friendHelpData.heroMap ?? {});
  lend('h_2', 'h_3');
  lend('h_14');
  expect(() => lend('h_4')).toThrow();
  expect(lent()).toEqual(['h_2', 'h_3', 'h_14']);
  player.gain([{ id: 1074, num: 1 }]);
  // A further copy, and another one of its camp or what stands in for it.
  for (const [cost1, cost2] of [
    [['h_14'], []],
    [['h_14'], [1074]],
    [['h_13'], ['h_11']],
    [['h_14'], ['h_12']],
  ] as [string[], (string | number)[]][]) {
    // In turn: nothing for the second price, an item that doesn't serve here, the unit as its own
    // price, and one of another camp. None may use anything up, as the valid request below still
    // needs `h_14` and `h_11`.
    expect(raise(cost1, cost2)).toThrow();
  }
  raise(['h_14'], ['h_11'])();
  expect(player.data.bagData.heroMap.h_13.star).toBe(5);
  // The slot itself remains, empty and free to be filled at once.
  expect(player.data.userData.heroSyncData.syncHeroAllList).toEqual([{ pos: 1, idAlias: '', syncNextSetTime: 0 }]);
  expect(lent()).toEqual(['h_2', 'h_3']);
});

test('nobody fights below his own level: whoever is above the shared one, once that falls, leaves his slot', () => {
  const player = new World().player('newcomer');
  player.gain([{ id: MET, num: 7 }]);
  const { heroMap } = player.data.bagData;
  const leaders = Object.keys(heroMap).slice(0, 5);
  // Ten units are there, three recruits and seven gained, so these are the sixth and the seventh.
  const [veteran, recruit] = Object.keys(heroMap).slice(5);
  for (const key of leaders) heroMap[key].level = 60;
  heroMap[veteran].level = 30;
  const reset = (heroId: string) => send(player, 'assemblyCenterHandler.reSetHero', { heroId });
  const levels = () => [veteran, recruit].map((key) => heroMap[key].syncLevel);
  reset(recruit);
  send(player, 'bagHandler.setSyncHero', { heroList: [veteran, recruit].map((id, i) => ({ id, pos: i + 1 })) });
  // Has to be read now: `levels` looks at the live records, which the next resets change.
  const before = levels();
  leaders.slice(0, 2).forEach(reset);
  // With only three units left at 60 the shared level drops to 1. The veteran's own 30 is above
  // that, so he leaves with 0, while the recruit at level 1 stays.
  expect([before, levels()]).toEqual([
    [60, 60],
    [0, 1],
  ]);
  expect(player.data.userData.heroSyncData.syncHeroAllList).toContainEqual({ pos: 1, idAlias: '', syncNextSetTime: 0 });
});

test('a star reset undoes what only stars allow, gives all of it back, and the same stars earn no more energy', () => {
  const player = new World().player('tester');
  const { heroMap, propMap } = player.data.bagData;
  const { heroStarMap } = player.data.userData.cloudSyncData;
  const heroId = 'h_2';
  player.changeBag({ heroMap: { [heroId]: { reformLev: 5, repackMap: { 1: { 1: 2 } } } } });
  // Counted ahead of the preview, so anything that the preview itself handed out would show in the
  // sums below.
  const [parts, copies] = [propMap[10_131].num, Object.keys(heroMap).length];
  const { rewards } = send(player, 'assemblyCenterHandler.preReSetStar', { heroId }) as { rewards: object[] };
  send(player, 'assemblyCenterHandler.reSetStar', { heroId });
  expect(heroMap[heroId]).toMatchObject({ star: 5, level: 100, steps: 4, reformLev: 0, repackMap: {} });
  expect(rewards).toContainEqual({ id: heroMap[heroId].id, num: 1, fixedStar: 5 });
  expect([propMap[10_131].num - parts, Object.keys(heroMap).length - copies]).toEqual([20, 4]);

  // Kept as text, because the map itself would change along with what it is compared to.
  const earned = JSON.stringify(heroStarMap);
  player.gain([{ id: 1061, num: 9 }]);
  // The squad has just one of this unit, so the copy can only come from the reset.
  const copy = Object.values(heroMap).find(({ id, idAlias }) => id === heroMap[heroId].id && idAlias !== heroId)!;
  send(player, 'heroHandler.heroUpStar', { costs: [{ heroId, cost1: [copy.idAlias], cost2: [1072] }] });
  // Star 6 was passed before the reset, so reaching it again must leave the record as it was.
  expect([heroMap[heroId].star, JSON.stringify(heroStarMap)]).toEqual([6, earned]);
});

test('the last unit stays', () => {
  const player = new World().player('newcomer');
  const heroIds = Object.keys(player.data.bagData.heroMap);
  // The refusal has to leave all three in place, since the next request names two of them.
  expect(() => send(player, 'assemblyCenterHandler.resolveHero', { heroIds })).toThrow();
  send(player, 'assemblyCenterHandler.resolveHero', { heroIds: heroIds.slice(1) });
  const heroIdAliasArr = heroIds.slice(0, 1);
  const given = { itemArr: [], heroIdAliasArr, reinforceIdAliasArr: [] };
  // Recycling keeps to the same rule as dismantling, though it is another route.
  expect(() => send(player, 'newWorldHandler.recovery', given)).toThrow();
  expect(Object.keys(player.data.bagData.heroMap)).toEqual(heroIdAliasArr);
});
