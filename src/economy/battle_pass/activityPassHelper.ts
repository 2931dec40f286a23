import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { type TaskEntry, taskEntries } from '@/tasks/taskEntries';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';

declare module '@/core/tables' {
  interface Tables {
    /** The settings of the activity pass: one row. */
    eventPassConfig: {
      /** The product that opens the paid line. */
      unlock_param_1: number;
      /** The level that is shown apart until it is claimed. */
      prior_level: number;
      level_cost: readonly ItemAmount[];
      quest_show: readonly number[];
    };
    eventPassRewardConfig: {
      level: number;
      needed_exp: number;
      reward_0: readonly ItemAmount[];
      reward_1: readonly ItemAmount[];
    };
  }
}

/** The player's state of the pass. */
export interface ActivityPassState {
  level: number;
  exp: number;
  /** Whether the paid line was bought. */
  status: number;
  /** 0 while this week's experience waits. */
  weeklyExp: number;
  /** The levels whose free reward was claimed, and those whose paid ones were. */
  exchangeArr: number[];
  exchangeArr2: number[];
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.activityPass]: { state: ActivityPassState };
  }
}

type State = Partial<ActivityPassState>;
type Level = RowOf<'eventPassRewardConfig'>;

export const levels = (): Level[] => Invoke.Config.getRowInfos('eventPassRewardConfig');
const isUnfinished = ({ exchangeArr = [] }: State): boolean => exchangeArr.length < levels().length;

/** The battle pass that runs as an activity; there is one at a time. */
export class activityPassHelper {
  static get activityId(): number {
    return ActivityHelper.getActivityInfoByType(ActivityType.activityPass)?.activityId ?? 0;
  }

  static getActivityData(activityId = activityPassHelper.activityId): State {
    return ActivityHelper.getActivityData(ActivityType.activityPass, activityId) ?? {};
  }

  static setActivityData(state: object | undefined): void {
    const key = `${ActivityType.activityPass}-${activityPassHelper.activityId}`;
    if (state) Invoke.userData.setUserInfo({ activityData: { [key]: state } });
  }

  static getConfig(): RowOf<'eventPassConfig'> | undefined {
    return Invoke.Config.get('eventPassConfig')?.getRow(0)?.getInfo();
  }

  static getTopLevel(): number {
    return levels().at(-1)?.level ?? 0;
  }

  /** All levels but the last. */
  static getPassRewardList(): Level[] {
    return levels()
      .slice(0, -1)
      .filter(({ level }) => level > 0);
  }

  /** The level that is shown apart: an early one to look forward to, and once that is claimed the last. */
  static getPassLastReward(): Level | undefined {
    const { level = 0, exchangeArr = [] } = activityPassHelper.getActivityData();
    const prior = activityPassHelper.getConfig()?.prior_level ?? 0;
    const isAhead = level < prior || exchangeArr.length < level;
    return (isAhead && levels()[prior - 1]) || levels().at(-1);
  }

  /** The experience at which a level begins, and that of the next one; 0 after the last. */
  static getNeeded_exp(level: number): [now: number, next: number] {
    const neededAt = (wanted: number): number => levels().find((row) => row.level === wanted)?.needed_exp ?? 0;
    return [neededAt(level), neededAt(level + 1)];
  }

  static getTaskData(): TaskEntry[] {
    return taskEntries(activityPassHelper.getConfig()?.quest_show ?? []);
  }

  // ---- Red dots

  static getWarOrderRed(activityId: number): number {
    if (ActivityHelper.isEnded(activityId)) return 0;
    const state = activityPassHelper.getActivityData(activityId);
    const { level = 0, status, exchangeArr = [], exchangeArr2 = [] } = state;
    const isWaiting = exchangeArr.length < level || (Boolean(status) && exchangeArr2.length < level);
    return Number(isWaiting || activityPassHelper.getTaskRed(state) || activityPassHelper.getDataRed(state));
  }

  static getTaskRed(state: State): boolean {
    const tasks = activityPassHelper.getConfig()?.quest_show ?? [];
    return isUnfinished(state) && tasks.some((id) => Invoke.taskData.isEnableReceiveByTaskId(id));
  }

  /** The week's experience waits. */
  static getDataRed(state: State): boolean {
    return Boolean(state.status) && state.weeklyExp === 0 && isUnfinished(state);
  }
}

activityPanel(ActivityType.activityPass, 'mainScene/prefabs/ActivityPrefab/activityPass/activityPass');
countActivity(Red.WarOrderActivityPass, activityPassHelper.getWarOrderRed, ActivityType.activityPass);
EventManager.Event.on(EventKeyEnum.notify_updateTaskProgress, () =>
  ReminderProxy.changeValue(Red.WarOrderActivityPass),
);
