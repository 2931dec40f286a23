import { Invoke } from '@/core/services';
import { onLogin } from '@/net/loginSteps';
import { getOpenServerDay } from '@/net/openServer';
import { refuseJump } from '@/player/jumpRules';
import type { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ACTIVITY_REDS } from './activityReds';
import { ActivityTag, ActivityType } from './activityTypes';

export { ActivityTag, ActivityType };

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The player's state in each activity, by "<type>-<id>". */
    activityData: Record<string, object>;
  }
}

/** An activity as the server announces it. */
export interface ActivityInfo {
  activityId: number;
  type: ActivityType;
  tag: ActivityTag;
  name: string;
  /** Missing without a bound; see `getActivityTime` of the player data. */
  startTime?: readonly number[];
  endTime?: readonly number[];
  /** The first day of the server on which it shows; 0 or missing for any. */
  limitTime?: number;
  dataList: { sum?: number };
}

/** They have entrances of their own and stand in no container. */
const UNLISTED = new Set([ActivityType.hangUpActivity, ActivityType.guangWishBuild, ActivityType.highBuild]);

/** The activities that the server has announced. */
export class ActivityHelper {
  private static activityList: readonly ActivityInfo[] = [];

  /** Takes what is open just now. */
  static ChangeActivityList({ activityList }: { activityList: readonly ActivityInfo[] }): void {
    const now = Invoke.userData.getServerTime();
    ActivityHelper.activityList = activityList.filter(({ startTime, endTime, ...activity }) => {
      const [start, end] = [startTime, endTime].map((time) => (time ? Invoke.userData.getActivityTime(time) : 0));
      return (!start || start <= now) && (!end || now < end) && isDayReached(activity);
    });
  }

  static getActivityInfoById(activityId: number): ActivityInfo | undefined {
    return ActivityHelper.activityList.find((activity) => activity.activityId === activityId);
  }

  static getActivitysInfoByType(type: ActivityType, tag?: ActivityTag): ActivityInfo[] {
    return ActivityHelper.activityList.filter(
      (activity) => activity.type === type && (tag === undefined || activity.tag === tag),
    );
  }

  /** What a container shows. */
  static getActivityListByTag(tag: ActivityTag): ActivityInfo[] {
    const tagged = ActivityHelper.activityList.filter((activity) => activity.tag === tag);
    if (tag === ActivityTag.mainEntrance) return tagged;
    return tagged.filter((activity) => !UNLISTED.has(activity.type) && isDayReached(activity));
  }

  static getLimitTimeActivityList(): ActivityInfo[] {
    return ActivityHelper.getActivityListByTag(ActivityTag.limitTimeActivity);
  }

  /** The player's state; its feature knows the shape. */
  static getActivityData<T extends object>(type: ActivityType, activityId: number): Partial<T> | undefined {
    return Invoke.userData.getUserInfo().activityData?.[`${type}-${activityId}`] as Partial<T> | undefined;
  }

  static getReminderTypeByActivityType(type: ActivityType): ReminderProfessionType | null {
    return ACTIVITY_REDS[type] ?? null;
  }
}

const isDayReached = ({ limitTime }: Pick<ActivityInfo, 'limitTime'>): boolean =>
  !limitTime || limitTime <= getOpenServerDay(Invoke.userData.getGameId());

export function requestAllActivity(callback: () => void): void {
  Invoke.Net.request<{ activityList: ActivityInfo[] }>('game.activityHandler.getList', {}, ({ result }) => {
    if (result) ActivityHelper.ChangeActivityList(result);
    callback();
  });
}

onLogin('ACTLIST', 4, requestAllActivity);

const CLOSED = '5_jumpFailLimitTimeActivity';
const isNoneOpen = (tag: ActivityTag): boolean => ActivityHelper.getActivityListByTag(tag).length === 0;

refuseJump([125, 137], () => ActivityHelper.getLimitTimeActivityList().length === 0 && CLOSED);
refuseJump([136], () => isNoneOpen(ActivityTag.limitTimeOpenServerActivity) && CLOSED);
refuseJump(
  [147],
  () => ActivityHelper.getActivitysInfoByType(ActivityType.farSail, ActivityTag.mainEntrance).length === 0 && CLOSED,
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
