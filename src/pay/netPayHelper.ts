import '@/core/ConfigManager';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { type Delivery, reportDelivery } from '@/net/bridges/bridge';
import { connectorHelper } from '@/net/connectorHelper';
import { onLoginEnd } from '@/net/loginSteps';
import { isTellingMissed } from '@/net/missed';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { type OrderReply, sendOrder } from './order';
import * as offers from './rechargeOffers';
import { showVipUp } from './rechargeScreens';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** Nothing when what was paid came while the connection was lost. */
    [EventKeyEnum.recharge_succ]: [payId?: number, delivery?: Delivery & { itemList?: ItemAmount[] }];
  }
}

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
    payData: PayData;
  }
}

type PayData = Record<string, Record<string, number> | RecentPurchases>;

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
  /** The VIP level up to which the player has been congratulated. Kept on the device: paying may take the game away. */
  static get payBeforeVip(): number {
    return StorageEx.getInt(vipKey(), Number.POSITIVE_INFINITY);
  }

  /** `cb` runs once the server has taken the order; `ext` goes to the server with it. */
  static pay(payId: number, cb?: (reply: OrderReply) => void, ext: object = {}): void {
    netPayHelper.knowVip();
    sendOrder(payId, ext, cb);
  }

  /** For what an activity sells: once it is over, the goods may count nowhere, and its days can't be claimed. */
  static payIn(activityId: number | null | undefined, payId: number): void {
    if (activityId && ActivityHelper.isEnded(activityId)) TooltipText.i18nShow('8_upStarGift_15');
    else netPayHelper.pay(payId);
  }

  static knowVip(): void {
    StorageEx.set(vipKey(), Invoke.userData.getVip().vip);
  }

  /** Goods have come; some deliveries name no product. */
  static onRecharge(delivery: Delivery & { itemList?: ItemAmount[] }): void {
    if (delivery.payId) {
      reportDelivery(delivery);
      Invoke.Event.emit(EventKeyEnum.recharge_succ, delivery.payId, delivery);
    }
    const celebrate = () => {
      showVipUp(netPayHelper.payBeforeVip);
      netPayHelper.knowVip();
    };
    getItems.show({ getItemList: delivery.itemList, outlivesPages: true, cbClick: celebrate });
  }

  // ---- How often the player has bought

  static getPayData(): PayData {
    return Invoke.userData.getUserInfo().payData ?? {};
  }

  /** The purchases that count against a product's limit: of all time, or of this day, week or month. */
  static getBuyNum(payId: number): number {
    const type = typeOf(payId);
    const bought = netPayHelper.getPayData()[`${type}-0`];
    if (!bought) return 0;
    if (type === 100 || type === 101) return (bought as Record<string, number>)[payId] ?? 0;
    const { exchangeArr = [], time = 0 } = bought as RecentPurchases;
    const start = PERIODS[type]?.();
    return start === undefined || time < start ? 0 : exchangeArr.filter((id) => id === payId).length;
  }

  static isFirstBuy(payId: number): boolean {
    return netPayHelper.getBuyNum(payId) === 0;
  }

  /** Counts a purchase until the server's own count arrives. */
  static paySuccUpdateRechargeData(payId: number): void {
    const type = typeOf(payId);
    const key = `${type}-0`;
    const payData = netPayHelper.getPayData();
    const start = PERIODS[type]?.();
    if (type === 101) {
      const bought = (payData[key] ?? {}) as Record<string, number>;
      payData[key] = { ...bought, [payId]: (bought[payId] ?? 0) + 1 };
    } else if (start !== undefined) {
      const { exchangeArr = [], time = 0 } = (payData[key] ?? {}) as Partial<RecentPurchases>;
      const recent = time && time < start ? [] : exchangeArr;
      payData[key] = { exchangeArr: [...recent, payId], time: Invoke.userData.getServerTime() };
    }
  }

  // ---- What is on offer

  static readonly getRechargeGiftListByTableName = offers.getRechargeGiftListByTableName;
  static readonly getSaveShowIdMap = offers.getSaveShowIdMap;
  static readonly saveShowIdsByTableName = offers.saveShowIdsByTableName;
  static readonly firstSaveShowIdsByTableName = offers.firstSaveShowIdsByTableName;
  static readonly isSaveShowIdTable = offers.isSaveShowIdTable;
  static readonly isMainLimit = offers.isMainLimit;
  static readonly isLimitPveVir = offers.isLimitPveVir;

  /** The player has seen all that is listed now. */
  static saveShowIds(): void {
    offers.SEEN_TABLES.forEach(offers.saveShowIdsByTableName);
    ReminderProxy.changeValue(Red.rechargeNew);
  }

  static firstSaveShowIds(): void {
    offers.SEEN_TABLES.forEach(offers.firstSaveShowIdsByTableName);
  }

  // ---- Free gifts

  /** Takes an offer that costs no money. */
  static openServerFreeGift(id: number, done: (reply: RewardsReply) => void): void {
    claimAt('game.activityHandler.receiveCreateRoleGift', { id }, done);
  }

  static receiveMonthlyCardReward(cardId: number, done: (reply: RewardsReply) => void): void {
    claimAt('game.currencyHandler.receiveCardReward', { cardId }, (reply) => {
      ReminderProxy.changeValue(cardId === 1 ? Red.receiveMonthlyCard1 : Red.receiveMonthlyCard2);
      done(reply);
    });
  }
}

export type RewardsReply = RouteResponse<{ rewards?: ItemAmount[]; rewardData?: ItemAmount[] }>;

function claimAt(route: string, data: object, done: (reply: RewardsReply) => void): void {
  Invoke.Net.request<{ rewards?: ItemAmount[] }>(route, data, (reply) => {
    if (reply.code === 200) done(reply);
  });
}

const vipKey = (): string => `user_${Invoke.userData.getUserInfo().userId}_payBeforeVip`;
const typeOf = (payId: number): number => Invoke.Config.getRowAttr('pay', 'id', payId, 'type') ?? 0;

connectorHelper.on('on_recharge', netPayHelper.onRecharge);
// What was paid while the connection was lost: what offers it would sell it once more.
Invoke.Event.on(EventKeyEnum.change_userData, ({ payCount }) => {
  if (payCount && isTellingMissed()) Invoke.Event.emit(EventKeyEnum.recharge_succ);
});
onLoginEnd(netPayHelper.firstSaveShowIds);
// What has risen while the player was away, such as during a payment, is still to be celebrated.
onLoginEnd(() => {
  if (!StorageEx.contains(vipKey())) netPayHelper.knowVip();
});
