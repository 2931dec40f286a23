import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.ShopInfoChange]: [shopId: number];
  }
}

declare module '@/core/tables' {
  interface Tables {
    /** The main tabs of the shop screen, with the shops behind each. */
    comShopPaging: { id: number; name: string; group: readonly number[] };
    comShopConfig: ShopRow;
    /** Single goods that are sold anywhere. */
    shopSystem: Pick<GoodsRow, 'id' | 'goods' | 'price'>;
  }
}

export interface ShopRow {
  id: number;
  /** The table with its goods. */
  name: string;
  title: string;
  /** Whether the shop screen has it. */
  showui: number;
  /** The feature that opens it; 0 for none. */
  unlock_id: number;
  /** Up to two items that are counted at the top. */
  show_coin: readonly number[];
  /** How many free refreshes add up, and the seconds that each takes. */
  shop_freerefreshchance: number;
  shop_freerefreshdelay: number;
  /** How many more can be paid, and for what. */
  shop_refreshlimit: number;
  shop_refreshcost: readonly ItemAmount[];
}

/** The goods of shops that need not name their table: the academy's. */
const OWN_TABLES: Partial<Record<number, string>> = { 33: 'shopMilitaryCollege' };

/** What the server keeps of a player in a shop. */
export interface ShopInfo {
  shopId: number;
  /** How often each of the goods was bought in the present period. */
  buyMap: Record<number, number>;
  /** The goods that the server has drawn; without any the shop sells all of its table. */
  randomShopList?: readonly { id: number; goodsId: number }[];
  /** Since when free refreshes add up, in milliseconds. */
  shopFreeResTime?: number;
  /** How many refreshes were paid. */
  refNum?: number;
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
  sort?: number;
  /** Such as "-20%". */
  discount?: string;
}

export type PurchaseReply = RouteResponse<{ rewards?: ItemAmount[] }>;

/** The price of one of the goods, and how much of it the player has. */
export interface ShopPrice extends ItemAmount {
  curNum: number;
}

/** The shops that sell for the game's currencies, by their ids. */
@ofPlayer
export class shopHelper {
  private static readonly shops = new Map<number, ShopInfo>();
  private static readonly fetchedAt = new Map<number, number>();

  // ---- Requests

  /** Fetches a shop's state; calls back once it is here. */
  static getshoplist(shopId: number, done: () => void): void {
    fetchShop('game.shopHandler.getList', shopId, done);
  }

  /** Has the server draw new goods: for free while it can, else for the price of a refresh. */
  static resShopList(shopId: number, done: () => void): void {
    fetchShop('game.shopHandler.refresh', shopId, done);
  }

  /** `goodsId` is the id of the draw for goods that the server has drawn. */
  static buyshop(data: { shopId: number; goodsId: number; num: number }, done: (reply: PurchaseReply) => void): void {
    Invoke.Net.request<{ rewards: ItemAmount[] }>('game.shopHandler.buy', data, (reply) => {
      if (reply.code !== 200) return;
      const bought = shopHelper.shops.get(data.shopId)?.buyMap;
      if (bought) bought[data.goodsId] = (bought[data.goodsId] ?? 0) + data.num;
      done(reply);
      announce(data.shopId);
    });
  }

  /** Buys from `shopSystem`. */
  static buySysShop(data: { id: number; count: number }, done: (reply: PurchaseReply) => void): void {
    Invoke.Net.request<{ rewards: ItemAmount[] }>('game.shopHandler.buySysShop', data, (reply) => {
      if (reply.code === 200) done(reply);
    });
  }

  // ---- What a shop sells

  static getShopInfo(shopId: number): ShopInfo | undefined {
    return shopHelper.shops.get(shopId);
  }

  /** Whether the shop's state is from after the last daily reset, which begins limits anew. */
  static isOfToday(shopId: number): boolean {
    return TimeTool.isSameDayByRefresh(shopHelper.fetchedAt.get(shopId) ?? 0);
  }

  static getGoods(shopId: number): GoodsRow[] {
    const table = Invoke.Config.getRowAttr('comShopConfig', 'id', shopId, 'name') || OWN_TABLES[shopId];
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

  static getGuildLevel(): number {
    return Invoke.guildData.getGuildLevel();
  }

  /** Servers may leave out that nothing was bought. */
  static setShopInfo(info: ShopInfo): void {
    shopHelper.shops.set(info.shopId, { ...info, buyMap: info.buyMap ?? {} });
    shopHelper.fetchedAt.set(info.shopId, Invoke.userData.getServerTime());
  }
}

function fetchShop(route: string, shopId: number, done: () => void): void {
  Invoke.Net.request<ShopInfo>(route, { shopId }, ({ code, result }) => {
    if (code !== 200 || !result) return;
    shopHelper.setShopInfo(result);
    done();
    announce(shopId);
  });
}

function announce(shopId: number): void {
  Invoke.Event.emit(EventKeyEnum.ShopInfoChange, shopId);
  ReminderProxy.changeValue(Red.shopFreeRed);
  ReminderProxy.changeValue(Red.shopFreeFlushRed);
  ReminderProxy.changeValue(Red.shopOpenRed);
}

const rowOf = (shopId: number, goodsId: number): GoodsRow | undefined =>
  shopHelper.getGoods(shopId).find(({ id }) => Number(id) === goodsId);
