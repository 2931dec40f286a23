import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, takes } from '../../../args';
import { Deed, whenTold } from '../../../deeds';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD } from '../../../player';
import { numbered } from '../../../unclaimed';
import { activity, progress } from '../activities';
import type { Reward } from '../activityTasks';

/*
 * What festivals have around diamonds: rewards for those who spend them, an investment, and a gift for those who pay.
 */

const NOT_NOW = 21_021;
const PAID_TOO_LITTLE = 21_022;

const spending: readonly (readonly [need: number, reward: readonly Reward[], isDaily: boolean])[] = [
  [100, [{ id: GOLD, num: 20_000 }], true],
  [500, [{ id: 1002, num: 10 }], true],
  [1_000, [{ id: 1102, num: 1 }], false],
  [3_000, [{ id: 1102, num: 3 }], false],
  [8_000, [{ id: 1103, num: 1 }], false],
  [
    20_000,
    [
      { id: 1103, num: 2 },
      { id: 1023, num: 1 },
    ],
    false,
  ],
];

const everyDay = spending.flatMap(([, , isDaily], i) => (isDaily ? [i + 1] : []));

const refunds = (
  [
    [ActivityTag.BlackFive, '星钻回馈'],
    [ActivityTag.Anniversary, '周年消费礼'],
    [ActivityTag.christmas, '冬日消费礼'],
  ] as const
).map(([tag, name]) =>
  activity(
    {
      activityId: ActivityType.diaConsume * 100 + tag,
      type: ActivityType.diaConsume,
      tag,
      name,
      dataList: { sum: 1 },
      state: { diamondConsume: 3_600, dayDiamondConsume: 180, receiveMap: { 3: true } },
      today: { dayDiamondConsume: 0, receiveMap: Object.fromEntries(everyDay.map((id) => [id, false])) },
      due: numbered('rewardId', spending),
      dueToday: everyDay.map((rewardId) => ({ rewardId })),
    },
    takes({ rewardId: int }, (player, { rewardId }, { diamondConsume = 0, dayDiamondConsume = 0, receiveMap = {} }) => {
      const [need, reward, isDaily] = spending[rewardId - 1] ?? refuse(NOT_NOW);
      if ((isDaily ? dayDiamondConsume : diamondConsume) < need || receiveMap[rewardId]) refuse(NOT_NOW);
      return { state: { receiveMap: { [rewardId]: true } }, rewardArr: player.gain(reward) };
    }),
  ),
);

whenTold(Deed.spendDiamonds, (player, spent) => {
  for (const activityId of refunds) {
    progress(player, ActivityType.diaConsume, activityId, ({ diamondConsume = 0, dayDiamondConsume = 0 }) => ({
      diamondConsume: diamondConsume + spent,
      dayDiamondConsume: dayDiamondConsume + spent,
    }));
  }
});

const steps: readonly (readonly [paid: number, cost: number, least: number, most: number, ratio: number])[] = [
  [0, 100, 110, 150, 500],
  [0, 300, 330, 480, 1_000],
  [3_000, 800, 900, 1_400, 1_500],
  [9_800, 2_000, 2_300, 3_800, 2_500],
];

activity(
  {
    type: ActivityType.diaInvest,
    tag: ActivityTag.BlackFive,
    name: '星钻投资',
    dataList: { sum: 1 },
    state: { curInvestRewardId: 0 },
  },
  takes({ rewardId: int }, (player, { rewardId }, { curInvestRewardId = 0 }) => {
    const [paid, cost, least, most, ratio] = steps[rewardId - 1] ?? refuse(NOT_NOW);
    const { payEveryDayAmount = 0 } = player.data.userData as { payEveryDayAmount?: number };
    if (rewardId !== curInvestRewardId + 1) refuse(NOT_NOW);
    if (payEveryDayAmount < paid) refuse(PAID_TOO_LITTLE);
    player.spend([{ id: DIAMOND, num: cost }]);
    const back = Math.round((least + Math.random() * (most - least)) * (1 + ratio / 10_000));
    return { state: { curInvestRewardId: rewardId }, rewardArr: player.gain([{ id: DIAMOND, num: back }]) };
  }),
);

activity({ type: ActivityType.diaRecharge, tag: ActivityTag.BlackFive, name: '充值好礼' });

export default feature({
  tables: {
    eventDiaConsume: spending.map(([need_cost, reward, isDaily], i) => ({
      id: 1,
      reward_id: i + 1,
      reward_item: [...reward],
      need_cost,
      reset_type: isDaily ? 1 : '',
    })),
    eventDiaInvest: steps.map(([pay_limit, need_cost, least, most, extra_reward_ratio], i) => ({
      id: 1,
      reward_id: i + 1,
      pay_limit,
      need_cost,
      reward_range: [least, most],
      extra_reward_ratio,
    })),
  },

  codes: {
    [NOT_NOW]: ['现在无法进行', 'You cannot do this now'],
    [PAID_TOO_LITTLE]: ['今日充值金额不足', 'You have not topped up enough today'],
  },

  texts: {
    '11_activity3': ['消费{0}星钻', 'Spend {0} diamonds'],
    '11_activity4': ['{0} 星钻', '{0} diamonds'],
    '11_activity7': ['额外收益 {0} 倍', 'Extra return: x{0}'],
    '11_activity9': ['投资进度 {0}', 'Step {0}'],
    '11_activity10': ['投资{0}星钻', 'Invest {0}'],
    '11_activity11': ['今日充值￥{0}后可投资', 'Opens once you have topped up ￥{0} today'],
    '11_activity12': ['全部投资已完成', 'All investments are made'],
  },
});
