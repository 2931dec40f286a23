import { detourItemJump } from '@/bag/itemInfoJumpItem';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import { onLogin } from '@/net/loginSteps';
import { getOpenServerDay, getOpenServerTime } from '@/net/openServer';
import { refuseJump } from '@/player/jumpRules';
import { onceADay } from '@/player/onceADay';
import type { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityUIManager } from './ActivityUIManager';
import { activityReds, STATE_REDS } from './activityReds';
import { fetchState, getActivityRank, requestRank123, sendMsg } from './activityRequests';
import { isListed, isOpen } from './activityRules';
import { Activity, type ActivityInfo, type ActivityState, ActivityTag, ActivityType as Type } from './activityTypes';
import { FIXED_ACTIVITIES } from './fixedActivities';
import { openSeller, openUIByActivityId } from './openActivity';
import type { Shown } from './PanelTable';

export { Activity, type ActivityInfo, ActivityTag, Type as ActivityType };

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The player's state in each activity, by "<type>-<id>". */
    activityData: Record<string, object>;
  }
}

type Day = [year: number, month: number, day: number];

/** The tables whose rows may ask for a server that opened on their day or later. */
const FOR_LATE_SERVERS: Partial<Record<Type, string>> = {
  [Type.openServerTrunTable]: 'eventOpenItemDrawConfig',
  [Type.openServerRecharge]: 'eventOpenDailyChargeConfig',
  [Type.activityUpStarGift]: 'activity_eventStarUp',
  [Type.limitTimeGift]: 'eventPackOpenConfig',
};

/** Where the tables of draws say what one draw costs. */
const COSTS: Partial<Record<Type, readonly [table: string, column: string]>> = {
  [Type.limitBuild]: ['summon', 'one_costitem'],
  [Type.wishBuild]: ['summon', 'one_costitem'],
  [Type.guangWishBuild]: ['summon', 'one_costitem'],
  [Type.turnTable]: ['eventItemDrawConfig', 'draw_cost_item'],
  [Type.openServerTrunTable]: ['eventOpenItemDrawConfig', 'draw_cost_item'],
  [Type.capsuleToys]: ['event_gacha_config', 'one_item'],
  [Type.bingo]: ['eventBingoPuzzle', 'cost'],
};

/** The features, in `system_open`, behind which containers lie; the others are there for everybody. */
const UNLOCKS: Partial<Record<ActivityTag, number>> = {
  [ActivityTag.limitTimeActivity]: 10,
  [ActivityTag.nationalDay]: 10,
  [ActivityTag.christmas]: 10,
  [ActivityTag.reinforcement]: 10,
  [ActivityTag.welfare]: 11,
  [ActivityTag.wonderfulActivity]: 11,
  [ActivityTag.limitTimeOpenServerActivity]: 1051,
  [ActivityTag.dragonBoatFestival]: 188,
  [ActivityTag.newWelfare]: 1202,
  [ActivityTag.newHero]: 1203,
  [ActivityTag.newHero1]: 1203,
  [ActivityTag.newHero2]: 1203,
  [ActivityTag.newHero3]: 1203,
};

const openOnes =
  <T extends Type>(type: T) =>
  (): ActivityInfo<T>[] =>
    ActivityHelper.getEnableActivitysInfoByType(type);
const openOne =
  <T extends Type>(type: T) =>
  (): ActivityInfo<T> | undefined =>
    ActivityHelper.getEnableActivitysInfoByType(type)[0];

/**
 * The timed activities that the server has announced, with those that every player has. Their panels find themselves
 * by `activityPanel`, rules of their own by `activityRule`, and what they send and keep is declared in `ActivityKinds`.
 *
 *     const activity = ActivityHelper.getActivityInfoById<ActivityType.sevenActivity>(id);
 *     const state = ActivityHelper.getActivityData(ActivityType.sevenActivity, id);
 */
@ofPlayer
export class ActivityHelper {
  static activityList: readonly ActivityInfo[] = [];
  static readonly Fixed_activityData = FIXED_ACTIVITIES;
  static limitTimeActivityList: readonly ActivityInfo[] = [];
  /** As the server sent them. */
  private static received: readonly ActivityInfo[] = [];

