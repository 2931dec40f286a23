import type { ItemAmount } from '@/bag/ItemAmount';
import { StorageName } from '@/core/Constants';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { getOpenServerDay } from '@/net/openServer';
import { offerOf } from '@/pay/GiftBuy';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, type ActivityInfo, ActivityType as Type } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';

declare module '@/core/tables' {
  interface Tables {
    event_limit_pack: PackRow;
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [Type.limitTimeGift]: {
      data: { giftBag: GiftPack[] };
      /** The packs that were bought, once for each purchase. */
      state: { exchangeArr: number[] };
    };
    /** How often each product was bought. */
    [Type.limitTimeGift1]: { state: { buyLimit: Record<string, number> } };
  }
}

interface PackRow {
  id: number;
  order: number;
  /** Which look the list has. */
  type: number;
  payid: number;
  refresh: number | '';
  limit_buy: number;
  reward: ItemAmount[];
  show_skin: number | '';
  /** Set for packs that cost an item instead of money. */
  pay_type: number | '';
  dia_cost: ItemAmount[] | '';
  /** The day of the server from which the pack is new. */
  limitTime: number | '';
}

/** A pack that is sold while an activity lasts. */
export interface GiftPack {
  id: number;
  payId: number;
  purchaseLimit: number;
  item: ItemAmount[];
  /** Set for those that are sold anew every day. */
  refresh?: number | '';
  show_skin?: number | '';
  order?: number;
  type?: number;
  pay_type?: number | '';
  dia_cost?: ItemAmount[];
  limitTime?: number | '';
}

/** The packs that the server lists itself, and those that an activity picks from a table. */
export class limitTimeGiftHelper {
  static getPacks(activityId: number): GiftPack[] {
    const { type, dataList } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    if (type !== Type.limitTimeGift1) return (dataList as ActivityInfo<Type.limitTimeGift>['dataList'])?.giftBag ?? [];
    return activityRows(activityId, 'event_limit_pack').map(({ payid, limit_buy, reward, dia_cost, ...row }) => ({
      ...row,
      id: row.order,
      payId: payid,
      purchaseLimit: limit_buy,
      item: reward,
      dia_cost: dia_cost || undefined,
    }));
  }

  /** How often it can still be bought; a limit of 0 lets it be bought once. */
  static getLeft(activityId: number, pack: GiftPack): number {
    return Math.max(0, Math.max(1, pack.purchaseLimit) - limitTimeGiftHelper.getBought(activityId, pack));
  }

  static getBought(activityId: number, { id, payId }: GiftPack): number {
    if (ActivityHelper.getActivityInfoById(activityId)?.type === Type.limitTimeGift1) {
      return ActivityHelper.getActivityData(Type.limitTimeGift1, activityId)?.buyLimit?.[payId] ?? 0;
    }
    const { exchangeArr = [] } = ActivityHelper.getActivityData(Type.limitTimeGift, activityId) ?? {};
    return exchangeArr.filter((bought) => bought === id).length;
  }

  static isFree({ payId, pay_type, dia_cost }: GiftPack): boolean {
    return pay_type ? !dia_cost?.[0]?.num : offerOf(payId).price === 0;
  }

  /** Calls for what is free or new, and once a day as long as anything is left. */
  static limitTimeGiftRed(activityId: number): number {
    const activity = ActivityHelper.getActivityInfoById(activityId);
    if (!activity || ActivityHelper.isEnded(activityId)) return 0;
    const isWanted = activity.type === Type.limitTimeGift1 ? picksWanted(activityId) : listWanted(activityId);
    return Number(isWanted ?? ActivityHelper.isTodayNotOpen(activityId));
  }

  /** The player has looked at the packs. */
  static markSeen(activityId: number): void {
    for (const pack of limitTimeGiftHelper.getPacks(activityId)) {
      if (isNew(activityId, pack)) StorageEx.set(seenKey(activityId, pack), '1');
    }
  }
}

/** Nothing if that depends on whether the player was here today. */
type Wanted = boolean | undefined;

function picksWanted(activityId: number): Wanted {
  const { getPacks, getLeft, isFree } = limitTimeGiftHelper;
  const packs = getPacks(activityId);
  const left = packs.filter((pack) => getLeft(activityId, pack) > 0);
  if (packs.some((pack) => isNew(activityId, pack)) || left.some(isFree)) return true;
  return left.length === 0 ? false : undefined;
}

/** Here a free pack calls only once, and the list is done after as many purchases as it has packs. */
function listWanted(activityId: number): Wanted {
  const packs = limitTimeGiftHelper.getPacks(activityId);
  const { exchangeArr = [] } = ActivityHelper.getActivityData(Type.limitTimeGift, activityId) ?? {};
  if (packs.some((pack) => limitTimeGiftHelper.isFree(pack) && !exchangeArr.includes(pack.id))) return true;
  return packs.length > 0 && exchangeArr.length >= packs.length ? false : undefined;
}

const seenKey = (activityId: number, { payId }: GiftPack): string =>
  `${StorageName.NEW_DAY_GIFT}${activityId}${payId}${Invoke.userData.getUserInfo().userId}`;

function isNew(activityId: number, pack: GiftPack): boolean {
  const { limitTime } = pack;
  if (!limitTime || getOpenServerDay(Invoke.userData.getGameId()) < limitTime) return false;
  return !StorageEx.getString(seenKey(activityId, pack)) && limitTimeGiftHelper.getBought(activityId, pack) === 0;
}

const at = (path: string): string => `mainScene/prefabs/ActivityPrefab/${path}`;

activityPanel(Type.limitTimeGift, at('limitTimeGift/limitTimeGift'));
activityPanel(Type.limitTimeGift, at('limitTimeGift/limitTimeGift1'), { styleType: 1 });
activityPanel(Type.limitTimeGift1, at('limitTimeGiftConfig/limitTimeGiftConfig'));
countActivity(Red.ActivityLimitTimeGift, limitTimeGiftHelper.limitTimeGiftRed, Type.limitTimeGift, Type.limitTimeGift1);
