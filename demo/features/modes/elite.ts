/*
 * Runs a daily half-hour championship, separately for each player and without a job in the
 * background. Whenever a route, a ranking or a prize asks for the state, stateOf catches up by the
 * clock: playOn creates, fights and settles the matches that PLAN says are due, and endSeason
 * turns a finished cup into the last season. Each player's State lives in memory, and its bets,
 * fans and seats change in place. While somebody watches, a timer of one second compares phases
 * and pushes what is new. The rest serves brackets, records, bets, chat and likes from that state,
 * and registers two rankings, their prizes, a shop and quests.
 */
import { countBy, inRange, sumBy, uniqBy } from 'es-toolkit';
import { exact } from '@/core/exact';
import type {
  EliteChat,
  EliteLineUp,
  EliteMatch,
  ElitePlayer,
  EliteRankEntry,
  EliteRecord,
  EliteResult,
  EliteSchedule,
  GussInfo,
  LobbyInfo,
  PveEliteData,
} from '@/modes/elite/records';
import { ELITE_STATUS } from '@/modes/elite/records';
import { RankType } from '@/rankings/rankTypes';
import type { FriendRecord } from '@/social/friends/friendData';
import { between, int, takes, text } from '../../args';
import { pick, random } from '../../art/draw/random';
import { foughtBattle } from '../../battle/battles';
import type { Team } from '../../battle/fight';
import { opposite, otherTeam, playerTeams } from '../../battle/teams';
import { keepVideo } from '../../battle/videos';
import { Deed, tell } from '../../deeds';
import { DAY, HOUR } from '../../durations';
import { feature, refuse, table } from '../../feature';
import { materials } from '../../materials';
import { OTHERS } from '../../others';
import { personBy } from '../../people';
import { daily, forever, keptFor, type Period } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { byPlace, prizes, rewardFor } from '../../prizes';
import { asNow, type Contestant, entrantOf, ranking, rankingOf } from '../../rankings';
import { calendarWeekday, dayStart, midnight, refreshDay } from '../../refreshDay';
import { Way } from '../../sources';
import { shop } from '../economy/shops';
import { beginAnew, tasks } from '../economy/tasks';
import { ELITE_DAY } from '../player/unlocks';
import { rankInRace } from './pointsRace';

/*
 * The elite championship. Each day has one of half an hour; the first begins when the server starts, so that it can be
 * watched at once. Matches follow one another, each with its phases: others join, bets, the battle, the result.
 */

declare module '../../player' {
  interface PlayerData {
    pveEliteData: PveEliteData;
  }
}

/**
 * Used for the player's own team, for the battle and in the result sent to the client, which
 * therefore have to agree.
 */
const SCENE = 19;
const NO_BET = 4_501;
const NO_LIKE = 4_502;
const COIN = 10_072;
const LIKES = 3;
const ENTRANTS = 64;
/** From which on players know of the championship. */
const LEVEL = 40;
/**
 * The highest bet on a match; the route takes 1 to 100, and the client's table gets the same
 * limit.
 */
const MOST = 100;
/**
 * Counts characters, not words: a longer chat line is cut to its first 40.
 */
const WORDS = 40;
const SECOND = 1_000;

// ---- The timetable

const STAGE = 360 * SECOND;
/**
 * Five stages of 360 seconds each make 1,800 seconds, half an hour.
 */
const LENGTH = 5 * STAGE;
const EVENING = 20 * HOUR;

/**
 * Weekdays run from 1 to 7 here. Read once at load, so it stays the weekday on which the server
 * started.
 */
const FIRST_DAY = calendarWeekday();
/** It has to end on the day of its start. */
const FIRST_START = Math.min(Math.floor((Date.now() - midnight()) / SECOND) * SECOND, DAY - LENGTH - SECOND);
/**
 * A fixed moment, unlike midnight() on its own, which moves on with the days. startOn measures two
 * days from it, so that on the second day the start of "yesterday" still comes out right.
 */
export const FIRST_CUP = midnight() + FIRST_START;

/** The first one's weekday has it in the evening, too, when it comes again. */
const startOn = (day: number): number =>
  day === FIRST_DAY && Date.now() < midnight(FIRST_CUP) + 2 * DAY ? FIRST_START : EVENING;
/** When the championship of today or yesterday begins. */
const startOf = (daysAgo: 0 | 1): number =>
  midnight() - daysAgo * DAY + startOn(((calendarWeekday() + 6 - daysAgo) % 7) + 1);
/**
 * Splits a time of day into the weekday, hours, minutes and seconds: 20:30 on day 3 becomes [3,
 * 20, 30, 0].
 */
const entry = (day: number, time: number): number[] => {
  const seconds = time / SECOND;
  return [day, Math.floor(seconds / 3_600), Math.floor(seconds / 60) % 60, seconds % 60];
};
const WEEK = [1, 2, 3, 4, 5, 6, 7];
/**
 * A function and not a constant, because startOn gives another time for the first weekday once two
 * days have passed.
 */
const starts = () => WEEK.map((day) => entry(day, startOn(day)));
const ends = () => WEEK.map((day) => entry(day, startOn(day) + LENGTH));

