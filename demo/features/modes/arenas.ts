import { sample } from 'es-toolkit';
import { ParseBattleData } from '@/battle/ParseBattleData';
import { bestUnit } from '@/battle/ui/results/bestUnit';
import type { ArenaSeasonData, ArenaUserRecord } from '@/modes/arena/Arena';
import { RankType } from '@/rankings/rankTypes';
import { count, flag, int, oneOf, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { battlesCountFor } from '../../battle/openBattles';
import {
  type Earlier,
  listOthers,
  listOwn,
  noteBattle,
  PEAK_QUEUES,
  pointsOf,
  rivalPoints,
} from '../../battle/records';
import { otherTeam } from '../../battle/teams';
import { feature, type Row, refuse, table } from '../../feature';
import { EMPTIED, into } from '../../merge';
import { equalsOf, oneOfMany } from '../../others';
import { meets, personBy } from '../../people';
import { daily, hasTurned, type Period, weekly } from '../../periods';
import { DIAMOND, GOLD, type Player, type PlayerData } from '../../player';
import { byPlace, prizes } from '../../prizes';
import { type Contestant, lookOf, placeIn, players, type Ranking, ranking, rankings } from '../../rankings';
import { refreshDay, refreshWeek } from '../../refreshDay';
import { givenAt, Way } from '../../sources';
import { mailUnclaimed, numbered } from '../../unclaimed';

/*
 * The arenas with their dan levels: the top arena, and the peak arena for three teams.
 */

declare module '../../player' {
  interface PlayerData {
    arenaData: ArenaSeasonData;
    arena3TeamData: ArenaSeasonData;
  }
  interface UserData {
    userArenaData: ArenaUserRecord;
    userArena3TeamData: ArenaUserRecord;
  }
}

type ArenaKey = 'userArenaData' | 'userArena3TeamData';

/** The scenes of their battles. */
const TOP = 23;
const PEAK = 37;

const NOT_REACHED = 30_011;
const NO_TICKET = 30_012;
const FREE = 5;
const PRICES = [20, 40, 60, 80, 100];
const BUYABLE = 10;
const TIME_TO_FIGHT = 10 * 60_000;
/** What the shops of the arenas take. */
const MARK = 7;
const fought = (gold: number, marks: number) => [
  { id: GOLD, num: gold },
  { id: MARK, num: marks },
];
const WIN = { points: 24, rewards: fought(20_000, 40) };
const LOSS = { points: -12, rewards: fought(5_000, 10) };
/** A new tier brings so many points that defeats take first. */
const SAFE = 10;
givenAt(Way.arena, [MARK]);
/** Of a dan level. */
const POINTS = 100;
const STEPS = ['III', 'II', 'I'];
const DANS = [
  ['青铜', 'Bronze'],
  ['白银', 'Silver'],
  ['黄金', 'Gold'],
  ['铂金', 'Platinum'],
  ['钻石', 'Diamond'],
  ['宗师', 'Grandmaster'],
] as const;

const ZONES = [
  ['银心区', 'Core'],
  ['旋臂区', 'Spiral'],
  ['边境区', 'Frontier'],
  ['深空区', 'Deep space'],
] as const;

const HIGHEST = DANS.length * STEPS.length;
/** So many battles, with so many wins, decide about the next dan. */
const SERIES = [3, 2] as const;
const isLastStep = (level: number): boolean => level % STEPS.length === 0 && level < HIGHEST;
const dans: Row[] = DANS.flatMap((_, dan) =>
  STEPS.map((_step, step) => {
    const id = dan * STEPS.length + step + 1;
    const lev_award = id === 1 ? [] : [{ id: DIAMOND, num: 20 * id }];
    const points = { all_exp: POINTS * (id - 1), need_exp: id < HIGHEST ? POINTS : 0 };
    const promoted_info = isLastStep(id) ? [...SERIES] : '';
    return { id, name: `arena_dan_${id}`, icon: `dw${dan + 1}`, lev_award, ...points, promoted_info };
  }),
);
/** Battles (1) and victories (2) of a day. */
const DAY_GOALS = [1, 2].flatMap((type) => [1, 3, 5].map((num) => [type, num] as const));
const danOf = (points: number): number => Math.min(dans.length, Math.floor(points / POINTS) + 1);

// ---- Rankings

const IN_AREA = 20;
/** The player's, among those of the season. */
const OWN_AREA = 1;
/** Dan levels are climbed anew in each: four weeks, the first one of which is over when a player comes first. */
export const SEASON: Period = {
  on: (day, { firstDay }) => Math.floor((refreshWeek(day) - refreshWeek(firstDay) + 1) / 4),
};
battlesCountFor(daily, TOP, 'game.arenaHandler.challengeSettlement');
battlesCountFor(daily, PEAK, 'game.arena3TeamHandler.challengeSettlement');
for (const handler of ['arenaHandler', 'arena3TeamHandler']) {
  mailUnclaimed(SEASON, `game.${handler}.danLevelReward`, numbered('id', dans));
  mailUnclaimed(
    daily,
    `game.${handler}.challengeReward`,
    DAY_GOALS.map(([type, num]) => ({ type, num })),
  );
}

/** Who fights in another area, or has fought in another season; all areas of seven seasons have others. */
const FIRST = 940_000;
const AREAS = 7 * ZONES.length;
const strangerAt = (i: number) => ({
  // After the names of guild members.
  ...oneOfMany(FIRST + i, 300 + i),
  combat: 690_000 - 30_000 * (i % IN_AREA),
  gameId: 3 + (Math.floor(i / IN_AREA) % 4),
});
meets((_player, userId) => {
  const i = userId - FIRST;
  return i >= 0 && i < IN_AREA * AREAS ? strangerAt(i) : undefined;
});

const strangers = (area: number): Contestant[] =>
  Array.from({ length: IN_AREA }, (_, i) => ({
    ...lookOf(strangerAt(IN_AREA * area + i)),
    figure: rivalPoints(i) - area,
  }));

/** How seasons have ended in the player's area, by arena and season. */
const finals = new WeakMap<Player, Record<string, readonly Contestant[]>>();
function keepFinal(player: Player, key: ArenaKey): void {
  const final = rankings.get(RANKINGS[key][0])!.contestants(player, {});
  finals.set(player, { ...finals.get(player), [`${key}/${player.data.arenaData.id}`]: final });
}

/** They tell the dan level, and the points beside it. */
function arenaRanking(key: ArenaKey, isLocal: boolean): Ranking {
  const own = players(({ data }) => data.userData[key].exp ?? 0, rivalPoints, isLocal);
  return {
    contestants(player, asked) {
      const { id } = player.data.arenaData;
      const { seasonId = id, arenaAreaIndex: area = OWN_AREA } = asked;
      const final = finals.get(player)?.[`${key}/${seasonId}`];
      if (area === OWN_AREA && seasonId === id) return own.contestants(player, asked);
      if (area === OWN_AREA && final) return final;
      return strangers((area % ZONES.length) + ZONES.length * (seasonId % 7));
    },
    told: (points) => ({ integral: danOf(points), integral2: points }),
  };
}

/** By arena: the ranking of the player's area, and that of the server. */
const RANKINGS = {
  userArenaData: [RankType.topArena, RankType.topArenaLocal],
  userArena3TeamData: [RankType.peakArena, RankType.peakArenaLocal],
} as const;
for (const [key, [area, local]] of Object.entries(RANKINGS)) {
  ranking(area, arenaRanking(key as ArenaKey, false));
  ranking(local, arenaRanking(key as ArenaKey, true));
}

const zones: Row[] = ZONES.map((_, i) => ({ id: i + 1, big_lev: `arena_zone_${i + 1}` }));

const dayRewards: Row[] = DAY_GOALS.map(([type, num], i) => ({
  id: i + 1,
  type,
  num,
  reward: [
    { id: GOLD, num: 10_000 * num },
    { id: DIAMOND, num: 10 * num },
  ],
}));

const places = (share: number): Row[] =>
  byPlace([1, 2, 3, 4, 11, 101], 0, (i) => ({
    reward: [
      { id: DIAMOND, num: (700 - 110 * i) * share },
      { id: GOLD, num: 20_000 * (6 - i) * share },
    ],
  }));

const OF_SEASON = places(4);
const OF_WEEK = places(1);
for (const [[area, local], name, onServer] of [
  [RANKINGS.userArenaData, 'pvp_top_name', 'arenaTop_local'],
  [RANKINGS.userArena3TeamData, '5_pvpPeak31', 'arena3Team_local'],
] as const) {
  prizes(local, onServer, weekly, OF_WEEK, 'reward', SEASON);
  prizes(area, name, SEASON, OF_SEASON);
}

const tablesOf = (name: string): Record<string, readonly Row[]> => ({
  [name]: dans,
  [`${name}_zone`]: zones,
  [`${name}_dayreward`]: dayRewards,
  [`${name}_awards1`]: OF_SEASON,
  [`${name}_awards2`]: OF_WEEK,
  [`${name}_config`]: table(
    ['name', 'value'],
    [
      // Always, so that it can be looked at.
      [
        'period_day',
        [
          [1, 0, 0, 0],
          [7, 23, 59, 59],
        ],
      ],
      ['free_count', [FREE]],
      ['buy_count', PRICES.map((num) => ({ id: DIAMOND, num }))],
      ['vip_buy', [0, 2, 3, 4, 6, 6, 9, 10]],
      ['stop_day', [3_600]],
    ],
  ),
});

// ---- Matches

const isArena = (user: { userId?: number } | null | undefined): user is { userId: number } => Boolean(user?.userId);

const equalsTo = (player: Player) => equalsOf(Number(player.data.userData.combat ?? 0));

/** Somebody about as strong as the player. */
function match(player: Player, key: ArenaKey): void {
  const { freeTicketCount = 0, buyTicketCount = 0, matchUser } = player.data.userData[key];
  if (isArena(matchUser)) return;
  if (freeTicketCount + buyTicketCount === 0) refuse(NO_TICKET);
  const { userId } = sample(equalsTo(player));
  const paid = freeTicketCount ? { freeTicketCount: freeTicketCount - 1 } : { buyTicketCount: buyTicketCount - 1 };
  player.changeUser({ [key]: { ...paid, matchUser: { userId, endTime: Date.now() + TIME_TO_FIGHT } } });
}

function buyTickets(player: Player, key: ArenaKey, tickets: number): void {
  const { todayBuyTicketCount = 0, canBuyTikcetCount = 0, buyTicketCount = 0 } = player.data.userData[key];
  if (tickets > canBuyTikcetCount) refuse(NOT_REACHED);
  const prices = Array.from({ length: tickets }, (_, i) => PRICES[todayBuyTicketCount + i] ?? PRICES.at(-1)!);
  player.spend([{ id: DIAMOND, num: prices.reduce((all, price) => all + price, 0) }]);
  const bought = { todayBuyTicketCount: todayBuyTicketCount + tickets, buyTicketCount: buyTicketCount + tickets };
  player.changeUser({ [key]: { ...bought, canBuyTikcetCount: canBuyTikcetCount - tickets } });
}

/** What a battle changes: points, or the series that a player with all points of a dan has to win for the next one. */
function standingAfter(record: ArenaUserRecord, bWin: boolean) {
  const { exp = 0, safeExp = 0, promotionMatch: { bPromotionMatch = false, battleRecordArr = [] } = {} } = record;
  const [battles, wins] = SERIES;
  const fought = [...battleRecordArr, bWin];
  const won = fought.filter(Boolean).length;
  if (bPromotionMatch && won < wins && fought.length - won <= battles - wins) {
    return { exp, danLevel: danOf(exp), safeExp, promotionMatch: { bPromotionMatch, battleRecordArr: fought } };
  }
  const all = Math.max(0, exp + (bWin ? WIN.points : Math.min(0, LOSS.points + safeExp)));
  const begins = !bPromotionMatch && danOf(all) > danOf(exp) && isLastStep(danOf(exp));
  // Whoever has yet to win it stays just below the next dan.
  const integral = begins ? POINTS * danOf(exp) - 1 : all;
  const danLevel = danOf(integral);
  const safeLeft = bWin ? safeExp : Math.max(0, safeExp + LOSS.points);
  return {
    exp: integral,
    danLevel,
    safeExp: danLevel > danOf(exp) ? SAFE : safeLeft,
    promotionMatch: { bPromotionMatch: begins, battleRecordArr: [] },
  };
}

function settle(player: Player, key: ArenaKey, scene: number, mapId: string) {
  const battle = closeBattle(player, scene, mapId) ?? refuse(NOT_REACHED);
  const bWin = battle.winTeamId === 1;
  const record = player.data.userData[key];
  const { exp = 0, todayTotalCount = 0, todayWinCount = 0, continuityWinCount = 0 } = record;
  const { quarterTotalCount = 0, quarterWinCount = 0, totalWinCount = 0, matchUser } = record;
  const rewards = bWin ? WIN.rewards : LOSS.rewards;
  const standing = standingAfter(record, bWin);
  const integral = standing.exp;
  const points = integral - exp;
  const userId = matchUser?.userId ?? 0;
  const theirs = pointsOf(userId);
  noteBattle(player, battle, userId, [
    { integral2: integral, changeIntegral: points },
    { integral2: theirs, changeIntegral: 0 },
  ]);
  player.changeUser({
    [key]: {
      ...standing,
      // The one that the result shows.
      mvpHeroId: bestUnit(ParseBattleData.getFoughtUnits(battle.result[0], 1))?.heroId ?? 0,
      matchUser: null,
      todayTotalCount: todayTotalCount + 1,
      quarterTotalCount: quarterTotalCount + 1,
      todayWinCount: todayWinCount + Number(bWin),
      quarterWinCount: quarterWinCount + Number(bWin),
      continuityWinCount: bWin ? continuityWinCount + 1 : 0,
      totalWinCount: totalWinCount + Number(bWin),
    },
  });
  const { userData1, userData2 } = battle.result[0];
  return {
    bWin,
    rewards: player.gain(rewards),
    userData1: { ...userData1, integral, modifyIntegral: points },
    userData2: { ...userData2, integral: theirs, modifyIntegral: 0 },
  };
}

/** Whoever is attacked keeps his points. */
const earlierIn =
  (key: ArenaKey) =>
  (player: Player): Earlier => {
    let { exp: points = 0 } = player.data.userData[key];
    return {
      rivals: equalsTo(player).map(({ userId }) => userId),
      scoresAfter(userId, isWon, isAttack) {
        const changeIntegral = isAttack ? (isWon ? WIN : LOSS).points : 0;
        const own = { integral2: points, changeIntegral };
        points = Math.max(0, points - changeIntegral);
        return [own, { integral2: pointsOf(userId), changeIntegral: 0 }];
      },
    };
  };

const ownBattles = {
  userArenaData: listOwn(TOP, earlierIn('userArenaData')),
  userArena3TeamData: listOwn(PEAK, earlierIn('userArena3TeamData')),
};

const matchRoutes = (handler: string, key: ArenaKey, scene: number) => ({
  [`game.${handler}.matching`]: takes({ mapId: text, bSkip: flag }, (player) => match(player, key)),
  [`game.${handler}.buyTicket`]: takes({ count }, (player, sent) => buyTickets(player, key, sent.count)),
  [`game.${handler}.getRank`]: (player: Player) => {
    const { danLevel = 0, exp = 0 } = player.data.userData[key];
    return { userRank: { rank: placeIn(RANKINGS[key][0], player), integral: danLevel, integral2: exp } };
  },
  [`game.${handler}.challenge`]: (player: Player) => {
    const { matchUser } = player.data.userData[key];
    const enemy = isArena(matchUser) ? personBy(player, matchUser.userId) : undefined;
    if (!enemy) return refuse(NOT_REACHED);
    const teams = scene === PEAK ? PEAK_QUEUES.map((queue) => otherTeam(enemy, queue)) : otherTeam(enemy);
    fightBattle(player, `${scene}`, teams);
  },
  [`game.${handler}.challengeSettlement`]: takes({ mapId: text }, (player, { mapId }) =>
    settle(player, key, scene, mapId),
  ),
});

// ---- Claims

const routesOf = (handler: string, key: ArenaKey, scene: number) => ({
  ...matchRoutes(handler, key, scene),
  [`game.${handler}.getBattleList`]: ownBattles[key],
  [`game.${handler}.getHotBattleList`]: listOthers(scene),
  [`game.${handler}.danLevelReward`]: takes({ id: int }, (player, { id }) => {
    const { danLevel = 0, rewardRecordMap = {} } = player.data.userData[key];
    const dan = dans.find((one) => one.id === id);
    if (!dan || id > danLevel || rewardRecordMap[id]) return refuse(NOT_REACHED);
    player.changeUser({ [key]: { rewardRecordMap: { [id]: 1 } } });
    return { rewardArr: player.gain(dan.lev_award as { id: number; num: number }[]) };
  }),
  [`game.${handler}.challengeReward`]: takes({ type: oneOf(1, 2), num: count }, (player, { type, num }) => {
    const record = player.data.userData[key];
    const fought = (type === 1 ? record.todayTotalCount : record.todayWinCount) ?? 0;
    const goal = dayRewards.find((one) => one.type === type && one.num === num);
    if (!goal || fought < num || record.challengeRewardRecordMap?.[type]?.[num]) return refuse(NOT_REACHED);
    player.changeUser({ [key]: { challengeRewardRecordMap: { [type]: { [num]: 1 } } } });
    return { rewardArr: player.gain(goal.reward as { id: number; num: number }[]) };
  }),
});

// ---- Seasons

const FIRST_SEASON = 12;
const PAST = [2, 1];

/** The season that begins or goes on with the present day. */
function seasonOf(player: Player): Pick<PlayerData, 'arenaData' | 'arena3TeamData'> {
  const id = FIRST_SEASON + SEASON.on(refreshDay(), player);
  const crossData = { areaIndex: OWN_AREA, areaCount: ZONES.length };
  const before = { areaIndex: 0, areaCount: 3 };
  const past = PAST.map((ago) => id - ago).map((one) => {
    return [one, { id: one, crossData: one < FIRST_SEASON ? before : crossData }];
  });
  const data = { id, crossData, seasonRecord: Object.fromEntries(past) };
  return { arenaData: data, arena3TeamData: data };
}

const tickets = { freeTicketCount: FREE, todayBuyTicketCount: 0, canBuyTikcetCount: BUYABLE };

const unbegun: ArenaUserRecord = { danLevel: 1, ...tickets };

const record: ArenaUserRecord = {
  danLevel: 8,
  exp: 742,
  safeExp: 10,
  mvpHeroId: 20_405,
  buyTicketCount: 0,
  quarterTotalCount: 31,
  quarterWinCount: 19,
  continuityWinCount: 3,
  totalWinCount: 19,
  todayTotalCount: 4,
  todayWinCount: 2,
  rewardRecordMap: { 2: 1, 3: 1, 4: 1, 5: 1 },
  challengeRewardRecordMap: { 1: { 1: 1 } },
};

/** One win short of the next dan. */
const inSeries = { danLevel: 6, exp: 599, promotionMatch: { bPromotionMatch: true, battleRecordArr: [true] } };

export default feature({
  begin: (player) => ({
    userData: { userArenaData: unbegun, userArena3TeamData: unbegun },
    ...seasonOf(player),
  }),
  sample: () => ({ userData: { userArenaData: record, userArena3TeamData: { ...record, ...inSeries } } }),

  newDay(player) {
    const unfought = { todayTotalCount: 0, todayWinCount: 0, challengeRewardRecordMap: EMPTIED };
    const anew = { ...tickets, ...unfought };
    player.changeUser({ userArenaData: anew, userArena3TeamData: anew });
    if (!hasTurned(player, SEASON)) return;
    for (const key of ['userArenaData', 'userArena3TeamData'] as const) {
      const { buyTicketCount = 0, totalWinCount = 0, matchUser = null } = player.data.userData[key];
      // The opponent has cost a ticket.
      const next = { ...unbegun, buyTicketCount, totalWinCount, matchUser };
      keepFinal(player, key);
      // They tell of the points to which they have led.
      ownBattles[key](player);
      player.changeUser({ [key]: into(player.data.userData[key], next) });
    }
    const begun = seasonOf(player);
    Object.assign(player.data, begun);
    player.push('on_login_other_data', begun);
  },

  routes: {
    ...routesOf('arenaHandler', 'userArenaData', TOP),
    ...routesOf('arena3TeamHandler', 'userArena3TeamData', PEAK),
    'game.currencyHandler.getPvpInfo': () => ({}),
  },

  tables: { ...tablesOf('rank_arena'), ...tablesOf('rank_3team') },

  codes: {
    [NOT_REACHED]: ['条件未达成', 'This is not possible now'],
    [NO_TICKET]: ['没有挑战券', 'You have no ticket'],
  },

  texts: {
    ...Object.fromEntries(
      DANS.flatMap(([cn, en], dan) =>
        STEPS.map((step, i) => [`arena_dan_${dan * STEPS.length + i + 1}`, [`${cn}${step}`, `${en} ${step}`]]),
      ),
    ),
    ...Object.fromEntries(ZONES.map((name, i) => [`arena_zone_${i + 1}`, name])),
    '3_pvpPrefab3': ['未开启', 'Closed'],
    '3_pvpPrefab4': ['距下次开启', 'Until the next duel'],
    '5_pvpDuel7': ['本阶段进行中', 'This stage'],
    '5_pvpDuel8': ['距对决开始', 'Until the first round'],
    '5_pvpDuel9': ['距下一阶段', 'Until the next stage'],
    '5_pvpDuel20': ['距决赛', 'Until the final'],
    '5_pvpElite22': ['开服第{0}天开启', 'Opens on day {0} of the server'],
    '5_pvpElite23': ['进行中', 'Going on'],
    pvp_top_name: ['巅峰竞技场', 'Summit arena'],
    arenaTop_local: ['巅峰竞技场·本服', 'Summit arena, this server'],
    pvp_top_tips: [
      '整周均可与实力相近的对手对战，获胜提升段位积分。积分满后进入下一段位，并获得保护积分，失败时优先扣除。从青铜升至白银等大段位时，还需赢得晋级赛：三场中胜两场。每个赛季持续四周，结束时未领取的段位奖励通过邮件发放，你的段位重新开始。',
      'Fight opponents of your strength all week. Wins bring points, and enough of them the next tier, with safe points that defeats take first. From Bronze to Silver and so on, two of three battles have to be won as well. A season lasts four weeks. Then your tiers begin anew, and rewards for tiers that are unclaimed come by mail.',
    ],
    '5_pvpPeakHelp_1': ['三队竞技场', 'Three-team arena'],
    '5_pvpPeakHelp_2': [
      '派出三支队伍依次对战，赢得两场即获胜。每个赛季持续四周，结束时未领取的段位奖励通过邮件发放，你的段位重新开始。',
      'Three teams fight, one after the other. Two wins decide. A season lasts four weeks. Then your tiers begin anew, and rewards for tiers that are unclaimed come by mail.',
    ],
    '5_pvptop_1': ['晋级还需进入前{0}名', 'Get among the first {0} to rise'],
    '5_pvpTop4': ['挑战时间', 'Matches'],
    '5_pvpTop5': ['挑战券 {1}　最高VIP还可购{0}', 'Tickets {1}, top VIPs can buy {0} more'],
    '5_pvpTop7': ['匹配对手', 'Find an opponent'],
    '5_pvpTop8': ['当前排名 {0}', 'Your rank {0}'],
    '5_pvpTop10': ['保护积分 {0}', 'Safe points {0}'],
    '5_pvpTop20': ['未上榜', 'Not ranked'],
    '5_pvpTop46': ['距开启', 'Until it begins'],
    '5_pvpTop47': ['进行中', 'Going on'],
    '5_pvpTop48': ['已结束', 'It is over'],
    '5_pvpTop50': ['本周挑战已结束', 'This week is over'],
    '5_pvpTop52': ['今日购买次数已用完', 'No more tickets today'],
    '5_pvpTop53': ['购买{0}张挑战券', 'Tickets to buy: {0}'],
    '5_pvpTop54': [
      'VIP{0}今日购买次数已用完，是否提升VIP后继续购买？',
      'VIP {0} may buy no more today. See how to raise it?',
    ],
    '5_pvpTop55': ['挑战券不足，是否购买？', 'You have no ticket. Buy some?'],
    '5_pvpTop58': ['晋级赛：{0}场胜{1}场', 'To rise: {1} wins in {0} battles'],
    '5_pvpTop59': ['VIP{0} 今日还可购买{1}张', 'VIP {0}: {1} for sale today'],
    '5_pvpTop60': ['挑战对手', 'Fight'],
    '5_pvpTop62': ['每日重置前无法匹配', 'No matching right before the daily reset'],
    '5_pvpTop66': ['距结算', 'Settled in'],
    '13_pvp_5': ['巅峰竞技场', 'Summit arena'],
    '5_pvpPeak31': ['三队竞技场', 'Three-team arena'],
    arena3Team_local: ['三队竞技场·本服', 'Three-team arena, this server'],
    '5_pvpQualifying1': ['排位赛', 'Qualifying'],
    '5_pvpTop3': ['第{0}赛季 {1}', 'Season {0} {1}'],
    '5_pvpTop39': ['选择赛区', 'Other areas'],
    '5_pvpTop65': ['没有更多赛季了', 'There are no more seasons'],
    '5_pvptop_4': ['今日挑战{0}次', 'Battles today: {0}'],
    '5_pvptop_5': ['今日获胜{0}次', 'Victories today: {0}'],
  },
});
