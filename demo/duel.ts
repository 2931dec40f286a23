import { groupBy, sortBy } from 'es-toolkit';
import { formationPosHelper } from '@/formation/formationPosHelper';
import type { DuelBracket, DuelLineUp, DuelMatch, DuelPlayer, DuelRecord, DuelStage } from '@/modes/duel/records';
import { RankType } from '@/rankings/rankTypes';
import type { FriendRecord } from '@/social/friends/friendData';
import { foughtBattle } from './battle/battles';
import type { Team } from './battle/fight';
import { npcGroup } from './battle/monsters';
import { atPower, npcTeam, opposite, otherTeam, playerTeams } from './battle/teams';
import { uuidOf } from './battle/videos';
import { DAY, MINUTE } from './durations';
import { OTHERS } from './others';
import { weekly } from './periods';
import type { Player } from './player';
import { placeIn } from './rankings';
import { dayStart, refreshDay } from './refreshDay';

/*
 * The knockout of the duel: who meets whom, when, and how it ends. It goes on by the clock alone.
 */

export const DUEL = 26;
export const WAVE = 15 * MINUTE;
/** The waves of each stage. */
export const COURSE = [3, 3, 2];
const STEPS = COURSE.flatMap((waves, stage) =>
  Array.from({ length: waves }, (_, i) => ({ round: stage + 1, wave: i + 1 })),
);
/** Within a wave bets are taken, then the battle is fought, then the next one is prepared. */
const PHASES = [
  { status: 1, end: 9 * MINUTE },
  { status: 2, end: 13 * MINUTE },
  { status: 0, end: WAVE },
];

const weekStart = (now = Date.now()): number => {
  const day = refreshDay(now);
  // The epoch began on a Thursday.
  return dayStart(day - ((day + 3) % 7));
};

/** A wave begins when the server starts, after the first stage if the week is old enough, so that there is much to see. */
const passed = Date.now() - weekStart();
const OPENING = Math.floor((passed - Math.min(COURSE[0]!, Math.floor(passed / WAVE)) * WAVE) / MINUTE) * MINUTE;

/** As the table has it: a weekday from 1 for Monday, an hour and a minute. */
export const FIGHTING_TIME = [
  Math.floor(OPENING / DAY) + 1,
  Math.floor((OPENING % DAY) / (60 * MINUTE)),
  (OPENING / MINUTE) % 60,
];

export interface Standing extends Required<DuelStage> {
  endTime: number;
  /** Steps that were begun before this one. */
  nth: number;
}

export function standing(now = Date.now()): Standing {
  const start = weekStart(now) + OPENING;
  const nth = Math.floor((now - start) / WAVE);
  if (nth < 0) return { status: -1, round: 1, wave: 1, endTime: start, nth: 0 };
  const step = STEPS[nth];
  if (!step) return { ...STEPS.at(-1)!, status: 3, endTime: weekStart(now) + 7 * DAY, nth };
  const begin = start + nth * WAVE;
  const { status, end } = PHASES.find((phase) => now < begin + phase.end)!;
  return { ...step, status, endTime: begin + end, nth };
}

const nthOf = ({ round = 1, wave = 1 }: DuelStage): number =>
  STEPS.findIndex((step) => step.round === round && step.wave === wave);

// ---- Who takes part

const PLAYERS = 256;

/** Each week has a draw of its own. */
interface Draw {
  week: number;
  /** The player's place in the top arena at that time; 0 for who hadn't fought there. */
  rank: number;
  groups: Map<string, Group>;
  /** Those of last week, or by their power as long as there was none. */
  lastBest: DuelPlayer[];
}

const draws = new WeakMap<Player, Draw>();
function drawOf(player: Player): Draw {
  const week = weekly.on(player.present, player);
  const known = draws.get(player);
  if (known?.week === week) return known;
  const fought = [...(known?.groups ?? [])].flatMap(([key, { waves }]) => (key.startsWith('0/') ? waves.flat() : []));
  const lastBest = fought.length > 0 ? bestOf(fought) : OTHERS.map(asDuellist);
  const draw = { week, rank: 0, groups: new Map(), lastBest };
  draws.set(player, draw);
  return draw;
}

/** The place by which the player was drawn. */
export function ownRank(player: Player): number {
  const draw = drawOf(player);
  if (draw.rank) return draw.rank;
  draw.rank = placeIn(RankType.topArena, player);
  // The draw is made anew with the player in it.
  if (draw.rank) draw.groups.clear();
  return draw.rank;
}

const CALLS = ['Falcon', '天狼', 'Nova', '长庚', 'Drift', '玄武', 'Comet', '织女'];
const FIRST_ROBOT = 950_000;
/** Of the places after those who are known. */
const ROBOT_COMBAT = 96_000;

