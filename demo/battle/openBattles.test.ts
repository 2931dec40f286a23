/*
 * Begins one battle for each entry of MODES with one player, wins it on paper, and lets the clock
 * pass the end of all periods before anybody settles it. A second player in a world of his own
 * fights nothing, so whatever flattened state differs between the two comes from the battles.
 * After the day has turned for both, the late requests for settlement must tell of victories, pay
 * no second time and leave nothing running. The last test reads the sources instead and looks for
 * modes that close battles within a period without saying so.
 */
import { flattenObject, isEqual, pick, sumBy } from 'es-toolkit';
import { expect, test, vi } from 'vitest';
import { ArenaStep } from '@/modes/challenge/simulate/simulateHelper';
import { RankType } from '@/rankings/rankTypes';
import { ActivityType } from '@/timed/activityTypes';
import { answer, argsOf } from '../args';
import { changeWar, POINTS, teamsOn } from '../colstar';
import type { Body } from '../feature';
import { attackKey, duelOf } from '../features/guild/matchedWar';
import { startBattle } from '../features/modes/abyss';
import { OTHERS } from '../others';
import { GOLD, type ItemAmount, type Player } from '../player';
import { rankingOf, rankings } from '../rankings';
import { readSources } from '../testing';
import { routes, turnDay, World } from '../world';
import { runningBattles } from './battles';

/** A Tuesday, on which everything is open, and a day after the end of all seasons, in another month. */
const [BEGUN, LATER] = [Date.UTC(2026, 5, 2, 12), Date.UTC(2026, 6, 7, 12)];

const ask = <T = object>(player: Player, route: string, body: Body = {}): T =>
  answer(routes.get(`game.${route}`)!, player, body) as T;
/**
 * Activities have ten times their type as id here; args are spread last, so a caller could name
 * another.
 */
const act = (player: Player, type: ActivityType, args: Body): object =>
  ask(player, 'activityHandler.handle', { type, args: { activityId: 10 * type, ...args } });

const LENT = { formationId: 1, heroIdAliasList: ['20401', '20402', '21401', '22406', '20405'] };
/**
 * Written straight into the player's data, because the requests of these modes name no units
 * themselves.
 */
const lineUp = (player: Player, scene: number): void =>
  player.changeUser({ commonCountData: { atkAndDefMap: { [`${scene}-1`]: [LENT] } } } as object);

/**
 * The lists of opponents bear different keys in different replies, so all values are flattened and
 * the first opponent is taken. An empty reply throws here.
 */
const matched = (player: Player, route: string, body?: Body): number =>
  Object.values(ask<{ userId: number }[][]>(player, route, body)).flat()[0].userId;

function attackGuild(player: Player): void {
  const members = duelOf(player).record.pvpDataMap![attackKey(player)].enemyMemberData!;
  // A member without hp left is passed over, so the request names one who can still be fought.
  const strEnemyKey = Object.keys(members).find((id) => members[id].hp > 0);
  ask(player, 'newGVGHandler.battle', { strEnemyKey, layer: 1, bSkip: false });
}

function attackPoint(player: Player): void {
  // A point where the player has no team yet.
  const { id, links } = POINTS.find((point) => teamsOn(player, point.id).length === 0)!;
  const { userId } = OTHERS.findLast(({ gameId }) => gameId === 2)!;
  const at = (strongPointId: number) => ({ teamMap: { 0: { strongPointId } } });
  ask(player, 'colstarHandler.addHomeBase');
  // The other player's team stands on the point itself, and the player's own on the first point
  // linked to it, so that the attack comes from next door.
  const teams = { [userId]: at(id), [player.userId]: at(links[0]) };
  changeWar(player, { strongPointMap: { [id]: { campId: 1002 } }, userGameDataMap: teams });
  const fight = { strongPointId: id, index: 0, bBattle: 1, bSkip: 0 };
  ask(player, 'colstarHandler.challenge', { mapId: `30_${id}_0`, ...fight });
}

/**
 * The challenge is sent without a body, so matching has to come first: it is the only one of the
 * two that names the map.
 */
function attend(player: Player, handler: string, mapId: string): void {
  ask(player, `${handler}.matching`, { mapId, bSkip: false });
  ask(player, `${handler}.challenge`);
}

function fightInTeam(player: Player): void {
  ask(player, 'abyssHandler.joinTeam', { teamIncId: 1 });
  startBattle(player);
}

function hunt(player: Player): void {
  lineUp(player, 21);
  const at = { mapIndex: 1, eventIncId: 1, finalEventId: 1001 };
  // The map's id repeats the scene and the ids in at: 21, then 1, 1 and 1001.
  ask(player, 'huntHandler.challenge', { ...at, mapId: '21_1_1_1001_101', bSkip: false });
}

function simulate(player: Player): void {
  lineUp(player, 526);
  const heroIdList = LENT.heroIdAliasList.map(Number);
  const run = { step: ArenaStep.battle, battleList: heroIdList, enemy: { npcId: 1, formationId: 1, heroIdList } };
  // Puts the run directly at its battle step, which spares the test the steps before it. The key
  // must end in the same id that act sends, ten times the type.
  player.changeUser({ activityData: { [`${ActivityType.simulate}-${10 * ActivityType.simulate}`]: run } });
  act(player, ActivityType.simulate, { mode: 1 });
}

