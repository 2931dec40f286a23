/*
 * Turns deeds into points and points into rewards, gifts and a ranking. Deeds raise point through
 * progress, the claim handler compares it with the steps, and score offers the same number for the
 * ranking. Purchases of gifts are counted in payExchangeMap by a callback that each product
 * carries. Points stop half an hour before the end, while claims do not look at that time.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, takes } from '../../args';
import { Deed, whenTold } from '../../deeds';
import { MINUTE } from '../../durations';
import { feature, refuse } from '../../feature';
import { DIAMOND, diamonds, GOLD, type Player } from '../../player';
import { byPlace } from '../../prizes';
import { numbered } from '../../unclaimed';
import { product } from '../economy/pay';
import { activity, leftOf, progress } from './activities';
import type { Reward } from './activityTasks';

/*
 * The activity around points: what they bring, its gifts and its ranking.
 */

const NOT_REACHED = 20003;

/**
 * In rising order; a step's place plus one is the id that the claim, exchangeArr and the table
 * use. Inserting a step would change the meaning of ids already claimed.
 */
const steps: readonly (readonly [points: number, reward: readonly Reward[]])[] = [
  [
    100,
    [
      { id: GOLD, num: 50_000 },
      { id: 1001, num: 10 },
    ],
  ],
  [300, [diamonds(50), { id: 1002, num: 10 }]],
  [600, [diamonds(100), { id: 1021, num: 5 }]],
  [1_000, [diamonds(200), { id: 1102, num: 2 }]],
  [2_000, [diamonds(500), { id: 1103, num: 1 }, { id: 1023, num: 1 }]],
];

/**
 * The amounts fit exactly six groups of places: the first gets 6 items and 1200 diamonds, the last
 * 1 and 200. A seventh would come out at zero.
 */
const rankReward = byPlace([1, 2, 3, 4, 11, 51], 0, (i) => ({
  reward: [
    { id: 1103, num: 6 - i },
    { id: DIAMOND, num: 1200 - 200 * i },
  ],
}));

/**
 * With 640 points the first three steps are reached, and as only the first is in exchangeArr, two
 * are open to claim. The gifts named in today, 1 and 2, are those with refresh set to 1 in gifts,
 * so the two places have to change together.
 */
const activityId = activity(
  {
    type: ActivityType.reinforcement,
    tag: ActivityTag.reinforcement,
    name: '增援集结',
    dataList: { rankReward },
    state: { point: 640, exchangeArr: [1], payExchangeMap: { 2: 1 } },
    today: { payExchangeMap: { 1: 0, 2: 0 } },
    due: numbered('id', steps),
    score: ({ point = 0 }) => point,
    best: 2_400,
    prizes: rankReward,
  },
  takes({ id: int }, (player, { id }, { point = 0, exchangeArr = [] }) => {
    // Ids outside 1 to 5 find no step and get the same refusal as too few points.
    const [points, reward] = steps[id - 1] ?? refuse(NOT_REACHED);
    if (point < points || exchangeArr.includes(id)) refuse(NOT_REACHED);
    return { state: { exchangeArr: [...exchangeArr, id] }, rewards: player.gain(reward) };
  }),
);

/**
 * Counts each purchase of a gift and does not compare it with the gift's limit. Only the entry of
 * this gift is handed on.
 */
function count(player: Player, gift: number): void {
  progress(player, ActivityType.reinforcement, activityId, ({ payExchangeMap = {} }) => ({
    payExchangeMap: { [gift]: (payExchangeMap[gift] ?? 0) + 1 },
  }));
}

/** Robots can be developed only so far, draws go on. */
const WORTH = [
  [Deed.developRobot, 40],
  [Deed.recruit, 10],
] as const;
/** Before the end players only claim. */
const CLOSES_BEFORE = 30 * MINUTE;
for (const [deed, each] of WORTH) {
  whenTold(deed, (player, times) => {
    // With exactly 30 minutes left a deed still counts; after that it brings nothing and is not
    // made up for later.
    if (leftOf(player, activityId) < CLOSES_BEFORE) return;
    // One report can stand for several deeds: ten recruits at once bring 100 points, three robot
    // developments 120.
    progress(player, ActivityType.reinforcement, activityId, ({ point = 0 }) => ({ point: point + each * times }));
  });
}

/**
 * The number given to count is the gift's id in this table, so payExchangeMap and the table speak
 * of the same gift. The first one has a price of 0 and is a product like the others.
 */
const gifts = (
  [
    [0, 1, [{ id: GOLD, num: 20_000 }], 1],
    [600, 1, [diamonds(60), { id: 1002, num: 10 }], 1],
    [3_000, 3, [diamonds(300), { id: 1022, num: 3 }, { id: 1102, num: 1 }], 0],
    [9_800, 2, [diamonds(980), { id: 1102, num: 5 }], 0],
    [19_800, 1, [diamonds(1_980), { id: 1103, num: 2 }, { id: 1023, num: 1 }, { id: 1014, num: 2 }], 0],
  ] as [price: number, limit: number, reward: Reward[], refresh: number][]
).map(([price, limit, reward, refresh], i) => ({
  id: i + 1,
  payId: product({ price, rewards: reward, bought: (player) => count(player, i + 1) }),
  limit,
  reward,
  refresh,
}));

export default feature({
  tables: {
    activityAccumulatedPoints: steps.map(([integral, reward], i) => ({ id: i + 1, integral, reward: [...reward] })),
    activityAccumulatedPointsGift: gifts,
  },

  codes: { [NOT_REACHED]: ['积分不足', 'You need more points'] },

  texts: {
    '7_activity189': ['每日', 'Daily'],
    '3_rechargeGift5': ['已售罄', 'Sold out'],
    '9_activity_16': ['累计积分达到{0}', 'Collect {0} points'],
    // Half an hour before the end, too, when rewards can still be claimed.
    '7_activity222': ['已截止', 'Closed'],
    // Also where nobody has points.
    '7_activity223': ['活动已停止累计，请尽快领取奖励', 'Nothing more is counted: claim your rewards'],
    // Several events and the gifts for levels and weekends explain themselves with it.
    activityPonsumeHelpText1: [
      '达成条件即可领取奖励，红点表示有内容待领取。\n显示剩余时间的活动到时即关闭，请提前用完活动道具。已达成而未领取的奖励届时通过邮件发放，周末礼包除外。',
      'Whatever you have reached can be claimed; red dots show where.\nWhat shows a time closes with it: use the event’s items before. Rewards that you have earned and not claimed then come by mail, but not the gifts of weekends.',
    ],
  },
});