/** How many matches each stage has that are shown: preliminaries, the last 64, the last eight, four and two. */
const STAGES = [
  { round: 1, wave: 1, matches: 4 },
  { round: 2, wave: 1, matches: 4 },
  { round: 3, wave: 1, matches: 4 },
  { round: 3, wave: 2, matches: 2 },
  { round: 3, wave: 3, matches: 1 },
] as const;

/**
 * All fifteen matches in the order they are played, with starts counted from the beginning of the
 * championship. The place in this list is the k used everywhere: cup.matches has the same indices.
 * In rounds 1 and 2 the wave numbers the match, in round 3 it numbers the stage.
 */
const PLAN = STAGES.flatMap(({ round, wave, matches }, stage) =>
  Array.from({ length: matches }, (_, i) => {
    // A stage lasts equally long however many matches it has: four get 90 seconds each, two get
    // 180 and the final 360. Match 5, the second of the second stage, thus starts at 360 + 90 =
    // 450 seconds.
    const length = STAGE / matches;
    return { round, wave: round === 3 ? wave : i + 1, place: i, start: stage * STAGE + i * length, length };
  }),
);
/**
 * This and the next two are indices into PLAN: 8 to 11 are the matches of the last eight, 12 and
 * 13 the semi-finals, 14 the final. They have to follow any change of STAGES.
 */
const LAST_EIGHT = 8;
const SEMI_FINAL = 12;
const FINAL = 14;

/** When the phases of a match end, as shares of its length. */
const PHASES = [0.1, 0.6, 0.85, 1];
/**
 * Indices into PHASES. In a match of 90 seconds bets are taken from second 9 to 54, the battle is
 * shown until 76.5, and then comes the result.
 */
const BETTING = 1;
const RESULT = 3;

// ---- A championship

type Entrant = ElitePlayer & { combat: number };

/**
 * Begins without a winner (winTeamId 0), is fought when betting ends and settled when the result
 * phase begins. Team 1 is userA.
 */
interface Match {
  userA: Entrant;
  userB: Entrant;
  winTeamId: number;
  battleUuid: string;
  /** How many others support each side. */
  fans: [number, number];
  /**
   * 0 means that the player hasn't bet; a second bet on the same match is refused.
   */
  bet: number;
  supportUserId: number | null;
  /**
   * Set for matches without a bet, too. Rankings, records and the bracket wait for it before they
   * show a winner, although the battle has been fought earlier.
   */
  isSettled: boolean;
}

/**
 * A championship in progress. Its matches fill up in the order of PLAN, because later pairs are
 * made from earlier winners.
 */
interface Cup {
  start: number;
  /** The eight who lead their groups; the last eight at the end. */
  seats: Entrant[];
  matches: Match[];
  /**
   * Coins paid out for won bets, stakes included; the season's result adds them to the prize.
   */
  won: number;
}

/**
 * A finished championship. It takes over the arrays of its cup instead of copying them. Likes are
 * counted in rankList, so that one stays writable.
 */
interface Season {
  start: number;
  seats: readonly Entrant[];
  matches: readonly Match[];
  rankList: EliteRankEntry[];
  result: EliteResult;
}

/**
 * While today's cup is still running, last and before are the same season; they part when
 * endSeason replaces last.
 */
interface State {
  cup: Cup;
  last: Season;
  /** The one before the present cup. */
  before: Season;
  timer?: ReturnType<typeof setInterval>;
  /** What the viewer was last told of. */
  told: string;
}

const asEntrant = (one: FriendRecord): Entrant => {
  const { userId, nickname, level, flag, headFrame, gameId = 1, combat = 0 } = one;
  return { userId, nickname, level, flag: String(flag), headFrame, gameId, combat };
};

/**
 * The upper bound of inRange is exclusive, hence the + 1: places 1 to 64 take part, and 0 doesn't.
 */
const takesPart = (player: Player): boolean =>
  player.data.userData.level >= LEVEL && inRange(rankInRace(player), 1, ENTRANTS + 1);

/**
 * Looking at today is enough, since no championship runs past midnight: the first starts at
 * 23:29:59 at the latest.
 */
const isOn = (): boolean => inRange(Date.now() - startOf(0), 0, LENGTH);

/** The player's part in today's championship, or in yesterday's as long as today's hasn't begun. */
function tellSeason(player: Player): void {
  const start = startOf(0);
  const status = takesPart(player) ? ELITE_STATUS.playing : ELITE_STATUS.out;
  // Outside the half hour the status is free for entrants and others alike; whether the player
  // takes part shows only while it is on.
  player.data.pveEliteData = {
    seasonId: (Date.now() < start ? startOf(1) : start) / SECOND,
    status: isOn() ? status : ELITE_STATUS.free,
  };
  player.push('on_login_other_data', { pveEliteData: player.data.pveEliteData });
}

const newCup = (start: number): Cup => ({ start, seats: [], matches: [], won: 0 });

