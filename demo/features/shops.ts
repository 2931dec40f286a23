import { type Cell, feature, type Row, refuse } from '../feature';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../player';
import { REFORM_CELL, REFORM_CHIP } from './reform';

/*
 * The shops that sell for the game's currencies. Each has its goods in a table of its own.
 */

const SOLD_OUT = 18120;

interface Goods {
  id: number;
  goods: ItemAmount;
  price: ItemAmount;
  /** How many can be bought; 0 for as many as the player likes. */
  limit?: number;
  /** The guild level that it takes. */
  level?: number;
}

const SHOPS: Record<number, { table: string; goods: Goods[] }> = {
  8: {
    table: 'shopScience',
    goods: [
      { id: 1, goods: { id: 2019, num: 1 }, price: { id: DIAMOND, num: 30 } },
      { id: 2, goods: { id: 2018, num: 1 }, price: { id: GOLD, num: 2_000 }, limit: 500 },
    ],
  },
  13: {
    table: 'shopGuild',
    goods: [
      { id: 1, goods: { id: REFORM_CELL, num: 1 }, price: { id: DIAMOND, num: 5 }, limit: 200, level: 2 },
      { id: 2, goods: { id: REFORM_CHIP, num: 1 }, price: { id: DIAMOND, num: 40 }, limit: 20, level: 6 },
    ],
  },
};

const bought = new WeakMap<Player, Record<number, Record<number, number>>>();

function purchasesOf(player: Player, shopId: number): Record<number, number> {
  const all = bought.get(player) ?? {};
  bought.set(player, all);
  all[shopId] ??= {};
  return all[shopId];
}

export default feature({
  routes: {
    'game.shopHandler.getList': (player, { shopId }: { shopId: number }) => ({
      shopId,
      buyMap: purchasesOf(player, shopId),
      randomShopList: [],
    }),

    'game.shopHandler.buy'(player, { shopId, goodsId, num }: { shopId: number; goodsId: number; num: number }) {
      const article = SHOPS[shopId]?.goods.find(({ id }) => id === goodsId) ?? refuse(SOLD_OUT);
      const before = purchasesOf(player, shopId);
      const after = (before[goodsId] ?? 0) + num;
      if (num < 1 || (article.limit && after > article.limit)) refuse(SOLD_OUT);
      player.spend([{ id: article.price.id, num: article.price.num * num }]);
      before[goodsId] = after;
      return { rewards: player.gain([{ id: article.goods.id, num: article.goods.num * num }]) };
    },
  },

  tables: {
    comShopConfig: Object.entries(SHOPS).map(([id, { table }]) => ({ id: Number(id), name: table })),
    ...Object.fromEntries(
      Object.values(SHOPS).map(({ table, goods }) => [
        table,
        goods.map(
          ({ id, goods, price, limit = 0, level }): Row => ({
            id,
            goods: [{ ...goods }] as Cell,
            price: [{ ...price }] as Cell,
            limit_type: limit ? 1 : 0,
            limit_num: limit,
            ...(level && { level: [level] }),
          }),
        ),
      ]),
    ),
  },

  texts: {
    '3_shop5': ['需要公会达到 {0} 级', 'Needs a guild of level {0}'],
    '3_buySysShop2': ['已售罄', 'Sold out'],
    '3_buySysShop3': ['{0}不足，需要{1}', 'Not enough {0}: this takes {1}'],
  },

  codes: { [SOLD_OUT]: ['商品已售罄', 'This is sold out'] },
});
