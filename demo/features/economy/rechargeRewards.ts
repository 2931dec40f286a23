/*
 * Adds up what a player pays in two activities, one in all and one by day, and hands out the
 * rewards for it. whenPaid raises both counts on a payment; the handler here checks claims on the
 * total, while the one from claims serves the single days. The tables are made from the same steps
 * and days as the handlers, so a change there reaches both.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { diamonds, gold } from '../../player';
import { numbered } from '../../unclaimed';
import { activity, progress } from '../activities/activities';
import { claims, progressOf, type Reward, type Step } from '../activities/activityTasks';
import { whenPaid } from './pay';

/*
 * Rewards for what a player pays: in all, and day by day.
 */

const NOT_REACHED = 20002;

/** In cents; the last ones wait until the others are complete. */
const steps: readonly (readonly [rmb: number, reward: readonly Reward[], tier: number])[] = [
  [600, [diamonds(60), gold(50_000)], 0],
  [3_000, [diamonds(200), { id: 1102, num: 2 }], 0],
  [9_800, [diamonds(500), { id: 1102, num: 5 }, { id: 1022, num: 3 }], 0],
  [19_800, [diamonds(1_000), { id: 1103, num: 2 }, { id: 1023, num: 1 }], 0],
  [64_800, [{ id: 20405, num: 1 }, diamonds(2_000)], 1],
];

/** Activities are in their third day. */
const days: readonly Step[] = [
  [600, 600, [diamonds(60), gold(30_000)], true],
  [600, 3_000, [diamonds(80), { id: 1102, num: 1 }]],
  [600, 0, [diamonds(100), { id: 1022, num: 2 }]],
  [600, 0, [diamonds(120), { id: 1102, num: 2 }]],
  [600, 0, [diamonds(200), { id: 1103, num: 1 }]],
];

/**
 * The sample state has 3,600 cents paid and step 1 taken. Step 2 at 3,000 is therefore open to
 * claim, and step 3 at 9,800 is not.
 */
const total = activity(
  {
    type: ActivityType.limitTimeRecharge,
    tag: ActivityTag.limitTimeActivity,
    name: '累计充值',
    i18nTab: 'limitTimeRecharge_title',
    styleType: 1,
    dataList: { sum: 1 },
    state: { totalAmount: 3_600, exchangeArr: [1] },
    due: numbered('id', steps),
  },
  takes({ id: int }, (player, { id }, { totalAmount = 0, exchangeArr = [] }) => {
    // Ids count from 1, so 0 and anything past the last step find no entry and are refused.
    const [rmb, reward] = steps[id - 1] ?? refuse(NOT_REACHED);
    if (totalAmount < rmb || exchangeArr.includes(id)) refuse(NOT_REACHED);
    // exchangeArr is what keeps a step from being taken twice, so the id has to go in together
    // with the reward.
    return { state: { exchangeArr: [...exchangeArr, id] }, rewards: player.gain(reward) };
  }),
);

/**
 * lasts follows the number of steps, five now, so there is one step for each day.
 */
const daily = activity(
  {
    type: ActivityType.accumulateRecharge,
    tag: ActivityTag.limitTimeActivity,
    name: '每日累充',
    i18nTab: 'limitTimeDayRecharge_title',
    lasts: days.length,
    dataList: { sum: 1 },
    state: progressOf(days),
    due: numbered('taskId', days),
  },
  claims(days),
);

whenPaid((player, paid) => {
  // Amounts are in cents like the steps: 6,800 on top of 3,600 makes 10,400, which reaches the
  // step at 9,800.
  progress(player, ActivityType.limitTimeRecharge, total, ({ totalAmount = 0 }) => ({
    totalAmount: totalAmount + paid,
  }));
  progress(player, ActivityType.accumulateRecharge, daily, ({ taskMap }, today) => {
    // The first payment of a day finds no entry and starts from 0. bReceive is carried over, so
    // paying again after a claim does not open the day once more.
    const { num = 0, bReceive = false } = taskMap?.[today] ?? {};
    return { taskMap: { [today]: { num: num + paid, bReceive } } };
  });
});

export default feature({
  tables: {
    activityAccrualRecharge: steps.map(([rmb, reward, show], i) => ({
      activityID: 1,
      id: i + 1,
      rmb,
      reward: [...reward],
      show,
      text: '',
      style: 1,
    })),
    event_day_charge: days.map(([need, , reward], i) => ({
      id: 1,
      day: i + 1,
      need,
      reward: [...reward],
      text: `limitTimeDayRecharge_${i + 1}`,
    })),
  },

  codes: { [NOT_REACHED]: ['累计充值未达到要求', 'You have not topped up that much yet'] },

  texts: {
    ...Object.fromEntries(
      days.map(([need], i) => [
        `limitTimeDayRecharge_${i + 1}`,
        [`第${i + 1}天充值满￥${need / 100}`, `Day ${i + 1}: top up ￥${need / 100}`] as const,
      ]),
    ),
    limitTimeRecharge_title: ['累计充值', 'Total top-up'],
    '9_activity_2': [
      '活动期间累计充值达到指定金额，即可领取超值奖励',
      'Claim great rewards for what you top up in all',
    ],
    '9_activity_3': ['累计充值￥{0}（{1}/{2}）', 'Top up ￥{0} in all ({1}/{2})'],
    '11_activity138': ['累计充值达到指定金额即可领取奖励', 'Rewards for what you top up in all'],
    activity_tips_des_12: ['累计充值，获得新机体专属奖励', 'Top up for rewards of the new unit'],
  },
});
