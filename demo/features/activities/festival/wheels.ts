/*
 * Serves a prize wheel through one handler that saves choices, draws, or sells shop goods for
 * points. A request with buy ends in the shop branch; otherwise the choices are checked, and mode
 * 1 just stores them while mode 2 goes on to pay and draw. An entry's id is its place in the list
 * plus one, in choices, saved wins and tables alike, so reordering the entries would change what
 * saved ids mean.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { count, int, oneOf, optional, takes } from '../../../args';
import { weighted } from '../../../chance';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD, type ItemAmount } from '../../../player';
import { activity } from '../activities';
import type { Reward } from '../activityTasks';
import { FESTIVAL_COIN } from './coins';

/*
 * Wheels: players choose big rewards of up to three pools, and draw. Draws also earn points for a shop.
 */

const NOT_NOW = 21_141;
const COMMON = 4;
const PER_DRAW = 10;
const SURE = 80;

/** Pool, item, how often it can be won, and the chance in a thousand. */
const entries: readonly (readonly [pool: number, item: Reward, limit: number, chance: number])[] = [
  [1, { id: 23406, num: 1 }, 1, 12],
  [1, { id: 21401, num: 1 }, 2, 12],
  [1, { id: 1023, num: 3 }, 0, 12],
  [2, { id: 1103, num: 2 }, 5, 40],
  [2, { id: 1014, num: 3 }, 0, 40],
  [3, { id: 1102, num: 2 }, 0, 70],
  [3, { id: 1022, num: 5 }, 0, 70],
  [COMMON, { id: GOLD, num: 30_000 }, 0, 250],
  [COMMON, { id: 1001, num: 20 }, 0, 200],
  [COMMON, { id: 1002, num: 10 }, 0, 150],
  [COMMON, { id: 1003, num: 5 }, 0, 100],
  [COMMON, { id: 1012, num: 5 }, 0, 100],
  [COMMON, { id: 1022, num: 1 }, 0, 50],
  [COMMON, { id: DIAMOND, num: 20 }, 0, 28],
];
/**
 * The second price of each pair is the one for ten draws, where diamonds cost 760 in place of 800.
 * The limit counts draws paid with diamonds, not with coins.
 */
const COSTS = {
  item: [
    { id: FESTIVAL_COIN, num: 1 },
    { id: FESTIVAL_COIN, num: 10 },
  ],
  diamond: [
    { id: DIAMOND, num: 80 },
    { id: DIAMOND, num: 760 },
  ],
  limit: 50,
};
const goods: readonly (readonly [item: Reward, points: number, limit: number])[] = [
  [{ id: 1103, num: 1 }, 300, 2],
  [{ id: 1102, num: 1 }, 100, 10],
  [{ id: 1022, num: 1 }, 60, 0],
  [{ id: GOLD, num: 20_000 }, 20, 0],
];