function ownProfile(player: Player): DuelPlayer {
  const { nickname, level, flag, headFrame, combat } = player.data.userData as unknown as DuelPlayer;
  const { userId, gameId } = player;
  return { userId, nickname, level, flag: String(flag), headFrame, combat: combat ?? 0, gameId: Number(gameId) };
}

const asDuellist = ({ userId, nickname, level, flag, headFrame, gameId, combat }: FriendRecord): DuelPlayer => {
  return { userId, nickname, level, flag: String(flag), headFrame, gameId, combat };
};

/** Whoever has this place in an area; the player's own area is 0. */
function duellist(player: Player, rank: number, area = 0): DuelPlayer {
  const own = ownRank(player);
  if (area === 0 && rank === own) return ownProfile(player);
  const known = area === 0 ? OTHERS[rank - (own && rank > own ? 2 : 1)] : undefined;
  if (known) return asDuellist(known);
  const id = area * PLAYERS + rank;
  return {
    userId: FIRST_ROBOT + id,
    nickname: `${CALLS[id % CALLS.length]}-${id}`,
    level: 60 - Math.floor(rank / 10),
    flag: ['20405', '21401', '23401', '23406'][id % 4]!,
    headFrame: 1,
    gameId: 1 + (id % 2),
    combat: ROBOT_COMBAT - 300 * rank,
    bRobot: true,
  };
}

/** Robots lead monsters, as strong as their power says, in a formation as players do. */
function robotTeam(user: DuelPlayer): Team {
  const team = npcTeam(npcGroup((user.level ?? 1) * 1.5, user.userId % 3));
  const places = formationPosHelper.getFormationPosList(team.formationId);
  const heroes = team.heroes.map((one, i) => {
    const placed = { ...one, data: { ...one.data, id: i + 1, teamId: 1, pos: places[i]! } };
    return atPower(placed, (user.combat ?? 0) / team.heroes.length);
  });
  const { userId, nickname, level, flag, gameId } = user;
  return { ...team, heroes, user: { userId, nickname, level, flag, gameId } };
}

function teamOf(player: Player, one: DuelPlayer): Team {
  if (one.userId === player.userId) return playerTeams(player, DUEL)[0]!;
  return one.bRobot ? robotTeam(one) : otherTeam({ ...one, flag: Number(one.flag), headFrame: Number(one.headFrame) });
}

export function lineUpOf(player: Player, one: DuelPlayer): DuelLineUp[] {
  const { heroes, formationId } = teamOf(player, one);
  // In the order of the formation's slots.
  const heroArr = formationPosHelper.getFormationPosList(formationId).map((slot) => {
    const i = heroes.findIndex(({ data }) => data.pos === slot);
    if (i < 0) return null;
    const { heroId, idAlias, level, syncLevel, star } = heroes[i]!.data;
    return { heroId, idAlias: idAlias || `h_${i + 1}`, level, syncLevel, star };
  });
  return [{ formationId, heroArr }];
}

// ---- The matches

interface Group {
  /** By wave. */
  waves: DuelMatch[][];
  winner: DuelPlayer;
}

/** Nobody watches two robots: the stronger one wins. */
function meet(player: Player, userA: DuelPlayer, userB: DuelPlayer, stage: DuelStage): DuelMatch {
  const pair = { userA, userB, ...stage };
  if (userA.bRobot && userB.bRobot) return { ...pair, winTeamId: userA.combat! >= userB.combat! ? 1 : 2 };
  const seed = `${player.gameId}/${player.uid}/duel${drawOf(player).week}/${userA.userId}/${userB.userId}`;
  const report = foughtBattle(`${DUEL}`, [[teamOf(player, userA), opposite(teamOf(player, userB))]], seed);
  return { ...pair, winTeamId: report.winTeamId, battleUuid: uuidOf(report) };
}

const winnerOf = ({ userA, userB, winTeamId }: DuelMatch): DuelPlayer => (winTeamId === 1 ? userA! : userB!);

/** Groups are fought when somebody looks at them or at what follows. */
function groupOf(player: Player, round: number, group: number, area = 0): Group {
  const { groups } = drawOf(player);
  const key = `${area}/${round}/${group}`;
  const fought = groups.get(key) ?? playGroup(player, round, entrants(player, round, group, area));
  groups.set(key, fought);
  return fought;
}

/** The strongest meet the weakest. */
function entrants(player: Player, round: number, group: number, area: number): DuelPlayer[] {
  const winners = (groupNumbers: number[]) => groupNumbers.map((n) => groupOf(player, round - 1, n, area).winner);
  if (round === 3) return winners([1, 4, 2, 3]);
  const places = [0, 7, 3, 4, 1, 6, 2, 5];
  if (round === 2) return winners(places.map((place) => group + 4 * place));
  return places.map((place) => duellist(player, group + 32 * place, area));
}

