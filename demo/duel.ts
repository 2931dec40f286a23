import { groupBy, once, sortBy } from 'es-toolkit';
import { formationPosHelper } from '@/formation/formationPosHelper';
import type { DuelBracket, DuelLineUp, DuelMatch, DuelPlayer, DuelRecord, DuelStage } from '@/modes/duel/records';
import { RankType } from '@/rankings/rankTypes';
import type { FriendRecord } from '@/social/friends/friendData';
import { foughtBattle } from './battle/battles';
import { type Effect, times } from './battle/effects';
import type { Team } from './battle/fight';
import { npcGroup } from './battle/monsters';
import { withEffects } from './battle/rules';
import { atPower, npcTeam, opposite, otherTeam, playerTeams } from './battle/teams';
import { keepVideo } from './battle/videos';
import { DAY, MINUTE } from './durations';
import { OTHERS } from './others';
import { weekly } from './periods';
import type { Player } from './player';
import { entrantOf, placeIn } from './rankings';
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

/**
 * A wave begins when the server starts, after the first stage if the week is old enough, so that there is much to see, or
 * even later, so that the final is over when the week ends.
 */
const passed = Date.now() - weekStart();
const [since, left] = [passed, 7 * DAY - passed].map((time) => Math.floor(time / WAVE)) as [number, number];
const begun = Math.max(Math.min(COURSE[0], since), STEPS.length - left);
const OPENING = Math.floor((passed - begun * WAVE) / MINUTE) * MINUTE;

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

/** How far spectators have cheered somebody, and how many have. */
export interface Cheers {
  layers: number;
  by: number;
}
export const MAX_LAYERS = 20;
/** What each layer adds, and all of them besides. */
export const EACH_LAYER: readonly Effect[] = [
  { what: 'crit', by: 0.5 },
  { what: 'damage', by: 0.5 },
];
export const ALL_LAYERS: readonly Effect[] = [
  { what: 'crit', by: 3 },
  { what: 'damage', by: 3 },
];

/** Each week has a draw of its own. */
interface Draw {
  week: number;
  /** The player's place in the top arena at that time; 0 for who hadn't fought there. */
  rank: number;
  /** By area, stage, group and wave. */
  waves: Map<string, DuelMatch[]>;
  cheers: Map<number, Cheers>;
  /** Those of last week, or by their power as long as there was none. */
  lastBest: DuelPlayer[];
  /** The player's own matches of last week. */
  lastOwn: DuelRecord[];
}

const draws = new WeakMap<Player, Draw>();
function drawOf(player: Player): Draw {
  const week = weekly.on(player.present, player);
  const known = draws.get(player);
  if (known?.week === week) return known;
  const fought = [...(known?.waves ?? [])].flatMap(([key, matches]) => (key.startsWith('0/') ? matches : []));
  const lastBest = fought.length > 0 ? bestOf(fought) : OTHERS.map(asDuellist);
  const lastOwn = sortBy(fought.filter(isOf(player)), [nthOf]).map(asRecord(player));
  const draw: Draw = { week, rank: 0, waves: new Map(), cheers: new Map(), lastBest, lastOwn };
  draws.set(player, draw);
  // Others have cheered already.
  for (const [i, { userId }] of firstEight(player).entries()) {
    const layers = (7 * i + 5) % MAX_LAYERS;
    draw.cheers.set(userId, { layers, by: Math.ceil(layers / 2) });
  }
  return draw;
}

/** Of those who can be cheered; it counts in the matches that they fight from then on. */
export const cheersFor = (player: Player, userId: number): Cheers =>
  drawOf(player).cheers.get(userId) ?? { layers: 0, by: 0 };

export function cheer(player: Player, userId: number, layers: number): void {
  // Who hasn't looked at them yet can't change the matches of the past.
  winnersUntilNow(player);
  const before = cheersFor(player, userId);
  const cheered = { layers: Math.min(MAX_LAYERS, before.layers + layers), by: before.by + 1 };
  drawOf(player).cheers.set(userId, cheered);
}

/** The place by which the player was drawn. */
export function ownRank(player: Player): number {
  const draw = drawOf(player);
  if (draw.rank) return draw.rank;
  draw.rank = placeIn(RankType.topArena, player);
  // The draw is made anew with the player in it.
  if (draw.rank) draw.waves.clear();
  return draw.rank;
}

const CALLS = ['Falcon', '天狼', 'Nova', '长庚', 'Drift', '玄武', 'Comet', '织女'];
const FIRST_ROBOT = 950_000;
/** Of the places after those who are known. */
const ROBOT_COMBAT = 96_000;

const asDuellist = ({ userId, nickname, level, flag, headFrame, gameId, combat }: FriendRecord): DuelPlayer => {
  return { userId, nickname, level, flag: String(flag), headFrame, gameId, combat };
};

