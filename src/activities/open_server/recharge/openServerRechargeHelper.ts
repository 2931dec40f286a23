import { sortBy } from 'es-toolkit';
import { sevenActivityHelper } from '@/activities/general/sevenActivity/sevenActivityHelper';
import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import { stepClaim } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    eventOpenDailyCharge: {
      id: number;
      /** Its key among the player's purchases. */
      indi_id: number;
      /** 2 for what is given to those who have bought often enough. */
      type: number;
      /** From when on it is sold; for the free one, after how many purchases it can be claimed. */
      day: number;
      /** The first is its product. */
      pay: readonly number[] | '';
      reward: ItemAmount[];
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.openServerRecharge]: {
      /** How often the player has bought, and which packs are taken. */
      state: { payCount: number; dayRecord: number[] };
    };
  }
}

/** In their order in the list. */
export enum PackSort {
  onSale = 1,
  ahead,
  bought,
}

export interface OpenServerRechargeEntry {
  indi_id: number;
  day: number;
  /** The product. */
  pay: number;
  reward: readonly ItemAmount[];
  sort: PackSort;
}

const FREE = 2;

const stateOf = (activityId: number) =>
  ActivityHelper.getActivityData(ActivityType.openServerRecharge, activityId) ?? {};

/** A new server sells a pack on each day, and gives one to those who buy some of them. */
export class openServerRechargeHelper {
  static getPacks(activityId: number): OpenServerRechargeEntry[] {
    const activity = ActivityHelper.getActivityInfoById(activityId);
    const today = activity ? sevenActivityHelper.getOpenDays(activity) : 0;
    const { dayRecord = [] } = stateOf(activityId);
    const packs = activityRows(activityId, 'eventOpenDailyCharge')
      .filter(({ type }) => type !== FREE)
      .map(({ indi_id, day, pay, reward }) => {
        const isBought = dayRecord.includes(indi_id);
        const sort = isBought ? PackSort.bought : day > today ? PackSort.ahead : PackSort.onSale;
        return { indi_id, day, pay: pay ? (pay[0] ?? 0) : 0, reward, sort };
      });
    return sortBy(packs, ['sort', 'day']);
  }

  /** What purchases bring on top. */
  static getFree(activityId: number) {
    const row = activityRows(activityId, 'eventOpenDailyCharge').findLast(({ type }) => type === FREE);
    if (!row) return null;
    const { payCount = 0, dayRecord } = stateOf(activityId);
    return { reward: row.reward, need: row.day, payCount, ...stepClaim(payCount >= row.day, dayRecord, row.indi_id) };
  }

  /** Also calls for the first look of the day. */
  static getOpenServerRechargeRed(activityId: number): number {
    if (ActivityHelper.isEnded(activityId)) return 0;
    const isGiven = openServerRechargeHelper.getFree(activityId)?.isAchieve;
    return Number(ActivityHelper.isTodayNotOpen(activityId) || Boolean(stateOf(activityId).payCount && isGiven));
  }
}

activityPanel(
  ActivityType.openServerRecharge,
  'mainScene/prefabs/ActivityPrefab/openServerRecharge/openServerRechargePrefab',
);
countActivity(
  Red.OpenServerRecharge,
  openServerRechargeHelper.getOpenServerRechargeRed,
  ActivityType.openServerRecharge,
);
