import { int, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { DIAMOND } from '../../player';
import { byPlace } from '../../prizes';

/*
 * A race for the stars of the rift. It is switched off, so that no number of stars brings anything.
 */

const CLOSED = 28_151;

export default feature({
  routes: { 'game.userHandler.getRiftActivityReward': takes({ id: int }, () => refuse(CLOSED)) },

  tables: {
    crackDashRank: byPlace([1, 2, 4, 11], 50, (i) => ({
      local_items: [
        { id: DIAMOND, num: 800 - 180 * i },
        { id: 1102, num: 4 - i },
      ],
    })),
  },

  codes: { [CLOSED]: ['裂隙挑战尚未开放', 'The rift challenge is closed'] },

  texts: {
    '4_activity11': ['剩余时间', 'Time left'],
    '8_spaceChallenge_1': ['活动结束后按星数排名发放奖励', 'Ranks by stars are paid after the event'],
    '8_spaceChallenge_2': ['当前星数', 'Your stars'],
    '8_spaceChallenge_3': ['当前排名', 'Your rank'],
    '8_spaceChallenge_4': ['星数奖励', 'Star rewards'],
    '8_spaceChallenge_5': ['排名奖励', 'Rank rewards'],
    '8_spaceChallenge_6': ['排行榜', 'Leaderboard'],
  },
});
