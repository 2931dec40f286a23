/*
 * Turns the duel's timetable, read through standing and liveMatch, into what a spectator sees and
 * may do. gussInfoOf gives the first full picture and marks the player as watching; from then on
 * goOn, run by the timer in entered, pushes what differs from the step last told. Coins, bets and
 * remaining cheers live in a WeakMap beside the player, while the palace is part of
 * arenaLevelData. No event pays a bet: gussInfoOf, goOn and getGussRecord call settleBets before
 * they read. newDay settles the old week before it renews coins, cheers and palace.
 */
import { groupBy, sample, uniqBy } from 'es-toolkit';
import { exact } from '@/core/exact';
import type { ArenaLevelData, BetRecord, DuelMatch, DuelPlayer, GussInfo, PalaceMember } from '@/modes/duel/records';
import { RankType } from '@/rankings/rankTypes';
import type { FriendRecord } from '@/social/friends/friendData';
import { between, count, int, oneOf, takes, text } from '../../args';
import { added } from '../../battle/effects';
import {
  ALL_LAYERS,
  allWinners,
  bracketOf,
  COURSE,
  cheer,
  cheersFor,
  DUEL,
  EACH_LAYER,
  FIGHTING_TIME,
  favourites,
  isOver,
  lastBest,
  lineUpOf,
  liveMatch,
  MAX_LAYERS,
  ownMatches,
  ownRank,
  ownRecords,
  podium,
  resultOf,
  type Standing,
  standing,
  WAVE,
  winnersUntilNow,
} from '../../duel';
import { feature, type Row, refuse, table } from '../../feature';
import { materials } from '../../materials';
import { DELETED, EMPTIED, into, merge } from '../../merge';
import { OTHERS, PLAYERS } from '../../others';
import { hasTurned, weekly } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { isLucky } from '../../privileges';
import { byPlace, prizes } from '../../prizes';
import { entrantOf, placeIn, type Ranking, ranking, rankingOf, rankings } from '../../rankings';
import { Way } from '../../sources';
import { mentionedIn } from '../social/mentions';
import { SEASON as ARENA_SEASON } from './arenas';

/*
 * The weekly duel between servers: its matches go on by the clock, spectators bet, cheer and talk, and the best stand in
 * the palace.
 */

declare module '../../player' {
  interface PlayerData {
    /**
     * Holds the palace, by server and then by member.
     */
    arenaLevelData: ArenaLevelData;
  }
  interface UserData {
    /**
     * Has the same name one level down, but holds how often the player has admired each member
     * this week.
     */
    arenaLevelData?: ArenaLevelData;
  }
}

const NOT_NOW = 29_401;
const NO_COINS = 29_402;
const NO_CHEERS = 29_403;
const AREAS = 4;
const COIN1 = 10_061;
const COIN2 = 10_062;
/** They can only be bet, and bring no more than others of them. */
const COIN_PRICE = { id: GOLD, num: 1_000 };
const COINS_AT_ONCE = 50;
const FIRST_SEASON = 7;
const CHEERS = 3;
const FREE_COINS = 250;
/** Of a member of the palace in a week. */
const SALVOS = 2;
/**
 * Sent within the chat messages of announce and used as ids in the pveEliteBulletChat table, where
 * each finds its sentence.
 */
const ANNOUNCED = { bet: 101, cheer: 102 };

const stuff = materials(
  ['用于支持跨服对决中的选手。', 'Backs a duellist of your choice.'],
  [
    [COIN1, 4, 'badge_duel', '对决币', 'Duel coin', 0],
    [COIN2, 5, 'badge_glory', '荣耀币', 'Glory coin', 0],
  ],
  [Way.arena],
);

/**
 * buff_num is the number of layers that one cheer adds. The third kind costs 50 diamonds, adds 5
 * layers and gives 90,000 gold back. The same rows go to the client as arena_level_cheer.
 */
const cheers: (Row & { id: number; buff_num: number; loss: ItemAmount[]; reward: ItemAmount[] })[] = [
  { id: 1, buff_num: 1, loss: [{ id: GOLD, num: 20_000 }], reward: [{ id: GOLD, num: 8_000 }] },
  { id: 2, buff_num: 2, loss: [{ id: DIAMOND, num: 20 }], reward: [{ id: GOLD, num: 30_000 }] },
  { id: 3, buff_num: 5, loss: [{ id: DIAMOND, num: 50 }], reward: [{ id: GOLD, num: 90_000 }] },
];

const SALVO = [
  { id: DIAMOND, num: 50 },
  { id: GOLD, num: 50_000 },
];
const ADMIRE = [
  { id: GOLD, num: 20_000 },
  { id: DIAMOND, num: 10 },
];

// ---- Bets

