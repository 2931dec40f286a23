import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD, of } from '../../player';
import { activity, progress, todayIn } from '../activities/activities';
import { whenPaid } from './pay';

/*
 * Gifts for paying on one day after the other, with one or two paid gifts a day.
 */

const NOTHING_DUE = 18140;
const DAYS = 7;

const days = (id: number) =>
  Array.from({ length: DAYS }, (_, i) => ({
    id,
    day: i + 1,
    free_item: [of(GOLD, 10_000 * (i + 1))],
    pay_item: [of(DIAMOND, 60 + 20 * i), of(1102, 1 + Math.floor(i / 3)), of(1002, 5)],
    pay_needed: 600,
    pay_item_2: id === 2 ? [of(1103, 1), of(1022, 1 + i)] : [],
    pay_needed_2: id === 2 ? 3_000 : '',
  }));

const groups = [days(1), days(2)];

for (const [i, group] of groups.entries()) {
  const streak = activity(
    {
      type: ActivityType.contiCharge,
      activityId: ActivityType.contiCharge * 10 + i,
      tag: ActivityTag.limitTimeActivity,
      name: i ? '连续充值·豪华' : '连续充值',
      lasts: DAYS,
      dataList: { sum: i + 1 },
      state: {
        freeExchangeArr: [1],
        payExchangeArr: [1],
        payExchangeArr2: [],
        payAmountMap: { 1: 600, 2: 3_000 },
      },
      due: [{}],
      isPaid: ({ payAmountMap = {} }) => Object.keys(payAmountMap).length > 0,
    },
    /** Claims whatever is due. */
    (player, { payAmountMap = {}, ...claims }, activityId) => {
      const today = todayIn(player, activityId);
      const state: Record<string, (number | string)[]> = {};
      const gifts = [
        ['freeExchangeArr', 'free_item', () => 0],
        ['payExchangeArr', 'pay_item', (day: (typeof group)[number]) => day.pay_needed],
        ['payExchangeArr2', 'pay_item_2', (day: (typeof group)[number]) => Number(day.pay_needed_2 || Infinity)],
      ] as const;
      const rewards = gifts.flatMap(([list, items, need]) => {
        const claimed = claims[list] ?? [];
        const due = group.filter(
          (row) => row.day <= today && !claimed.includes(row.day) && (payAmountMap[row.day] ?? 0) >= need(row),
        );
        state[list] = [...claimed, ...due.map(({ day }) => day)];
        return due.flatMap((row) => row[items]);
      });
      if (rewards.length === 0) refuse(NOTHING_DUE);
      return { state, rewards: player.gain(rewards) };
    },
  );
  whenPaid((player, paid) =>
    progress(player, ActivityType.contiCharge, streak, ({ payAmountMap = {} }, today) => ({
      payAmountMap: { [today]: (payAmountMap[today] ?? 0) + paid },
    })),
  );
}

export default feature({
  tables: {
    event_conti_charge: groups.flat(),
  },
  codes: { [NOTHING_DUE]: ['没有可领取的奖励', 'There is nothing to claim'] },
  texts: {
    '5_contiCharge1': ['免费奖励', 'Free'],
    '5_contiCharge2': ['充值满（￥）', 'Top up (￥)'],
    '5_contiCharge3': ['已过期', 'Over'],
    '7_labourday3': ['充值￥{0}', 'Top up ￥{0}'],
  },
});
