import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';

/** `sys_type` of the tasks that have a tab in the task screen. */
export enum TaskKind {
  /** The tab of the daily pass, which has no tasks of its own. */
  pass = 0,
  achievement = 1,
  daily = 3,
  weekly = 4,
}

interface TaskTab {
  /** The feature in `system_open` that brings it. */
  cfgId: number;
  red: Red;
  /** What waits behind the panel. */
  further?: readonly Red[];
  panel: string;
}

const DAY_WEEK = 'mainScene/prefabs/taskPrefab/taskDayWeek';

/** The passes add theirs: `TASK_TABS.set(TaskKind.pass, …)`. */
export const TASK_TABS: Map<TaskKind, TaskTab> = new Map([
  [TaskKind.daily, { cfgId: 68, red: Red.TaskDay, panel: DAY_WEEK }],
  [TaskKind.weekly, { cfgId: 69, red: Red.TaskWeek, panel: DAY_WEEK }],
  [
    TaskKind.achievement,
    { cfgId: 70, red: Red.TaskAchievement, panel: 'mainScene/prefabs/taskPrefab/taskAchievement' },
  ],
]);
