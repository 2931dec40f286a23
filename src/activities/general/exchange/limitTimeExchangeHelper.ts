import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity, recountWithItem } from '@/timed/activityDots';
import { activityReds } from '@/timed/activityReds';
import { activityRows } from '@/timed/activityRows';

declare module '@/core/tables' {
  interface Tables {
    /** `desc` is the key of the explanation. */
    event_timed_exchange: { id: number; desc: string; switch_time: string };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.exchangeActivity]: {
      /** `itemId` is what the goods cost, `uiTime` the end that players are told. */
      data: { itemId: number; exchange: ExchangeGood[]; uiTime?: readonly number[] };
      /** How often each good was taken. */
      state: { exchangeMap: Record<string, number> };
    };
  }
}

/** A good that can be had for an item, some times per player. */
export interface ExchangeGood {
  id: number;
  /** What one exchange gives, and what it costs; nothing for free goods. */
  item: ItemAmount[];
  costItem: ItemAmount[];
  maxExchange: number;
  /** The feature that has to be open. */
  system_unlock?: number;
  /** For the dialog. */
  itemId?: number;
  uiTime?: readonly number[];
}

/** Goods from this price on call the player once a day. */
const DEAR = 2500;
/** Only this look explains itself by the table. */
const EXPLAINED = 1;

export const priceOf = ({ costItem }: ExchangeGood): number => costItem[0]?.num ?? 0;

/** The activities in which an item is exchanged for goods. */
export class limitTimeExchangeHelper {
  static getConfig(activityId: number): { desc: string; switch_time: string } {
    const isExplained = ActivityHelper.getActivityInfoById(activityId)?.styleType === EXPLAINED;
    const rows = isExplained ? activityRows(activityId, 'event_timed_exchange') : [];
    return rows.findLast(({ desc }) => desc) ?? { desc: '', switch_time: '' };
  }

  static getGoods(activityId: number): ExchangeGood[] {
    const { dataList } = ActivityHelper.getActivityInfoById<ActivityType.exchangeActivity>(activityId) ?? {};
    return (dataList?.exchange ?? []).filter(
      ({ system_unlock }) => !system_unlock || UnlockManager.getInstance().isUnlockByCfgId(system_unlock),
    );
  }

  static getTaken(activityId: number, { id }: ExchangeGood): number {
    return ActivityHelper.getActivityData(ActivityType.exchangeActivity, activityId)?.exchangeMap?.[id] ?? 0;
  }

  /** Calls for free goods, and once a day for dear ones that the player can more than pay. */
  static limitTimeExchangeRed(activityId: number): number {
    const { startTime } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    const isBegun = !startTime || Invoke.userData.getActivityTime(startTime) < Invoke.userData.getServerTime();
    if (!isBegun || ActivityHelper.isEnded(activityId)) return 0;
    const goods = limitTimeExchangeHelper
      .getGoods(activityId)
      .filter((good) => limitTimeExchangeHelper.getTaken(activityId, good) < good.maxExchange);
    if (goods.some((good) => priceOf(good) === 0)) return 1;
    return Number(ActivityHelper.isTodayNotOpen(activityId) && goods.some(isTempting));
  }
}

const isTempting = (good: ExchangeGood): boolean =>
  priceOf(good) >= DEAR && Invoke.Bag.getPropertyCount(good.costItem[0].id) > priceOf(good);

activityPanel(ActivityType.exchangeActivity, 'mainScene/prefabs/ActivityPrefab/limitTimeExchange/limitTimeExchange');
countActivity(Red.ActivityExchangeGift, limitTimeExchangeHelper.limitTimeExchangeRed, ActivityType.exchangeActivity);
recountWithItem(Red.ActivityExchangeGift, () =>
  ActivityHelper.getActivitysInfoByType(ActivityType.exchangeActivity).map(({ dataList }) => dataList.itemId),
);
activityReds[ActivityType.allExchangeActivity] = Red.AllActivityExchangeGift;
/** For the screen that gathers them. */
ReminderProxy.registerCommand(Red.AllActivityExchangeGift, () =>
  ActivityHelper.getActivitysInfoByType(ActivityType.exchangeActivity, ActivityTag.limitTimeActivity).some(
    ({ activityId }) => limitTimeExchangeHelper.limitTimeExchangeRed(activityId),
  ),
);
