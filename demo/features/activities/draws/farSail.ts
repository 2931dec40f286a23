/*
 * Registers an activity in which bait buys random catches, and a running count of journeys unlocks
 * rewards. Each journey raises two totals: drawNum, which drives the step rewards and the ranking
 * score, and exchangeItemNum, which opens layers of the exchange. The handler sails in mode 1,
 * claims a step in mode 2 and buys in mode 3, where type chooses between shop, exchange and packs.
 * Loading the module also adds bait to the chests of the daily tasks, and the tables are built
 * from the same constants that the handler checks.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { count, int, oneOf, optional, takes } from '../../../args';
import { weighted } from '../../../chance';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD, type ItemAmount } from '../../../player';
import { byPlace } from '../../../prizes';
import { taskBonus } from '../../economy/tasks';
import { activity } from '../activities';
import type { Reward } from '../activityTasks';
import { BAIT, SAIL_MARK } from './items';
import { packsWith } from './packs';

/*
 * The far sail: journeys for bait, which bring a mark each. Numbers of journeys are rewarded, marks open an exchange.
 */

const NOT_NOW = 22_142;
/** So many journeys lead into the ranking. */
const RANKED = 10;

/** What a journey brings, and its chance in a hundred. */
const CATCH: readonly (readonly [Reward, chance: number])[] = [
  [{ id: 1103, num: 1 }, 1],
  [{ id: 1102, num: 1 }, 4],
  [{ id: 1022, num: 1 }, 10],
  [{ id: DIAMOND, num: 10 }, 15],
  [{ id: 1002, num: 3 }, 30],
  [{ id: GOLD, num: 5_000 }, 40],
];
/**
 * The weights add up to 100, so each one is a percentage; the final index drops the chance and
 * keeps the reward.
 */
const journey = (): ItemAmount => weighted(CATCH, ([, chance]) => chance)[0];

/** Round by round: how many journeys the rewards take, and the best one. It comes with the last, as players are promised. */
const ROUNDS: readonly (readonly [needs: readonly number[], best: Reward])[] = [
  [[5, 10, 20], { id: 1102, num: 5 }],
  [[60, 100, 150], { id: 23406, num: 1 }],
  [[300, 400, 500], { id: 1103, num: 10 }],
];
/**
 * Repeats each round's last need, giving four steps for three needs: round 1 has 5, 10, 20 and 20.
 * The fourth carries the best reward, so both steps at 20 come within reach together but are
 * claimed separately.
 */
const steps = ROUNDS.flatMap(([needs, best], i) =>
  [...needs, needs.at(-1)!].map((need, k) => {
    // k runs one past the last index of needs, and just the repeated entry gets there. For an
    // ordinary step such as round 2, k = 1, the reward is 20 × 2 × 2 = 80 diamonds and 1,000 × 100
    // gold.
    const isBest = k === needs.length;
    const reward = isBest
      ? [best]
      : [
          { id: DIAMOND, num: 20 * (i + 1) * (k + 1) },
          { id: GOLD, num: 1_000 * need },
        ];
    // Orders leave gaps between rounds: 1 to 4, 11 to 14, 21 to 24. They are the keys of taskMap,
    // so changing the formula would detach claims already stored.
    return { id: 1, round: i + 1, order: i * 10 + k + 1, need, receive_type: isBest ? 1 : 0, reward };
  }),
);

/**
 * A maxExchange of 0 means no limit, because the purchase check skips a falsy one. Shop and
 * exchange rows share this shape, so one branch can sell both.
 */
const good = (order: number, item: Reward, cost: Reward, maxExchange: number, discount = '') => ({
  id: 1,
  order,
  item: [item],
  costItem: [cost],
  maxExchange,
  discount,
});
const marks = (num: number): Reward => ({ id: SAIL_MARK, num });
/**
 * Marks earned in total that open layers 1, 2 and 3. Spending marks doesn't lower that total, so
 * an opened layer stays open.
 */
const LAYERS = [0, 30, 100];
/**
 * Orders come from the position in the list, and purchases are counted by order. A row inserted in
 * the middle would inherit the count of the one it displaces.
 */