export function wheel(tag: ActivityTag, name: string, pools: readonly number[]): void {
  activity(
    {
      activityId: ActivityType.turnTable * 100 + tag,
      type: ActivityType.turnTable,
      tag,
      name,
      dataList: { sum: 1 },
      state: {
        rewardId1: 0,
        rewardId2: 0,
        rewardId3: 0,
        exchangeMap: {},
        count: 14,
        point: 140,
        buyMap: {},
      },
      today: { diamondCount: 0 },
    },
    takes(
      {
        mode: oneOf(1, 2),
        rewardId1: optional(int),
        rewardId2: optional(int),
        rewardId3: optional(int),
        num: optional(count),
        buy: optional(int),
      },
      (player, { mode, num = 1, buy, rewardId1 = 0, rewardId2 = 0, rewardId3 = 0 }, state) => {
        const { exchangeMap = {}, buyMap = {}, diamondCount = 0, point = 0 } = state;
        if (buy) {
          const [item, price, limit] = goods[buy - 1] ?? refuse(NOT_NOW);
          const bought = (buyMap[buy] ?? 0) + num;
          // A limit of 0 means no limit. With 8 of the second good bought, 3 more are refused even
          // for someone with the 300 points, as 11 is over 10.
          if (point < price * num || (limit && bought > limit)) refuse(NOT_NOW);
          return {
            state: { point: point - price * num, buyMap: { [buy]: bought } },
            rewards: player.gain([{ ...item, num: item.num * num }]),
          };
        }
        // A copy, so that wins within this request count against the limits at once without
        // touching the saved map.
        const won: Record<string, number> = { ...exchangeMap };
        const isLeft = (id: number): boolean => {
          const limit = entries[id - 1][2];
          return !limit || (won[id] ?? 0) < limit;
        };
        const choices = [rewardId1, rewardId2, rewardId3];
        for (const [i, id] of choices.entries()) {
          // An id of 0 is no choice. Each choice must belong to the pool of its own position: id 4
          // is in pool 2, so it passes as rewardId2 and is refused as rewardId1.
          if (id && (entries[id - 1]?.[0] !== i + 1 || !isLeft(id))) refuse(NOT_NOW);
        }
        const state1 = { rewardId1, rewardId2, rewardId3 };
        if (mode === 1) return { state: state1 };
        const canChoose = (pool: number) => entries.some(([of], i) => of === pool && isLeft(i + 1));
        // Drawing needs a choice from each pool of this wheel that still has something to win.
        if (pools.some((pool) => !choices[pool - 1] && canChoose(pool))) refuse(NOT_NOW);
        const k = num === 10 ? 1 : 0;
        // Coins go first, but only if they cover the whole price. Otherwise the diamond limit
        // applies: 41 earlier draws plus 10 make 51, which is refused before anything is spent.
        const paysItem = player.count(FESTIVAL_COIN) >= COSTS.item[k].num;
        if (!paysItem && diamondCount + num > COSTS.limit) refuse(NOT_NOW);
        player.spend([paysItem ? COSTS.item[k] : COSTS.diamond[k]]);
        const rewards: ItemAmount[] = [];
        let sure = state.count ?? 0;
        for (let i = 0; i < num; i++) {
          // Raised before the check, so a saved count of 79 makes the next draw the sure one.
          sure++;
          // Rebuilt for each draw, because a win can use up an entry: 23406 has a limit of 1 and
          // drops out after it. With one choice in each of the three pools the chances add up to
          // 12 + 40 + 70 + 878 = 1000.
          const open = entries.flatMap(([pool, , , chance], at) =>
            (pool === COMMON || choices[pool - 1] === at + 1) && isLeft(at + 1) ? [[at + 1, chance] as const] : [],
          );
          // Without a first choice, or with it used up, the draw is left to chance and the count
          // goes on rising.
          const id =
            sure >= SURE && rewardId1 && isLeft(rewardId1) ? rewardId1 : weighted(open, ([, chance]) => chance)[0];
          // A lucky win of the first choice restarts the count too.
          if (id === rewardId1) sure = 0;
          won[id] = (won[id] ?? 0) + 1;
          rewards.push(entries[id - 1][1]);
        }
        return {
          state: {
            ...state1,
            exchangeMap: won,
            count: sure,
            point: point + PER_DRAW * num,
            diamondCount: diamondCount + (paysItem ? 0 : num),
          },
          rewards: player.gain(rewards),
        };
      },
    ),
  );
}

wheel(ActivityTag.springFestival, '新春转盘', [1]);
wheel(ActivityTag.springOuting, '踏青转盘', [1, 2, 3]);

export default feature({
  tables: {
    eventItemDrawConfig: [
      {
        id: 1,
        desc: '',
        shop_id: 1,
        draw_cost_item: COSTS.item,
        draw_cost_diamond: COSTS.diamond,
        draw_limit_diamond: COSTS.limit,
        assure_draw_type_1: SURE,
      },
    ],
    eventItemDraw: entries.map(([pool_type, item, pool_limit, chance], i) => ({
      id: 1,
      reward_id: i + 1,
      pool_type,
      pool_item: [item],
      pool_item_2: '',
      open_server_switch: '',
      pool_limit,
      pool_getweight: 10 * chance,
      ui_show: pool_type === 1 && pool_limit ? 1 : '',
    })),
    eventItemDrawShop: goods.map(([item, exchange_point, exchange_limit], i) => ({
      id: 1,
      goods_id: i + 1,
      goods_item: [item],
      exchange_point,
      exchange_limit,
    })),
  },

  codes: { [NOT_NOW]: ['现在无法进行', 'You cannot do this now'] },

  texts: {
    '4_activity16': ['剩余 {0}', '{0} left'],
    '7_activity100': ['星钻次数 {0}', 'Diamond draws {0}'],
    '7_activity113': ['再抽{0}次必得头等大奖', 'Draws until the grand prize is certain: {0}'],
    '7_activity115': ['积分 {0}', 'Points: {0}'],
    '5_springOuting_2': ['踏青积分 {0}', 'Points: {0}'],
    '5_springOuting_3': ['星钻次数 {0}', 'Diamond draws {0}'],
  },
});
