import { sortBy, sumBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import './taskData';
import { TaskKind } from './taskKinds';

declare module '@/core/tables' {
  interface Tables {
    /** `value` of "daily_quest_reward" and "weekly_quest_reward": the tasks that are chests. */
    taskDaily: { id: string; value: readonly number[] };
    /** Each kind of achievement, with its tasks from the first stage to the last. */
    taskAchi: { id: number; name: string; list: readonly number[] };
  }
}

export type Period = TaskKind.daily | TaskKind.weekly;

const CHESTS: Record<Period, string> = {
  [TaskKind.daily]: 'daily_quest_reward',
  [TaskKind.weekly]: 'weekly_quest_reward',
};

export interface AchievementRow {
  taskId: number;
  achiType: number;
  achiTypeName: string;
  nIndex: number;
}

enum Rank {
  claimable,
  inProgress,
  claimed,
  locked,
}

/** Whether the player could claim it now. */
export const isClaimable = (id: number): boolean =>
  Invoke.taskData.isEnableReceiveByTaskId(id) && Invoke.taskData.isUnlockByQuestUnlockNum(id);

function rankOf(id: number): Rank {
  if (isClaimable(id)) return Rank.claimable;
  if (Invoke.taskData.isReceiveByTaskId(id)) return Rank.claimed;
  return Invoke.taskData.isUnlockByQuestUnlockNum(id) ? Rank.inProgress : Rank.locked;
}

/** What can be claimed comes first, then what is closest to its goal, then what was claimed, and last what is locked. */
export const sortTasks = <T extends { taskId: number }>(rows: readonly T[]): T[] =>
  sortBy(
    rows.map((row) => {
      const rank = rankOf(row.taskId);
      return { row, rank, left: rank === Rank.inProgress ? 1 - Invoke.taskData.getTaskProgress(row.taskId) : 0 };
    }),
    ['rank', 'left', ({ row }) => row.taskId],
  ).map(({ row }) => row);

/** The tasks that are the chests of a day or week, from the first to the last. */
export const chestsOf = (kind: Period): readonly number[] =>
  Invoke.Config.getRowAttr('taskDaily', 'id', CHESTS[kind], 'value', true) ?? [];

/** The tasks of a day or week, without its chests. */
export function tasksOf(kind: Period): RowOf<'task'>[] {
  const chests = chestsOf(kind);
  return Invoke.Config.getRowInfos('task', 'sys_type', kind).filter(({ id }) => !chests.includes(id));
}

/** What the tasks that were claimed have brought towards the chests of their day or week. */
export const activityOf = (kind: Period): number =>
  sumBy(tasksOf(kind), ({ id, reward }) => (Invoke.taskData.isReceiveByTaskId(id) ? (reward[0]?.num ?? 0) : 0));

/** The stage that the player has reached of each kind of achievement. */
export function achievements(): AchievementRow[] {
  const rows = Invoke.Config.getRowInfos('taskAchi').map(({ id, name, list }) => ({
    taskId: list.find((task) => !Invoke.taskData.isReceiveByTaskId(task)) ?? list.at(-1) ?? 0,
    achiType: id,
    achiTypeName: name,
  }));
  return sortTasks(rows).map((row, nIndex) => ({ ...row, nIndex }));
}

/** The tasks that a tab of the task screen has rewards for. */
export const tasksOfTab = (kind: TaskKind.achievement | Period): readonly number[] =>
  kind === TaskKind.achievement
    ? achievements().map(({ taskId }) => taskId)
    : [...tasksOf(kind).map(({ id }) => id), ...chestsOf(kind)];

/** How many tasks of a tab were claimed, and how many there are. */
export function progressOfTab(kind: TaskKind.achievement | Period): [done: number, all: number] {
  const ids =
    kind === TaskKind.achievement
      ? Invoke.Config.getRowInfos('taskAchi').flatMap(({ list }) => list)
      : tasksOf(kind).map(({ id }) => id);
  return [ids.filter((id) => Invoke.taskData.isReceiveByTaskId(id)).length, ids.length];
}