function goThroughWaves(player: Player): void {
  // The wave set here has to agree with the last part of the map's id below, 6.
  player.changeUser({ activityAssistanceData: { curWave: 6, bFirstBattle: false } });
  act(player, ActivityType.waveChallenge, { mode: 1, mapId: `517_${10 * ActivityType.waveChallenge}_1_6` });
}

/**
 * Bears this name so that the entries for training and plotChallenge can pass it in shorthand.
 */
const battleData = LENT;

/** How a battle of each mode begins, and what settles it: a request, or a mode of an activity's. */
const MODES: [begin: (player: Player) => void, end: string | [ActivityType, mode: number]][] = [
  [(one) => ask(one, 'snowSecretHandler.battleStart', { floorId: 110 }), 'snowSecretHandler.battleEnd'],
  [
    (one) => ask(one, 'tacticExerciseHandler.challenge', { mapId: '36_12_0', bSkip: 0 }),
    'tacticExerciseHandler.battleEnd',
  ],
  [(one) => ask(one, 'worldBossHandler.battleStart', { type: 1, floor: 1 }), 'worldBossHandler.battleEnd'],
  [(one) => ask(one, 'thunderSpaceHandler.challenge', { fbId: 205 }), 'thunderSpaceHandler.endChallenge'],
  [(one) => ask(one, 'dimensionWarHandler.battle', { id: 2, floorId: 5, index: 1 }), 'dimensionWarHandler.battleEnd'],
  [(one) => ask(one, 'fortressHandler.battleStart', { type: 2, floor: 3 }), 'fortressHandler.battleEnd'],
  [(one) => ask(one, 'treasureHandler.battleStart', { type: 1, floor: 11 }), 'treasureHandler.battleEnd'],
  [
    (one) => ask(one, 'pvpMineHandler.battleStart', { type: 2, lev: 2, area: 1, point: 1, onlyPlunder: 1 }),
    'pvpMineHandler.battleEnd',
  ],
  [
    (one) =>
      ask(one, 'pvpIngHandler.challenge', { userId: matched(one, 'pvpIngHandler.matching', { bRefresh: true }) }),
    'pvpIngHandler.challengeSettlement',
  ],
  [
    (one) => ask(one, 'pvpQualifyingHandler.challenge', { enemyUserId: matched(one, 'pvpQualifyingHandler.matching') }),
    'pvpQualifyingHandler.challengeSettlement',
  ],
  [(one) => attend(one, 'arenaHandler', '23'), 'arenaHandler.challengeSettlement'],
  [(one) => attend(one, 'arena3TeamHandler', '37'), 'arena3TeamHandler.challengeSettlement'],
  [fightInTeam, 'abyssHandler.battleEnd'],
  [(one) => ask(one, 'guildHandler.battle', { bossId: 2 }), 'guildHandler.battleEnd'],
  [
    (one) => ask(one, 'adventureHandler.battle', { xy: '12-4', enemyId: 13, difficulty: 1 }),
    'adventureHandler.battleEnd',
  ],
  [attackGuild, 'newGVGHandler.battleEnd'],
  [attackPoint, 'colstarHandler.challengeSettlement'],
  [hunt, 'huntHandler.endChallenge'],
  [(one) => ask(one, 'huntHandler.taskChallenge', { taskId: 281_201 }), 'huntHandler.endTaskChallenge'],
  [simulate, [ActivityType.simulate, 2]],
  [goThroughWaves, [ActivityType.waveChallenge, 2]],
  [
    (one) => act(one, ActivityType.infiniteChallenge, { mode: 1, id: 1, order: 1 }),
    [ActivityType.infiniteChallenge, 2],
  ],
  [(one) => act(one, ActivityType.boosChallenge, { mode: 2 }), [ActivityType.boosChallenge, 3]],
  [(one) => act(one, ActivityType.training, { mode: 1, id: 1, order: 2, battleData }), [ActivityType.training, 2]],
  [
    (one) => act(one, ActivityType.plotChallenge, { mode: 1, id: 1, order: 2, battleData }),
    [ActivityType.plotChallenge, 2],
  ],
  [(one) => act(one, ActivityType.eventOpenTrial, { mode: 1, big: 1 }), [ActivityType.eventOpenTrial, 2]],
];

/** What stays for longer, is new at each look, or follows from what was won. */
const LASTS = `
  bagData mails gvgData commonCountData treasureData userBossMap pvpQualifyingData abyssBattleData
  fetterLev totalWinCount totalBattleCount totalBattleWinCount actionRecordMap taskIncId race1 race2 race3 race4 guildBoss adventure
  pointsRace pointsRaceCross`
  .trim()
  .split(/\s+/);

