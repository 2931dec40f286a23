import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { RechargeTab, rechargePanel } from '@/economy/recharge/rechargeTabs';
import { priceOf } from '@/pay/priceOf';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';

declare module '@/core/tables' {
  interface Tables {
    rechargeWeeklyHero: WeeklyPackRow;
    rechargeWeeklyGrow: WeeklyPackRow;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** How often each product was bought this week. */
    weeklyGiftData: { heroCountMap?: Record<string, number>; growCountMap?: Record<string, number> };
  }
}

export interface WeeklyPackRow {
  id: number;
  pay: number;
  /** The text key of its title. */
  info: string;
  drop: ItemAmount[];
  limit_buy: number;
}

/** Packs for units, and for the player's growth. */
export type WeeklyType = 1 | 2;

/** The packs that can be bought some times in a week. */
export class weeklyHeroHelper {
  static registerReminder(): void {
    ReminderProxy.registerCommand(Red.weeklyHero, (type?: WeeklyType) =>
      type ? weeklyHeroHelper.getRed(type) : weeklyHeroHelper.getRed(1) || weeklyHeroHelper.getRed(2),
    );
  }

  /** Whether there is something for free. */
  static getRed(type: WeeklyType): number {
    const isFree = (pack: WeeklyPackRow) => priceOf(pack.pay) === 0 && weeklyHeroHelper.getLeft(pack, type) > 0;
    return Number(weeklyHeroHelper.getConfigByType(type).some(isFree));
  }

  static getConfigByType(type: WeeklyType): WeeklyPackRow[] {
    return Invoke.Config.getRowInfos(type === 1 ? 'rechargeWeeklyHero' : 'rechargeWeeklyGrow');
  }

  static getLeft({ pay, limit_buy }: WeeklyPackRow, type: WeeklyType): number {
    const { heroCountMap, growCountMap } = Invoke.userData.getUserInfo().weeklyGiftData ?? {};
    return Math.max(0, limit_buy - ((type === 1 ? heroCountMap : growCountMap)?.[pay] ?? 0));
  }
}

const FOLDER = 'mainScene/prefabs/rechargePrefab/weeklyHero/';
rechargePanel(RechargeTab.weeklyHeroes, `${FOLDER}weeklyHeroPrefab`);
rechargePanel(RechargeTab.weeklyGrowth, `${FOLDER}weeklyGrowPrefab`);
weeklyHeroHelper.registerReminder();
recountWith('weeklyGiftData', Red.weeklyHero);
