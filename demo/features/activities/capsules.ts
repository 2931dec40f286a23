import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { count, int, oneOf, optional, shape, takes } from '../../args';
import { weighted } from '../../chance';
import { Deed } from '../../deeds';
import { feature, type Row, refuse } from '../../feature';
import { EMPTIED, merge } from '../../merge';
import { hasTurned } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { givenAt, wayTo } from '../../sources';
import { numbered } from '../../unclaimed';
import { product } from '../economy/pay';
import { tasks } from '../economy/tasks';
import { activity, progress, runsOf } from './activities';
import type { Reward } from './activityTasks';
import { FESTIVAL_COIN } from './festival/coins';

/*
 * Capsule machines: the bounty, and those of the festivals.
 */

declare module '../../player' {
  interface PlayerData {
    aBountyJackpotData: { exchangeCountMap: Record<number, number> };
  }
}

const SOLD_OUT = 22_001;
const COIN = FESTIVAL_COIN;
/** So many capsules a day can be paid with diamonds. */
const DIAMOND_DRAWS = 30;

/** The unit that the goods of the bounty are announced with. */
const GRAND = 21504;

/** The prizes and their chances in hundredths of a percent, the grand prize first. */
const PRIZES: readonly (readonly [reward: Reward, chance: number])[] = [
  [{ id: GRAND, num: 1 }, 50],
  [{ id: 1103, num: 2 }, 200],
  [{ id: 1102, num: 2 }, 450],
  [{ id: 1023, num: 3 }, 800],
  [{ id: 1014, num: 2 }, 1000],
  [{ id: 1003, num: 5 }, 1500],
  [{ id: 1002, num: 10 }, 2000],
  [{ id: GOLD, num: 50_000 }, 4000],
];

const capsule = (): ItemAmount => weighted(PRIZES, ([, chance]) => chance)[0];

const capsules = (num: number): ItemAmount[] => Array.from({ length: num }, capsule);

/** So many draws bring the grand prize at the latest. */
const SURE = 60;

/** `count` are the draws since the last one. */
function surely(num: number, count: number): { won: ItemAmount[]; count: number } {
  const won: ItemAmount[] = [];
  for (let i = 0; i < num; i++) {
    count++;
    const prize = count >= SURE ? { ...PRIZES[0][0] } : capsule();
    if (prize.id === PRIZES[0][0].id) count = 0;
    won.push(prize);
  }
  return { won, count };
}

const costs = {
  one_item: [{ id: COIN, num: 1 }],
  one_diamond: [{ id: DIAMOND, num: 100 }],
  ten_item: [{ id: COIN, num: 10 }],
  ten_diamond: [{ id: DIAMOND, num: 950 }],
};

const pay = (player: Player, num: number): boolean => {
  const isCoin = player.count(COIN) >= num;
  player.spend(isCoin ? [{ id: COIN, num }] : num === 1 ? costs.one_diamond : costs.ten_diamond);
  return !isCoin;
};

/** The offers of the bounty: where they stand, the price, what it buys, and how many there are. */
const OFFERS: readonly (readonly [kind: number, slot: number, cost: Reward, reward: Reward, num: number])[] = [
  [1, 1, { id: COIN, num: 30 }, { id: GRAND, num: 1 }, 3],
  [1, 1, { id: COIN, num: 12 }, { id: 1103, num: 1 }, 20],
  [1, 1, { id: COIN, num: 6 }, { id: 1102, num: 1 }, 50],
  [1, 2, { id: COIN, num: 8 }, { id: 1023, num: 1 }, 100],
  [1, 2, { id: COIN, num: 4 }, { id: 1014, num: 1 }, 0],
  [1, 2, { id: COIN, num: 1 }, { id: 1003, num: 5 }, 0],
  [1, 2, { id: COIN, num: 1 }, { id: GOLD, num: 50_000 }, 50],
  [2, 1, { id: 1001, num: 10 }, { id: COIN, num: 2 }, 10],
  [2, 1, { id: DIAMOND, num: 90 }, { id: COIN, num: 1 }, 10],
  [2, 1, { id: GOLD, num: 60_000 }, { id: COIN, num: 1 }, 5],
];

const TASKS = [
  [7111, 7, Deed.recruit, 5, '招募机体5次', 'Recruit units 5 times', [{ id: COIN, num: 2 }], 10, 5],
  [7112, 7, Deed.bossFight, 3, '挑战首领3次', 'Fight 3 bosses', [{ id: COIN, num: 3 }], 56, 1],
  [7113, 7, Deed.raise, 10, '将机体提升10级', 'Raise units by 10 levels', [{ id: COIN, num: 1 }], 12, true],
] as const;
const bountyTasks = tasks(TASKS);

