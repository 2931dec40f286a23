import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { diamonds, gold, type Player } from '../../player';
import { activity, progress } from '../activities/activities';
import type { Reward } from '../activities/activityTasks';
import { product } from './pay';

/*
 * Packs that are on sale for a limited time: those of a list, and those that an activity picks from a table.
 */

const SOLD_OUT = 20004;

/** Packs that the activity lists itself. */
function listed(at: { tag: ActivityTag; name: string; activityId?: number }): void {
  const type = ActivityType.limitTimeGift;
  const giftBag = (
    [
      [0, 1, [gold(30_000), { id: 1001, num: 10 }]],
      [600, 2, [diamonds(60), { id: 1002, num: 15 }]],
      [3_000, 2, [diamonds(300), { id: 1102, num: 2 }, { id: 1021, num: 5 }]],
      [6_800, 3, [diamonds(680), { id: 1102, num: 4 }, gold(200_000)]],
      [12_800, 1, [diamonds(1_280), { id: 1103, num: 1 }, { id: 1023, num: 1 }]],
    ] as [price: number, limit: number, item: Reward[]][]
  ).map(([price, purchaseLimit, item], i) => {
    const bought = (player: Player): void =>
      progress(player, type, activityId, ({ exchangeArr = [] }) => ({ exchangeArr: [...exchangeArr, i + 1] }));
    return { id: i + 1, payId: product({ price, rewards: item, bought }), purchaseLimit, item };
  });
  const activityId = activity({ type, ...at, dataList: { giftBag }, state: { exchangeArr: [2, 2] } });
}

const LISTED_ID = ActivityType.limitTimeGift * 100;
listed({ tag: ActivityTag.limitTimeActivity, name: '限时礼包' });
listed({ tag: ActivityTag.springOuting, name: '踏青礼包', activityId: LISTED_ID + ActivityTag.springOuting });
listed({ tag: ActivityTag.springFestival, name: '新春礼包', activityId: LISTED_ID + ActivityTag.springFestival });

type PickedPack = readonly [price: number, limit: number, reward: Reward[], diamonds: number];

/** The packs of an activity: for money, for nothing, or for diamonds. */
function picked(
  sum: number,
  at: { tag: ActivityTag; name: string; activityId?: number },
  packs: readonly PickedPack[],
) {
  const countPurchase = (player: Player, payId: number): void =>
    progress(player, ActivityType.limitTimeGift1, activityId, ({ buyLimit = {} }) => ({
      buyLimit: { [payId]: (buyLimit[payId] ?? 0) + 1 },
    }));
  const rows = packs.map(([price, limit_buy, reward, cost], i) => ({
    id: sum,
    order: i + 1,
    type: 1,
    payid: product({ price, rewards: reward, bought: countPurchase }),
    refresh: i === 0 ? 1 : '',
    limit_buy,
    reward,
    show_skin: '',
    pay_type: cost ? 1 : '',
    dia_cost: cost ? [diamonds(cost)] : ('' as const),
    limitTime: '',
  }));
  const activityId: number = activity(
    {
      type: ActivityType.limitTimeGift1,
      ...at,
      dataList: { sum },
      state: { buyLimit: {} },
      daily: () => ({ buyLimit: { [rows[0].payid]: 0 } }),
    },
    takes({ mode: oneOf(1), payId: int }, (player, { payId }, { buyLimit = {} }) => {
      const pack = rows.find((row) => row.payid === payId && row.pay_type) ?? refuse(SOLD_OUT);
      if ((buyLimit[payId] ?? 0) >= pack.limit_buy) refuse(SOLD_OUT);
      player.spend(pack.dia_cost || []);
      countPurchase(player, payId);
      return { rewardArr: player.gain(pack.reward) };
    }),
  );
  return rows;
}

const limited = picked(1, { tag: ActivityTag.limitTimeActivity, name: '超值礼包' }, [
  [0, 1, [gold(20_000), { id: 1002, num: 5 }], 0],
  [0, 3, [{ id: 1102, num: 1 }, gold(50_000)], 180],
  [
    0,
    2,
    [
      { id: 1022, num: 3 },
      { id: 1012, num: 20 },
    ],
    300,
  ],
  [3_000, 2, [diamonds(300), { id: 1102, num: 3 }], 0],
  [9_800, 1, [diamonds(980), { id: 1103, num: 1 }, { id: 1014, num: 2 }], 0],
]);

/** The winter festival has room for four only. */
const more: Parameters<typeof picked>[2] = [
  [0, 5, [{ id: 1012, num: 20 }, gold(50_000)], 120],
  [0, 2, [{ id: 1022, num: 5 }], 360],
  [3_000, 3, [diamonds(300), { id: 1103, num: 1 }], 0],
  [12_800, 1, [diamonds(1_280), { id: 1023, num: 1 }, { id: 1103, num: 3 }], 0],
];

const festive = (
  [
    [ActivityTag.Anniversary, '周年礼包'],
    [ActivityTag.christmas, '冬日礼包'],
    [ActivityTag.halloween, '万圣礼包'],
    [ActivityTag.nationalDay, '国庆礼包'],
    [ActivityTag.newyears, '元旦礼包'],
    [ActivityTag.qixi, '七夕礼包'],
    [ActivityTag.summerFestival, '夏日礼包'],
    [ActivityTag.antumn_mid, '中秋礼包'],
  ] as const
).flatMap(([tag, name]) =>
  picked(tag, { tag, name, activityId: ActivityType.limitTimeGift1 * 100 + tag }, [
    [0, 1, [gold(30_000), { id: 1001, num: 20 }], 0],
    [
      0,
      2,
      [
        { id: 1102, num: 1 },
        { id: 1002, num: 10 },
      ],
      200,
    ],
    [1_200, 3, [diamonds(120), gold(100_000)], 0],
    [6_800, 2, [diamonds(680), { id: 1102, num: 4 }], 0],
    ...(tag === ActivityTag.christmas ? [] : more),
  ]),
);

export default feature({
  tables: { event_limit_pack: [...limited, ...festive] },
  codes: { [SOLD_OUT]: ['该礼包已售罄', 'This pack is sold out'] },
  texts: {
    '7_activity59': ['可购{0}次', '{0} left'],
  },
});