/** Whoever has this place in an area; the player's own area is 0. */
function duellist(player: Player, rank: number, area = 0): DuelPlayer {
  const own = ownRank(player);
  if (area === 0 && rank === own) return entrantOf(player);
  const known = area === 0 ? OTHERS[rank - (own && rank > own ? 2 : 1)] : undefined;
  if (known) return asDuellist(known);
  const id = area * PLAYERS + rank;
  // Those of a group are 32 places apart.
  const kind = id + Math.floor(id / 32);
  return {
    userId: FIRST_ROBOT + id,
    nickname: `${CALLS[kind % CALLS.length]}-${id}`,
    level: 60 - Math.floor(rank / 10),
    flag: ['20405', '21401', '23401', '23406'][kind % 4],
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
    const placed = { ...one, data: { ...one.data, id: i + 1, teamId: 1, pos: places[i] } };
    return atPower(placed, (user.combat ?? 0) / team.heroes.length);
  });
  const { userId, nickname, level, flag, gameId } = user;
  return { ...team, heroes, user: { userId, nickname, level, flag, gameId } };
}

function teamOf(player: Player, one: DuelPlayer): Team {
  if (one.userId === player.userId) return playerTeams(player, DUEL)[0];
  return one.bRobot ? robotTeam(one) : otherTeam({ ...one, flag: Number(one.flag), headFrame: Number(one.headFrame) });
}

export function lineUpOf(player: Player, one: DuelPlayer): DuelLineUp[] {
  const { heroes, formationId } = teamOf(player, one);
  // In the order of the formation's slots.
  const heroArr = formationPosHelper.getFormationPosList(formationId).map((slot) => {
    const i = heroes.findIndex(({ data }) => data.pos === slot);
    if (i < 0) return null;
    const { heroId, idAlias, level, syncLevel, star } = heroes[i].data;
    return { heroId, idAlias: idAlias || `h_${i + 1}`, level, syncLevel, star };
  });
  return [{ formationId, heroArr }];
}

// ---- The matches

const cheered = (team: Team, { layers }: Cheers): Team =>
  withEffects(team, [...times(EACH_LAYER, layers), ...(layers < MAX_LAYERS ? [] : ALL_LAYERS)]);

/** It is fought when somebody asks how it ends: until then cheers count. Nobody watches two robots: the stronger one wins. */
function meet(player: Player, userA: DuelPlayer, userB: DuelPlayer, stage: DuelStage): DuelMatch {
  const { week } = drawOf(player);
  const seed = `${player.gameId}/${player.uid}/duel${week}/${userA.userId}/${userB.userId}`;
  const result = once((): Pick<DuelMatch, 'winTeamId' | 'battleUuid'> => {
    if (userA.bRobot && userB.bRobot) return { winTeamId: userA.combat! >= userB.combat! ? 1 : 2 };
    const [left, right] = [userA, userB].map((one) => cheered(teamOf(player, one), cheersFor(player, one.userId)));
    const report = foughtBattle(`${DUEL}`, [[left, opposite(right)]], seed);
    return { winTeamId: report.winTeamId, battleUuid: keepVideo(report) };
  });
  return {
    userA,
    userB,
    ...stage,
    get winTeamId() {
      return result().winTeamId;
    },
    get battleUuid() {
      return result().battleUuid;
    },
  };
}

const winnerOf = ({ userA, userB, winTeamId }: DuelMatch): DuelPlayer => (winTeamId === 1 ? userA! : userB!);

type Step = Required<Pick<DuelStage, 'round' | 'wave'>>;

/** The matches of a wave, which those before it lead to. */
function waveOf(player: Player, { round, wave }: Step, group: number, area = 0): DuelMatch[] {
  const { waves } = drawOf(player);
  const key = [area, round, group, wave].join('/');
  const known = waves.get(key);
  if (known) return known;
  const isFirst = wave === 1;
  const left = isFirst
    ? entrants(player, round, group, area)
    : waveOf(player, { round, wave: wave - 1 }, group, area).map(winnerOf);
  const matches = left.flatMap((one, i) => (i % 2 ? [] : [meet(player, one, left[i + 1], { round, wave })]));
  waves.set(key, matches);
  return matches;
}

/** Those that have begun until a step; a later one would decide those before it. */
function wavesOf(player: Player, round: number, group: number, { area = 0, until = standing() } = {}): DuelMatch[][] {
  const begun = until.status === -1 ? 0 : until.nth + 1 - nthOf({ round, wave: 1 });
  const length = Math.max(0, Math.min(COURSE[round - 1], begun));
  return Array.from({ length }, (_, i) => waveOf(player, { round, wave: i + 1 }, group, area));
}

const winnerIn = (player: Player, round: number, group: number, area = 0): DuelPlayer =>
  winnerOf(waveOf(player, { round, wave: COURSE[round - 1] }, group, area)[0]);

/** The strongest meet the weakest. */
function entrants(player: Player, round: number, group: number, area: number): DuelPlayer[] {
  const winners = (groupNumbers: number[]) => groupNumbers.map((n) => winnerIn(player, round - 1, n, area));
  if (round === 3) return winners([1, 4, 2, 3]);
  const places = [0, 7, 3, 4, 1, 6, 2, 5];
  if (round === 2) return winners(places.map((place) => group + 4 * place));
  return places.map((place) => duellist(player, group + 32 * place, area));
}