/** Drawn as it begins: until then places in the race change. */
function draw(player: Player): Entrant[] {
  // The player takes the first of the eight seats from whoever had it. Their first match is
  // therefore match 0, and as long as they win they go on to matches 8, 12 and 14.
  const seats = OTHERS.slice(0, 8).map(asEntrant);
  if (takesPart(player)) seats[0] = entrantOf(player);
  return seats;
}

/**
 * Start 0 never equals that of a real cup, so playOn sees that the first cup still has to be
 * ended.
 */
const noSeason: Season = {
  start: 0,
  seats: [],
  matches: [],
  rankList: [],
  result: { rank: 0, matchCount: 0, winCount: 0, coin: 0 },
};

/**
 * Keyed by the player object and kept in memory only, so a season goes away together with its
 * player.
 */
const states = new WeakMap<Player, State>();
const likesOf = keptFor(daily, () => ({ given: 0 }));

/** The player's championship as it stands now. */
function stateOf(player: Player): State {
  // Read once, so that the comparison below and the new cup use the same start.
  const start = startOf(0);
  let state = states.get(player);
  if (!state) {
    // Yesterday's is played first.
    state = { cup: newCup(startOf(1)), last: noSeason, before: noSeason, told: '' };
    states.set(player, state);
  }
  // The old cup has to be played to its end before it is replaced: only then does state.last hold
  // its season, which moves on to state.before. The second playOn catches up with today's cup and
  // may end that as well.
  playOn(player, state);
  if (state.cup.start !== start) {
    state.cup = newCup(start);
    state.before = state.last;
    playOn(player, state);
  }
  return state;
}

/**
 * Needs a match that has been fought: with winTeamId still 0 it would name userB. It returns the
 * very object of the match, so callers may compare with ===.
 */
const winner = ({ userA, userB, winTeamId }: Match): Entrant => (winTeamId === 1 ? userA : userB);

/** Who plays a match of the plan: challengers for a place among the last eight, then winners against winners. */
function pairOf({ seats, matches }: Cup, k: number): [Entrant, Entrant] {
  // Match 5 is seat 5 against OTHERS[13], so OTHERS must have at least sixteen people. By match 8
  // the seats hold the winners of the first eight matches.
  if (k < LAST_EIGHT) return [seats[k % 8], asEntrant(OTHERS[8 + k])];
  if (k < SEMI_FINAL) return [seats[2 * (k - LAST_EIGHT)], seats[2 * (k - LAST_EIGHT) + 1]];
  // Finds the first of the two earlier matches whose winners meet: 13 gives 8 + 2 * 1 = 10, so the
  // winners of 10 and 11 play; the final takes those of 12 and 13.
  const first = k === FINAL ? SEMI_FINAL : LAST_EIGHT + 2 * (k - SEMI_FINAL);
  return [winner(matches[first]), winner(matches[first + 1])];
}

function teamOf(player: Player, { userId }: Entrant): Team {
  // Whoever personBy doesn't find is taken to be the player, who fights with their first team for
  // this scene.
  const other = personBy(player, userId);
  return other ? otherTeam(other) : playerTeams(player, SCENE)[0];
}

/** The match that is on, and its phase. */
function momentOf({ start }: Cup): { k: number; status: number; endTime: number } {
  // Outside the half hour k and status are -1 and endTime is the next start. Within it, 500
  // seconds after the start, match 5 is on since second 450; 50 seconds are past 9 but short of
  // 54, so the status is 1 and endTime is second 504.
  const passed = Date.now() - start;
  const k = passed < 0 ? -1 : PLAN.findLastIndex((match) => match.start <= passed);
  if (k < 0 || passed >= LENGTH)
    return { k: -1, status: -1, endTime: passed < 0 ? start : midnight() + DAY + startOn((calendarWeekday() % 7) + 1) };
  const { start: begin, length } = PLAN[k];
  const status = PHASES.findIndex((share) => passed - begin < share * length);
  return { k, status, endTime: start + begin + PHASES[status] * length };
}

/** Plays what should have been played by now. */
function playOn(player: Player, state: State): void {
  // Can be called as often as one likes: each step checks whether it has been done. After a long
  // absence a single call plays the whole championship in order.
  const { cup } = state;
  const passed = Date.now() - cup.start;
  for (const [k, { start, length }] of PLAN.entries()) {
    // Later matches start later still, so nothing beyond this one is due, and the season can't
    // have ended either.
    if (passed < start) return;
    if (k === 0 && !cup.matches[k]) cup.seats = draw(player);
    // The matches that this pair depends on are over by now, and this loop has already fought
    // them.
    const match = cup.matches[k] ?? newMatch(...pairOf(cup, k));
    cup.matches[k] = match;
    // Fought only when betting has closed, so no winner exists while bets are still taken.
    if (passed >= start + PHASES[BETTING] * length && !match.winTeamId) fight(player, cup, k, match);
    // The result phase begins where the phase before it ends, at 0.85 of the length.
    if (passed >= start + PHASES[RESULT - 1] * length && !match.isSettled) settle(player, cup, match);
  }
  // The start identifies a season, so each cup is ended only once.
  if (passed >= LENGTH && state.last.start !== cup.start) endSeason(player, state);
}