interface Bet {
  /**
   * Bets are matched by identity, so this must be the very object that liveMatch returns for the
   * match, not a copy.
   */
  match: DuelMatch;
  userId: number;
  /** 1 for the first coin, 2 for the second. */
  coin: 1 | 2;
  stake: number;
  /**
   * Fixed when the bet is placed; later bets change what is shown, but not what this one pays.
   */
  odds: number;
  time: number;
  /** What it has paid, once the match is over. */
  paid?: number;
}

interface Spectator {
  coins: Record<1 | 2, number>;
  bets: Bet[];
  cheersLeft: number;
  /** The step that the client knows of. */
  told?: Standing;
  /** Whether the player looks at the match. */
  watches: boolean;
  /**
   * When the last line of made-up talk was sent, in milliseconds.
   */
  talked: number;
}

/**
 * Keyed by the player object and not part of the player's data: a new object for the same player
 * starts with fresh coins and no bets.
 */
const spectators = new WeakMap<Player, Spectator>();
function spectatorOf(player: Player): Spectator {
  const known = spectators.get(player);
  if (known) return known;
  const fresh: Spectator = {
    coins: { 1: FREE_COINS, 2: 5 },
    bets: [],
    watches: false,
    talked: 0,
    cheersLeft: CHEERS,
  };
  spectators.set(player, fresh);
  return fresh;
}

/** Others back the stronger one, the more the stronger. */
function supportersOf(one: DuelPlayer, other: DuelPlayer): number {
  const [own, enemy] = [one.combat ?? 0, other.combat ?? 0];
  // Made up, but the same at each call, so odds don't jump between two looks. Each has 30, up to
  // 39 more by userId, and a share of 600 by combat: user 3 with 300,000 against user 4 with
  // 100,000 gets 30 + 31 + 450 = 511, the other 30 + 28 + 150 = 208. The divisor is at least 1 for
  // two players without combat.
  return 30 + ((one.userId * 37) % 40) + Math.round((600 * own) / Math.max(1, own + enemy));
}
const round2 = (value: number): number => Math.round(value * 100) / 100;

/**
 * Gives the coins, the supporters and the odds of a match as this player sees them. While the
 * match has no players yet, supporters and odds are 0.
 */
function betsOn(player: Player, match: DuelMatch): Partial<GussInfo> {
  const { coins, bets } = spectatorOf(player);
  // There is at most one bet for each coin on a match, as bet refuses a second.
  const placed = (coin: 1 | 2) => bets.find((bet) => bet.match === match && bet.coin === coin);
  // The player's own bets count as supporters, so placing one lowers the odds of that side a
  // little.
  const on = (one: DuelMatch['userA'], other: DuelMatch['userB']) =>
    one && other
      ? supportersOf(one, other) + bets.filter((bet) => bet.match === match && bet.userId === one.userId).length
      : 0;
  const { userA, userB } = match;
  const [supportANum, supportBNum] = [on(userA, userB), on(userB, userA)];
  // All supporters divided by those of this side: with 511 against 208 the odds are 719 / 511 =
  // 1.41 and 719 / 208 = 3.46. Without supporters they are 0 instead of a division by zero.
  const odds = (num: number): number => (num ? round2((supportANum + supportBNum) / num) : 0);
  return {
    coin1: coins[1],
    coin2: coins[2],
    supportANum,
    supportBNum,
    betCoin1: placed(1)?.stake ?? 0,
    betCoin2: placed(2)?.stake ?? 0,
    supportUserId: placed(1)?.userId ?? 0,
    supportScoreUserId: placed(2)?.userId ?? 0,
    oddsA: odds(supportANum),
    oddsB: odds(supportBNum),
  };
}

const asBetRecord = ({ match, userId, coin, time, paid }: Bet): BetRecord => {
  const { userA, userB, round, wave } = match;
  // getCoin is 0 for a lost bet and for an open one alike; an empty winTeamIdArr tells that the
  // match is still open. A paid bet has a winner, so the assertion holds.
  const decided =
    paid === undefined ? { winTeamIdArr: [] } : { winTeamIdArr: [match.winTeamId!], uuid: match.battleUuid };
  return {
    userA: userA!,
    userB: userB!,
    supportUserId: userId,
    gussScoreType: coin === 1 ? 1 : 0,
    getCoin: paid ?? 0,
    round,
    wave,
    recTime: time,
    ...decided,
  };
};

/** Pays for the matches that are over. */
function settleBets(player: Player, isDone = isOver): void {
  const { bets, coins } = spectatorOf(player);
  // A lost bet is marked with 0, which is not undefined, so no bet is paid twice however often
  // this runs.
  for (const bet of bets.filter(({ match, paid }) => paid === undefined && isDone(match))) {
    const { match, userId, coin, stake, odds } = bet;
    // Team 1 is userA; any other value counts for userB.
    const isWon = (match.winTeamId === 1 ? match.userA : match.userB)?.userId === userId;
    // The stake is part of the payment: 10 coins at 1.41 bring back 14. In floating point 100 *
    // 1.15 is 114.99999999999999, which a bare floor would cut to 114, so the product goes through
    // exact first.
    bet.paid = isWon ? Math.floor(exact(stake * odds)) : 0;
    // A win is paid in the coin that was staked.
    coins[coin] += bet.paid;
  }
}