function playGroup(player: Player, round: number, begin: DuelPlayer[]): Group {
  const waves: DuelMatch[][] = [];
  let left = begin;
  while (left.length > 1) {
    const stage = { round, wave: waves.length + 1 };
    const matches = left.flatMap((one, i) => (i % 2 ? [] : [meet(player, one, left[i + 1]!, stage)]));
    waves.push(matches);
    left = matches.map(winnerOf);
  }
  return { waves, winner: left[0]! };
}

/** Keeps back how a match ends until it was fought. */
function asKnown(match: DuelMatch, now = standing()): DuelMatch | null {
  const nth = nthOf(match);
  if (now.status === -1 || nth > now.nth) return null;
  const isDecided = nth < now.nth || now.status !== 1;
  return isDecided ? match : { ...match, winTeamId: undefined, battleUuid: undefined };
}

export function bracketOf(player: Player, round: number, group: number, area: number): DuelBracket {
  const waves = groupOf(player, round, group, area).waves.map((matches, i) => {
    const known = matches.flatMap((match) => asKnown(match) ?? []);
    return [i + 1, Object.fromEntries(known.map((match, place) => [place, match]))] as const;
  });
  return Object.fromEntries(waves.filter(([, matches]) => Object.keys(matches).length > 0));
}

/** The match that everybody watches in a step. */
export const liveMatch = (player: Player, { round, wave }: Required<DuelStage>): DuelMatch =>
  groupOf(player, round, 1).waves[wave - 1]![0]!;

/** How a match has ended, once it is over. */
export const resultOf = (match: DuelMatch): DuelMatch | null => {
  const known = asKnown(match);
  return known?.winTeamId ? known : null;
};

/** Whether nobody watches a match any more: then bets are paid. */
export function isOver(match: DuelMatch): boolean {
  const { status, nth } = standing();
  return nthOf(match) < nth || (nthOf(match) === nth && status === 0);
}

/** The player's own matches, as far as they are known. */
export function ownMatches(player: Player): DuelMatch[] {
  const all: DuelMatch[] = [];
  let group = ownRank(player);
  if (!group) return [];
  for (const round of [1, 2, 3]) {
    const { waves, winner } = groupOf(player, round, group);
    const own = waves.flat().filter(({ userA, userB }) => [userA, userB].some((one) => one?.userId === player.userId));
    all.push(...own.flatMap((match) => asKnown(match) ?? []));
    if (winner.userId !== player.userId) break;
    group = round === 1 ? ((group - 1) % 4) + 1 : 1;
  }
  return all.map((match) => ({ ...match, points: winnerOf(match).userId === player.userId ? 10 : 0 }));
}

const matchesOf = (player: Player, rounds: number): DuelMatch[] =>
  [32, 4, 1].slice(0, rounds).flatMap((groups, i) => {
    return Array.from({ length: groups }, (_, group) => groupOf(player, i + 1, group + 1).waves.flat()).flat();
  });

/** Who wins the matches of the player's area in a week, once for each. */
export const allWinners = (player: Player): DuelPlayer[] => matchesOf(player, COURSE.length).map(winnerOf);

/** The same as far as they were fought. */
export function winnersUntilNow(player: Player): DuelPlayer[] {
  const { status, round } = standing();
  return status === -1 ? [] : matchesOf(player, round).filter(resultOf).map(winnerOf);
}

export const asRecord =
  (player: Player) =>
  ({ userA, userB, round, wave, winTeamId, battleUuid }: DuelMatch): DuelRecord => {
    const isFirst = userA!.userId === player.userId;
    const enemyUser = (isFirst ? userB : userA)!;
    return { bWin: winTeamId === (isFirst ? 1 : 2), round, wave, enemyUser, battleUuid, gameId: userA!.gameId };
  };

/** Whoever has won most comes first. */
function bestOf(matches: readonly DuelMatch[]): DuelPlayer[] {
  const won = Object.values(groupBy(matches.map(winnerOf), ({ userId }) => userId));
  return sortBy(won, [({ length }) => -length]).map(([one]) => one!);
}

/** The best three, once the final was fought; those of last week until then. */
export function podium(player: Player): (DuelPlayer & { rank: number })[] {
  const isOver = standing().status === 3;
  const best = isOver ? bestOf(matchesOf(player, COURSE.length)) : drawOf(player).lastBest;
  return best.slice(0, 3).map((one, i) => ({ ...one, rank: i + 1 }));
}

/** The best of last week from the player's server. */
export const lastBest = (player: Player): DuelPlayer[] =>
  drawOf(player).lastBest.filter(({ gameId }) => gameId === Number(player.gameId));

/** Those whom spectators cheer. */
export const favourites = (player: Player): (DuelPlayer & { rank: number })[] =>
  Array.from({ length: 8 }, (_, i) => ({ ...duellist(player, i + 1), rank: i + 1 }));