const newMatch = (userA: Entrant, userB: Entrant): Match => ({
  userA,
  userB,
  winTeamId: 0,
  battleUuid: '',
  bet: 0,
  supportUserId: null,
  isSettled: false,
  fans: [fansOf(userA, userB), fansOf(userB, userA)],
});

/** Most support the stronger one, so that a sure win pays little. */
const fansOf = (one: Entrant, other: Entrant): number => 12 + (one.userId % 17) + (one.combat > other.combat ? 90 : 0);

/**
 * The second team is turned to face the first, which makes userA team 1 in the report. The key is
 * made of player, cup and match, so it differs from battle to battle.
 */
function fight(player: Player, cup: Cup, k: number, match: Match): void {
  const pair = [teamOf(player, match.userA), opposite(teamOf(player, match.userB))] as const;
  const report = foughtBattle(`${SCENE}`, [pair], `${player.userId}/${cup.start}/${k}`);
  match.winTeamId = report.winTeamId;
  match.battleUuid = keepVideo(report);
  // A challenger who wins takes over the seat, and so the place among the last eight.
  if (k < LAST_EIGHT) cup.seats[k % 8] = winner(match);
}

const oddsOf = ({ fans: [a, b] }: Match): [number, number] => {
  // Shares out 95% of all support among the winner's fans, to two decimals and never below 1.1.
  // With 110 fans against 20 the favourite pays 95 * 130 / 110, rounded to 1.12, and the other
  // side 6.18.
  const odds = (fans: number): number => Math.max(1.1, Math.round((95 * (a + b)) / fans) / 100);
  return [odds(a), odds(b)];
};

/** Whoever has bet on the winner is paid. */
function settle(player: Player, cup: Cup, match: Match): void {
  // Marked before the early return, so that a match without a won bet counts as settled, too.
  match.isSettled = true;
  if (!match.bet || match.supportUserId !== winner(match).userId) return;
  // Uses the odds as they stand now, not as they were when the bet was placed: later fans have
  // moved them. Fractions of a coin are dropped, so 33 coins at 1.12 bring 36.
  const num = Math.floor(exact(match.bet * oddsOf(match)[match.winTeamId - 1]));
  cup.won += num;
  player.gain([{ id: COIN, num }]);
  tell(player, Deed.winBet);
}

/**
 * Adds k to each match, since filtering loses the index that callers need to look up round and
 * wave in PLAN.
 */
const ownMatches = (player: Player, { matches }: Cup | Season): (Match & { k: number })[] =>
  matches.flatMap((match, k) =>
    match.isSettled && [match.userA, match.userB].some(({ userId }) => userId === player.userId)
      ? [{ ...match, k }]
      : [],
  );

function endSeason(player: Player, state: State): void {
  const { cup } = state;
  // Every match must have been fought by now; playOn calls this only after its loop has gone
  // through the whole plan.
  const final = cup.matches[FINAL];
  const champion = winner(final);
  const second = champion === final.userA ? final.userB : final.userA;
  const losers = [SEMI_FINAL, SEMI_FINAL + 1].map((k) => {
    const match = cup.matches[k];
    return winner(match) === match.userA ? match.userB : match.userA;
  });
  // Nobody plays for third place: the loser of the first semi-final comes before the loser of the
  // second, and only three of these four get into the list.
  const best = [champion, second, ...losers];
  const own = ownMatches(player, cup);
  // Only winners have a place; without a win it is 0, and the result below falls back on the rank
  // behind them all.
  const place = placeAmong(PLACES.elite_cross, cup.matches, player);
  // What the place brings comes by mail the next day.
  const coinsOf = (who: typeof onServerOf): number =>
    rewardFor(placeAmong(who, cup.matches, player), BANDS)?.find(({ id }) => id === COIN)?.num ?? 0;
  // Adds up the coins of both rankings. They are only shown in the result here; nothing is handed
  // out.
  const prize = sumBy(Object.values(PLACES), coinsOf);
  state.last = {
    start: cup.start,
    seats: cup.seats,
    matches: cup.matches,
    rankList: best.slice(0, 3).map(({ combat: _, ...one }, i) => ({ ...one, rank: i + 1, click: 0 })),
    result: {
      // Whoever has lost the first match stands behind all who have won one.
      rank: place || (own.length > 0 ? ranked(cup.matches).length + 1 : 0),
      matchCount: own.length,
      winCount: own.filter((match) => winner(match).userId === player.userId).length,
      coin: cup.won + prize,
    },
  };
}

/** By the matches won in the championship that is on, or else in the last one; among equals by the draw. */
function winnersOf(player: Player): Contestant[] {
  const { cup, last } = stateOf(player);
  // Until the first match of a new cup is settled, the ranking keeps showing the last season.
  const fought = cup.matches.filter(({ isSettled }) => isSettled);
  return ranked(fought.length > 0 ? fought : last.matches);
}

/**
 * Counts one per match won, so a champion who began in a seat has 4: preliminary, last eight,
 * semi-final and final. Whoever has won nothing is missing. The order is that of first wins; the
 * list isn't sorted by figure here.
 */
