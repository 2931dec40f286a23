import type { RankEntry, RankListResult } from '@/modes/rank/rankList';
import { feature } from '../feature';
import type { Player } from '../player';
import { briefOf, known } from './guild';

/*
 * Rankings. The sample player stands in the middle of those of players.
 */

const PLAYERS = 24;
const OWN_PLACE = 7;

/** The best score of rankings whose figures players know from elsewhere. */
const BEST: Record<number, number> = { 501: 1_860_000, 502: 52_300, 700: 940, 701: 3_250_000 };
const OF_GUILDS = [502, 601, 612];

const scoreOf = (type: number, place: number): number => Math.round((BEST[type] ?? 10_000) * 0.88 ** place);

function players(player: Player, type: number): RankEntry[] {
  const { userId, nickname, level, flag, headFrame } = player.data.userData as unknown as RankEntry;
  const own = { userId, nickname, level, flag, headFrame };
  return Array.from({ length: PLAYERS }, (_, i) => {
    const who = i === OWN_PLACE ? own : briefOf(i);
    return { ...who, rank: i + 1, gameId: Number(player.gameId), integral: scoreOf(type, i), integral2: 0 };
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
      return { rank, integral, integral2, rankList };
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
  },
});
