import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { count, int, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD } from '../../player';
import { activity } from './activities';
import type { Reward } from './activityTasks';
import { FESTIVAL_COIN } from './festival/coins';

/*
 * Goods that are exchanged for an item: for keys, and in a second activity for merit.
 */

const USED_UP = 20005;

type Good = readonly [item: Reward, price: number, limit: number];

interface Place {
  activityId: number;
  name: string;
  tag?: ActivityTag;
  styleType?: number;
}

function exchange(place: Place, itemId: number, goods: readonly Good[]): void {
  const list = goods.map(([item, num, maxExchange], i) => ({
    id: i + 1,
    item: [item],
    costItem: [{ id: itemId, num }],
    maxExchange,
  }));
  activity(
    {
      type: ActivityType.exchangeActivity,
      tag: ActivityTag.limitTimeActivity,
      ...place,
      dataList: { itemId, exchange: list },
      state: { exchangeMap: { 3: 2 } },
    },
    takes({ orderId: int, num: count }, (player, { orderId, num }, { exchangeMap = {} }) => {
      const good = list[orderId - 1];
      const taken = exchangeMap[orderId] ?? 0;
      if (!good || taken + num > good.maxExchange) return refuse(USED_UP);
      player.spend([{ id: itemId, num: good.costItem[0].num * num }]);
      return {
        state: { exchangeMap: { [orderId]: taken + num } },
        rewards: player.gain(good.item.map((item) => ({ id: item.id, num: item.num * num }))),
      };
    }),
  );
}

exchange({ activityId: 5030, name: '密钥兑换' }, 1105, [
  [{ id: GOLD, num: 20_000 }, 0, 1],
  [{ id: 1102, num: 1 }, 2, 5],
  [{ id: 1103, num: 1 }, 3, 2],
  [{ id: 1022, num: 5 }, 3, 10],
  [{ id: 23401, num: 1 }, 10, 1],
  [{ id: DIAMOND, num: 50 }, 1, 20],
]);
exchange({ activityId: 5031, name: '功勋兑换' }, 5, [
  [{ id: 1013, num: 2 }, 400, 10],
  [{ id: 1023, num: 1 }, 3_000, 2],
  [{ id: 1014, num: 1 }, 1_500, 2],
  [{ id: 1003, num: 10 }, 300, 20],
]);

/** Gathers them on one screen. */
activity({ type: ActivityType.allExchangeActivity, tag: ActivityTag.mainEntrance, name: '兑换中心' });

for (const [tag, name] of [
  [ActivityTag.christmas, '冬日兑换'],
  [ActivityTag.newyears, '元旦兑换'],
  [ActivityTag.springFestival, '新春兑换'],
  [ActivityTag.springOuting, '踏青兑换'],
  [ActivityTag.summerFestival, '夏日兑换'],
] as const) {
  const activityId = ActivityType.exchangeActivity * 100 + tag;
  const styleType = tag === ActivityTag.summerFestival ? 1 : undefined;
  exchange({ activityId, name, tag, styleType }, FESTIVAL_COIN, [
    [{ id: 1103, num: 1 }, 12, 2],
    [{ id: 1102, num: 1 }, 6, 5],
    [{ id: 1022, num: 2 }, 3, 10],
    [{ id: 1012, num: 5 }, 1, 20],
    [{ id: GOLD, num: 50_000 }, 1, 50],
    [{ id: 1023, num: 1 }, 15, 2],
    [{ id: 1014, num: 2 }, 8, 5],
    [{ id: 1002, num: 10 }, 1, 50],
  ]);
}

const SWEETS = ActivityType.exchangeActivity * 100 + ActivityTag.summerFestival + 50;
exchange({ activityId: SWEETS, name: '夏日甜品铺', tag: ActivityTag.summerFestival, styleType: 2 }, FESTIVAL_COIN, [
  [{ id: 1061, num: 1 }, 12, 3],
  [{ id: 1013, num: 2 }, 4, 10],
  [{ id: 1033, num: 2 }, 3, 10],
  [{ id: 1003, num: 5 }, 1, 30],
  [{ id: 4, num: 6_000 }, 1, 50],
  [{ id: 1101, num: 1 }, 1, 20],
]);

export default feature({
  codes: { [USED_UP]: ['兑换次数已用完', 'You cannot have more of this'] },
  texts: {
    exchange_event_desc_1: ['活动期间可用{0}兑换以下物品', 'Exchange {0} for these goods while the event lasts'],
    '1_activity_100007': ['剩余{0}次', '{0} left'],
    '1_activity_100011': ['兑换次数已用完', 'You cannot have more of this'],
    '7_activity107': ['不限次数', 'No limit'],
    '7_activity116': ['{0}积分', '{0} points'],
    '7_activity117': ['剩余{0}次', '{0} left'],
    '7_activity120': ['积分不足', 'Not enough points'],
  },
});
