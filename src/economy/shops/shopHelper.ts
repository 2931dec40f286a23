import { Invoke } from '@/core/services';
import { onPlayerSwitch } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import type { ItemAmount } from '@/player/bag/ItemAmount';

declare module '@/core/tables' {
  interface Tables {
    /** The shops; `name` is that of the table with the goods. */
    comShopConfig: { id: number; name: string };
  }
}

/** What the server keeps of a player in a shop. */
export interface ShopInfo {
  shopId: number;
  /** How often each of the goods was bought in the present period. */
  buyMap: Record<number, number>;
  /** The goods that the server has drawn; without any the shop sells all of its table. */
  randomShopList?: readonly { id: number; goodsId: number }[];
}

/** What the goods tables of all shops have in common. */
export interface GoodsRow {
  id: number;
  /** What is sold, and what one of it costs: the first entries count. */
  goods: readonly ItemAmount[];
  price: readonly ItemAmount[];
  /** 0 for goods without a limit. */
  limit_type: number;
  limit_num: number;
}

/** The price of one of the goods, and how much of it the player has. */
export interface ShopPrice extends ItemAmount {
  curNum: number;
}

/** The shops that sell for the game's currencies, by their ids. */
export class shopHelper {
  private static readonly shops = new Map<number, ShopInfo>();

  // ---- Requests

  /** Fetches a shop's state; calls back once it is here. */
  static getshoplist(shopId: number, done: () => void): void {
    Invoke.Net.request<ShopInfo>('game.shopHandler.getList', { shopId }, ({ code, result }) => {
      if (code !== 200 || !result) return;
      shopHelper.shops.set(shopId, result);
      done();
    });
  }

  /** `goodsId` is the id of the draw for goods that the server has drawn. */
  static buyshop(
    data: { shopId: number; goodsId: number; num: number },
    done: (reply: RouteResponse<{ rewards: ItemAmount[] }>) => void,
  ): void {
    Invoke.Net.request<{ rewards: ItemAmount[] }>('game.shopHandler.buy', data, (reply) => {
      if (reply.code !== 200) return;
      const bought = shopHelper.shops.get(data.shopId)?.buyMap;
      if (bought) bought[data.goodsId] = (bought[data.goodsId] ?? 0) + data.num;
      done(reply);
    });
  }

  // ---- What a shop sells

  static getShopInfo(shopId: number): ShopInfo | undefined {
    return shopHelper.shops.get(shopId);
  }

  static getGoods(shopId: number): GoodsRow[] {
    const table = Invoke.Config.getRowAttr('comShopConfig', 'id', shopId, 'name');
    return table ? (Invoke.Config.getRowInfos(table) as unknown[] as GoodsRow[]) : [];
  }

  static isBuyLimit(shopId: number, goodsId: number): boolean {
    return Boolean(rowOf(shopId, goodsId)?.limit_type);
  }

  /** Goods that the server has drawn count by the id of their draw. */
  static getBuyNum(shopId: number, goodsId: number, randGoodsId: number | null): number {
    return shopHelper.shops.get(shopId)?.buyMap[randGoodsId ?? goodsId] ?? 0;
  }

  /** How many can still be bought. */
  static getLevelBuyLimit(shopId: number, goodsId: number, randGoodsId: number | null): number {
    return (rowOf(shopId, goodsId)?.limit_num ?? 0) - shopHelper.getBuyNum(shopId, goodsId, randGoodsId);
  }

  static getPriceInfo(shopId: number, goodsId: number): ShopPrice | null {
    const price = rowOf(shopId, goodsId)?.price[0];
    return price ? { ...price, curNum: Invoke.Bag.getPropertyCount(price.id) } : null;
  }

  static clear(): void {
    shopHelper.shops.clear();
  }
}

const rowOf = (shopId: number, goodsId: number): GoodsRow | undefined =>
  shopHelper.getGoods(shopId).find(({ id }) => Number(id) === goodsId);

onPlayerSwitch(shopHelper.clear);