// ---- The ranking

/** By the matches of the week that were won. */
const rankingBy = (winners: (player: Player) => DuelPlayer[]): Ranking => ({
  // Each win is one entry of the list, so the size of a group is the number of matches won. Who
  // has won none doesn't appear. The details of the player come from the first win.
  contestants: (player) =>
    Object.values(groupBy(winners(player), ({ userId }) => userId)).map((won) => {
      const { userId, nickname = '', level, flag, headFrame, gameId, bRobot } = won[0];
      return { userId, nickname, level, flag, headFrame, gameId, bRobot, figure: won.length };
    }),
  told: (integral2) => ({ integral2 }),
});
// The list on show counts the wins so far, while the weekly prizes below go by allWinners.
ranking(RankType.duel, rankingBy(winnersUntilNow));

/** The place in the ranking; by the draw until the player's first match is decided. */
const rankNow = (player: Player): number =>
  ownMatches(player).some(resultOf) ? placeIn(RankType.duel, player) : ownRank(player);

/**
 * The first band pays 1,500 diamonds and 500,000 gold, the fifth 300 and 100,000. A sixth band
 * would pay no diamonds and no gold, so the amounts have to change with the number of bands.
 */
const BANDS = byPlace([1, 2, 3, 5, 33], 256, (i) => ({
  reward: [
    { id: DIAMOND, num: 1_500 - 300 * i },
    { id: GOLD, num: 100_000 * (5 - i) },
  ],
}));
// Who takes part goes by the places of the arena, which nobody has in its next season without new fights.
prizes((player) => rankingOf(rankingBy(allWinners), player).rank, '5_pvpDuel2', weekly, BANDS, 'reward', ARENA_SEASON);

// ---- The live match

const bustOf = (player: Player, { userId, flag }: DuelPlayer): string =>
  String(userId === player.userId ? player.data.userData.bust : flag);

/** In the top arena, whose places the draw goes by. */
function tierOf(player: Player, { userId }: DuelPlayer): { danLevel: number } {
  // The ranking is looked up at the call and not at loading; it must be registered before the
  // first request comes. Who isn't listed gets level 1.
  const { rankList } = rankingOf(rankings.get(RankType.topArena)!, player);
  return { danLevel: Number(rankList.find((one) => one.userId === userId)?.integral ?? 1) };
}

/**
 * An unknown player is looked up as user 0, so the fields are there even before the pair is known.
 */
const cheersIn = (player: Player, { userA, userB }: DuelMatch): Partial<GussInfo> => ({
  bExistEncourageUser: true,
  encourageCount: spectatorOf(player).cheersLeft,
  userAEncourageLayer: cheersFor(player, userA?.userId ?? 0).layers,
  userBEncourageLayer: cheersFor(player, userB?.userId ?? 0).layers,
});

/**
 * Gives nothing unless both are known, so that the client never gets half a pair.
 */
const pairOf = (player: Player, { userA, userB }: DuelMatch): Partial<GussInfo> =>
  userA && userB
    ? { userA, userB, userABattleDataArr: lineUpOf(player, userA), userBBattleDataArr: lineUpOf(player, userB) }
    : {};

/** Before the duel begins nobody knows who will meet. */
const matchNow = (player: Player, { status, round, wave }: Standing): DuelMatch =>
  status === -1 ? { round, wave } : liveMatch(player, { round, wave });

/**
 * Empty until resultOf has a winner, which keeps the outcome of a running match back.
 */
const endOf = (match: DuelMatch): Partial<GussInfo> => {
  const { battleUuid, winTeamId, userA } = resultOf(match) ?? {};
  return winTeamId ? { battleUuid, winTeamId, gameId: userA?.gameId, scene: DUEL } : {};
};

function gussInfoOf(player: Player): GussInfo {
  const spectator = spectatorOf(player);
  // Comes before betsOn, so that the coins shown include what has just been won.
  settleBets(player);
  const now = standing();
  const { status, round, wave, endTime } = now;
  // From here on goOn has a step to compare with. Without both fields it returns at once.
  Object.assign(spectator, { told: now, watches: true });
  // The first week of a player is season 7; two turns of the week later it is 9.
  const seasonId = FIRST_SEASON + weekly.on(player.present, player) - weekly.on(player.firstDay, player);
  const known = { seasonId, rank: ownRank(player), arenaLevelAreaIndex: 1, arenaLevelAreaMaxIndex: AREAS - 1 };
  const match = matchNow(player, now);
  const shown = { ...pairOf(player, match), ...endOf(match) };
  const own = { ...betsOn(player, match), ...cheersIn(player, match) };
  return { ...known, status, round, wave, endTime, ...shown, ...own };
}

