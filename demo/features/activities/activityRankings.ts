import type { RankListResult } from '@/rankings/rankList';
import { count, int, optional, orNull, takes } from '../../args';
import { feature } from '../../feature';
import type { Player } from '../../player';
import { rankingOf } from '../../rankings';
import { scoreIn } from './activities';

/*
 * The rankings of activities, by the `score` that each gives its players.
 */

const NOBODY: RankListResult = { rankList: [], rank: 0, integral: 0, integral2: 0 };

export function activityRanking(player: Player, activityId: number): RankListResult {
  const { own, best } = scoreIn(player, activityId) ?? {};
  return own === undefined ? NOBODY : rankingOf(player, { own, others: best ?? 986 });
}

export default feature({
  routes: {
    'game.activityHandler.getRank': takes({ type: int, activityId: int }, (player, { activityId }) => {
      const { rankList, ...myRank } = activityRanking(player, activityId);
      return { rankList, myRank };
    }),

    'game.activityHandler.getTop': takes(
      { type: int, activityId: int, count: optional(orNull(count)) },
      (player, { activityId, count: most }) => {
        const ranking = activityRanking(player, activityId);
        return { ...ranking, rankList: ranking.rankList.slice(0, most ?? undefined) };
      },
    ),
  },
});