/** Keeps back how a match ends until it was fought. */
function asKnown(match: DuelMatch, now = standing()): DuelMatch | null {
  const nth = nthOf(match);
  if (now.status === -1 || nth > now.nth) return null;
  const isDecided = nth < now.nth || now.status !== 1;
  const { userA, userB, round, wave } = match;
  return isDecided ? match : { userA, userB, round, wave };
}

export function bracketOf(player: Player, round: number, group: number, area: number): DuelBracket {
  const waves = wavesOf(player, round, group, { area });
  return Object.fromEntries(
    waves.map((matches, i) => [i + 1, Object.fromEntries(matches.map((match, place) => [place, asKnown(match)!]))]),
  );
}

/** The match that everybody watches in a step. */
export const liveMatch = (player: Player, step: Step): DuelMatch => waveOf(player, step, 1)[0];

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

const isOf =
  ({ userId }: { userId: number }) =>
  ({ userA, userB }: DuelMatch): boolean =>
    [userA, userB].some((one) => one?.userId === userId);

/** The matches of somebody from the player's area, by the place of the draw, as far as they are known. */
function matchesFrom(player: Player, place: number, one: { userId: number }): DuelMatch[] {
  const all: DuelMatch[] = [];
  let group = ((place - 1) % 32) + 1;
  for (const round of [1, 2, 3]) {
    const waves = wavesOf(player, round, group);
    const own = waves.flat().filter(isOf(one));
    all.push(...own.flatMap((match) => asKnown(match) ?? []));
    const last = waves[COURSE[round - 1] - 1]?.[0];
    if (!last || !resultOf(last) || winnerOf(last).userId !== one.userId) break;
    group = round === 1 ? ((group - 1) % 4) + 1 : 1;
  }
  return all;
}

/** The player's own matches, as far as they are known. */
export function ownMatches(player: Player): DuelMatch[] {
  const place = ownRank(player);
  // The ranking adds up those that were won.
  return place ? matchesFrom(player, place, player).map((match) => ({ ...match, points: 1 })) : [];
}

const matchesOf = (player: Player, until = standing()): DuelMatch[] =>
  [32, 4, 1].flatMap((groups, i) =>
    Array.from({ length: groups }, (_, group) => wavesOf(player, i + 1, group + 1, { until }).flat()).flat(),
  );

/** Who wins the matches of the player's area in a week, once for each. */
export const allWinners = (player: Player): DuelPlayer[] =>
  matchesOf(player, { ...standing(), status: 3, nth: STEPS.length }).map(winnerOf);

/** The same as far as they were fought. */
export const winnersUntilNow = (player: Player): DuelPlayer[] => matchesOf(player).filter(resultOf).map(winnerOf);

const asRecord =
  (player: Player) =>
  ({ userA, userB, round, wave, winTeamId, battleUuid }: DuelMatch): DuelRecord => {
    const isFirst = userA!.userId === player.userId;
    const enemyUser = (isFirst ? userB : userA)!;
    return { bWin: winTeamId === (isFirst ? 1 : 2), round, wave, enemyUser, battleUuid, gameId: userA!.gameId };
  };

/** What the player has fought; last week's matches until there are new ones. */
export function ownRecords(player: Player): DuelRecord[] {
  const own = ownMatches(player).filter(resultOf).map(asRecord(player));
  return own.length > 0 ? own : drawOf(player).lastOwn;
}

/** Whoever has won most comes first. */
function bestOf(matches: readonly DuelMatch[]): DuelPlayer[] {
  const won = Object.values(groupBy(matches.map(winnerOf), ({ userId }) => userId));
  return sortBy(won, [({ length }) => -length]).map(([one]) => one);
}

/** The best three, once the final was fought; those of last week until then. */
export function podium(player: Player): (DuelPlayer & { rank: number })[] {
  const isOver = standing().status === 3;
  const best = isOver ? bestOf(matchesOf(player)) : drawOf(player).lastBest;
  return best.slice(0, 3).map((one, i) => ({ ...one, rank: i + 1 }));
}

/** The best of last week from the player's server. */
export const lastBest = (player: Player): DuelPlayer[] =>
  drawOf(player).lastBest.filter(({ gameId }) => gameId === Number(player.gameId));

const firstEight = (player: Player): (DuelPlayer & { rank: number })[] =>
  Array.from({ length: 8 }, (_, i) => ({ ...duellist(player, i + 1), rank: i + 1 }));

/** Those whom spectators cheer: whoever has lost fights no more, and nobody does once the last battle has begun. */
export function favourites(player: Player): (DuelPlayer & { rank: number })[] {
  const { status, nth } = standing();
  const isAnyLeft = nth < STEPS.length - 1 || status === 1;
  const hasLost = (one: DuelPlayer & { rank: number }): boolean =>
    matchesFrom(player, one.rank, one).some((match) => resultOf(match) && winnerOf(match).userId !== one.userId);
  return isAnyLeft ? firstEight(player).filter((one) => !hasLost(one)) : [];
}