const LINES = ['加油！', 'What a match!', '稳了', 'Go go go!', '这阵容太强了', 'My coins are on the left'];
const TALK = 6_000;

/**
 * Goes to this player alone, as a list with one message. Type 2 marks the lines from announce,
 * whose content is a set of fields instead of a sentence.
 */
const say = (player: Player, nickname: string, content: string, type = 1): void =>
  player.push('on_arena_level_chat_change', [{ nickname, type, content, chatTime: Date.now() }]);

function announce(player: Player, what: keyof typeof ANNOUNCED, userId: number): void {
  const { userA, userB } = matchNow(player, standing());
  // Someone who is cheered need not be in the live match, so the favourites are searched too. A
  // bet by Ann on userB reads as her name, the other's name, 101 and 2, set apart by commas; for
  // anyone but userB the last field is 1.
  const named = [userA, userB, ...favourites(player)].find((one) => one?.userId === userId);
  say(
    player,
    player.data.userData.nickname,
    `${named?.nickname},${ANNOUNCED[what]},${userId === userB?.userId ? 2 : 1}`,
    2,
  );
}

/** Tells a spectator what the clock has changed, and has others talk. */
function goOn(player: Player): void {
  const spectator = spectatorOf(player);
  const { told, watches } = spectator;
  // Nothing is sent before the player has opened the duel in this session.
  if (!watches || !told) return;
  const now = standing();
  const isOn = now.status !== -1 && now.status !== 3;
  // The timer ticks each second, but talk comes only when more than six seconds have passed since
  // the last line.
  if (isOn && Date.now() - spectator.talked > TALK) {
    spectator.talked = Date.now();
    // Speaker and line both follow from the time, so they change from one span of six seconds to
    // the next.
    const nth = Math.floor(Date.now() / TALK);
    say(player, OTHERS[nth % OTHERS.length].nickname, LINES[nth % LINES.length]);
  }
  // Most ticks end here. Either a new status or a new match lets the rest run.
  if (now.status === told.status && now.nth === told.nth) return;
  // Stored before the pushes, so the next tick doesn't send the same change again. The checks
  // below still use the old step in told.
  spectator.told = now;
  settleBets(player);
  const match = matchNow(player, now);
  // The pair goes out before its result and status, since those are about the match that the
  // client holds.
  if (now.nth !== told.nth && now.status !== 3) player.push('on_arena_level_battle_change', pairOf(player, match));
  // Once: the client shows the battle then.
  const isFought = now.status !== 3 && (told.status === 1 || now.nth !== told.nth) && resultOf(match);
  if (isFought) player.push('on_arena_level_battle_result_change', endOf(match));
  const { status, round, wave, endTime } = now;
  player.push('on_arena_level_status_change', { status, round, wave, endTime });
  player.push('on_arena_level_guss_change', betsOn(player, match));
  player.push('on_arena_level_encourage_change', cheersIn(player, match));
}

function bet(player: Player, userId: number, stake: number, coin: 1 | 2): void {
  const now = standing();
  const match = liveMatch(player, now);
  const { bets, coins } = spectatorOf(player);
  // Read before the bet is added, so the player's own stake doesn't lower the odds it gets.
  const { oddsA = 1, oddsB = 1 } = betsOn(player, match);
  const isIn = [match.userA, match.userB].some((one) => one?.userId === userId);
  // Bets are taken only in status 1, on one of the two players, and once for each coin. A player
  // may therefore back one side with the first coin and the other with the second.
  if (now.status !== 1 || !isIn || bets.some((one) => one.match === match && one.coin === coin)) refuse(NOT_NOW);
  if (stake > coins[coin]) refuse(NO_COINS);
  // The stake is gone at once; settleBets gives it back only as part of a win.
  coins[coin] -= stake;
  bets.push({ match, userId, coin, stake, odds: match.userA?.userId === userId ? oddsA : oddsB, time: Date.now() });
  // Worked out anew, so the client sees the smaller pile of coins and one more supporter.
  player.push('on_arena_level_guss_change', betsOn(player, match));
  announce(player, 'bet', userId);
}

/**
 * All refusals stand before the first change: type, player and layers are checked, then the cheers
 * left. After that the price is taken, the cheer counted and its layers added, and the reward
 * given.
 */
