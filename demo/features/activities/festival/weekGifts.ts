/*
 * Registers a card for a festival together with the product that unlocks it. Buying sets the
 * card's status in the player's activity data; the claim handler reads that status and hands out
 * everything due so far in one go. The days already claimed are kept as numbers in exchangeArr.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { takes } from '../../../args';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD } from '../../../player';
import { product } from '../../economy/pay';
import { activity, todayIn } from '../activities';
import { FESTIVAL_COIN } from './coins';

/*
 * Cards that bring something on each day of a festival, once they are bought.
 */

const NOTHING_DUE = 21_181;

/**
 * The ids 1 to 7 are the days of the card, so the length of this list has to match the lasts value
 * below.
 */
const sevenDay = [
  { id: DIAMOND, num: 200 },
  { id: FESTIVAL_COIN, num: 5 },
  { id: 1102, num: 1 },
  { id: GOLD, num: 200_000 },
  { id: 1022, num: 3 },
  { id: FESTIVAL_COIN, num: 10 },
  { id: 1103, num: 1 },
].map((item, i) => ({ id: i + 1, reward: [item] }));

export function card(tag: ActivityTag, name: string, since: number): void {
  const activityId = ActivityType.weekGift * 100 + tag;
  // The purchase writes to this key directly, so it must be the one under which the activity keeps
  // its state, or a bought card would stay locked.
  const key = `${ActivityType.weekGift}-${activityId}`;
  const bossType = product({
    price: 3_000,
    bought: (player) => player.changeUser({ activityData: { [key]: { status: 1 } } }),
  });
  activity(
    {
      activityId,
      type: ActivityType.weekGift,
      tag,
      name,
      since,
      lasts: 7,
      dataList: { bossType, sevenDay },
      state: { status: 0, exchangeArr: [] },
      due: [{}],
      isPaid: ({ status }) => Boolean(status),
    },
    takes({}, (player, _args, { status, exchangeArr = [] }) => {
      // Days that were missed stay due: on day 4 with exchangeArr [1, 2] the claim brings days 3
      // and 4.
      const due = sevenDay.filter(({ id }) => id <= todayIn(player, activityId) && !exchangeArr.includes(id));
      if (!status || due.length === 0) refuse(NOTHING_DUE);
      return {
        state: { exchangeArr: [...exchangeArr, ...due.map(({ id }) => id)] },
        rewards: player.gain(due.flatMap(({ reward }) => reward)),
      };
    }),
  );
}

card(ActivityTag.springOuting, '踏青周卡', 2);
card(ActivityTag.dragonBoatFestival, '龙舟助力', 0);

export default feature({
  codes: { [NOTHING_DUE]: ['没有可领取的奖励', 'There is nothing to claim'] },
  texts: {
    '7_activity196': ['限购 {0}天{1}小时', 'On sale for {0}d {1}h'],
    '7_activity197': ['限购 {0}小时{1}分', 'On sale for {0}h {1}m'],
    '7_activity198': ['限购 {0}分{1}秒', 'On sale for {0}m {1}s'],
  },
});