  /** Takes what is open just now. Servers may leave out what is empty. */
  static ChangeActivityList({ activityList = [] }: { activityList?: readonly ActivityInfo[] }): void {
    ActivityHelper.received = activityList.map((activity) => ({ ...activity, dataList: activity.dataList ?? {} }));
    ActivityHelper.takeIn();
  }

  /** Once more when features unlock: at the login itself nothing is known to be unlocked yet. */
  static takeIn(): void {
    const current = ActivityHelper.received.filter((activity) => {
      const [start, end] = boundsOf(activity);
      const now = Invoke.userData.getServerTime();
      return (!start || start <= now) && (!end || now < end) && isDayReached(activity);
    });
    const { activityUICfg: panels } = ActivityUIManager.getInstance();
    const fixed = FIXED_ACTIVITIES.filter(({ type }) => panels.has(type));
    ActivityHelper.activityList = [...current, ...fixed].filter(isOpen);
    ActivityHelper.limitTimeActivityList = ActivityHelper.getActivityListByTag(ActivityTag.limitTimeActivity);
  }

  // ---- Finding them

  /** With the kind that the caller knows it to be. */
  static getActivityInfoById<T extends Type = Type>(activityId: number): ActivityInfo<T> | undefined {
    return ActivityHelper.activityList.find((activity) => activity.activityId === activityId) as
      | ActivityInfo<T>
      | undefined;
  }

  static getActivitysInfoByType<T extends Type>(type: T, tag?: ActivityTag): ActivityInfo<T>[] {
    const found = ActivityHelper.activityList.filter(
      (activity) => activity.type === type && (tag === undefined || activity.tag === tag),
    );
    return found as unknown as ActivityInfo<T>[];
  }

  static getActivityInfoByType<T extends Type>(type: T): ActivityInfo<T> | undefined {
    return ActivityHelper.getActivitysInfoByType(type)[0];
  }

  /** Those that have begun and not ended by now; without an end none has. */
  static getEnableActivitysInfoByType<T extends Type>(type: T): ActivityInfo<T>[] {
    return ActivityHelper.getActivitysInfoByType(type).filter(isRunning);
  }

  static readonly getLimitBuildActivitys = openOnes(Type.limitBuild);
  static readonly getWishBuildActivitys = openOnes(Type.wishBuild);
  static readonly getGuanganWishBuildActivitys = openOnes(Type.guangWishBuild);
  static readonly getHighBuildActivitys = openOnes(Type.highBuild);
  static readonly getPibruaBuildActivitys = openOnes(Type.pibruaBuild);
  static readonly getLimitBuildActivity = openOne(Type.limitBuild);
  static readonly getWishBuildActivity = openOne(Type.wishBuild);
  static readonly getGuanganWishBuildActivity = openOne(Type.guangWishBuild);

  /** What a container shows, in the order of its tabs. */
  static getActivityListByTag(tag: ActivityTag): ActivityInfo[] {
    const tagged = ActivityHelper.activityList.filter((activity) => activity.tag === tag);
    if (tag === ActivityTag.mainEntrance) return tagged;
    return tagged
      .filter((activity) => ActivityHelper.isValidTimeByActivityInfo(activity) && isListed(activity, tag))
      .sort(dataSort);
  }

  /** A sign-in leaves it with its last day. */
  static getLimitTimeActivityList(): readonly ActivityInfo[] {
    ActivityHelper.limitTimeActivityList = ActivityHelper.limitTimeActivityList.filter(
      (activity) => !ActivityHelper.isSignedToTheEnd(activity),
    );
    return ActivityHelper.limitTimeActivityList;
  }

  /** Whether it is a sign-in of which the player has claimed all days. */
  static isSignedToTheEnd(activity: ActivityInfo): boolean {
    if (activity.type !== Type.sevenActivity) return false;
    const { dataList, activityId } = activity as unknown as ActivityInfo<Type.sevenActivity>;
    const days = dataList.sevenDay?.length;
    const claimed = ActivityHelper.getActivityData(Type.sevenActivity, activityId)?.exchangeArr;
    return Boolean(days && claimed && claimed.length >= days);
  }