/** All that the server tells of a player, and what he has done for the rankings. */
function stateOf(player: Player): Record<string, unknown> {
  // Figures for the rankings are worked out from the player, so they join the state under their
  // own key, by the names of RankType.
  const figures = Object.fromEntries(
    [...rankings].map(([type, rules]) => [RankType[type], rankingOf(rules, player).integral]),
  );
  return flattenObject({ ...player.data, figures });
}

/**
 * Goes through the paths of both states, so one that only a single player has is found as well. A
 * path is left out if any of its parts is in LASTS: bagData.heroMap.h_1 goes because of bagData. A
 * name added there therefore hides whatever lies below it, at any depth.
 */
function differences(...players: [Player, Player]): string[] {
  const [one, other] = players.map(stateOf) as [Record<string, unknown>, Record<string, unknown>];
  const lasts = (path: string): boolean => path.split('.').some((key) => LASTS.includes(key));
  return Object.keys({ ...one, ...other }).filter((path) => !lasts(path) && !isEqual(one[path], other[path]));
}

/**
 * Modes name their rewards differently: a reply has them under one of these two keys, or has none.
 */
interface Told {
  bWin: boolean;
  rewards?: ItemAmount[];
  rewardArr?: ItemAmount[];
}

/**
 * An activity is settled through act with its mode. For a plain route the body is cut down to the
 * arguments that its handler takes; where mapId isn't among them, settledBefore finds the battle
 * by route and scene alone.
 */
function settle(player: Player, mapId: string, end: (typeof MODES)[number][1]): Told {
  if (typeof end !== 'string') return act(player, end[0], { mode: end[1], mapId }) as never;
  const args = argsOf(routes.get(`game.${end}`)!);
  return ask(player, end, pick({ uuid: '', mapId } as Body, Object.keys(args)));
}

test('a battle that is left open counts for the period in which it began, and is paid and told later', () => {
  // Only Date is faked, so that timers and promises run on as usual.
  vi.useFakeTimers({ now: BEGUN, toFake: ['Date'] });
  // With a fixed 0.5, chance can't make the two players differ.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const [player, other] = [new World().player('captain'), new World().player('captain')] as const;
  const battles = MODES.map(([begin, end]) => {
    begin(player);
    // Running battles are kept by scene in a Map, which holds them in the order of insertion: the
    // last is the one just begun, as long as no earlier mode used its scene.
    const { battleData, mapId } = [...runningBattles(player).values()].at(-1)!;
    battleData.winTeamId = 1;
    return { mapId, end };
  });
  // Two modes that shared a scene would overwrite each other's battle, and the size would fall
  // short.
  expect(runningBattles(player).size).toBe(MODES.length);
  // The clock has to move before the day turns, or no period would have ended. From 2 June to 7
  // July are 35 days, so it is a Tuesday again.
  vi.setSystemTime(LATER);
  // The idle player gets the new day too; otherwise what it resets or grants would count as a
  // difference.
  for (const one of [player, other]) turnDay(one);
  expect(differences(player, other)).toEqual([]);
  // Whoever logs in now can still take them up, but for those of which their page tells.
  const { list } = ask<{ list: { mapId: string }[] }>(player, 'currencyHandler.getBattlingList');
  // Battles that openBattles holds back: settled ones whose scene was given to toldOnPage.
  const told = battles.filter(({ mapId }) => !list.some((open) => open.mapId === mapId));
  const { simulate, infiniteChallenge, boosChallenge, training, plotChallenge } = ActivityType;
  const onPages = [simulate, infiniteChallenge, boosChallenge, training, plotChallenge];
  // For an activity end[0] is its type. For a route it would be the first letter, so a route's
  // battle missing from the list would fail here as well. The order is that of MODES.
  expect(told.map(({ end }) => end[0])).toEqual(onPages);
  const results = battles.map(({ mapId, end }) => settle(player, mapId, end));
  // Compared as a list and not as a yes or no, so that a failure shows the replies that weren't
  // won.
  expect(results.filter(({ bWin }) => !bWin)).toEqual([]);
  // A reply with both keys counts by rewardArr only, so that nothing is added twice.
  const gold = results.flatMap(({ rewards = [], rewardArr = rewards }) => rewardArr).filter(({ id }) => id === GOLD);
  // The gold came when the day turned. Had the late request paid again, the player would have more
  // than the replies add up to.
  expect(player.count(GOLD) - other.count(GOLD)).toBe(sumBy(gold, ({ num }) => num));
  expect(differences(player, other)).toEqual([]);
  // Telling the result takes the battle from the map, so each can be told only once.
  expect(runningBattles(player).size).toBe(0);
});

test('modes that begin anew say how long their battles count', async () => {
  // A source is caught if it closes battles and has a word for a period in it, but calls neither
  // battlesCountFor nor battlesOf. The search is by text, so a new way to name a period has to be
  // added to the pattern.
  const silent = (await readSources()).filter(
    (source) =>
      /\bcloseBattle\(/.test(source) &&
      /\b(season\(|weekly|monthly|keptFor|hasTurned|activity\()/.test(source) &&
      !/\b(battlesCountFor|battlesOf)\(/.test(source),
  );
  expect(silent).toEqual([]);
});
