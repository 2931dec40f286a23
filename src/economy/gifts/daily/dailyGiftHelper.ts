import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { RechargeTab, rechargePanel } from '@/economy/recharge/rechargeTabs';
import { ask } from '@/net/ask';
import { priceOf } from '@/pay/priceOf';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { ActivityType } from '@/timed/activityTypes';

declare module '@/core/tables' {
  interface Tables {
    activityEverydaygift: DailyDeal;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The deals that were taken today, and those of them that were paid for. */
    dailyDealData: { exchangeArr?: readonly number[]; activationList?: readonly number[] };
  }
}

export enum DealType {
  free = 1,
  paid,
  /** All paid deals at once. */
  bundle,
}

export interface DailyDeal {
  id: number;
  drop: number;
  pay: number;
  type: DealType;
}

const FREE_DEAL = 1;
const PAID_DEALS = [2, 3, 4];

/** The packs that are on offer anew every day. */
export class dailyGiftHelper {
  static receiveDailyDeal(id: number, done: (rewards?: ItemAmount[]) => void): void {
    ask<{ rewards?: ItemAmount[] }>('game.userHandler.receiveDailyDeal', { id }, (result) => {
      done(result?.rewards);
      ReminderProxy.changeValue(Red.dailyDealRed);
    });
  }

  static dailyDealRed(): number {
    return Number(!dailyGiftHelper.isTaken(FREE_DEAL));
  }

  static isTaken(id: number): boolean {
    return Boolean(Invoke.userData.getUserInfo().dailyDealData?.exchangeArr?.includes(id));
  }

  /** Those that are sold one by one. */
  static getDeals(): DailyDeal[] {
    return Invoke.Config.getRowInfos('activityEverydaygift').filter(({ type }) => type !== DealType.bundle);
  }

  /** Only for players who haven't bought any of its packs today. */
  static isBundleOffered(): boolean {
    const bought = Invoke.userData.getUserInfo().dailyDealData?.activationList ?? [];
    return !PAID_DEALS.some((id) => bought.includes(id));
  }

  /** The bundle's product, its price and that of its packs, in cents. */
  static getBundle(): { pay: number; price: number; sum: number } {
    const deals = Invoke.Config.getRowInfos('activityEverydaygift');
    const pay = deals.find(({ type }) => type === DealType.bundle)?.pay ?? 0;
    const paid = deals.filter(({ type }) => type === DealType.paid);
    return { pay, price: priceOf(pay), sum: paid.reduce((sum, deal) => sum + priceOf(deal.pay), 0) };
  }
}

const PANEL = 'mainScene/prefabs/ActivityPrefab/dailyGift/dailyGiftPrefab';
rechargePanel(RechargeTab.dailyDeals, PANEL);
activityPanel(ActivityType.dailyGift, PANEL);
countActivity(Red.dailyDealRed, dailyGiftHelper.dailyDealRed, ActivityType.dailyGift);
