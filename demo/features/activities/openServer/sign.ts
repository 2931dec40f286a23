/*
 * Gives one reward for each of the first seven days since the player's creation, each only once.
 * The route compares the day asked for with the player's age in days and with openServerSignData,
 * then notes the day and pays. The table is built from the same list of days.
 */
import { int, takes } from '../../../args';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD } from '../../../player';
import { refreshDay } from '../../../refreshDay';

/*
 * The sign-in of a new player's first days. Servers that opened long ago gave gold.
 */

const NOT_NOW = 22_162;
const TIMES = [['2021-1-1-2099-1-1', '2020-1-1-2021-1-1']];

const days = [
  { id: DIAMOND, num: 100 },
  { id: 20405, num: 1 },
  { id: 1002, num: 20 },
  { id: GOLD, num: 100_000 },
  { id: 1102, num: 1 },
  { id: 1014, num: 2 },
  { id: 23401, num: 1 },
];

export default feature({
  sample: () => ({ userData: { openServerSignData: { 1: { time: 1 }, 2: { time: 1 } } } }),

  routes: {
    'game.activityHandler.getServerSignReward': takes({ day: int }, (player, { day }) => {
      const { createTime, openServerSignData } = player.data.userData as unknown as {
        createTime: number;
        openServerSignData: Record<string, object>;
      };
      // Days count from 1, so 0 and 8 find no reward and are refused.
      const reward = days[day - 1] ?? refuse(NOT_NOW);
      // The day of creation counts as day 1. Two refresh days later the left side is 3: days 1 to
      // 3 can be claimed in any order, day 4 not yet.
      if (openServerSignData[day] || refreshDay() - refreshDay(createTime) + 1 < day) refuse(NOT_NOW);
      // Only the new day is passed on; its entry is what the check above finds the next time.
      player.changeUser({ openServerSignData: { [day]: { time: Date.now() } } });
      return { rewards: player.gain([reward]) };
    }),
  },

  tables: {
    serverSignGift: days.map((item, i) => ({
      day: i + 1,
      reward: [item],
      reward_0: [item],
      reward_1: [{ id: GOLD, num: 10_000 }],
      open_server_time: TIMES,
      is_key_reward: item.num === 1 ? 1 : 0,
    })),
  },

  codes: { [NOT_NOW]: ['今天还不能签到', 'This day has not come yet'] },

  texts: {
    '11_activity79': ['签到第{0}天获得', 'Yours on day {0}'],
    '11_activity170': ['初始{0}星', '{0} stars from the start'],
    '7_activity57': ['错过的日子仍可补签', 'Missed days can be claimed'],
  },
});