const BOUNTY = activity(
  {
    type: ActivityType.abounty,
    tag: ActivityTag.mainEntrance,
    name: '赏金扭蛋',
    missions: bountyTasks.ids,
    dataList: { sum: 1 },
    state: { dayLotteryCount: 3 },
    today: { dayLotteryCount: 0, everyDayRewardStatus: 0 },
  },
  takes(
    {
      mode: oneOf(1, 2, 3),
      mode1Args: optional(shape({ lotteryNum: oneOf(1, 10) })),
      mode3Args: optional(shape({ exchangeId: int, exchangeNum: count })),
    },
    (player, { mode, mode1Args, mode3Args }, { dayLotteryCount = 0, everyDayRewardStatus }) => {
      if (mode1Args) {
        const paidDiamonds = pay(player, mode1Args.lotteryNum);
        const won = capsules(mode1Args.lotteryNum);
        player.gain(won);
        return {
          rewardArr: won,
          state: { dayLotteryCount: dayLotteryCount + (paidDiamonds ? mode1Args.lotteryNum : 0) },
        };
      }
      if (mode === 2) {
        if (everyDayRewardStatus) refuse(SOLD_OUT);
        return { rewardArr: player.gain(DAILY), state: { everyDayRewardStatus: 1 } };
      }
      const { exchangeId, exchangeNum } = mode3Args!;
      const [, , cost, reward, num] = OFFERS[exchangeId - 1] ?? refuse(SOLD_OUT);
      // The request counts what is got, not how often.
      const times = Math.floor(exchangeNum / reward.num);
      const after = (player.data.aBountyJackpotData.exchangeCountMap[exchangeId] ?? 0) + times;
      if (times < 1 || (num && after > num)) refuse(SOLD_OUT);
      player.spend([{ id: cost.id, num: cost.num * times }]);
      countExchanges(player, { [exchangeId]: after });
      return { rewardArr: player.gain([{ id: reward.id, num: reward.num * times }]) };
    },
  ),
);

function countExchanges(player: Player, exchangeCountMap: Record<number, number>): void {
  player.push('on_a_bounty_jackpot_change', merge(player.data.aBountyJackpotData, { exchangeCountMap }));
}

const DAILY: readonly Reward[] = [
  { id: COIN, num: 1 },
  { id: DIAMOND, num: 30 },
  { id: GOLD, num: 20_000 },
];

const STEPS = [5, 10, 20, 30, 50, 80];
const stepReward = (need: number): Reward[] => [{ id: DIAMOND, num: need * 5 }];
const EXCHANGES: readonly (readonly [reward: Reward, cost: number, limit: number])[] = [
  [{ id: 1103, num: 1 }, 12, 3],
  [{ id: 1102, num: 1 }, 6, 5],
  [{ id: 1002, num: 10 }, 1, 0],
];

/** The first is free once a day. */
const PACKS = [
  [0, { id: COIN, num: 1 }],
  [600, { id: COIN, num: 10 }],
  [3000, { id: COIN, num: 60 }],
] as const;

/** Each machine has packs of its own: a purchase counts there. */
function toys(activityId: number, tag: ActivityTag, name: string) {
  const bought = (player: Player, payId: number): void =>
    progress(player, ActivityType.capsuleToys, activityId, ({ packBuyCountMap = {} }) => ({
      packBuyCountMap: { [payId]: (packBuyCountMap[payId] ?? 0) + 1 },
    }));
  const packs = PACKS.map(([price, reward], i) => ({
    id: activityId,
    order: i + 1,
    payid: product({ price, rewards: [reward], bought }),
    refresh: i === 0 ? 1 : '',
    limit_buy: i === 0 ? 1 : 5,
    reward: [reward],
  }));
  activity(
    {
      activityId,
      type: ActivityType.capsuleToys,
      tag,
      name,
      dataList: { sum: activityId },
      state: {
        count: 12,
        totalCount: 12,
        diamondCount: 2,
        exchangeMap2: { 1: 1 },
        exchangeMap: {},
        packBuyCountMap: {},
      },
      today: { diamondCount: 0, packBuyCountMap: { [packs[0].payid]: 0 } },
      due: numbered('order', STEPS, { mode: 3 }),
    },
    takes(
      {
        mode: oneOf(1, 2, 3),
        colName: optional(oneOf('one_item', 'one_diamond', 'ten_item', 'ten_diamond')),
        order: optional(int),
        num: optional(count),
      },
      (player, { mode, colName, order = 0, num = 1 }, state) => {
        const { totalCount = 0, diamondCount = 0, exchangeMap2 = {}, exchangeMap = {} } = state;
        if (mode === 1) {
          const column = colName ?? refuse(SOLD_OUT);
          const draws = column.startsWith('one') ? 1 : 10;
          const diamonds = diamondCount + (column.endsWith('diamond') ? draws : 0);
          if (diamonds > DIAMOND_DRAWS) refuse(SOLD_OUT);
          player.spend(costs[column]);
          const { won, count } = surely(draws, state.count ?? 0);
          player.gain(won);
          return { rewards: won, state: { count, totalCount: totalCount + draws, diamondCount: diamonds } };
        }
        if (mode === 3) {
          const step = STEPS[order - 1];
          if (!step || exchangeMap2[order] || step > totalCount) return refuse(SOLD_OUT);
          return { rewards: player.gain(stepReward(step)), state: { exchangeMap2: { [order]: 1 } } };
        }
        const [reward, cost, limit] = EXCHANGES[order - 1] ?? refuse(SOLD_OUT);
        const taken = (exchangeMap[order] ?? 0) + num;
        if (limit && taken > limit) refuse(SOLD_OUT);
        player.spend([{ id: COIN, num: cost * num }]);
        return {
          rewards: player.gain([{ id: reward.id, num: reward.num * num }]),
          state: { exchangeMap: { [order]: taken } },
        };
      },
    ),
  );
  return { id: activityId, packs };
}

