import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';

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

/** What the player has bought for money. */
export class netPayHelper {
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
