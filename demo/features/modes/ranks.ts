import { sumBy } from 'es-toolkit';
import type { FirstReacher } from '@/rankings/rankHelper';
import type { RankListResult } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { count, int, optional, takes } from '../../args';
import { attributesOf, combatOf } from '../../battle/attributes';
import { BAD_ARGUMENTS } from '../../codes';
import { DAY } from '../../durations';
import { feature, refuse } from '../../feature';
import { PLAYERS } from '../../others';
import { daily, keptFor } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { asNow, players, ranking, rankingOf, rankings } from '../../rankings';
import { combatNow } from '../app/account';
import { openDay } from '../app/servers';

/*
 * What all rankings share: who is liked in them, and the milestones that somebody has to reach first. Those of a mode
 * stand beside it; here are the rankings by combat.
 */

const NO_LIKES = 30_001;
const NOT_REACHED = 30_002;

// ---- Combat

ranking(RankType.combat, players(combatNow, PLAYERS[0].combat));

/** What each race has of the others' combat, in turns. */
const SHARES = [0.35, 0.25, 0.18, 0.14, 0.08];
const RACES = [RankType.race1, RankType.race2, RankType.race3, RankType.race4, RankType.race5];

function combatOfRace(player: Player, race: number): number {
  const units = Object.values(player.data.bagData.heroMap).filter((unit) => unit.race === race);
  return Math.round(sumBy(units, (unit) => combatOf(attributesOf(player, unit))));
}

for (const [i, type] of RACES.entries()) {
  const shareOf = (place: number): number => SHARES[(place + i) % SHARES.length];
  ranking(
    type,
    players(
      (player) => combatOfRace(player, i + 1),
      (place) => Math.round(PLAYERS[place].combat * shareOf(place)),
    ),
  );
}

// ---- Likes

const LIKES = 5;
/** Those of guilds, in which nobody is liked. */
const QUIET = [
  RankType.guildBoss,
  RankType.guildBossGuilds,
  RankType.guildWar,
  RankType.guildWarGuilds,
  RankType.matchedWarGuilds,
  RankType.adventure,
  RankType.adventureBoss,
];
const POPULAR = 40;

/** By the type of the ranking: who was liked today. */
const liked = keptFor(daily, () => new Map<number, number[]>());
const likedIn = (player: Player, type: number): readonly number[] => liked(player).get(type) ?? [];

/** All that the player has given. */
const given = new WeakMap<Player, number[]>();

/** How often somebody was liked, in whatever ranking; others have done so before the player came. */
export const likesOf = (player: Player, userId: number): number =>
  (userId === player.userId ? 0 : POPULAR - (userId % POPULAR)) +
  (given.get(player) ?? []).filter((one) => one === userId).length;

function withLikes(player: Player, type: number, { rankList, ...own }: RankListResult): RankListResult {
  return {
    ...own,
    todayClickNum: likedIn(player, type).length,
    clickNumLimit: QUIET.includes(type) ? 0 : LIKES,
    rankList: rankList.map((entry) => ({ ...entry, click: entry.userId ? likesOf(player, entry.userId) : 0 })),
  };
}

// ---- Milestones

/** What somebody has to reach first in each ranking: the text, and four figures. */
const MILESTONES: Record<number, readonly [string, ...number[]]> = {
  2: ['rank_firstPoints', 300, 600, 900, 1_200],
  3: ['rank_firstPoints', 800, 1_100, 1_400, 1_700],
  4: ['rank_firstCombat', 100_000, 250_000, 750_000, 1_500_000],
  5: ['rank_firstStars', 60, 120, 180, 240],
  6: ['rank_firstFloor', 20, 60, 120, 240],
  ...Object.fromEntries([9, 10, 11, 12, 1004].map((type) => [type, ['rank_firstCombat', 40_000, 90_000, 200_000]])),
};

const idOf = (type: number | string, i: number): number => 100 * Number(type) + i + 1;

const milestones = Object.entries(MILESTONES).flatMap(([type, [text, ...figures]]) =>
  figures.map((param, i) => ({
    id: idOf(type, i),
    rank_id: Number(type),
    text,
    param,
    stats_bonus: [{ id: DIAMOND, num: 50 * (i + 1) }],
  })),
);

type Reacher = FirstReacher & { userId: number };

/** Who has reached them, by their ids. */
const reachers = new WeakMap<Player, Map<number, Reacher>>();

/** Whoever leads a ranking now has reached what nobody had. */
function reachedBy(player: Player): Map<number, Reacher> {
  const reached = reachers.get(player) ?? new Map<number, Reacher>();
  reachers.set(player, reached);
  for (const [type, [, ...figures]] of Object.entries(MILESTONES)) {
    const [first] = rankingOf(rankings.get(Number(type))!, player).rankList;
    for (const [i, figure] of figures.entries()) {
      const id = idOf(type, i);
      if (!first || reached.has(id) || Number(first.integral) < figure) continue;
      const { userId = 0, nickname, flag, gameId } = first;
      // The others were there before the player came, but not before their server.
      const daysAgo = userId === player.userId ? 0 : Math.min(40 - (id % 40), openDay(`${gameId}`) - 1);
      const createTime = Date.now() - daysAgo * DAY;
      reached.set(id, { userId, nickname, flag, createTime });
    }
  }
  return reached;
}