function cheerFor(player: Player, userId: number, type: number) {
  const spectator = spectatorOf(player);
  const kind = cheers.find(({ id }) => id === type);
  // Only favourites can be cheered, whether or not they are in the live match.
  const isListed = favourites(player).some((one) => one.userId === userId);
  if (!kind || !isListed || cheersFor(player, userId).layers >= MAX_LAYERS) return refuse(NOT_NOW);
  if (spectator.cheersLeft <= 0) return refuse(NO_CHEERS);
  player.spend(kind.loss);
  spectator.cheersLeft--;
  cheer(player, userId, kind.buff_num);
  const rewardArr = player.gain(kind.reward);
  player.push('on_arena_level_encourage_change', cheersIn(player, matchNow(player, standing())));
  announce(player, 'cheer', userId);
  return { rewardArr };
}

// ---- The palace

const PALACE = 5;
/**
 * Cuts the list to five and ranks by its order, so callers must put the best first.
 */
const membersOf = (players: readonly (DuelPlayer | FriendRecord)[], isOwn = (_userId: number) => false) =>
  players.slice(0, PALACE).map(({ userId, nickname, level, combat, flag }, i): PalaceMember => {
    // Only the player's own entry has salvos to fire. salvoCount is how often each member may be
    // admired in a week. Popularity starts at 90, 76, 62, 48 and 34.
    const counts = { enableSalvoCount: isOwn(userId) ? SALVOS : 0, salvoCount: 1, popularityCount: 90 - 14 * i };
    return { userId, nickname, level, combat, mainPage: String(flag), rank: i + 1, ...counts };
  });
/** The palace of a server is for its own players; a new server, which has none yet, borrows the best of all. */
function neighbours({ gameId }: Player): (DuelPlayer | FriendRecord)[] {
  const own = PLAYERS.filter((one) => one.gameId === Number(gameId));
  return own.length > 0 ? own : OTHERS;
}
/**
 * Keyed by userId, so each member can be changed alone. The gameId is set to that of the player,
 * because borrowed members come from other servers.
 */
const asPalace = ({ gameId }: Player, members: readonly PalaceMember[]): Record<string, PalaceMember> =>
  Object.fromEntries(members.map((one) => [one.userId, { ...one, gameId: Number(gameId) }]));

const ownPalace = (player: Player): Record<string, PalaceMember> =>
  player.data.arenaLevelData.palaceUserMap?.[player.gameId] ?? {};

/**
 * For each player, the gifts that each member has received. Kept in memory beside the player, like
 * the bets.
 */
const received = new WeakMap<Player, Map<number, { nickname: string; recTime: number; rewardArr: ItemAmount[] }[]>>();
function rewardsOf(player: Player, userId: number) {
  const all = received.get(player) ?? new Map();
  received.set(player, all);
  // The member isn't among those who gave something. The entries 1, 5 and 8 below need at least
  // nine others.
  const visitors = OTHERS.filter((one) => one.userId !== userId);
  const earlier = [1, 5, 8].map((i) => {
    return { nickname: visitors[i].nickname, recTime: Date.now() - i * 3_400_000, rewardArr: [ADMIRE[i % 2]] };
  });
  // Made-up visits fill the list at the first look, about 57 minutes, 4.7 hours and 7.6 hours
  // back. They are stored then, so their times stay fixed, and the caller gets the stored list
  // itself: reward adds to it in place.
  const list = all.get(userId) ?? earlier;
  all.set(userId, list);
  return list as { nickname: string; recTime: number; rewardArr: ItemAmount[] }[];
}

/**
 * What merge gives back is pushed, so the client hears of the change along with the stored data.
 * The fields in more stand beside the palace, such as bLucky.
 */
const changePalaces = (player: Player, palaceUserMap: object, more = {}): void =>
  player.push('on_arena_level_palace_change', merge(player.data.arenaLevelData, { palaceUserMap, ...more }));
const changePalace = (player: Player, userId: number, change: Partial<PalaceMember>, more = {}): void =>
  changePalaces(player, { [player.gameId]: { [userId]: change } }, more);

/**
 * Shared by salvo and admire, which differ in the prizes and in what they change about the member.
 * One prize is drawn, and luck doesn't alter it: it only sets bLucky and its time. A draw without
 * luck leaves the stored luck as it was.
 */
function reward(player: Player, member: PalaceMember, prizes: readonly ItemAmount[], change: Partial<PalaceMember>) {
  const rewardArr = [sample(prizes)];
  const bLucky = Math.random() < 0.5 || isLucky(player);
  const popularityCount = (member.popularityCount ?? 0) + 1;
  const luck = bLucky ? { bLucky, luckyTime: Date.now() } : {};
  changePalace(player, member.userId, { ...change, popularityCount }, luck);
  // Put in front, as the newest gift comes first in the list.
  rewardsOf(player, member.userId).unshift(Object.assign(entrantOf(player), { recTime: Date.now(), rewardArr }));
  return { rewardArr: player.gain(rewardArr), bLucky };
}

mentionedIn(({ data }) => data.arenaLevelData.palaceUserMap, changePalaces);

