/*
 * Builds the four packs of an activity and the method that sells the first two. Purchases for
 * diamonds go through buy, while those for money are counted by a callback handed to product; both
 * write to the activity's buyLimitMap under the pack's order.
 */
import type { ActivityState, ActivityType } from '@/timed/activityTypes';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD, type Player } from '../../../player';
import { product } from '../../economy/pay';
import { progress } from '../activities';
import type { Reward } from '../activityTasks';

/**
 * Both activities keep a buyLimitMap in their state, which the code below relies on.
 */
type Kind = ActivityType.decipherActivity | ActivityType.farSail;

/**
 * The packs that an activity sells with what its draws take: a free one, some for diamonds, others for money. `rows`
 * are for its table, without the activity's `id`; `buy` sells what isn't sold for money.
 */
export function packsWith(type: Kind, item: number, soldOut: number) {
  // Adds one to the count for a purchase made with money, a path that bypasses buy.
  const bought = (player: Player, order: number): void =>
    progress(player, type, type * 10, ({ buyLimitMap = {} }) => ({
      buyLimitMap: { [order]: (buyLimitMap[order] ?? 0) + 1 },
    }));
  // price is spread last so that it overrides the unpaid defaults.
  const pack = (order: number, name: string, limit_buy: number, reward: readonly Reward[], price: object) => ({
    name,
    order,
    limit_buy,
    reward: [...reward],
    pay_type: 0,
    dia_cost: [] as Reward[],
    payid: 0,
    ...price,
  });
  const forDiamonds = (num: number) => ({ pay_type: 1, dia_cost: [{ id: DIAMOND, num }] });
  // The order must equal that of the pack it is given to, or the purchase counts against another
  // one.
  const forMoney = (price: number, order: number, rewards: readonly Reward[]) => ({
    payid: product({ price, rewards, bought: (player) => bought(player, order) }),
  });
  const small: readonly Reward[] = [
    { id: item, num: 12 },
    { id: GOLD, num: 50_000 },
  ];
  const big: readonly Reward[] = [
    { id: item, num: 80 },
    { id: DIAMOND, num: 300 },
  ];
  // Each row's order is its index plus one, as buy looks rows up by position. The free pack is a
  // diamond pack costing 0, which lets buy accept it; a limit_buy of 0 means no limit.
  const rows = [
    pack(1, 'packs_free', 1, [{ id: item, num: 2 }], forDiamonds(0)),
    pack(2, 'packs_diamonds', 10, [{ id: item, num: 5 }], forDiamonds(300)),
    pack(3, 'packs_small', 3, small, forMoney(600, 3, small)),
    pack(4, 'packs_big', 0, big, forMoney(3_000, 4, big)),
  ];

  return {
    rows,
    buy(player: Player, order: number, num: number, { buyLimitMap = {} }: ActivityState<Kind>) {
      const row = rows[order - 1] ?? refuse(soldOut);
      const after = (buyLimitMap[order] ?? 0) + num;
      // Packs for money keep pay_type 0 and are refused here. For the others the new total counts:
      // with a limit of 10 and 8 bought, 3 more make 11 and are refused.
      if (!row.pay_type || (row.limit_buy && after > row.limit_buy)) refuse(soldOut);
      const cost = row.dia_cost[0];
      if (cost.num) player.spend([{ id: cost.id, num: cost.num * num }]);
      const rewards = player.gain(row.reward.map((one) => ({ ...one, num: one.num * num })));
      return { state: { buyLimitMap: { [order]: after } }, rewardArr: rewards };
    },
  };
}

export default feature({
  texts: {
    packs_free: ['每期免费礼包', 'Free pack'],
    packs_diamonds: ['星钻补给', 'For diamonds'],
    packs_small: ['精选礼包', 'Fine pack'],
    packs_big: ['豪华礼包', 'Great pack'],
  },
});