  static getLimitTimeActivityListByType<T extends Type>(type: T): ActivityInfo<T> | undefined {
    const found = ActivityHelper.getLimitTimeActivityList().find((activity) => activity.type === type);
    return found as ActivityInfo<T> | undefined;
  }

  // ---- About one of them

  /** Whether the activity is meant for this server. */
  static isValidTimeByActivityInfo(activity: ActivityInfo | undefined): boolean {
    if (!activity || !isDayReached(activity)) return false;
    const table = FOR_LATE_SERVERS[activity.type];
    const { sum } = activity.dataList;
    const since = table && sum ? Invoke.Config.getRowAttr(table, 'id', sum, 'open_server', true, true) : null;
    if (!Array.isArray(since) || since.length === 0) return true;
    return getOpenServerTime(Invoke.userData.getGameId()) >= startOf(since as Day);
  }

  static isValidTimeByActivityId(activityId: number): boolean {
    return ActivityHelper.isValidTimeByActivityInfo(ActivityHelper.getActivityInfoById(activityId));
  }

  /** Whether it ends within so many milliseconds, or isn't in the list at all. */
  static isEnded(activityId: number, before = 0): boolean {
    const activity = ActivityHelper.getActivityInfoById(activityId);
    const end = timeOf(activity?.endTime);
    return !activity || (end > 0 && end - before <= Invoke.userData.getServerTime());
  }

  /** Names the time for which it runs: each time that an event takes place it begins on another day. */
  static getRun(activityId: number): string {
    return `${activityId} ${ActivityHelper.getActivityInfoById(activityId)?.startTime?.join()}`;
  }

  static getActivitySum(activityId: number): number | undefined {
    return ActivityHelper.getActivityInfoById(activityId)?.dataList.sum;
  }

  static getNameByActivityType(type: Type): string | undefined {
    return ActivityHelper.getActivityInfoByType(type)?.name;
  }

  /** The player's state; nothing before the first change. */
  static getActivityData<T extends Type>(type: T, activityId: number): ActivityState<T> | undefined {
    return Invoke.userData.getUserInfo().activityData?.[`${type}-${activityId}`] as ActivityState<T> | undefined;
  }

  static getReminderTypeByActivityType(type: Type): ReminderProfessionType | null {
    return activityReds[type] ?? null;
  }

  /** Whether the player has come so far that the activity's container is there. */
  static isUnlockTagByActivityId(activityId: number): boolean {
    const activity = ActivityHelper.getActivityInfoById(activityId);
    const feature = activity && UNLOCKS[activity.tag];
    return Boolean(activity) && (!feature || UnlockManager.getInstance().isUnlockByCfgId(feature));
  }

  /** Counts again what depends on the player's state in activities. */
  static changeRedValue(): void {
    for (const red of STATE_REDS) ReminderProxy.changeValue(red);
  }

  /** Which activity sells the item that a draw costs, by item. */
  static getActivityConstJumpMap(): Map<number, number> {
    const sellers = new Map<number, number>();
    for (const activity of ActivityHelper.activityList) {
      const [table, column] = COSTS[activity.type] ?? [];
      const { sum, bossType } = activity.dataList;
      const sellsItself =
        activity.tag === ActivityTag.christmas && (activity.type === Type.capsuleToys || activity.type === Type.bingo);
      const seller = sellsItself ? activity.activityId : bossType;
      if (!table || !column || !sum || !seller || !isRunning(activity)) continue;
      const cost = Invoke.Config.getRowAttr(table, 'id', sum, column, true, true) as { id: number }[] | null;
      if (cost?.[0]) sellers.set(cost[0].id, seller);
    }
    return sellers;
  }

  /** The look of the season for the limited activities, if there is one. */
  static getLimitTimeActivityUIReplaceInfo() {
    const look = Invoke.Config.getRowInfo('eventStyleConfig', 'id', 1, true);
    if (!look) return null;
    const now = Invoke.userData.getServerTime();
    return startOf(look.start_time) <= now && now <= startOf(look.end_time) ? look : null;
  }