function ranked(matches: readonly Match[]): Contestant[] {
  const winners = matches.map(winner);
  const won = countBy(winners, ({ userId }) => userId);
  return uniqBy(winners, ({ userId }) => userId).map(({ combat: _, ...entrant }) => {
    return { ...entrant, figure: won[entrant.userId] };
  });
}

/**
 * The player's gameId is converted because entrants carry theirs as a number.
 */
const onServerOf = (player: Player, all: readonly Contestant[]): readonly Contestant[] =>
  all.filter(({ gameId }) => gameId === Number(player.gameId));

const told = (integral2: number) => ({ integral2 });
ranking(RankType.championship, { contestants: (player) => onServerOf(player, winnersOf(player)), told });
ranking(RankType.championshipCross, { contestants: winnersOf, told });

/** Each championship pays, on the next day. Whoever is good in the race takes part by themselves. */
const BANDS = byPlace([1, 2, 3, 4, 11, 51], 0, (i) => ({
  reward: [
    { id: DIAMOND, num: 600 - 100 * i },
    { id: GOLD, num: 90_000 - 14_000 * i },
    { id: COIN, num: 300 - 50 * i },
  ],
}));
/** The first one is of its date, even if it begins in the night before the daily reset. */
const byDate: Period = { on: (day) => Math.max(day, refreshDay(midnight(FIRST_CUP) + EVENING)) };
/** Who counts for a place: those of the player's own server, and all. */
const PLACES = { elite_local: onServerOf, elite_cross: (_player: Player, all: readonly Contestant[]) => all };
/**
 * Asks rankingOf with a list made on the spot, so that any set of matches can be placed, not just
 * the current one. The matches have to be fought already, as ranked relies on winner.
 */
const placeAmong = (who: typeof onServerOf, matches: readonly Match[], player: Player): number =>
  rankingOf({ contestants: () => who(player, ranked(matches)) }, player).rank;
/** The last one before the day began: whoever comes late finds that the next has been played, too. */
function lastBeforeToday(player: Player): Season {
  const { last, before } = stateOf(player);
  return last.start < dayStart() ? last : before;
}
// Each of the two rankings pays separately; the names also serve as keys of the texts below.
for (const [name, who] of Object.entries(PLACES))
  prizes((player) => placeAmong(who, lastBeforeToday(player).matches, player), name, byDate, BANDS, 'reward', forever);

// ---- What viewers see

function lineUpOf(player: Player, entrant: Entrant): EliteLineUp {
  const { heroes, formationId } = teamOf(player, entrant);
  const heroArr = heroes.map(({ data: { heroId, idAlias, star, level, syncLevel = 0 } }, i) => {
    // Heroes without an alias get one by their position, starting with h_1.
    return { heroId, idAlias: idAlias || `h_${i + 1}`, star, level, syncLevel };
  });
  return { formationId, heroArr };
}

/**
 * Without a match the fields are null instead of missing, so a client that merges the push clears
 * the last pair.
 */
const pairNow = (player: Player, match?: Match): GussInfo => ({
  userA: match?.userA ?? null,
  userB: match?.userB ?? null,
  userABattleData: match ? lineUpOf(player, match.userA) : null,
  userBBattleData: match ? lineUpOf(player, match.userB) : null,
});

const resultNow = (match?: Match): GussInfo => ({
  battleUuid: match?.battleUuid ?? '',
  winTeamId: match?.winTeamId ?? 0,
  gameId: match?.userA.gameId,
  scene: SCENE,
});

function betsNow(player: Player, match?: Match): GussInfo {
  const [oddsA, oddsB] = match ? oddsOf(match) : [0, 0];
  // Copies the numbers out of the match; with no match on, fans and odds are all 0.
  const [supportANum, supportBNum] = match?.fans ?? [0, 0];
  const { bet: betCoin = 0, supportUserId = null } = match ?? {};
  return { coin: player.count(COIN), betCoin, supportANum, supportBNum, supportUserId, oddsA, oddsB };
}

function stageNow(cup: Cup): GussInfo {
  const { k, status, endTime } = momentOf(cup);
  // For k -1 PLAN gives undefined, which turns into round 0 and wave 0 between championships.
  const { round = 0, wave = 0 } = PLAN[k] ?? {};
  return { status, round, wave, endTime };
}

const LINES = ['加油！', 'What a line-up', '稳了', 'Bold choice', '这场精彩', 'Good luck to both'];
/**
 * One sequence for all viewers, so what one of them sees depends on how many others draw from it.
 */
const dice = random('elite');

