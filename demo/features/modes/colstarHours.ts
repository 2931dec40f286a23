import { changeWar, NOT_ALLOWED, ownCamp, warOf } from '../../colstar';
import { catchUp } from '../../colstarClock';
import { MEDAL } from '../../colstarFights';
import { feature, refuse } from '../../feature';
import { monthly } from '../../periods';
import { DIAMOND, GOLD } from '../../player';
import { mailUnclaimed } from '../../unclaimed';

/*
 * What the points of a camp bring its players, hour by hour.
 */

const NOTHING = 29_103;

mailUnclaimed(monthly, 'game.colstarHandler.receiveHourReward');

export default feature({
  entered: catchUp,

  routes: {
    'game.colstarHandler.receiveHourReward': (player) => {
      catchUp(player);
      const camp = ownCamp(player);
      const { userGameDataMap = {}, strongPointMap = {} } = warOf(player);
      const { rewardFlag: from = 0 } = userGameDataMap[player.userId] ?? refuse(NOT_ALLOWED);
      const hours = Object.values(strongPointMap).flatMap(({ rewardDataMap }) =>
        Object.keys(rewardDataMap?.[camp] ?? {})
          .map(Number)
          .filter((hour) => hour >= from),
      );
      if (hours.length === 0) refuse(NOTHING);
      changeWar(player, { userGameDataMap: { [player.userId]: { rewardFlag: Math.max(...hours) + 1 } } });
      return {
        rewardArr: player.gain([
          { id: GOLD, num: 3_000 * hours.length },
          { id: DIAMOND, num: 4 * hours.length },
          { id: MEDAL, num: 2 * hours.length },
        ]),
      };
    },
  },

  codes: { [NOTHING]: ['暂无可领取的奖励', 'There is nothing to collect yet'] },
});
