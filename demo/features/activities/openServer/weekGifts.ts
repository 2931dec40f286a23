import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { feature } from '../../../feature';
import { DIAMOND, GOLD, type Player } from '../../../player';
import { refreshDay } from '../../../refreshDay';
import { product } from '../../economy/pay';
import { sendFromEvent } from '../../social/mail';
import { activity } from '../activities';
import type { Reward } from '../activityTasks';
import { card } from '../festival/weekGifts';

/*
 * The cards of a new server: one with something for each day, and one that is sold in its first days.
 */

const now: readonly Reward[] = [
  { id: DIAMOND, num: 600 },
  { id: 1102, num: 3 },
];
const byMail: readonly Reward[] = [
  { id: DIAMOND, num: 100 },
  { id: GOLD, num: 50_000 },
  { id: 1002, num: 10 },
];
const DAYS = 7;
const NAME = 'openWeekGift2_title';

card(ActivityTag.limitTimeOpenServerActivity, 'openWeekGift_title', 1);

const activityId = activity({
  type: ActivityType.weekGift2,
  tag: ActivityTag.limitTimeOpenServerActivity,
  name: NAME,
  lasts: DAYS + 2,
  dataList: { sum: 1 },
  state: { bBuy: 0 },
});

/** The first day without a mail, of each card: the next may be bought before the last one ends. */
const ends = new WeakMap<Player, number[]>();
const send = (player: Player): void => sendFromEvent(player, NAME, byMail);

function bought(player: Player): void {
  player.changeUser({ activityData: { [`${ActivityType.weekGift2}-${activityId}`]: { bBuy: 1 } } });
  ends.set(player, [...(ends.get(player) ?? []), refreshDay() + DAYS]);
  send(player);
}

export default feature({
  /** Those of the days on which the player was away come as well. */
  newDay(player) {
    for (const end of ends.get(player) ?? []) {
      const last = Math.min(refreshDay(), end - 1);
      for (let day = player.day; day < last; day++) send(player);
    }
  },

  tables: {
    event_timed_weekcard_2: [
      {
        id: 1,
        drop: [...now],
        maildrop: [...byMail],
        payid: product({ price: 6_800, rewards: now, bought }),
        show: [
          { id: DIAMOND, num: 1_300 },
          { id: 1102, num: 3 },
        ],
        lasts: 5,
      },
    ],
  },
  texts: {
    '7_activity139': ['活动第{0}天', 'Day {0} of the event'],
  },
});
