import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, takes } from '../../args';
import { feature, refuse, table } from '../../feature';
import { EMPTIED, into } from '../../merge';
import { daily, hasTurned, season } from '../../periods';
import { diamonds, gold, type ItemAmount, of, type Player } from '../../player';
import { mailUnclaimed, numbered } from '../../unclaimed';
import { activity, progress } from '../activities/activities';
import { sendMail } from '../social/mail';
import { dropGroup, itemsOf } from './drops';
import { product, whenPaid } from './pay';

/*
 * What is offered anew every day: the deals, the rewards for paying enough, and the steps of savings.
 */

const NOT_NOW = 18141;

interface Daily {
  dailyDealData: { exchangeArr?: number[]; activationList?: number[] };
  dailyRechargeMap: Record<string, boolean>;
  dailySavingsData: { todayStatus: boolean; exchangeMap: Record<string, number> };
  payEveryDayAmount?: number;
}
const dataOf = (player: Player): Daily => player.data.userData as unknown as Daily;

// ---- Deals

const [FREE, PAID, BUNDLE] = [1, 2, 3];

const packs: readonly (readonly [price: number, items: readonly ItemAmount[]])[] = [
  [0, [gold(20_000), of(1001, 5)]],
  [600, [diamonds(60), of(1102, 1), of(1002, 5)]],
  [1_200, [diamonds(120), of(1021, 3), gold(50_000)]],
  [3_000, [diamonds(300), of(1102, 3), of(1022, 1), gold(80_000)]],
];

function take(player: Player, ids: readonly number[], isPaid: boolean): void {
  const { exchangeArr = [], activationList = [] } = dataOf(player).dailyDealData;
  player.changeUser({
    dailyDealData: {
      exchangeArr: [...new Set([...exchangeArr, ...ids])],
      ...(isPaid && { activationList: [...new Set([...activationList, ...ids])] }),
    },
  });
}

const deals = packs.map(([price, rewards], i) => ({
  id: i + 1,
  drop: dropGroup(rewards),
  pay: price ? product({ price, rewards, bought: (player) => take(player, [i + 1], true) }) : 0,
  type: price ? PAID : FREE,
}));

const bundle = product({
  price: 3_000,
  rewards: packs.slice(1).flatMap(([, items]) => items),
  bought: (player) => take(player, [2, 3, 4], true),
});

// ---- What is paid on a day

const tiers = [
  { pay: 600, drop: dropGroup([diamonds(50), gold(30_000), of(1002, 5)]) },
  { pay: 3_000, drop: dropGroup([diamonds(200), of(1102, 2), of(1022, 1), gold(100_000)]) },
].map((tier, i) => ({ id: i + 1, ...tier }));

const savings = Array.from({ length: 10 }, (_, i) => ({
  id: 1,
  days: i + 1,
  drop: dropGroup([diamonds(50 + 10 * i), i % 3 === 2 ? of(1102, 2) : gold(20_000 * (i + 1))]),
  pay: 600,
}));

const CYCLE_DAYS = 30;
const CYCLE = season({ since: 5, lasts: CYCLE_DAYS });
const newSavings = (player: Player) => ({
  startId: 1,
  startTime: CYCLE.now(player).startTime,
  todayStatus: false,
  exchangeMap: {},
});

whenPaid((player) => {
  const { dailyRechargeMap, dailySavingsData, payEveryDayAmount = 0 } = dataOf(player);
  const reached = tiers.filter(({ id, pay }) => payEveryDayAmount >= pay && !(id in dailyRechargeMap));
  for (const { id } of reached) player.changeUser({ dailyRechargeMap: { [id]: false } });
  const next = savings[Object.keys(dailySavingsData.exchangeMap).length];
  if (dailySavingsData.todayStatus || !next || payEveryDayAmount < next.pay) return;
  player.changeUser({ dailySavingsData: { todayStatus: true, exchangeMap: { [next.days]: 0 } } });
});

mailUnclaimed(daily, 'game.userHandler.receiveDailyRecharge', numbered('id', tiers));
mailUnclaimed(CYCLE, 'game.userHandler.receiveDailySavings', numbered('id', savings));

// ---- By mail

const mails = [
  { rmb: 600, reset: 1, reward: [diamonds(60), gold(20_000)] },
  { rmb: 3_000, reset: 0, reward: [diamonds(300), of(1102, 2)] },
  { rmb: 9_800, reset: 0, reward: [diamonds(980), of(1103, 1)] },
  { rmb: 32_800, reset: 0, reward: [diamonds(3_280), of(1103, 3), of(1023, 1)] },
];

const MAILS = activity({
  type: ActivityType.rechargeMailGift,
  tag: ActivityTag.limitTimeActivity,
  name: '充值邮件礼',
  i18nTab: 'rechargeMail_title',
  dataList: { sum: 1 },
  state: { totalAmount: 3_600, exchangeArr: [2] },
});