const machines = [
  toys(5361, ActivityTag.halloween, '万圣扭蛋'),
  toys(5362, ActivityTag.Anniversary, '周年扭蛋'),
  toys(5363, ActivityTag.christmas, '冬日扭蛋'),
];

/** All machines have the same prizes and goods. */
const ofAll = (rows: readonly Row[]): Row[] => machines.flatMap(({ id }) => rows.map((row) => ({ id, ...row })));

const PACKS_SHOP = 'christmasCapsuleToysShopPrefab';
const PACKS_WAY = 9110;
givenAt(PACKS_WAY, [COIN]);

export default feature({
  sample: () => ({ aBountyJackpotData: { exchangeCountMap: { 1: 2, 2: 4 } } }),

  newDay(player) {
    if (hasTurned(player, runsOf(BOUNTY))) countExchanges(player, EMPTIED);
  },

  tables: {
    task: bountyTasks.tables.task.map((row) => ({ ...row, quest_desc: row.quest_name })),
    ABounty: [{ id: 1, ...costs, num: 30, task: bountyTasks.ids, day_reward: [...DAILY], exchange_group: 1 }],
    ABountyExchange: OFFERS.map(([kind, slot, cost, reward, num], i) => ({
      id: i + 1,
      group: 1,
      label: [kind, slot],
      exchange_consume: [cost],
      exchange_reward: [reward],
      num,
    })),
    event_gacha_config: machines.map(({ id }) => {
      return { id, ...costs, daily_dia: DIAMOND_DRAWS, grand_prize_count: SURE };
    }),
    event_gacha_sum: ofAll(STEPS.map((need, i) => ({ order: i + 1, need, reward: stepReward(need) }))),
    event_gacha_pool: ofAll(PRIZES.map(([reward, probability]) => ({ reward: [reward], probability }))),
    event_gacha_exchange: ofAll(
      EXCHANGES.map(([reward, cost, exchange_num], i) => {
        return { order: i + 1, reward: [reward], cost: [{ id: COIN, num: cost }], exchange_num };
      }),
    ),
    event_gacha_pack: machines.flatMap(({ packs }) => packs),
    jump: [
      {
        ...wayTo(PACKS_WAY, `ActivityPrefab/christmas/${PACKS_SHOP}`, 'shop', 'capsules_packs'),
        parentType: 'Canvas',
        componentName: PACKS_SHOP,
        funName: 'setActivityId',
        funParams: `[${machines[0].id}]`,
      },
    ],
  },

  codes: { [SOLD_OUT]: ['已兑换完', 'Sold out'] },

  texts: {
    ...bountyTasks.texts,
    capsules_packs: ['扭蛋礼包', 'Capsule packs'],
    ABounty_11: ['已售罄', 'Sold out'],
    ABounty_12: ['所需物品不足', 'You don’t have enough of it'],
    ABounty_16: ['今日星钻次数已用完', 'No more diamond draws today'],
    ABounty_19: ['再来{0}次', 'Draw {0} again'],
    ABounty_27: ['今日星钻次数剩余 {0}', 'Diamond draws left today: {0}'],
    ABounty_29: ['剩余 {0}', '{0} left'],
    '11_activity33': ['距离必得{0}还需', 'Draws until {0} is certain'],
    '4_WARORDER21': ['剩余{0}次', 'Times left: {0}'],
  },
});
