import type { ItemAmount } from '@/bag/ItemAmount';
import { getActivityOpenDay } from '@/core/Util';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import type { ActivityState } from '@/timed/activityTypes';

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.halfMoonGiftBag]: {
      data: {
        pack1Reward: PackDay[];
        pack2Reward: PackDay[];
        /** The products of the packs. */
        packPay: readonly [pack1: number, pack2: number];
      };
      state: {
        oneStatus: boolean | number;
        twoStatus: boolean | number;
        /** The days that were claimed, with the place of what was taken. */
        oneExchangeMap: Record<string, number>;
        twoExchangeMap: Record<string, number>;
      };
    };
  }
}

export type Pack = 1 | 2;

export interface PackDay {
  id: number;
  item: ItemAmount[];
  type: DayType;
}

export enum DayType {
  fixed = 1,
  /** The player takes one of the items. */
  choice,
}

/** Whether the days show what the player has claimed, or only what they give. */
export enum DayMode {
  live = 1,
  preview,
}

/** A day in a list, or the space beside one. */
export interface ListedDay {
  /** The number of its items; -1 for a space. */
  type: number;
  data: ItemAmount[];
  /** Its place in the pack. */
  index: number;
  id: number;
  dataType: DayType;
}

type Kind = ActivityType.halfMoonGiftBag;
type State = Partial<ActivityState<Kind>>;

/** Two packs that give something on each day of half a month. */
@ofPlayer
export class halfMonthGiftHelper {
  /** Of the activity that is shown. */
  private static activityData: State = {};
  private static activityId = 0;

  static getActivityData(): State {
    return halfMonthGiftHelper.activityData;
  }

  static setActivityData(state: State, activityId: number): void {
    halfMonthGiftHelper.activityData = state;
    halfMonthGiftHelper.activityId = activityId;
  }

  static getExchangeMap(pack: Pack, state = halfMonthGiftHelper.activityData): Record<string, number> {
    return (pack === 1 ? state.oneExchangeMap : state.twoExchangeMap) ?? {};
  }

  static isBought(pack: Pack, state = halfMonthGiftHelper.activityData): boolean {
    return Boolean(pack === 1 ? state.oneStatus : state.twoStatus);
  }

  /** Whether the player can take something for that day now. */
  static isClaimable(pack: Pack, id: number): boolean {
    const { isBought, getOpenDay, getExchangeMap } = halfMonthGiftHelper;
    return isBought(pack) && id <= getOpenDay() && !(id in getExchangeMap(pack));
  }

  /** The one that is shown, which all its cells are about. */
  static getActivity(): ActivityInfo<Kind> | undefined {
    return ActivityHelper.getActivityInfoById<Kind>(halfMonthGiftHelper.activityId);
  }

  static getOpenDay({ startTime }: Partial<ActivityInfo> = halfMonthGiftHelper.getActivity() ?? {}): number {
    return startTime ? getActivityOpenDay(startTime) : 0;
  }

  /** The days of a pack; those with a choice stand apart from the others. */
  static getListedDays(pack: Pack): ListedDay[] {
    const { pack1Reward, pack2Reward } = halfMonthGiftHelper.getActivity()?.dataList ?? {};
    return ((pack === 1 ? pack1Reward : pack2Reward) ?? []).flatMap(({ id, item, type }, index) => {
      const day: ListedDay = { type: item.length, data: item, index, id, dataType: type };
      const space: ListedDay = { ...day, type: -1 };
      return type === DayType.choice ? [space, day, space] : [day];
    });
  }

  static halfMonthRed(activityId: number): number {
    if (halfMonthGiftHelper.isEnableReceive(activityId)) return 1;
    return Number(halfMonthGiftHelper.isNotBuy(activityId) && ActivityHelper.isTodayNotOpen(activityId));
  }

  static isNotBuy(activityId: number): boolean {
    if (!isRunning(activityId)) return false;
    const state = stateOf(activityId) ?? {};
    return !halfMonthGiftHelper.isBought(1, state) && !halfMonthGiftHelper.isBought(2, state);
  }

  static isEnableReceive(activityId: number): boolean {
    const activity = ActivityHelper.getActivityInfoById<Kind>(activityId);
    const state = stateOf(activityId);
    if (!activity || !state || !isRunning(activityId)) return false;
    const today = halfMonthGiftHelper.getOpenDay(activity);
    const { pack1Reward = [], pack2Reward = [] } = activity.dataList;
    const isDue = (pack: Pack, days: readonly PackDay[]): boolean =>
      halfMonthGiftHelper.isBought(pack, state) &&
      days.some(({ id }) => id <= today && !(id in halfMonthGiftHelper.getExchangeMap(pack, state)));
    return isDue(1, pack1Reward) || isDue(2, pack2Reward);
  }
}

const stateOf = (activityId: number) => ActivityHelper.getActivityData(ActivityType.halfMoonGiftBag, activityId);
const isRunning = (activityId: number): boolean =>
  ActivityHelper.getActivityInfoById(activityId) !== undefined && !ActivityHelper.isEnded(activityId);

activityPanel(ActivityType.halfMoonGiftBag, 'mainScene/prefabs/ActivityPrefab/halfMonthGift/halfMonthGiftPrefab');
countActivity(Red.halfMonthRed, halfMonthGiftHelper.halfMonthRed, ActivityType.halfMoonGiftBag);