/** Those for a single day come once on each day. */
whenPaid((player, paid) =>
  progress(player, ActivityType.rechargeMailGift, MAILS, ({ totalAmount = 0, exchangeArr = [] }) => {
    const today = dataOf(player).payEveryDayAmount ?? 0;
    const reached = mails.flatMap(({ rmb, reset, reward }, i) => {
      const now = reset ? today : totalAmount + paid;
      if (now < rmb || (reset ? now - paid >= rmb : exchangeArr.includes(i + 1))) return [];
      sendMail(player, { format: 93, params: [rmb / 100], reward });
      return [i + 1];
    });
    return { totalAmount: totalAmount + paid, exchangeArr: [...new Set([...exchangeArr, ...reached])] };
  }),
);

export default feature({
  begin: (player) => ({ userData: { dailySavingsData: newSavings(player) } }),
  sample: () => ({
    userData: { dailyRechargeMap: {}, dailySavingsData: { exchangeMap: { 1: 1, 2: 1, 3: 0 } } },
  }),

  newDay: (player) =>
    player.changeUser({
      dailyDealData: { exchangeArr: [], activationList: [] },
      dailyRechargeMap: EMPTIED,
      dailySavingsData: hasTurned(player, CYCLE)
        ? into(dataOf(player).dailySavingsData, newSavings(player))
        : { todayStatus: false },
    }),

  routes: {
    'game.userHandler.receiveDailyDeal': takes({ id: int }, (player, { id }) => {
      const deal = deals.find((row) => row.id === id && row.type === FREE) ?? refuse(NOT_NOW);
      if (dataOf(player).dailyDealData.exchangeArr?.includes(id)) refuse(NOT_NOW);
      take(player, [id], false);
      return { rewards: player.gain(itemsOf(deal.drop)) };
    }),
    'game.userHandler.receiveDailyRecharge': takes({ id: int }, (player, { id }) => {
      const { pay, drop } = tiers[id - 1] ?? refuse(NOT_NOW);
      const { dailyRechargeMap, payEveryDayAmount = 0 } = dataOf(player);
      if (dailyRechargeMap[id] || payEveryDayAmount < pay) refuse(NOT_NOW);
      player.changeUser({ dailyRechargeMap: { [id]: true } });
      return { rewards: player.gain(itemsOf(drop)) };
    }),
    'game.userHandler.receiveDailySavings': takes({ id: int }, (player, { id }) => {
      const { drop } = savings[id - 1] ?? refuse(NOT_NOW);
      if (dataOf(player).dailySavingsData.exchangeMap[id] !== 0) refuse(NOT_NOW);
      player.changeUser({ dailySavingsData: { exchangeMap: { [id]: 1 } } });
      return { rewards: player.gain(itemsOf(drop)) };
    }),
  },

  tables: {
    activityEverydaygift: [...deals, { id: 5, drop: '', pay: bundle, type: BUNDLE }],
    DailyRecharge: tiers,
    activityEveryday: savings,
    activityRechargeRefund: mails.map((row, i) => ({ activityID: 1, id: i + 1, ...row })) as never,
    public: table(['name', 'value'], [['activityEveryday', [CYCLE_DAYS]]]),
    mail: table(['id', 'title', 'text'], [[93, 'rechargeMail_title', 'rechargeMail_letter']]),
  },

  codes: { [NOT_NOW]: ['现在无法领取', 'You cannot claim this now'] },

  texts: {
    '8_dailyGift_1': ['免费', 'Free'],
    '8_dailyGift_3': ['一键购买', 'Buy all'],
    '8_dailyGift_4': ['￥{0}', '￥{0}'],
    '8_dailyGift_5': ['原价￥{0}', 'Worth ￥{0}'],
    system_open_71: ['每日特惠', 'Daily deals'],
    '11_mainline6': ['今日充值￥{0}', 'Top up ￥{0} today'],
    '11_activity70': ['再充值以下金额即可领取', 'Top up this much more to claim'],
    '11_activity72': ['今日充值已达标，快来领取', 'You have topped up enough: claim your reward'],
    '11_activity73': ['今日奖励已领取，明天再来', 'Claimed; come back tomorrow'],
    Daily_special_package_1: ['每日特惠说明', 'About the daily deals'],
    Daily_special_package_2: [
      '每日特惠礼包每天刷新。购买任意付费礼包后，当天不再出售打包礼包。',
      'The deals are new every day. Once you have bought one of the paid packs, they are no longer sold together that day.',
    ],
    '8_royalSupply_4': ['每日储蓄', 'Daily savings'],
    '8_dailySavings_2': ['未解锁', 'Locked'],
    '8_dailySavings_3': ['去充值', 'Top up'],
    '8_dailySavings_4': ['当天充值达标即可前进一步（{0}）', 'Each day on which you top up enough is a step ({0})'],
    '8_dailySavings_5': ['本期', 'This cycle'],
    rechargeMail_title: ['充值邮件礼', 'Gifts by mail'],
    rechargeMail_letter: ['你的充值已满￥{0}，随信附上奖励。', 'You have topped up ￥{0}. Here is your reward.'],
  },
});