const exchange = (
  [
    [1, { id: GOLD, num: 30_000 }, 3, 10],
    [1, { id: 1002, num: 10 }, 5, 5],
    [1, { id: BAIT, num: 1 }, 2, 20],
    [2, { id: 1102, num: 1 }, 10, 5],
    [2, { id: 1022, num: 3 }, 12, 5],
    [3, { id: 1103, num: 1 }, 25, 3],
    [3, { id: 21401, num: 1 }, 80, 1],
  ] as const
).map(([layer, item, cost, limit], i) => ({
  ...good(i + 1, item, marks(cost), limit),
  layer,
  need_cost: LAYERS[layer - 1],
  desc: layer === 1 ? 'farSail_layer1' : 'farSail_layer2',
}));
/**
 * Orders start at 1 here as in the exchange, which is why the two keep separate limit maps. The
 * last good costs 0 diamonds and is held back by its limit of 1 alone.
 */
const shop = [
  good(1, { id: BAIT, num: 10 }, { id: DIAMOND, num: 480 }, 5, '-20%'),
  good(2, { id: BAIT, num: 1 }, { id: DIAMOND, num: 60 }, 0),
  good(3, { id: 1102, num: 1 }, { id: DIAMOND, num: 250 }, 3),
  good(4, { id: GOLD, num: 10_000 }, { id: DIAMOND, num: 0 }, 1),
];
const packs = packsWith(ActivityType.farSail, BAIT, NOT_NOW);

/**
 * Builds the whole map anew, with progress capped at the need: 12 journeys show as 5, 10 and 12 on
 * the first three steps. Claimed orders must be passed in, or their steps would appear unclaimed.
 */
const progress = (drawNum: number, claimed: readonly number[] = []) =>
  Object.fromEntries(
    steps.map(({ order, need }) => [order, { num: Math.min(drawNum, need), bReceive: claimed.includes(order) }]),
  );

/**
 * The diamonds fall by 200 per index: 1,000 at i = 0, 800 at i = 1, down to 200 at i = 4.
 */
const BANDS = byPlace([1, 2, 4, 11, 51], 0, (i) => ({ reward: [{ id: DIAMOND, num: 1_000 - 200 * i }] }));

activity(
  {
    type: ActivityType.farSail,
    tag: ActivityTag.mainEntrance,
    name: 'farSail_title',
    dataList: { sum: 1 },
    state: {
      taskMap: progress(0),
      drawNum: 0,
      exchangeItemNum: 0,
      exchangeLimitMap: {},
      shopLimitMap: {},
      buyLimitMap: {},
    },
    due: steps.map(({ order }) => ({ mode: 2, order })),
    // Nine journeys still score 0; the tenth makes the score jump to 10.
    score: ({ drawNum = 0 }) => (drawNum >= RANKED ? drawNum : 0),
    best: 240,
    prizes: BANDS,
  },
  takes(
    { mode: oneOf(1, 2, 3), num: optional(count), order: optional(int), type: optional(oneOf(1, 2, 3)) },
    (player, { mode, num = 1, order = 0, type }, state) => {
      const { taskMap = {}, drawNum = 0, exchangeItemNum = 0, exchangeLimitMap = {}, shopLimitMap = {} } = state;
      if (mode === 1) {
        // Other amounts are refused before any bait is taken.
        if (![1, 10, 100].includes(num)) refuse(NOT_NOW);
        player.spend([{ id: BAIT, num }]);
        const caught = Array.from({ length: num }, journey);
        const after = drawNum + num;
        // Collects the claims made so far, because progress rewrites every step below.
        const claimed = steps.filter((step) => taskMap[step.order]?.bReceive).map((step) => step.order);
        // A mark comes with each journey on top of the catch, so ten journeys add 10 to both
        // totals.
        return {
          state: { drawNum: after, exchangeItemNum: exchangeItemNum + num, taskMap: progress(after, claimed) },
          rewardArr: player.gain([...caught, marks(num)]),
        };
      }
      if (mode === 2) {
        const step = steps.find((one) => one.order === order) ?? refuse(NOT_NOW);
        // The journey count decides, not the num stored in taskMap, and a step already received is
        // refused.
        if (drawNum < step.need || taskMap[order]?.bReceive) refuse(NOT_NOW);
        const taken = { [order]: { num: step.need, bReceive: true } };
        return { state: { taskMap: taken }, rewardArr: player.gain(step.reward) };
      }
      if (type === 3) return packs.buy(player, order, num, state);
      // Types other than 1 and 3, a missing one included, lead to the exchange.
      const row = (type === 1 ? shop : exchange).find((one) => one.order === order) ?? refuse(NOT_NOW);
      // Counts the purchase in hand as well: with a limit of 5 and 3 bought, 2 more pass and 3
      // more are refused.
      const bought = ((type === 1 ? shopLimitMap : exchangeLimitMap)[order] ?? 0) + num;
      // Shop rows have no need_cost, so the layer rule applies to the exchange alone.
      const isClosed = 'need_cost' in row && Number(row.need_cost) > exchangeItemNum;
      if (isClosed || (row.maxExchange && bought > row.maxExchange)) refuse(NOT_NOW);
      const cost = row.costItem[0];
      // A free good skips the payment, while its purchase is still counted.
      if (cost.num) player.spend([{ id: cost.id, num: cost.num * num }]);
      const counted = { [order]: bought };
      return {
        state: type === 1 ? { shopLimitMap: counted } : { exchangeLimitMap: counted },
        rewardArr: player.gain(row.item.map((item) => ({ ...item, num: item.num * num }))),
      };
    },
  ),
);

