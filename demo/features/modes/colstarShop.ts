import { count, int, takes } from '../../args';
import {
  ATTACK_TOKEN,
  changeOwnWar,
  FIND_SHOP,
  FINDS,
  findReward,
  MOVE_TOKEN,
  NOT_ALLOWED,
  warOf,
} from '../../colstar';
import { feature, refuse } from '../../feature';
import { EMPTIED } from '../../merge';
import { DIAMOND, GOLD } from '../../player';
import { WAR_TICKET } from './colstarTurntable';

/*
 * The shop that turns up on a point of the star map, as long as it stands there.
 */

const SOLD_OUT = 29_115;

type Good = readonly [item: number, num: number, money: number, price: number, perDay: number, discount?: string];

const GOODS: readonly Good[] = [
  [WAR_TICKET, 1, DIAMOND, 0, 1],
  [WAR_TICKET, 1, DIAMOND, 30, 5, '-40%'],
  [ATTACK_TOKEN, 1, DIAMOND, 15, 3, '-25%'],
  [MOVE_TOKEN, 2, DIAMOND, 12, 4, '-40%'],
  [1102, 1, DIAMOND, 182, 2, '-35%'],
  [1021, 5, GOLD, 60_000, 3],
  [1022, 1, GOLD, 120_000, 1],
  [1002, 10, GOLD, 20_000, 0],
];

const rows = GOODS.map(([item, num, money, price, perDay, discount = ''], i) => ({
  id: i + 1,
  goods: [{ id: item, num }],
  // The first row also says which money the shop takes.
  price: [{ id: money, num: price }, ...(i === 0 ? [{ id: GOLD, num: 0 }] : [])],
  goods_limittype: perDay ? 1 : 0,
  goods_limitnum: perDay || 1,
  discount,
}));

export default feature({
  newDay: (player) => changeOwnWar(player, { randomShopBuyCountMap: EMPTIED }),

  routes: {
    'game.colstarHandler.buyRandomShop': takes({ id: int, num: count }, (player, { id, num }) => {
      const points = Object.values(warOf(player).strongPointMap ?? {});
      if (!points.some(({ randomRewardId }) => randomRewardId === FIND_SHOP)) refuse(NOT_ALLOWED);
      const { goods, price, goods_limittype, goods_limitnum } =
        rows.find((row) => row.id === id) ?? refuse(NOT_ALLOWED);
      const bought = player.data.userData.userColstarData.randomShopBuyCountMap?.[id] ?? 0;
      if (goods_limittype && bought + num > goods_limitnum) refuse(SOLD_OUT);
      const times = (item: { id: number; num: number }) => ({ ...item, num: item.num * num });
      player.spend(price.slice(0, 1).map(times));
      changeOwnWar(player, { randomShopBuyCountMap: { [id]: bought + num } });
      return { rewardArr: player.gain(goods.map(times)) };
    }),
  },

  tables: {
    shopRondom: rows,
    colstarRandomreward: [
      ...[FIND_SHOP, ...FINDS].map((id) => ({ id, type: id === FIND_SHOP ? 1 : 2, reward: findReward(id) })),
    ],
  },

  texts: { colstar_shop: ['随机商店', 'Roaming shop'] },

  codes: { [SOLD_OUT]: ['今日已售罄', 'Sold out for today'] },
});
