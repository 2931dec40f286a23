import { countBy } from 'es-toolkit';
import type { WishingPool } from '@/economy/wishing/wishingHelper';
import { between, int, takes } from '../../args';
import { weighted } from '../../chance';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import { DELETED } from '../../merge';
import { DIAMOND, GOLD, type Player } from '../../player';
import { UNITS } from '../units/units';

/*
 * The wishing pool: two rings of prizes, refreshed at will, and rewards for the points of all draws.
 */

declare module '../../player' {
  interface UserData {
    wishingData: Record<number, WishingPool>;
  }
}

const NOTHING_DUE = 17_031;
/** What the two rings take. */
export const WISHING_COINS = [1106, 1107] as const;
const SIZE = 12;

const legends = UNITS.filter(([, , , , star]) => star === 5).map(([id]) => id);
/** How likely materials, rare ones and grand prizes are, in percent, as long as the ring has some of each. */
const CHANCES = [62, 30, 8] as const;
const [MATERIAL, RARE, GRAND] = [0, 1, 2] as const;
/** Which ring has how much of what, and how often it can be hit. */
const PRIZES: readonly (readonly [kind: number, rank: 0 | 1 | 2, id: number, num: number, limit: number])[] = [
  [1, MATERIAL, GOLD, 20_000, 0],
  [1, MATERIAL, GOLD, 50_000, 0],
  [1, GRAND, GOLD, 200_000, 2],
  [1, MATERIAL, 1001, 10, 0],
  [1, MATERIAL, 1002, 5, 0],
  [1, MATERIAL, 1003, 2, 0],
  [1, MATERIAL, 1011, 4, 0],
  [1, RARE, 1014, 2, 5],
  [1, MATERIAL, 1021, 3, 0],
  [1, RARE, 1101, 1, 3],
  [1, RARE, 1102, 1, 2],
  [1, GRAND, 1103, 1, 1],
  [1, RARE, DIAMOND, 100, 2],
  [1, GRAND, DIAMOND, 500, 1],
  ...legends.slice(0, 6).map((id) => [2, GRAND, id, 1, 1] as const),
  [2, MATERIAL, 1002, 5, 0],
  [2, MATERIAL, 1003, 6, 0],
  [2, RARE, 1102, 1, 0],
  [2, RARE, 1103, 1, 0],
  [2, RARE, DIAMOND, 300, 0],
  [2, MATERIAL, GOLD, 300_000, 0],
  [2, MATERIAL, 1021, 5, 0],
  [2, MATERIAL, 1014, 1, 0],
];
const idOf = (index: number): number => 100 + index;
function prizeOf(id: number) {
  const [, rank, item, num, limit] = PRIZES[id - idOf(0)];
  return { rank, limit, item: { id: item, num } };
}
const STEPS = [20, 50, 100, 200, 400];

function ring(kind: number): WishingPool['poolMap'] {
  const ids = PRIZES.flatMap(([of], i) => (of === kind ? [idOf(i)] : []));
  const chosen = ids.sort(() => Math.random() - 0.5).slice(0, SIZE);
  return Object.fromEntries(chosen.map((id) => [id, { id, hitNum: 0 }]));
}

const stuff = materials(
  ['用于许愿池。', 'For the wishing pool.'],
  [
    [WISHING_COINS[0], 3, 'badge_wish2', '许愿币', 'Wishing coin', 26],
    [WISHING_COINS[1], 5, 'badge_wish5', '高级许愿币', 'Superior wishing coin', 12],
  ],
);

const poolOf = (player: Player, type: number): WishingPool => player.data.userData.wishingData[type];
const change = (player: Player, type: number, delta: Partial<WishingPool>): void =>
  player.changeUser({ wishingData: { [type]: delta } });

