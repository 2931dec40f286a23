import { int, listOf, takes } from '../../args';
import { type Deed, type Reached, together } from '../../deeds';
import { type Feature, feature, refuse } from '../../feature';
import type { ItemAmount, Player } from '../../player';
import { claimFor } from '../../unclaimed';
import { isBeginner } from '../app/account';

/*
 * Tasks of all kinds: their table, how far each player is, and their rewards.
 */

const NOT_DONE = 1201;

interface TaskState {
  taskId: number;
  progress: number;
  totalProgress: number;
  isReceive: boolean;
}

const rewards = new Map<number, readonly ItemAmount[]>();
/** What else follows from taking the reward of a task. */
const sequels = new Map<number, Sequel>();
type Sequel = (player: Player, taskId: number) => void;
const atStart: TaskState[] = [];

/** Counts only while it is the player's next one of its kind; its feature knows when, and calls `countOn`. */
export const IN_TURN = 'in turn';

export type TaskRow = readonly [
  id: number,
  kind: number,
  follows: Deed | Reached | typeof IN_TURN,
  goal: number,
  cn: string,
  en: string,
  reward?: readonly ItemAmount[],
  jump?: number,
  /** How far the sample player is, or `true` if they have claimed the reward. */
  done?: number | true,
];

const countWith = together(count);

/** What the tasks follow, by their ids. */
export const followed = new Map<number, TaskRow[2]>();

/**
 * The table and texts of a feature's tasks, whose progress is then kept for every player; `received` runs when one of
 * their rewards is taken.
 */
export function tasks(
  rows: readonly TaskRow[],
  received?: Sequel,
): Required<Pick<Feature, 'tables' | 'texts'>> & { ids: readonly number[] } {
  for (const [taskId, , follows, totalProgress, , , reward = [], , done = 0] of rows) {
    rewards.set(taskId, reward);
    followed.set(taskId, follows);
    if (received) sequels.set(taskId, received);
    const isReceive = done === true;
    atStart.push({ taskId, progress: isReceive ? totalProgress : done, totalProgress, isReceive });
    if (typeof follows === 'number') countWith(follows, taskId);
  }
  return {
    ids: rows.map(([id]) => id),
    tables: {
      task: rows.map(([id, sys_type, , num, , , reward = [], target_ui = 0]) => ({
        id,
        sys_type,
        num,
        quest_name: `task_${id}`,
        quest_desc: 'task_text',
        quest_unlock_num: [],
        reward,
        target_ui,
      })),
    },
    texts: Object.fromEntries(rows.map(([id, , , , cn, en]) => [`task_${id}`, [cn, en]])),
  };
}

const bonuses = new Map<number, readonly ItemAmount[]>();
/** What a task brings besides its own reward. */
export const taskBonus = (taskId: number, items: readonly ItemAmount[]): void =>
  void bonuses.set(taskId, [...(bonuses.get(taskId) ?? []), ...items]);

const states = new WeakMap<Player, Map<number, TaskState>>();

function tasksOf(player: Player): Map<number, TaskState> {
  let own = states.get(player);
  if (!own) {
    const begun = isBeginner(player) ? { progress: 0, isReceive: false } : {};
    own = new Map(atStart.map((task) => [task.taskId, { ...task, ...begun }]));
    states.set(player, own);
  }
  return own;
}

/** Gives the rewards of done tasks, or refuses to. */
export function receiveTasks(player: Player, taskIds: readonly number[]): { rewards: readonly ItemAmount[] } {
  const done = taskIds.map((id) => tasksOf(player).get(id) ?? refuse(NOT_DONE));
  const isWaiting = ({ taskId, isReceive, progress, totalProgress }: TaskState): boolean =>
    !isReceive && progress >= totalProgress && !repeated.has(taskId);
  if (!done.every(isWaiting)) refuse(NOT_DONE);
  for (const task of done) {
    task.isReceive = true;
    sequels.get(task.taskId)?.(player, task.taskId);
  }
  player.push('task_progress', { taskProList: done });
  return { rewards: player.gain(taskIds.flatMap((id) => [...rewards.get(id)!, ...(bonuses.get(id) ?? [])])) };
}

export const areTasksReceived = (player: Player, taskIds: readonly number[]): boolean =>
  taskIds.every((id) => tasksOf(player).get(id)?.isReceive);

export const areTasksDone = (player: Player, taskIds: readonly number[]): boolean =>
  taskIds.map((id) => tasksOf(player).get(id)).every((task) => task && task.progress >= task.totalProgress);

