import { Invoke } from '@/core/services';
import { onPlayerSwitch } from '@/net/loginData';

/** What the server keeps of a player in a shop. */
export interface ShopInfo {
  shopId: number;
  /** How often each of the goods was bought in the present period. */
  buyMap: Record<number, number>;
}

/** The shops that sell for the game's currencies, by their ids. */
export class shopHelper {
  private static readonly shops = new Map<number, ShopInfo>();

  /** Fetches a shop's state; calls back once it is here. */
  static getshoplist(shopId: number, done: () => void): void {
    Invoke.Net.request<ShopInfo>('game.shopHandler.getList', { shopId }, ({ code, result }) => {
      if (code !== 200 || !result) return;
      shopHelper.shops.set(shopId, result);
      done();
    });
  }

  /** Goods that the server has drawn count by the id of their draw. */
  static getBuyNum(shopId: number, goodsId: number, randGoodsId: number | null): number {
    return shopHelper.shops.get(shopId)?.buyMap[randGoodsId ?? goodsId] ?? 0;
  }

  static clear(): void {
    shopHelper.shops.clear();
  }
}

onPlayerSwitch(shopHelper.clear);