/** Others come, support somebody and say so. */
function joinOthers(player: Player, match: Match): void {
  // Either side is equally likely, whatever its strength. Each newcomer counts as a fan and shifts
  // the odds, which is why the bets are pushed again below.
  const side = dice() < 0.5 ? 0 : 1;
  match.fans[side]++;
  const players = [match.userA.userId, match.userB.userId];
  const { nickname } = pick(
    OTHERS.filter(({ userId }) => !players.includes(userId)),
    dice,
  );
  const supported = side === 0 ? match.userA : match.userB;
  const isTyped = dice() < 0.4;
  // A typed line is plain text of type 1. The other kind carries values separated by commas: the
  // name of the supported player, a 1 and the side as 1 or 2.
  const content = isTyped ? pick(LINES, dice) : `${supported.nickname},1,${side + 1}`;
  const chat: EliteChat = { nickname, type: isTyped ? 1 : 0, content, chatTime: Date.now() };
  player.push('on_pve_elite_chat_change', [chat]);
  player.push('on_pve_elite_guss_change', betsNow(player, match));
}

/** Tells a viewer what has changed since the last second. */
function inform(player: Player): void {
  // Brings the matches up to date first, so that the one found by momentOf already exists.
  const state = stateOf(player);
  const { k, status } = momentOf(state.cup);
  const match = state.cup.matches[k];
  const told = `${k}/${status}`;
  if (told === state.told) {
    // Within a phase the only news is other people, with a chance of 30% each second while bets
    // are taken.
    if (match && status === BETTING && dice() < 0.3) joinOthers(player, match);
    return;
  }
  const [shown, phase = BETTING] = state.told.split('/').map(Number);
  const isNewPair = shown !== k;
  // True once per match, on leaving the betting phase: from 5/1 to 5/2 the result is sent, from
  // 5/2 to 5/3 it isn't again. It also holds if a tick was late and skipped a phase.
  const isFought = status > BETTING && (isNewPair || phase <= BETTING);
  state.told = told;
  if (isNewPair) player.push('on_pve_elite_battle_change', pairNow(player, match));
  if (isFought) player.push('on_pve_elite_battle_result_change', resultNow(match));
  player.push('on_pve_elite_guss_change', betsNow(player, match));
  // Goes last, when the pair, the result and the odds belonging to the new phase have been sent.
  player.push('on_pve_elite_status_change', stageNow(state.cup));
}

function enter(player: Player): void {
  const state = stateOf(player);
  const { session } = player;
  const { k, status } = momentOf(state.cup);
  // Starts from the present phase, so the timer pushes only what changes after entering. The state
  // at this moment comes from getGussInfo.
  state.told = `${k}/${status}`;
  // Entering twice would otherwise leave two timers, and every second would count double.
  clearInterval(state.timer);
  const timer = setInterval(() => {
    // The timer belongs to the session that started it; after a new login it stops itself at the
    // next tick.
    if (player.session === session) inform(player);
    else clearInterval(timer);
  }, SECOND);
  // In Node the timer then doesn't keep the process alive. Where setInterval returns a plain
  // number there is no unref, hence the optional call.
  timer.unref?.();
  state.timer = timer;
}

function bracketOf({ seats, matches }: Cup | Season): EliteSchedule['matchDataMap'] {
  // A pair from the seats as they stand, for a match of the last eight that hasn't begun: place 1
  // shows seats 2 and 3.
  const first = (place: number): EliteMatch => ({ userA: seats[2 * place], userB: seats[2 * place + 1] });
  const wave = (from: number, count: number): Record<string, EliteMatch> =>
    Object.fromEntries(Array.from({ length: count }, (_, i) => [i, shown(matches[from + i])]));
  const shown = (match?: Match): EliteMatch => {
    if (!match) return {};
    const { userA, userB, winTeamId, battleUuid, isSettled } = match;
    // Until the match is settled the winner and the video are left out, although both may be known
    // already.
    return isSettled ? { userA, userB, winTeamId, battleUuid } : { userA, userB };
  };
  const eight = wave(LAST_EIGHT, 4);
  // During the preliminaries the first column thus shows the present leaders, and a seat can still
  // change hands.
  for (const place of [0, 1, 2, 3]) if (!eight[place].userA) eight[place] = first(place);
  return { 1: eight, 2: wave(SEMI_FINAL, 2), 3: wave(FINAL, 1) };
}

// ---- Tables

const stuff = materials(
  [
    '用于在精英锦标赛中支持选手，也可在锦标赛商店使用。',
    'Bet on players of the elite championship, or spend them in its shop.',
  ],
  [[COIN, 4, 'badge_champion', '锦标赛币', 'Championship coin', 600]],
  [Way.arena],
);

const coins = (num: number): ItemAmount[] => [{ id: COIN, num }];
/** Whoever has no coins yet begins with the talk. */
const quests = tasks([
  [19_401, 41, Deed.bet, 1, '支持一名选手', 'Support a player', coins(50), 0, 1],
  [19_402, 41, Deed.winBet, 3, '支持的选手获胜3次', 'Support the winner 3 times', coins(150), 0, 1],
  [19_403, 41, Deed.talkInHall, 2, '在现场发言2次', 'Say something in the live room twice', coins(100), 0, 2],
]);

shop(107, {
  table: 'shopElite',
  name: ['锦标赛商店', 'Championship'],
  coins: [COIN],
  goods: [
    [1102, 1, COIN, 400, 5],
    [1023, 1, COIN, 600, 2],
    [1013, 5, COIN, 120, 10],
    [1021, 5, COIN, 300, 4],
  ],
});