interface Repeated {
  most: number;
  /** Gives what they bring. */
  done: (player: Player, times: number) => void;
  /** Nothing counts for others. */
  isFor: (player: Player) => boolean;
}

/** Tasks that nobody claims can be done several times. */
const repeated = new Map<number, Repeated>();
export const repeats = (taskId: number, how: Repeated): void => void repeated.set(taskId, how);

const mostOf = (taskId: number): number => repeated.get(taskId)?.most ?? 1;
const timesDone = ({ taskId, progress, totalProgress }: TaskState): number =>
  Math.min(mostOf(taskId), Math.floor(progress / totalProgress));

/** Those that are done need no more. */
function count(player: Player, taskIds: readonly number[], times: number): void {
  const open = taskIds
    .filter((id) => repeated.get(id)?.isFor(player) !== false)
    .map((id) => tasksOf(player).get(id)!)
    .filter((task) => timesDone(task) < mostOf(task.taskId));
  if (open.length === 0) return;
  const before = open.map(timesDone);
  for (const task of open) task.progress += times;
  player.push('task_progress', { taskProList: open });
  for (const [i, task] of open.entries()) {
    const more = timesDone(task) - before[i];
    if (more > 0) repeated.get(task.taskId)?.done(player, more);
  }
}

/** Brings a task on that counts in its turn. */
export const countOn = (player: Player, taskId: number): void => count(player, [taskId], 1);

/** Has all tasks done that wait for no other one. */
export function finishTasks(player: Player): void {
  for (const { taskId, progress, totalProgress } of tasksOf(player).values()) {
    if (followed.get(taskId) !== IN_TURN && progress < totalProgress) count(player, [taskId], totalProgress - progress);
  }
}

/** Brings the tasks on that go by what the player has reached; nothing that was reached once is lost. */
export function takeStock(player: Player, untold: readonly number[] = []): void {
  const grown = [...tasksOf(player).values()].filter((task) => {
    const reached = followed.get(task.taskId);
    const progress = typeof reached === 'function' ? reached(player) : 0;
    if (progress <= task.progress) return false;
    task.progress = progress;
    return !untold.includes(task.taskId);
  });
  if (grown.length > 0) player.push('task_progress', { taskProList: grown });
}

/** How many of the tasks are done … */
export const done =
  (taskIds: readonly number[]): Reached =>
  (player) =>
    taskIds.filter((id) => areTasksDone(player, [id])).length;
/** … and how many are claimed. */
export const claimed =
  (taskIds: readonly number[]): Reached =>
  (player) =>
    taskIds.filter((id) => areTasksReceived(player, [id])).length;

/** What was done once stays done for all that waits for it, also when the task begins anew. */
const everDone = new WeakMap<Player, Set<number>>();

function tellDone(player: Player): void {
  const done = [...tasksOf(player).keys()].filter((id) => areTasksDone(player, [id]));
  const all = new Set([...(everDone.get(player) ?? []), ...done]);
  everDone.set(player, all);
  player.push('task_complete_task_list_change', { completeTaskList: [...all] });
}

/** Gives tasks back that can be done every day or week; rewards that still wait come by mail. */
export function beginAnew(player: Player, taskIds: readonly number[]): void {
  const claimAll = (): void => {
    for (const id of taskIds) claimFor(player, () => receiveTasks(player, [id]));
  };
  claimAll();
  // Claimed tasks fill the chests, which begin anew with them: nobody needs to hear of that.
  takeStock(player, taskIds);
  claimAll();
  tellDone(player);
  const again = taskIds.map((id) => Object.assign(tasksOf(player).get(id)!, { progress: 0, isReceive: false }));
  player.push('task_progress', { taskProList: again });
}

export default feature({
  settled: takeStock,
  entered(player) {
    player.push('task_data', { taskList: [...tasksOf(player).values()] });
    tellDone(player);
  },

  routes: {
    'game.taskHandler.receive': takes({ taskIds: listOf(int) }, (player, { taskIds }) => receiveTasks(player, taskIds)),
  },

  texts: {
    task_text: ['完成后可领取奖励', 'Do this to claim the reward'],
    '8_taskPopup_1': ['每日任务完成', 'Daily mission done'],
    '8_taskPopup_2': ['每周任务完成', 'Weekly mission done'],
    '8_taskPopup_3': ['成就达成', 'Achievement reached'],
  },

  codes: { [NOT_DONE]: ['任务尚未完成', 'This task is not done yet'] },
});