const claimedBy = (player: Player): readonly number[] =>
  (player.data.userData.commonCountData as { rankRewardRecord?: number[] } | undefined)?.rankRewardRecord ?? [];

const SEASON = { seasonId: optional(int), arenaAreaIndex: optional(int) };

export default feature({
  routes: {
    'game.rankHandler.getRankRewardList': (player) => ({
      data: [...reachedBy(player)].map(([rankRewardId, one]) => ({ rankRewardId, reachUserInfo: asNow(player, one) })),
    }),
    'game.rankHandler.rankReward': takes({ id: int }, (player, { id }) => {
      const claimed = claimedBy(player);
      if (claimed.includes(id) || !reachedBy(player).has(id)) refuse(NOT_REACHED);
      const { stats_bonus } = milestones.find((one) => one.id === id)!;
      player.changeUser({ commonCountData: { rankRewardRecord: [...claimed, id] } });
      return { rewards: player.gain(stats_bonus) };
    }),

    'game.rankHandler.getRankList': takes(
      { type: int, count: optional(count), ...SEASON, bossId: optional(int), mapId: optional(int) },
      (player, { count: most, ...asked }) => {
        const ranking = rankingOf(rankings.get(asked.type) ?? refuse(BAD_ARGUMENTS), player, asked);
        const { rankList, ...own } = withLikes(player, asked.type, ranking);
        return { ...own, rankList: rankList.slice(0, most) };
      },
    ),

    'game.rankHandler.rankClick': takes({ type: int, userId: int, ...SEASON }, (player, { type, userId }) => {
      const today = likedIn(player, type);
      if (today.length >= LIKES) refuse(NO_LIKES);
      liked(player).set(type, [...today, userId]);
      given.set(player, [...(given.get(player) ?? []), userId]);
      return { rewards: player.gain([{ id: GOLD, num: 1_000 }]) };
    }),
  },

  tables: {
    rankReward: milestones,
  },

  texts: {
    '4_activity8': ['虚位以待', 'Vacant'],
    '4_FORTRESS10': ['未上榜', 'Not ranked'],
    '4_FORTRESS16': ['积分 {0}', 'Score {0}'],
    '4_wish111': ['积分 {0}', 'Score {0}'],
    '4_wish112': ['未上榜', 'Not ranked'],
    '4_MA27': ['今日点赞', 'Likes given today'],
    '4_MA28': ['今日在此榜的点赞次数已用完', 'You have given all your likes in this ranking for today'],
    '3_pvpPointsRaceReward1': ['排名奖励', 'Rank rewards'],
    '3_pvpPointsRaceReward2': ['结算时按排名发放', 'Given by rank when the ranking is settled'],
    '3_rankReward6': ['{0} 达成', 'First on {0}'],
    '5_rankSingle1': ['积分', 'Score'],
    cracks_21: ['进度', 'Progress'],
    cracks_22: ['{0}-{1}', '{0}-{1}'],
    Virtual_7: ['第{0}层', 'Floor {0}'],
    rank_firstPoints: ['全服首位积分达到{0}', 'First to win {0} points'],
    rank_firstCombat: ['全服首位战力达到{0}', 'First to reach a power of {0}'],
    rank_firstStars: ['全服首位获得{0}星', 'First to earn {0} stars'],
    rank_firstFloor: ['全服首位通关第{0}层', 'First to clear floor {0}'],
    '5_rankVirValue': ['第{0}层', 'Floor {0}'],
    '5_rankColStar1': ['积分 {0}', 'Score {0}'],
    '5_rankColStar2': ['击败 {0}', 'Defeated {0}'],
    '5_rankColStar3': ['占领 {0} 次', 'Points taken {0}'],
    '5_pvpDuel55': ['胜场 {0}', 'Wins {0}'],
    '7_adventure7': ['伤害 {0}', 'Damage {0}'],
    '7_thunder28': ['第{0}层 积分{1}', 'Floor {0}, score {1}'],
    '7_guildwar21': ['积分 {0} 胜场 {1}', 'Score {0}, wins {1}'],
    '7_guildwar22': ['战功 {0}', 'Merit {0}'],
    Puzzle_17: ['用时 {0}', 'Time {0}'],
  },

  codes: {
    [NO_LIKES]: ['今日在此榜的点赞次数已用完', 'You have given all your likes in this ranking for today'],
    [NOT_REACHED]: ['奖励无法领取', 'This reward cannot be claimed'],
  },
});
