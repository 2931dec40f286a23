import type { RankEntry, RankListResult } from '@/modes/rank/rankList';
import { feature, refuse } from '../feature';
import { GOLD, type Player } from '../player';
import { briefOf, known } from './guild';

/*
 * Rankings. The sample player stands in the middle of those of players.
 */

const PLAYERS = 24;
const OWN_PLACE = 7;

/** The best score of rankings whose figures players know from elsewhere. */
const BEST: Record<number, number> = { 5: 840, 501: 1_860_000, 502: 52_300, 700: 940, 701: 3_250_000 };
const OF_GUILDS = [502, 601, 612];

const NO_LIKES = 30_001;
const LIKES = 5;
/** Rankings in which nobody is liked. */
const QUIET = [...OF_GUILDS, 501, 600, 700, 701];

/** By player: how many others were liked today, by the type of the ranking. */
const liked = new WeakMap<Player, Map<number, number>>();
const likesOf = (player: Player): Map<number, number> => {
  const likes = liked.get(player) ?? new Map<number, number>();
  liked.set(player, likes);
  return likes;
};

const scoreOf = (type: number, place: number): number => Math.round((BEST[type] ?? 10_000) * 0.88 ** place);

function players(player: Player, type: number): RankEntry[] {
  const { userId, nickname, level, flag, headFrame } = player.data.userData as unknown as RankEntry;
  const own = { userId, nickname, level, flag, headFrame };
  return Array.from({ length: PLAYERS }, (_, i) => {
    const who = i === OWN_PLACE ? own : briefOf(i);
    return {
      ...who,
      rank: i + 1,
      gameId: Number(player.gameId),
      integral: scoreOf(type, i),
      integral2: 0,
      click: 40 - i,
    };
  });
}

const guilds = (player: Player, type: number): RankEntry[] =>
  known(player).map(({ guildId, name, flag, gameId }, i) => ({
    ...{ guildId, guildName: name, guildFlag: flag || '1-1', gameId },
    ...{ rank: i + 1, integral: scoreOf(type, i), integral2: 0 },
  }));

export default feature({
  routes: {
    'game.rankHandler.getRankList'(player, { type }: { type: number }): RankListResult {
      const ofGuilds = OF_GUILDS.includes(type);
      const rankList = ofGuilds ? guilds(player, type) : players(player, type);
      const { rank, integral, integral2 } = rankList[ofGuilds ? 0 : OWN_PLACE]!;
      const todayClickNum = likesOf(player).get(type) ?? 0;
      return { rank, integral, integral2, rankList, todayClickNum, clickNumLimit: QUIET.includes(type) ? 0 : LIKES };
    },

    'game.rankHandler.rankClick'(player, { type }: { type: number }) {
      const likes = likesOf(player);
      const given = likes.get(type) ?? 0;
      if (given >= LIKES) refuse(NO_LIKES);
      likes.set(type, given + 1);
      return { rewards: player.gain([{ id: GOLD, num: 1_000 }]) };
    },
  },

  texts: {
    rank_title: ['排行榜', 'Ranking'],
    rank_own: ['我的排名', 'My rank'],
    rank_ownRewards: ['我的奖励', 'My rewards'],
    rank_rewards: ['排名奖励', 'Rank rewards'],
    '4_activity8': ['虚位以待', 'Vacant'],
    '4_FORTRESS10': ['未上榜', 'none yet'],
    '4_FORTRESS16': ['积分 {0}', 'Score {0}'],
    '4_wish111': ['积分 {0}', 'Score {0}'],
    '4_wish112': ['未上榜', 'No rank'],
    '4_MA27': ['今日点赞', 'Likes given today'],
    '4_MA28': ['今日点赞次数已用完', 'You have given all your likes for today'],
    '3_pvpPointsRaceReward1': ['排名奖励', 'Rank rewards'],
    '3_pvpPointsRaceReward2': ['结算时按排名发放', 'Given by rank when the ranking is settled'],
    rank_stars: ['{0} 星', '{0} stars'],
    '5_rankVirValue': ['第{0}层', 'Floor {0}'],
    '5_rankColStar1': ['积分 {0}', 'Score {0}'],
    '5_rankColStar2': ['击败 {0}', 'Defeated {0}'],
    '5_rankColStar3': ['占领 {0}', 'Points held {0}'],
    '5_pvpDuel55': ['胜场 {0}', 'Wins {0}'],
    '7_adventure7': ['伤害 {0}', 'Damage {0}'],
    '7_thunder28': ['第{0}层 积分{1}', 'Floor {0}, score {1}'],
    '7_guildwar21': ['积分 {0} 胜场 {1}', 'Score {0}, wins {1}'],
    '7_guildwar22': ['战功 {0}', 'Merit {0}'],
    Puzzle_17: ['用时 {0}', 'Time {0}'],
  },

  codes: { [NO_LIKES]: ['今日点赞次数已用完', 'You have given all your likes for today'] },
});
