/*
 * Compares a fresh account with the sample account field by field, then takes newcomers through
 * rivals, frames, gift packs, lent units and a reward. Each test builds a `World` of its own, so
 * nothing one player gains reaches the next test. Some steps write straight into `player.data`,
 * others go through `gain` or a route's handler, and the results are read from the same live
 * records.
 */
import { expect, test } from 'vitest';
import { RankType } from '@/rankings/rankTypes';
import { answer } from './args';
import { runningBattles, tellFight } from './battle/battles';
import { otherTeam } from './battle/teams';
import { EXP } from './experience';
import { RECOMMENDED } from './features/app/servers';
import { noteStar } from './features/units/units';
import { personBy } from './people';
import { rankingOf, rankings } from './rankings';
import { routes, settle, World } from './world';

/** Seasons and what others do in them, offers, what can be done in a day, and the units that both have. */
const SHARED = [
  /^(abyssBattle|activity5..|arena(3Team|Level)?|colstar|expeditionTheme|heroStrategy|knightExpedition|pvpMine)Data\./,
  /^(tacticExerciseData\.(firstPassMap|passCountMap|equipOrderArr)|worldBossSeasonData.campaigns)/,
  /^activityData\.\w*[cC]ount$|^(userArena\w*Data\.)?(free|canBuy)\w+Count$|\.quickenLimit$|^heroBagNum$/,
  /^(dispatchData\.eventList|tradeData\.|wishingData\.poolMap|workShopData\.work_queue|travelData\.blockMap)/,
  /^(guildInteriorData\.taskMap|dimensionWarData\.mapData|pveHuntData\.(mapData|first)|thunderSpaceData\.seasonId)/,
  /^(heroStarMap|friendHelpData\.enableRentHeroMap|collectionData\.heroCollectionMap|propMap\.id)/,
];

type Tree = Record<string, unknown>;
/**
 * `typeof null` is 'object' too, hence the second check. Arrays pass as well, with their indexes
 * as names.
 */
const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null;

/** The fields in which both have got equally far. Everything begins at one, and times say nothing. */
function alike(one: Tree, other: Tree, path = ''): string[] {
  return Object.keys(one).flatMap((name) => {
    const [a, b] = [one[name], other[name]];
    // Ids and indexes are left out of the path, so one pattern covers all entries of a map:
    // `propMap`, then `2`, then `num` gives `propMap.num`.
    const field = /^\w{0,2}\d/.test(name) ? path : `${path}${path && '.'}${name}`;
    if (isTree(a) && isTree(b)) return alike(a, b, field);
    // Equal values count from above 1 to below 1e12, which keeps out times in milliseconds, now
    // about 1.7e12. Numeric strings count too; other text becomes NaN and fails both comparisons.
    return a === b && Number(a) > 1 && Number(a) < 1e12 ? [field] : [];
  });
}

test('newcomers have nothing of what the sample player has reached', () => {
  const [newcomer, sample] = ['newcomer', 'demo'].map((uid) => {
    // User data and bag are split off, so their paths start without a prefix, as the patterns in
    // `SHARED` expect. The order of the three must be the same for both players, as they are
    // paired by index.
    const { userData, bagData, ...others } = new World().player(uid).data;
    return [userData, bagData, others] as Tree[];
  });
  // Whatever they gain finds its place.
  expect(Object.keys(newcomer[1]).sort()).toEqual(Object.keys(sample[1]).sort());
  const fields = newcomer.flatMap((record, i) => alike(record, sample[i]));
  expect(fields.filter((field) => !SHARED.some((shared) => shared.test(field)))).toEqual([]);
});

test.each([RECOMMENDED, 5])('newcomers have rivals of their kind on server %i, which is young', (gameId) => {
  const player = new World().player('newcomer', gameId);
  const { rankList } = rankingOf(rankings.get(RankType.pointsRace)!, player);
  expect(rankList.length).toBeGreaterThan(3);
  // The last of the list is taken, and has to be somebody whom `personBy` knows.
  const { heroes } = otherTeam(personBy(player, rankList.at(-1)!.userId!)!);
  expect(heroes.filter(({ data }) => data.star > 5)).toEqual([]);
});

test('a frame comes with what it is for, and goes with it', () => {
  const player = new World().player('newcomer');
  const { userData, arenaLevelData } = player.data;
  const frames = () => {
    // The records are changed directly below, so the frames are only brought up to date here,
    // before they are read.
    settle(player);
    return Object.keys(userData.headframeMap).map(Number);
  };
  expect(frames()).toEqual([]);
  userData.threadData.threadId = 10_401;
  arenaLevelData.palaceUserMap![1][player.userId] = { userId: player.userId, nickname: '', rank: 1 };
  expect(frames()).toEqual([2, 3]);
  player.changeUser({ headFrame: 3 });
  delete arenaLevelData.palaceUserMap![1][player.userId];
  // The order matters: `frames()` settles first, and only then is `headFrame` read. The frame worn
  // was 3, and with its reason gone it falls back to 1.
  expect([frames(), userData.headFrame]).toEqual([[2], 1]);
});

test('gift packs are offered on occasions', () => {
  const player = new World().player('newcomer');
  const offered = () => Object.keys(player.data.userData.giftMap as object).map(Number);
  expect(offered()).toEqual([]);
  // This ends only because gaining `EXP` raises the level.
  while (player.data.userData.level < 10) player.gain([{ id: EXP, num: 100 }]);
  tellFight(player, { winTeamId: 2 });
  noteStar(player, 20401, 4);
  expect(offered()).toEqual([101, 102, 301]);
});

test.each([
  ['training', 531],
  ['story', 509],
])('the units that a %s lends win its first battle as soon as festivals open', (_name, type) => {
  const player = new World().player('newcomer');
  player.data.userData.level = 15;
  const ask = (args: object) =>
    answer(routes.get('game.activityHandler.handle')!, player, { type, args: { activityId: type * 10, ...args } });
  ask({ mode: 1, id: 1, order: 1, battleData: { formationId: 1, heroIdAliasList: ['20401', '20402', '21401'] } });
  // The first request leaves a battle running. It is the only one of this new player, and its
  // `mapId` is what the second request needs to finish it.
  const { mapId } = [...runningBattles(player).values()][0];
  expect(ask({ mode: 2, mapId })).toMatchObject({ bWin: true });
});

test('recommended units pay those who have had them', () => {
  const player = new World().player('newcomer');
  // Hands back a function, as `toThrow` has to make the call itself.
  const ask = (heroId: number) => () =>
    answer(routes.get('game.userHandler.lineupReward')!, player, { type: 1, lineupId: 1, heroId });
  expect(ask(20401)).not.toThrow();
  expect(ask(20405)).toThrow();
});
