import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { UserInfo } from '@/player/userInfo';
import { ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';

declare module '@/core/tables' {
  interface Tables {
    /** What each sign of a month brings, from 1. */
    signup: SignupDay;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    signData: {
      /** The days that were signed this month, in that order. */
      signList: number[];
      /** Today is signed. */
      signStatus: boolean;
      /** Today's second reward was claimed. */
      status: boolean;
    };
    /** What the player has paid today, in cents. */
    payEveryDayAmount: number;
  }
}

export interface SignupDay {
  id: number;
  signup1: ItemAmount[];
}

export enum SignState {
  ahead,
  /** Can be signed, or claimed a second time. */
  open,
  /** Could be claimed a second time by those who pay. */
  offered,
  signed,
}

type Callback = (rewards: ItemAmount[]) => void;

/** The sign-in of a month: each sign brings the next reward, whatever the date. */
export class monthSignHelper {
  static getActivityData(): UserInfo['signData'] | undefined {
    return Invoke.userData.getUserInfo().signData;
  }

  // Days and months begin at the daily reset.

  static getY(): number {
    return Invoke.userData.getServerRefreshMoment().year();
  }

  static getMonth(): number {
    return Invoke.userData.getServerRefreshMoment().month() + 1;
  }

  static getDay(): number {
    return Invoke.userData.getServerRefreshMoment().date();
  }

  /** How many this month has. */
  static getDays(): number {
    return Invoke.userData.getServerRefreshMoment().daysInMonth();
  }

  static getState(day: number): SignState {
    const { signList = [], signStatus = false, status = false } = monthSignHelper.getActivityData() ?? {};
    const last = signList.at(-1) ?? 0;
    if (!signStatus && day === last + 1) return SignState.open;
    if (signStatus && !status && day === last) return hasPaid() ? SignState.open : SignState.offered;
    return signList.includes(day) ? SignState.signed : SignState.ahead;
  }

  /** Signs today; the second time it claims the reward of those who have paid. */
  static sign(cb: Callback): void {
    request('sign', {}, (rewards) => {
      cb(rewards);
      ReminderProxy.changeValue(Red.MonthSignRed);
    });
  }

  static signExt(day: number, cb: Callback): void {
    request('signExt', { day }, cb);
  }

  static signCumulative(id: number, cb: Callback): void {
    request('signCumulative', { id }, cb);
  }

  static MonthSignRed(): number {
    const { signStatus = false, status = false } = monthSignHelper.getActivityData() ?? {};
    return Number(!signStatus || (hasPaid() && !status));
  }
}

const hasPaid = (): boolean => (Invoke.userData.getUserInfo().payEveryDayAmount ?? 0) > 0;

function request(route: string, data: object, cb: Callback): void {
  Invoke.Net.request<{ rewards: ItemAmount[] }>(`game.userHandler.${route}`, data, ({ code, result }) => {
    if (code === 200 && result) cb(result.rewards);
  });
}

activityPanel(ActivityType.monthSign, 'mainScene/prefabs/ActivityPrefab/monthSign/monthSignPrefab');
countActivity(Red.MonthSignRed, monthSignHelper.MonthSignRed, ActivityType.monthSign);
EventManager.Event.on(EventKeyEnum.change_userData, (delta) => {
  if ('signData' in delta || 'payEveryDayAmount' in delta) ReminderProxy.changeValue(Red.MonthSignRed);
});
