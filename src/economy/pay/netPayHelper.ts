import '@/core/ConfigManager';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { type Delivery, reportDelivery } from '@/net/bridges/bridge';
import { connectorHelper } from '@/net/connectorHelper';
import { getItems } from '@/player/bag/getItems';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { type OrderReply, sendOrder } from './order';
import { showVipUp } from './rechargeScreens';

declare module '@/net/bridges/role' {
  interface PayRow {
    /** How purchases are counted; see `netPayHelper.getBuyNum`. */
    type: number;
    /** In cents. */
    price: number;
    vipExp: { id: number; num: number }[];
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The purchases, by "<type of the product>-0". */
    payData: Record<string, Record<string, number> | RecentPurchases>;
  }
}

/** Purchases of which a new day, week or month forgets all. */
interface RecentPurchases {
  /** A product's id stands here once for each purchase. */
  exchangeArr: number[];
  /** Of the last one. */
  time: number;
}

const PERIODS: Record<number, () => number> = {
  102: TimeTool.getLastDayServerRefreshTime,
  103: TimeTool.getLastWeekServerRefreshTime,
  104: TimeTool.getLastMonthServerRefreshTime,
};

/**
 * What the player buys for money. Only the server knows when something has been paid: it then delivers the goods, and
 * `recharge_succ` tells the screens.
 *
 *     netPayHelper.pay(payId);
 */
export class netPayHelper {
  /** The VIP level when the player last began to buy something. */
  static payBeforeVip = 0;

  /** `cb` runs once the server has taken the order; `ext` goes to the server with it. */
  static pay(payId: number, cb?: (reply: OrderReply) => void, ext: object = {}): void {
    netPayHelper.payBeforeVip = Invoke.userData.getVip().vip;
    sendOrder(payId, ext, cb);
  }

  /** Goods have come; some deliveries name no product. */
  static onRecharge(delivery: Delivery & { itemList?: ItemAmount[] }): void {
    if (delivery.payId) {
      reportDelivery(delivery);
      Invoke.Event.emit(EventKeyEnum.recharge_succ, delivery.payId, delivery);
    }
    getItems.show({ getItemList: delivery.itemList, cbClick: () => showVipUp(netPayHelper.payBeforeVip) });
  }

  /** The purchases that count against a product's limit: of all time, or of this day, week or month. */
  static getBuyNum(payId: number): number {
    const type = Invoke.Config.getRowAttr('pay', 'id', payId, 'type') ?? 0;
    const bought = Invoke.userData.getUserInfo().payData?.[`${type}-0`];
    if (!bought) return 0;
    if (type === 100 || type === 101) return (bought as Record<string, number>)[payId] ?? 0;
    const { exchangeArr = [], time = 0 } = bought as RecentPurchases;
    const start = PERIODS[type]?.();
    return start === undefined || time < start ? 0 : exchangeArr.filter((id) => id === payId).length;
  }
}

connectorHelper.on('on_recharge', netPayHelper.onRecharge);
