import { ActivityTag, ActivityType } from '@/activities/framework/activityTypes';
import { int, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD } from '../../player';
import { activity } from './activities';

/*
 * The sign-in over seven days.
 */

const CLAIMED = 1302;

const sevenDay = [
  { id: GOLD, num: 50_000 },
  { id: 1003, num: 20 },
  { id: DIAMOND, num: 100 },
  { id: 1102, num: 2 },
  { id: 1022, num: 5 },
  { id: DIAMOND, num: 300 },
  { id: 23401, num: 1 },
].map((item, i) => ({ id: i + 1, reward: [item] }));

activity(
  {
    type: ActivityType.sevenActivity,
    tag: ActivityTag.limitTimeActivity,
    name: '七日签到',
    dataList: { sevenDay },
    state: { exchangeArr: [1] },
  },
  takes({ id: int }, (player, { id }, { exchangeArr = [] }) => {
    if (exchangeArr.includes(id)) refuse(CLAIMED);
    return { state: { exchangeArr: [...exchangeArr, id] }, rewards: player.gain(sevenDay[id - 1]!.reward) };
  }),
);

export default feature({
  codes: { [CLAIMED]: ['今天的奖励已经领取', 'You have claimed this day'] },
  texts: {
    sevenActivity_title: ['七日签到', 'Seven days'],
    sevenActivity_text: [
      '每日登录领取奖励，错过的日子也可以补领',
      'Sign in each day; days that you missed are kept for you',
    ],
    '11_activity137': ['第七天获得 {0}', 'Day seven: {0}'],
    '2_halfMoonGift_1': ['第{0}天', 'Day {0}'],
    '8_sevenActivity_3': ['还没有到领取时间', 'This day has not come yet'],
  },
});
