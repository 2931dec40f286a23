import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { getActivityOpenDay } from '@/core/Util';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import type { ActivityState } from '@/timed/activityTypes';

declare module '@/core/tables' {
  interface Tables {
    event_conti_charge: ChargeDay & { id: number };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.contiCharge]: {
      data: { bossType?: number };
      /** The days on which each gift was claimed, and what was paid on each day, in cents. */
      state: Partial<Record<ClaimList, (number | string)[]>> & { payAmountMap?: Record<string, number> };
    };
  }
}

/** A day and its gifts: one for free, and one or two for paying enough, in cents. */
export interface ChargeDay {
  day: number;
  free_item: ItemAmount[];
  pay_item: ItemAmount[];
  pay_needed: number | '';
  pay_item_2: ItemAmount[] | '';
  pay_needed_2: number | '';
}

type ClaimList = 'freeExchangeArr' | 'payExchangeArr' | 'payExchangeArr2';

/** Gifts for players who pay on one day after the other. */
export class contiChargeHelper {
  static getSum(activityId: number): number | null {
    return ActivityHelper.getActivitySum(activityId) ?? null;
  }

  static getActivityData(activityId: number): Partial<ActivityState<ActivityType.contiCharge>> {
    return ActivityHelper.getActivityData(ActivityType.contiCharge, activityId) ?? {};
  }

  static getDays(activityId: number): ChargeDay[] {
    return activityRows(activityId, 'event_conti_charge');
  }

  static getToday(activityId: number): number {
    const { startTime } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    return startTime ? getActivityOpenDay(startTime) : 0;
  }

  static isReceiveFreeGiftByDay(activityId: number, day: number): boolean {
    return isListed(activityId, 'freeExchangeArr', day);
  }

  static isReceivePayGiftByDay(activityId: number, day: number): boolean {
    return isListed(activityId, 'payExchangeArr', day);
  }

  static isReceivePayGiftByDay2(activityId: number, day: number): boolean {
    return isListed(activityId, 'payExchangeArr2', day);
  }

  static getPayAmountByDay(activityId: number, day: number): number {
    return contiChargeHelper.getActivityData(activityId).payAmountMap?.[day] ?? 0;
  }

  static isReachPayAmountByDay(activityId: number, day: number): boolean {
    return isReached(activityId, day, 'pay_needed');
  }

  static isReachPayAmountByDay2(activityId: number, day: number): boolean {
    return isReached(activityId, day, 'pay_needed_2');
  }

  /** Claims what is due. */
  static receive(activityId: number, done: (rewards: ItemAmount[]) => void): void {
    ActivityHelper.ActivityHelper_sendMsg(ActivityType.contiCharge, { activityId }, ({ result }) => {
      done(result.rewards ?? []);
      ReminderProxy.changeValue(Red.contiChargeRed);
    });
  }

  static contiChargeRed(activityId: number): number {
    const { startTime, endTime } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    if (!startTime || !endTime) return 0;
    const now = Invoke.userData.getServerTime();
    const { userData } = Invoke;
    if (now <= userData.getActivityTime(startTime) || now >= userData.getActivityTime(endTime)) return 0;
    const today = contiChargeHelper.getToday(activityId);
    const isDue = ({ day, pay_needed_2 }: ChargeDay) => {
      // Tables also write 0 where there is no second gift.
      const gifts = pay_needed_2 ? GIFTS : GIFTS.slice(0, 2);
      return gifts.some((gift) => gift.isDue(activityId, day));
    };
    return Number(contiChargeHelper.getDays(activityId).some((row) => row.day <= today && isDue(row)));
  }
}

/** Days may be stored as texts. */
const isListed = (activityId: number, list: ClaimList, day: number): boolean =>
  Boolean(contiChargeHelper.getActivityData(activityId)[list]?.some((claimed) => Number(claimed) === Number(day)));

function isReached(activityId: number, day: number, column: 'pay_needed' | 'pay_needed_2'): boolean {
  const needed = contiChargeHelper.getDays(activityId).find((row) => row.day === day)?.[column] ?? '';
  return needed !== '' && contiChargeHelper.getPayAmountByDay(activityId, day) >= needed;
}

type Rule = (activityId: number, day: number) => boolean;

const gift = (isClaimed: Rule, isReached: Rule) => ({
  isClaimed,
  isReached,
  isDue: (activityId: number, day: number): boolean => !isClaimed(activityId, day) && isReached(activityId, day),
});

/** The gifts of a day: the free one, and those for which the player pays. */
export const GIFTS = [
  gift(contiChargeHelper.isReceiveFreeGiftByDay, () => true),
  gift(contiChargeHelper.isReceivePayGiftByDay, contiChargeHelper.isReachPayAmountByDay),
  gift(contiChargeHelper.isReceivePayGiftByDay2, contiChargeHelper.isReachPayAmountByDay2),
] as const;

activityPanel(ActivityType.contiCharge, 'mainScene/prefabs/ActivityPrefab/NationalDay/NationalDayContiChargePrefab', {
  panelPrefabComp: 'contiCharge',
});
countActivity(Red.contiChargeRed, contiChargeHelper.contiChargeRed, ActivityType.contiCharge);