  /** Shows the activity in its container. */
  static openUIByActivityId(activityId: number, callback?: () => void, shown?: Shown): boolean {
    return openUIByActivityId(activityId, callback, shown);
  }

  // ---- Asking the server

  static readonly ActivityHelper_sendMsg = sendMsg;
  static readonly ActivityHelper_activityData = fetchState;
  static readonly getActivityRank = getActivityRank;
  static readonly requestRank123 = requestRank123;

  // ---- Once a day

  /** By an activity's id or the name of a screen. */
  static isTodayNotOpen(key: number | string): boolean {
    return !opened(key).isDone;
  }

  static saveLastOpenTime(key: number | string): void {
    opened(key).done();
  }
}

declare module '@/core/tables' {
  interface Tables {
    /** How the limited activities look in a season. */
    eventStyleConfig: {
      id: number;
      start_time: readonly number[];
      end_time: readonly number[];
      main_button: string;
      main_button_text: string;
      /** Behind the paths of the tabs' pictures. */
      list_item_aftermark: string;
    };
  }
}

const opened = (key: number | string) => onceADay(`opened_${key}`);

/** In milliseconds, 0 where there is none. */
const boundsOf = ({ startTime, endTime }: ActivityInfo): [start: number, end: number] => [
  timeOf(startTime),
  timeOf(endTime),
];
const timeOf = (time: readonly number[] | undefined): number => (time ? Invoke.userData.getActivityTime(time) : 0);

/** A day or a time of day on the refresh clock. */
const startOf = (time: readonly number[]): number => Invoke.userData.getActivityTime([...time, 0, 0].slice(0, 5));

const isDayReached = ({ limitTime }: ActivityInfo): boolean =>
  !limitTime || limitTime <= getOpenServerDay(Invoke.userData.getGameId());

function isRunning(activity: ActivityInfo): boolean {
  const [start, end] = boundsOf(activity);
  const now = Invoke.userData.getServerTime();
  return start <= now && now <= end && isDayReached(activity);
}

const dataSort = (a: ActivityInfo, b: ActivityInfo): number =>
  (a.btnSort ?? Number.MAX_SAFE_INTEGER) - (b.btnSort ?? Number.MAX_SAFE_INTEGER);

export function requestAllActivity(callback: () => void): void {
  Invoke.Net.request<{ activityList: ActivityInfo[] }>('game.activityHandler.getList', {}, ({ result }) => {
    if (result) ActivityHelper.ChangeActivityList(result);
    // A login that went on without them has led to a city that lacks them.
    if (result && Invoke.Net.isLogin()) EventManager.Event.emit(EventKeyEnum.unlock_cfgids, []);
    callback();
  });
}

onLogin('ACTLIST', 4, requestAllActivity);
/** What draws cost is sold by activities. */
detourItemJump(42, (itemId) => {
  const seller = ActivityHelper.getActivityConstJumpMap().get(itemId);
  return seller !== undefined && openSeller(seller);
});
EventManager.Event.on(EventKeyEnum.login_succ, ActivityHelper.takeIn);
EventManager.Event.on(EventKeyEnum.unlock_cfgids, ActivityHelper.takeIn);

const CLOSED = '5_jumpFailLimitTimeActivity';
const isNoneOpen = (tag: ActivityTag): boolean => ActivityHelper.getActivityListByTag(tag).length === 0;

refuseJump([125, 137], () => ActivityHelper.getLimitTimeActivityList().length === 0 && CLOSED);
refuseJump([136], () => isNoneOpen(ActivityTag.limitTimeOpenServerActivity) && CLOSED);
refuseJump(
  [147],
  () => ActivityHelper.getActivitysInfoByType(Type.farSail, ActivityTag.mainEntrance).length === 0 && CLOSED,
);
/** Their first argument is the tag of the container that they open. */
refuseJump([144, 145, 146], ({ funParams }) => {
  if (!funParams) return true;
  try {
    return isNoneOpen(JSON.parse(funParams)[0]) && CLOSED;
  } catch {
    return false;
  }
});