/** The chests of the daily tasks. */
const CHESTS = [191, 192, 193, 194, 195];
// Runs once on loading: the five chests bring 1, 2, 3, 4 and 5 bait, 15 together. The table's
// daily_active_reward repeats the same i + 1, so both have to change together.
for (const [i, chest] of CHESTS.entries()) taskBonus(chest, [{ id: BAIT, num: i + 1 }]);

export default feature({
  tables: {
    far_sail: [
      {
        id: 1,
        name: 'farSail_title',
        background: 1,
        draw_cost: [{ id: BAIT, num: 1 }],
        exchange_cost: [marks(1)],
        rank_min_limit: RANKED,
        daily_active_reward: CHESTS.map((chest, i) => [chest, BAIT, i + 1]),
      },
    ],
    far_sail_times_reward: steps,
    far_sail_rank: BANDS.map(({ min_rank: above, max_rank: below, reward }) => ({ id: 1, above, below, reward })),
    far_sail_pack: packs.rows.map((row) => ({ id: 1, ...row })),
    far_sail_shop: shop,
    far_sail_exchange: exchange,
    jump: [
      {
        id: 147,
        unlock_id: 0,
        prefabPath: 'mainScene/prefabs/ActivityPrefab/farSail/farSailPrefab',
        parentType: 'TopFullScreen',
        icon: 'welfare',
        name: 'farSail_title',
      },
    ],
  },

  codes: { [NOT_NOW]: ['现在无法进行', 'You cannot do this now'] },

  texts: {
    farSail_layer1: ['使用饵料远航即可获得徽记', 'Each journey takes bait and brings a mark'],
    farSail_layer2: ['累计获得{1}个{0}后开放', 'Opens once you have earned {1} × {0}'],
    '11_activity174': ['通过以下途径获取饵料，远航换取奖励', 'Get bait in these ways, and sail for rewards'],
    '11_activity182': ['远航次数', 'Journeys'],
    '11_activity187': ['{0} x{1}', '{0} x{1}'],
    '11_activity190': ['第{0}轮 {1}', 'Round {0}: {1}'],
    '11_activity191': ['远航{0}次', 'Sail {0}x'],
    '11_activity193': ['远航{0}次以上，赢取{1}', 'Sail {0}x for {1}'],
    '11_activity194': ['每日任务', 'Daily missions'],
    '11_activity195': ['开启活跃宝箱获得饵料', 'Their chests hold bait'],
    '11_activity196': ['饵料礼包', 'Packs'],
    '11_activity197': ['购买礼包获得大量饵料', 'Plenty of bait'],
    '11_activity204': ['远航{0}次以上才能上榜', 'Takes {0} journeys to be ranked'],
    '11_activity205': ['饵料补给', 'More bait'],
    '14_travel_14': ['{0}', '{0}'],
  },
});
