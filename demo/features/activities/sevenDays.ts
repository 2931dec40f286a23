import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, takes } from '../../args';
import { ownLevel } from '../../experience';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD } from '../../player';
import { numbered } from '../../unclaimed';
import { EVENTS_LEVEL } from '../player/unlocks';
import { activity, todayIn } from './activities';

/*
 * The sign-in over seven days.
 */

const CLAIMED = 1302;

/** Whom the last day brings. */
const UNIT = 23401;

const sevenDay = [
  { id: GOLD, num: 50_000 },
  { id: 1003, num: 20 },
  { id: DIAMOND, num: 100 },
  { id: 1102, num: 2 },
  { id: 1022, num: 5 },
  { id: DIAMOND, num: 300 },
  { id: UNIT, num: 1 },
].map((item, i) => ({ id: i + 1, reward: [item] }));

for (const [tag, name] of [
  [ActivityTag.limitTimeActivity, '七日签到'],
  [ActivityTag.mainEntrance, '新机体预告'],
  [ActivityTag.christmas, '冬日签到'],
  [ActivityTag.nationalDay, '国庆签到'],
  [ActivityTag.newyears, '元旦签到'],
  [ActivityTag.springFestival, '新春签到'],
  [ActivityTag.springOuting, '踏青签到'],
] as const) {
  activity(
    {
      ...(tag !== ActivityTag.limitTimeActivity && { activityId: ActivityType.sevenActivity * 100 + tag }),
      type: ActivityType.sevenActivity,
      tag,
      name,
      dataList: { sevenDay, bossType: UNIT },
      state: { exchangeArr: [1] },
      due: numbered('id', sevenDay),
    },
    takes({ id: int }, (player, { id }, { exchangeArr = [] }, activityId) => {
      const isOpen = ownLevel(player) >= EVENTS_LEVEL;
      if (!isOpen || exchangeArr.includes(id) || id > todayIn(player, activityId)) refuse(CLAIMED);
      return { state: { exchangeArr: [...exchangeArr, id] }, rewards: player.gain(sevenDay[id - 1].reward) };
    }),
  );
}

export default feature({
  codes: { [CLAIMED]: ['今天的奖励已经领取', 'You have claimed this day'] },
  texts: {
    '7_activity136': ['剩余 {0}天{1}小时', '{0}d {1}h left'],
    '7_activity137': ['剩余 {0}小时{1}分', '{0}h {1}m left'],
    '7_activity138': ['剩余 {0}分{1}秒', '{0}m {1}s left'],
    '11_activity137': ['第七天获得 {0}', 'Day seven: {0}'],
    '2_halfMoonGift_1': ['第{0}天', 'Day {0}'],
    '7_activity91': ['明日起{0}天后可领取', 'Days after tomorrow: {0}'],
    '8_sevenActivity_3': ['还没有到领取时间', 'This day has not come yet'],
  },
});
