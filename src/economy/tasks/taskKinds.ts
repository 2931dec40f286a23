import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';

/** `sys_type` of the tasks that have a tab in the task screen. */
export enum TaskKind {
  achievement = 1,
  daily = 3,
  weekly = 4,
}

/** The feature in `system_open` that brings each kind, and the red dot of its tab. */
export const TASK_TABS: Readonly<Record<TaskKind, { cfgId: number; red: Red }>> = {
  [TaskKind.daily]: { cfgId: 68, red: Red.TaskDay },
  [TaskKind.weekly]: { cfgId: 69, red: Red.TaskWeek },
  [TaskKind.achievement]: { cfgId: 70, red: Red.TaskAchievement },
};
