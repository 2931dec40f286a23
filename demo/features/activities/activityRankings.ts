import { RankType } from '@/rankings/rankTypes';
import { ActivityType } from '@/timed/activityTypes';
import { count, int, optional, orNull, takes } from '../../args';
import { feature } from '../../feature';
import { ranking, rankingOf } from '../../rankings';
import { rankingIn } from './activities';

/*
 * The rankings of activities, by the `score` that each gives its players.
 */

// These two are also asked for as other rankings are.
ranking(RankType.recruitment, rankingIn(ActivityType.highBuild * 10));
ranking(RankType.training, rankingIn(ActivityType.training * 10));

export default feature({
  routes: {
    'game.activityHandler.getRank': takes({ type: int, activityId: int }, (player, { activityId }) => {
      const { rankList, ...myRank } = rankingOf(rankingIn(activityId), player);
      return { rankList, myRank };
    }),

    'game.activityHandler.getTop': takes(
      { type: int, activityId: int, count: optional(orNull(count)) },
      (player, { activityId, count: most }) => {
        const { rankList, ...own } = rankingOf(rankingIn(activityId), player);
        return { ...own, rankList: rankList.slice(0, most ?? undefined) };
      },
    ),
  },
});
