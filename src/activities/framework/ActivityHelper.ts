import { Invoke } from '@/core/services';
import { onLogin } from '@/net/loginSteps';

/** An activity as the server announces it. */
export interface ActivityInfo {
  activityId: number;
  type: number;
}

/** The activities that the server has announced. */
export class ActivityHelper {
  private static activityList: readonly ActivityInfo[] = [];

  static ChangeActivityList({ activityList }: { activityList: readonly ActivityInfo[] }): void {
    ActivityHelper.activityList = activityList;
  }

  static getActivityInfoById(activityId: number): ActivityInfo | undefined {
    return ActivityHelper.activityList.find((activity) => activity.activityId === activityId);
  }
}

export function requestAllActivity(callback: () => void): void {
  Invoke.Net.request<{ activityList: ActivityInfo[] }>('game.activityHandler.getList', {}, ({ result }) => {
    if (result) ActivityHelper.ChangeActivityList(result);
    callback();
  });
}

onLogin('ACTLIST', 4, requestAllActivity);