export default feature({
  sample: () => ({
    bagData: stuff.bag,
    pveEliteData: {},
  }),

  /** Each day has its championship. */
  newDay: (player) => beginAnew(player, quests.ids),

  /** It may have ended since the last login, or ends before the next one. */
  entered(player) {
    tellSeason(player);
    player.whileOnline(SECOND, () => {
      // The two sides are equal just when the client's status is out of date: the championship is
      // on but the status says free, or it is over and the status doesn't.
      if (isOn() === (player.data.pveEliteData.status === ELITE_STATUS.free)) tellSeason(player);
    });
  },

  routes: {
    'game.pveEliteHandler.enterChannel': enter,
    'game.pveEliteHandler.exitChannel': (player) => clearInterval(stateOf(player).timer),
    'game.pveEliteHandler.getLobbyInfo': (player): LobbyInfo => {
      const { status, round, wave } = stageNow(stateOf(player).cup);
      return { status, round, wave, crossStatus: true, pvpCrossStatus: true, pvpRank: rankInRace(player) };
    },
    'game.pveEliteHandler.getRank123': (player) => {
      const { last } = stateOf(player);
      const todayClickNum = likesOf(player).given;
      const rankList = last.rankList.map((one) => asNow(player, one));
      return { rankList, rank: last.result.rank, todayClickNum, clickNumLimit: LIKES };
    },
    'game.pveEliteHandler.getLastMatchResult': (player) => stateOf(player).last.result,
    'game.pveEliteHandler.getGussInfo': (player): GussInfo => {
      const { cup } = stateOf(player);
      // Between championships k is -1, which finds no match; the helpers below all accept
      // undefined.
      const match = cup.matches[momentOf(cup).k];
      return { ...stageNow(cup), ...pairNow(player, match), ...resultNow(match), ...betsNow(player, match) };
    },
    'game.pveEliteHandler.getSchedule': (player): EliteSchedule => {
      const { cup, last } = stateOf(player);
      // The last championship stays until the next one begins.
      const played = cup.matches.length > 0 ? cup : last;
      const own = ownMatches(player, played).map(({ k, userA, userB, winTeamId, battleUuid }) => {
        const { round, wave } = PLAN[k];
        // The ranking adds them up.
        return { userA, userB, winTeamId, battleUuid, round, wave, points: 1 };
      });
      return { matchDataMap: bracketOf(played), selfMatchDataArr: own };
    },
    'game.pveEliteHandler.getMatchList': (player) => {
      const { cup, last } = stateOf(player);
      // Those of the last championship stay until there are new ones.
      const own = [cup, last].map((one) => ownMatches(player, one)).find(({ length }) => length > 0) ?? [];
      // Newest first. toReversed makes a new array and leaves own as it is.
      const matchDataArr = own.toReversed().map((match): EliteRecord => {
        const { k, userA, userB, battleUuid } = match;
        const { round, wave } = PLAN[k];
        const enemyUser = userA.userId === player.userId ? userB : userA;
        const bWin = winner(match).userId === player.userId;
        return { bWin, round, wave, enemyUser, battleUuid, gameId: userA.gameId };
      });
      return { matchDataArr };
    },
    'game.pveEliteHandler.guss': takes({ gussUserId: int, bet: between(1, MOST) }, (player, { gussUserId, bet }) => {
      const { cup } = stateOf(player);
      const { k, status } = momentOf(cup);
      const match = cup.matches[k];
      // Stays -1 both for somebody who isn't in this match and when no match is on.
      const side = [match?.userA, match?.userB].findIndex((one) => one?.userId === gussUserId);
      if (!match || status !== BETTING || match.bet || side < 0) return refuse(NO_BET);
      player.spend([{ id: COIN, num: bet }]);
      Object.assign(match, { bet, supportUserId: gussUserId });
      // The player's own bet lowers the odds as well: with 110 fans against 20 the weaker side
      // falls from 6.18 to 5.93.
      match.fans[side]++;
      player.push('on_pve_elite_guss_change', betsNow(player, match));
      tell(player, Deed.bet);
    }),
    'game.pveEliteHandler.chat': takes({ text }, (player, { text: content }) => {
      const { nickname } = player.data.userData;
      const chat: EliteChat = { nickname, type: 1, content: content.slice(0, WORDS), chatTime: Date.now() };
      player.push('on_pve_elite_chat_change', [chat]);
      tell(player, Deed.talkInHall);
    }),
    'game.pveEliteHandler.rankClick': takes({ userId: int }, (player, { userId }) => {
      const likes = likesOf(player);
      // Only the first three of the last season are in this list, so nobody else can be liked.
      const liked = stateOf(player).last.rankList.find((one) => one.userId === userId);
      if (!liked || likes.given >= LIKES) return refuse(NO_LIKE);
      likes.given++;
      // Written into the season itself, so the count shows in getRank123 until the next season
      // replaces this one.
      liked.click = (liked.click ?? 0) + 1;
      return { rewards: player.gain([{ id: GOLD, num: 1_000 }]) };
    }),
  },

  tables: {
    ...stuff.tables,
    ...quests.tables,
    // A getter: the timetable changes after the first day.
    get pveEliteConfig() {
      return table(
        ['id', 'value'],
        [
          ['pveElite_serverDay', [ELITE_DAY - 1]],
          // No server has enough players for one of its own.
          ['pveElite_serverDay_cross', [ELITE_DAY - 1]],
          ['pveElite_dayTime', starts()],
          ['pveElite_dayTime_end', ends()],
          ['pveElite_dayTime_cross', starts()],
          ['pveElite_dayTime_cross_end', ends()],
          ['pveElite_enrollRank', [ENTRANTS]],
          ['pveElite_enrollRank_cross', [ENTRANTS]],
          ['pveElite_tipsReward', [{ id: DIAMOND }, { id: GOLD }, { id: COIN }]],
          ['pveElite_scripItem', [COIN]],
          ['pveElite_bettingMax', [MOST]],
          ['pveElite_task', quests.tables.task.map(({ id }) => id)],
          ['pveElite_textLength', [WORDS]],
          ['pveElite_messageSpeed', [5]],
          ['pveElite_time', [1]],
        ],
      );
    },
    pveEliteRank: BANDS,
    pveEliteRank2: BANDS,
    pveEliteBulletChat: table(['id', 'des'], [[1, 'elite_supports']]),
  },

  codes: {
    [NO_BET]: ['现在无法支持', 'Bets are closed'],
    [NO_LIKE]: ['今日点赞次数已用完', 'No more likes today'],
  },

  texts: {
    ...stuff.texts,
    ...quests.texts,
    '13_pvp_6': ['精英锦标赛', 'Elite championship'],
    elite_local: ['精英锦标赛·本服', 'Elite championship, this server'],
    elite_cross: ['精英锦标赛·跨服', 'Elite championship, all servers'],
    '5_pvpElite1': ['当前赛区', 'Area'],
    '5_pvpElite2': ['当前赛程', 'Stage'],
    '5_pvpElite3': ['比赛时间', 'Matches'],
    '5_pvpElite4': ['参赛条件', 'Who takes part'],
    '5_pvpElite5': ['本服赛区', 'This server'],
    '5_pvpElite6': ['跨服赛区', 'All servers'],
    '5_pvpElite8': ['锦标赛商店', 'Shop'],
    '5_pvpElite9': ['战斗记录', 'Battle records'],
    '5_pvpElite11': ['锦标赛排名', 'Ranking'],
    '5_pvpElite15': ['我的名次', 'Your place'],
    '5_pvpElite17': ['查看积分赛排名', 'See the points race'],
    '5_pvpElite19': ['本服积分赛前{0}名', 'The first {0} of your server in the points race'],
    '5_pvpElite20': ['跨服积分赛前{0}名', 'The first {0} of all servers in the points race'],
    '5_pvpElite21': ['未上榜', 'Not ranked'],
    '5_pvpElite701': ['海选赛 第{0}轮', 'Preliminaries, round {0}'],
    '5_pvpElite750': ['等待下一届锦标赛', 'Waiting for the next championship'],
    '5_pvpElite751': ['选手准备中', 'The players are getting ready'],
    '5_pvpElite752': ['支持选手', 'Support a player'],
    '5_pvpElite753': ['比赛进行中', 'The battle is on'],
    '5_pvpElite754': ['比赛结果', 'The result'],
    '5_pvpElite760': ['当前不在支持阶段', 'No bets are taken now'],
    '5_pvpEliteInteract9': ['支持成功', 'Your bet is placed'],
    '5_pvpEliteTip1': ['锦标赛将于{0}月{1}日 {2}开始', 'The championship begins on {0}/{1} at {2}'],
    '5_pvpEliteTip9': ['{0}，以下是你本届的战绩', '{0}, this is how you did'],
    '5_pvpEliteTip11': ['积分赛前{0}名可参赛', 'The first {0} of the points race take part'],
    '5_pvpEliteTip14': ['获胜返还 {0}%', 'Pays {0}%'],
    '5_pvpEliteTip17': ['请{0}秒后再发言', 'You can say more in {0}s'],
    '5_pvpTop19': ['锦标赛阵容', 'Line-up'],
    pve_explain_1: [
      '积分赛排名靠前的玩家自动参加每日锦标赛，请提前保存锦标赛阵容。',
      'The best of the points race take part by themselves, every day. Save your line-up for it in time.',
    ],
    pve_explain_2: [
      '支持阶段可用锦标赛币支持一名选手，支持者越少，获胜返还越多。',
      'While bets are taken you can support one of the two with coins. The fewer support a player, the more a win pays.',
    ],
    pve_explain_3: [
      '对阵表展示八强的比赛，右侧是你自己的比赛。',
      'The bracket shows the last eight, and beside it stand your own matches.',
    ],
    elite_supports: ['{0} 支持 {1}', '{0} supports {1}'],
    pve_activityDay: ['每日开赛', 'Held every day'],
    pve_activityDay_cross: ['每日跨服开赛', 'Every day, across servers'],
  },
});