const TEAM = [{ formationId: 1, heroIdAliasList: ['h_1', 'h_2', 'h_3', 'h_4', 'h_5'] }];

export default feature({
  begin: (player) => ({
    arenaLevelData: { palaceUserMap: { [player.gameId]: asPalace(player, membersOf(neighbours(player))) } },
  }),
  /** The sample player is the third there. */
  sample(player) {
    const others = neighbours(player);
    // Put in at index 2, the player pushes the others back, and membersOf keeps the first five:
    // others 1 and 2, the player, others 3 and 4.
    const members = membersOf(others.toSpliced(2, 0, entrantOf(player)), (userId) => userId === player.userId);
    // The fifth of the others was set by begin and would stay beside the new five, so that entry
    // is marked for removal.
    const gone = Object.fromEntries(others.slice(PALACE - 1, PALACE).map(({ userId }) => [userId, DELETED as never]));
    return {
      arenaLevelData: {
        palaceUserMap: { [player.gameId]: { ...gone, ...asPalace(player, members) } },
        bLucky: false,
      },
      userData: { arenaLevelData: { admireCountMap: {} }, commonCountData: { atkAndDefMap: { [`${DUEL}-1`]: TEAM } } },
    };
  },

  newDay(player) {
    if (!hasTurned(player, weekly)) return;
    // Last week's are all over.
    settleBets(player, () => true);
    const spectator = spectatorOf(player);
    // Fills the first coin up to 250 but takes nothing away: 40 become 250, 400 stay 400. The
    // second coin is carried over unchanged.
    const coins = { ...spectator.coins, 1: Math.max(FREE_COINS, spectator.coins[1]) };
    Object.assign(spectator, { coins, cheersLeft: CHEERS });
    player.changeUser({ arenaLevelData: { admireCountMap: EMPTIED } });
    // Few servers have five who have won something.
    const best = uniqBy([...lastBest(player), ...neighbours(player)], ({ userId }) => userId);
    // The best of last week come first and neighbours fill the places left. uniqBy keeps the first
    // entry of each user, so a winner who is also a neighbour keeps the higher place.
    const members = membersOf(best, (userId) => userId === player.userId);
    changePalaces(player, { [player.gameId]: into(ownPalace(player), asPalace(player, members)) });
  },

  entered(player) {
    const { session } = player;
    // A new session starts quiet until the client asks for the duel again.
    spectatorOf(player).watches = false;
    const timer = setInterval(() => {
      // Each timer remembers the session it was made for and stops once another has begun;
      // otherwise every login would add one more set of pushes.
      if (player.session !== session) clearInterval(timer);
      else goOn(player);
    }, 1_000);
    // In Node.js a timer keeps the process alive unless it is released. Browsers return a number
    // without unref, hence the optional call.
    timer.unref?.();
  },

  routes: {
    'game.arenaLevelHandler.getGussInfo': gussInfoOf,
    'game.arenaLevelHandler.getGussUsers': (player) => {
      const { status, round, wave } = standing();
      const { userA, userB } = liveMatch(player, { round, wave });
      const shown = (user: DuelMatch['userA']) =>
        user && { ...user, ...tierOf(player, user), bust: bustOf(player, user) };
      // Before the duel begins the players are left out; spreading false adds no fields.
      return { status, round, wave, ...(status !== -1 && { userA: shown(userA), userB: shown(userB) }) };
    },
    'game.arenaLevelHandler.getRank123': (player) => ({ rankList: podium(player), rank: rankNow(player) }),
    'game.arenaLevelHandler.getMatchGroupList': takes(
      { areaIndex: between(-1, AREAS - 1), round: oneOf(1, 2, 3), group: between(1, 32) },
      (player, { areaIndex, round, group }) => {
        // Round 1 has 32 groups, round 2 has 4 and round 3 has one, so group 5 is refused in round
        // 2.
        if (group > [32, 4, 1][round - 1]) refuse(NOT_NOW);
        // Index 1, which gussInfoOf names as the player's area, is area 0 for bracketOf, and so is
        // -1. The others move up by one: 0 becomes 1, 2 becomes 3 and 3 becomes 4.
        const area = areaIndex === 1 ? 0 : areaIndex + 1;
        return { matchDataMap: bracketOf(player, round, group, area), selftMatchDataArr: ownMatches(player) };
      },
    ),
    'game.arenaLevelHandler.getMatchList': (player) => ({
      matchDataArr: ownRecords(player),
    }),

    'game.arenaLevelHandler.guss': takes({ gussUserId: int, bet: count, gussType: oneOf(1, 2) }, (player, sent) =>
      bet(player, sent.gussUserId, sent.bet, sent.gussType),
    ),
    'game.arenaLevelHandler.buyCoin': takes({ count }, (player, sent) => {
      if (sent.count > COINS_AT_ONCE) refuse(NOT_NOW);
      // The price grows with the count: 10 coins cost 10,000 gold. Only the second coin can be
      // bought.
      player.spend([{ ...COIN_PRICE, num: COIN_PRICE.num * sent.count }]);
      spectatorOf(player).coins[2] += sent.count;
      player.push('on_arena_level_guss_change', betsOn(player, matchNow(player, standing())));
    }),
    'game.arenaLevelHandler.getGussRecord': (player) => {
      // Without this a match that has just ended would still be listed as open.
      settleBets(player);
      return { gussRecordArr: spectatorOf(player).bets.map(asBetRecord) };
    },

    'game.arenaLevelHandler.getEncourageList': (player) => {
      const listed = favourites(player).map((one) => {
        const { layers, by } = cheersFor(player, one.userId);
        return [one.userId, { ...one, encourageLayer: layers, encourageUserCount: by }];
      });
      return { encourageUserMap: Object.fromEntries(listed) };
    },
    'game.arenaLevelHandler.encourage': takes({ encourageUserId: int, type: int }, (player, sent) =>
      cheerFor(player, sent.encourageUserId, sent.type),
    ),
    'game.arenaLevelHandler.chat': takes({ content: text }, (player, { content }) => {
      // Empty messages and those of more than 60 UTF-16 units are refused.
      if (!content || content.length > 60) refuse(NOT_NOW);
      say(player, player.data.userData.nickname, content);
    }),

    'game.arenaLevelHandler.salvo': (player) => {
      const own = ownPalace(player)[player.userId];
      const left = own?.enableSalvoCount ?? 0;
      // Who isn't in the palace has no entry and so no salvo. A member starts the week with two,
      // and each one fired stores one less.
      if (!own || left <= 0) return refuse(NOT_NOW);
      return reward(player, own, SALVO, { enableSalvoCount: left - 1 });
    },
    'game.arenaLevelHandler.admire': takes({ admireUserId: int }, (player, { admireUserId }) => {
      const member = ownPalace(player)[admireUserId];
      const admired = player.data.userData.arenaLevelData?.admireCountMap?.[admireUserId] ?? 0;
      // The limit is the member's salvoCount, a missing one counting as 0, and nobody can admire
      // themselves. With the 1 from membersOf a second try is refused until newDay empties the
      // counts.
      if (!member || admireUserId === player.userId || admired >= (member.salvoCount ?? 0)) return refuse(NOT_NOW);
      // The count belongs to the player, while the popularity that reward raises belongs to the
      // member in the palace.
      player.changeUser({ arenaLevelData: { admireCountMap: { [admireUserId]: admired + 1 } } });
      return reward(player, member, ADMIRE, {});
    }),
    'game.arenaLevelHandler.rewardRecord': takes({ admireUserId: int }, (player, { admireUserId }) => ({
      rewardUserArr: rewardsOf(player, admireUserId),
    })),
  },

  tables: {
    ...stuff.tables,
    system_open: table(['id', 'condition', 'icon', 'text'], [[17, 'level=50', '', 'unlock_tip_level']]),
    arena_level_config: table(
      ['name', 'value'],
      [
        ['start_time', [1, 0, 0]],
        ['fighting_time', FIGHTING_TIME],
        ['fighting_course', COURSE],
        ['course_time', [WAVE / 1_000]],
        ['guess_coin', [10]],
        ['guess_gold_expend', [COIN_PRICE]],
        ['guess_gold_num', [COINS_AT_ONCE]],
        ['encourage_num', [CHEERS]],
        ['encourage_buff_num_max', [MAX_LAYERS]],
        ['encourage_buff_effect', [added(EACH_LAYER)]],
        ['encourage_buff_max_effect', [added(ALL_LAYERS)]],
        ['salvo_reward_show', SALVO],
        ['admire_reward_show', ADMIRE],
      ],
    ),
    arena_level_cheer: cheers,
    arena_level_awards: BANDS,
    pveEliteBulletChat: table(
      ['id', 'des'],
      [
        [ANNOUNCED.bet, 'duel_announceBet'],
        [ANNOUNCED.cheer, 'duel_announceCheer'],
      ],
    ),
  },
  defaults: {
    pveEliteConfig: table(
      ['id', 'value'],
      [
        ['pveElite_textLength', [30]],
        ['pveElite_messageSpeed', [10]],
      ],
    ),
  },

  codes: {
    [NOT_NOW]: ['现在无法进行', 'This is not possible now'],
    [NO_COINS]: ['对决币不足', 'You have too few coins'],
    [NO_CHEERS]: ['助威次数已用完', 'You have no cheers left'],
  },

  texts: {
    ...stuff.texts,
    '5_pvpDuel2': ['跨服对决', 'Duel'],
    '5_pvpDuel42': ['{0}进{1}淘汰赛', 'Last {0} to last {1}'],
    '5_pvpDuelSchedule1': ['未开始', 'Not begun'],
    '5_pvpDuelSchedule2': ['本届已结束', 'This duel is over'],
    '5_pvpDuelSchedule3': ['32强赛', 'Last 32'],
    '5_pvpDuelSchedule4': ['半决赛', 'Semi-finals'],
    '5_pvpDuelSchedule5': ['总决赛', 'Final'],
    '5_pvpDuelStatus1': ['等待首轮开始', 'Waiting for the first round'],
    '5_pvpDuelStatus2': ['支持阶段', 'Bets are open'],
    '5_pvpDuelStatus3': ['对战中', 'Fighting'],
    '5_pvpDuelStatus4': ['准备下一场', 'Preparing the next match'],
    '5_pvpDuelStatus5': ['距下届开启', 'Until the next duel'],
    '5_pvpDuel12': ['{0} 开战', 'Begins on {0}'],
    '5_pvpDuel14': ['未上榜', 'Not ranked'],
    '5_pvpDuel27': [
      '你未获得本届对决资格，巅峰竞技场前256名可参加',
      'You are not in this duel: the Summit arena sends its first 256',
    ],
    '5_pvpDuel28': ['你以第{0}名获得本届对决资格', 'You are in: place {0} of the Summit arena'],
    '5_pvpDuel29': ['本届已开启', 'This duel is open'],
    '5_pvpDuel35': ['支持成功', 'Your bet is placed'],
    '5_pvpDuel40': ['{0}组', 'Group {0}'],
    '5_pvpDuel44': ['对决阵容尚未保存，点击布阵', 'No line-up saved for the duel yet: set it up here'],
    '5_pvpDuel53': ['{1}  {0}', '{1}  {0}'],
    '5_pvpDuel54': ['{0}  {1}', '{0}  {1}'],
    '5_pvpDuel56': ['购买成功', 'Bought'],
    '5_pvpDuel57': ['本届已结束', 'This duel is over'],
    '5_pvpDuel58': ['{0}赛季', '{0}'],
    '5_pvpDuel760': ['支持时间已过', 'No more bets on this match'],
    '7_pvpDuel_2': ['第{0}名', 'Place {0}'],
    '7_pvpDuel_3': ['战力 {0}', 'Power {0}'],
    '7_pvpDuel_5': ['膜拜', 'Admire'],
    '7_pvpDuel_10': ['支持成功', 'Won'],
    '7_pvpDuel_11': ['支持失败', 'Lost'],
    '7_pvpDuel_12': ['荣耀支持', 'Glory bet'],
    '7_pvpDuel_18': ['该选手助威已满', 'This player can’t be cheered any more'],
    '7_pvpDuel_20': ['助威 {0} 层', 'Cheers {0}'],
    '7_pvpDuel_21': ['助威 {0} 层：{1} +{2}，{3} +{4}', 'Cheers: {0}. {1} +{2}, {3} +{4}'],
    '7_pvpDuel_22': [
      '助威 {0} 层：{1} +{2}，{3} +{4}。满层额外：{6} +{5}，{8} +{7}',
      'Cheers: {0}. {1} +{2}, {3} +{4}. With all of them, also {6} +{5}, {8} +{7}',
    ],
    '7_pvpDuel_23': ['对决币支持', 'Coin bet'],
    '7_pvpDuel_24': ['助威次数已用完', 'You have no cheers left'],
    '7_pvpDuel_26': ['礼炮', 'Fire a salvo'],
    '7_pvpDuel_27': ['{0} 在 {1} 的殿堂获得 {2}{3}', '{0} received {2} {3} from {1}'],
    '7_guild189': ['进行中', 'Open'],
    encourage_label_3: [
      '消耗物资为选手助威，可提升其对决属性，层数越高加成越高。助威者也会获得奖励。',
      'Cheers cost supplies and make a duellist stronger, the more of them the better. You are rewarded for them, too.',
    ],
    '9_wavechallenge_14': ['剩余次数 {0}', '{0} left'],
    duel_announceBet: ['{0} 支持了 {1}', '{0} backs {1}'],
    duel_announceCheer: ['{0} 为 {1} 助威', '{0} cheers for {1}'],
    '5_pvpElite7': ['精英锦标赛', 'Elite championship'],
    '5_pvpElite24': ['海选赛', 'Preliminaries'],
    '5_pvpElite702': ['{0}强赛', 'Last {0}'],
    '5_pvpElite703': ['总决赛', 'Final'],
    '5_pvpElite705': ['半决赛', 'Semi-finals'],
    '5_pveFASelectSkill_3': ['空间跃迁', 'Space warp'],
    '5_pveFASelectSkill_6': ['请选择一项支援技能', 'Choose a supply skill'],
  },
});