export default feature({
  begin: () => ({
    userData: {
      wishingData: Object.fromEntries(
        [1, 2].map((kind) => [kind, { poolMap: ring(kind), lotteryPoint: 0, exchangeMap: {}, freeRefreshNum: 0 }]),
      ),
    },
  }),
  sample: () => ({
    bagData: stuff.bag,
    userData: {
      wishingData: Object.fromEntries([1, 2].map((kind) => [kind, { lotteryPoint: 64, exchangeMap: { 20: 1 } }])),
    },
  }),

  newDay(player) {
    for (const type of [1, 2]) change(player, type, { freeRefreshNum: 0, costRefreshNum: 0 });
  },

  routes: {
    'game.wishingHandler.lottery': takes({ type: int, num: between(1, 10) }, (player, { type, num }) => {
      player.spend([{ id: WISHING_COINS[type - 1], num }]);
      const { poolMap, lotteryPoint = 0 } = poolOf(player, type);
      const hits = Array.from({ length: num }, () => {
        const open = Object.values(poolMap).filter(({ id, hitNum }) => {
          const { limit } = prizeOf(id);
          return !limit || hitNum < limit;
        });
        const alike = countBy(open, ({ id }) => prizeOf(id).rank);
        const prize = weighted(open, ({ id }) => CHANCES[prizeOf(id).rank] / alike[prizeOf(id).rank]);
        change(player, type, { poolMap: { [prize.id]: { id: prize.id, hitNum: prize.hitNum + 1 } } });
        return prize.id;
      });
      change(player, type, { lotteryPoint: lotteryPoint + num });
      return { rewardArr: player.gain(hits.map((id) => prizeOf(id).item)), poolItemId: hits.at(-1) };
    }),

    'game.wishingHandler.refresh': takes({ type: int }, (player, { type }) => {
      const { freeRefreshNum = 0, costRefreshNum = 0, poolMap } = poolOf(player, type);
      const isFree = freeRefreshNum < 2;
      if (!isFree) player.spend([{ id: DIAMOND, num: 50 }]);
      const gone = Object.fromEntries(Object.keys(poolMap).map((id) => [id, DELETED]));
      change(player, type, {
        poolMap: { ...gone, ...ring(type) } as WishingPool['poolMap'],
        ...(isFree ? { freeRefreshNum: freeRefreshNum + 1 } : { costRefreshNum: costRefreshNum + 1 }),
      });
    }),

    'game.wishingHandler.receiveLotteryPointReward': takes({ type: int }, (player, { type }) => {
      const { lotteryPoint = 0, exchangeMap = {} } = poolOf(player, type);
      const due = STEPS.filter((need) => need <= lotteryPoint && !exchangeMap[need]);
      if (due.length === 0) refuse(NOTHING_DUE);
      change(player, type, { exchangeMap: Object.fromEntries(due.map((need) => [need, 1])) });
      return { rewardArr: player.gain(due.map((need) => ({ id: DIAMOND, num: need * type }))) };
    }),
  },

  tables: {
    ...stuff.tables,
    jump: [
      ...[15, 23].map((id) => ({
        id,
        unlock_id: 0,
        prefabPath: 'mainScene/prefabs/wishPrefab/wishPrefab',
        parentType: 'TopFullScreen',
      })),
    ],
    wishingPool: PRIZES.map((_, i) => {
      const { item, limit } = prizeOf(idOf(i));
      return { id: idOf(i), pool_item: [item], pool_limit: limit };
    }),
    wishingPro: [1, 2].map((id) => ({
      id,
      lev: [1, 200],
      rate_text: 'wish_rate1,wish_rate2,wish_rate3',
      type_1_rate_num: CHANCES.map((chance) => `${chance}%`).join(),
    })),
    wishingConfig: [1, 2].flatMap((kind) => [
      { name: `type_${kind}_refresh_free`, value: 2 },
      { name: `type_${kind}_refresh`, value: 10 },
      { name: `type_${kind}_refresh_cost`, value: [{ id: DIAMOND, num: 50 }] },
      { name: `type_${kind}_cost_1`, value: [{ id: WISHING_COINS[kind - 1], num: 1 }] },
      { name: `type_${kind}_cost_10`, value: [{ id: WISHING_COINS[kind - 1], num: 10 }] },
    ]),
    wishingPoint: [1, 2].flatMap((type) =>
      STEPS.map((need, i) => ({ id: type * 10 + i, type, need, reward: [{ id: DIAMOND, num: need * type }] })),
    ),
  },

  codes: { [NOTHING_DUE]: ['没有可领取的奖励', 'There is nothing to claim'] },

  texts: {
    ...stuff.texts,
    wish_rate1: ['材料', 'Materials'],
    wish_rate2: ['稀有材料', 'Rare materials'],
    wish_rate3: ['大奖', 'Grand prizes'],
    wishpool_help_title: ['许愿说明', 'How it works'],
    wishpool_rate_title: ['概率公示', 'Chances'],
    wishpool_help_1_desc: [
      '消耗许愿币许愿，指针停在哪里就获得哪里的奖励。',
      'Pay with coins: you get the prize where the pointer stops.',
    ],
    wishpool_help_2_desc: ['高级许愿的奖池中有传说机体。', 'Superior rings hold legendary units.'],
    '11_wish1': ['奖池已空，请刷新', 'The ring is empty: get other prizes'],
    '4_wish136': ['今日刷新次数已用完', 'No more refreshes today'],
  },
});
