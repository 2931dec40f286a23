import { int, listOf, takes } from '../../args';
import { type Deed, whenTold } from '../../deeds';
import { type Feature, feature, refuse } from '../../feature';
import type { ItemAmount, Player } from '../../player';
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

type TaskRow = readonly [
  id: number,
  kind: number,
  goal: number,
  cn: string,
  en: string,
  progress?: number,
  reward?: readonly ItemAmount[],
  jump?: number,
  isReceived?: boolean,
];

/**
 * The table and texts of a feature's tasks, whose progress is then kept for every player; `received` runs when one of
 * their rewards is taken.
 */
export function tasks(rows: readonly TaskRow[], received?: Sequel): Required<Pick<Feature, 'tables' | 'texts'>> {
  for (const [taskId, , totalProgress, , , progress = 0, reward = [], , isReceive = false] of rows) {
    rewards.set(taskId, reward);
    if (received) sequels.set(taskId, received);
    atStart.push({ taskId, progress, totalProgress, isReceive });
  }
  return {
    tables: {
      task: rows.map(([id, sys_type, num, , , , reward = [], target_ui = 0]) => ({
        id,
        sys_type,
        num,
        quest_name: `task_${id}`,
        quest_desc: 'task_text',
        quest_unlock_num: [],
        reward: reward.map((item) => ({ ...item })),
        target_ui,
      })),
    },
    texts: Object.fromEntries(rows.map(([id, , , cn, en]) => [`task_${id}`, [cn, en]])),
  };
}

const bonuses = new Map<number, readonly ItemAmount[]>();
/** What a task brings besides, while something lasts. */
export const taskBonus = (taskId: number, items: readonly ItemAmount[]): void => void bonuses.set(taskId, items);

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
  if (done.some((task) => task.isReceive || task.progress < task.totalProgress)) refuse(NOT_DONE);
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

/** Tasks that follow a deed; those that are done need no more. */
export function countAlso(deed: Deed, taskIds: readonly number[]): void {
  whenTold(deed, (player, times) => {
    const open = taskIds.map((id) => tasksOf(player).get(id)!).filter((task) => task.progress < task.totalProgress);
    for (const task of open) task.progress += times;
    if (open.length > 0) player.push('task_progress', { taskProList: open });
  });
}

/** Brings a task on as far as that, if it wasn't there yet. */
export function advance(player: Player, taskId: number, progress: number): void {
  const task = tasksOf(player).get(taskId);
  if (!task || task.progress >= progress) return;
  task.progress = progress;
  player.push('task_progress', { taskProList: [task] });
}

/** Gives tasks back that can be done every day or week. */
export function beginAnew(player: Player, taskIds: readonly number[]): void {
  const again = taskIds.map((id) => Object.assign(tasksOf(player).get(id)!, { progress: 0, isReceive: false }));
  player.push('task_progress', { taskProList: again });
}

/** Once more, or so many times. */
export function countOn(player: Player, taskId: number, times = 1): void {
  advance(player, taskId, (tasksOf(player).get(taskId)?.progress ?? 0) + times);
}

export default feature({
  entered: (player) => player.push('task_data', { taskList: [...tasksOf(player).values()] }),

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
