import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke, provide } from '@/core/services';
import { ofPlayer } from '@/net/loginData';

declare module '@/core/services' {
  interface Services {
    taskData: taskData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    /** `sys_type`: 1 achievement, 3 daily, 4 weekly; other features have their own. */
    task: {
      id: number;
      sys_type: number;
      quest_name: string;
      quest_desc?: string;
      /** What it is about, such as a quality. */
      params?: readonly number[];
      /** The tasks that come before it, and the text key that says so. */
      quest_unlock_num: number[];
      quest_unlock_desc?: string;
      /** The goal. */
      num: number;
      reward: readonly ItemAmount[];
      /** Where it can be done: an id of table `jump`, or 0. */
      target_ui: number;
      /** How often a task can be done, and whether it starts anew each day (2) or week (3). */
      repeat_limit?: number;
      scType?: number;
      /** What a chest gives on top once the pilots' pass is open. */
      pilot_pass_exp?: readonly ItemAmount[];
    };
  }
}

export interface TaskRecord {
  taskId: number;
  /** May exceed the goal. */
  progress: number;
  totalProgress: number;
  /** The reward was taken. */
  isReceive: boolean;
  /** Of tasks that can be done several times: how often the reward was taken. */
  receiveCount?: number;
}

/** What the server says of the player's tasks, as `Invoke.taskData`. Records are the store's own. */
export class taskData {
  private static instance: taskData | undefined;
  private readonly tasks = new Map<number, TaskRecord>();
  /** Also those that the server no longer lists. */
  private completed: readonly number[] = [];

  static getInstance(): taskData {
    taskData.instance ??= ofPlayer(new taskData());
    return taskData.instance;
  }

  /** Nothing until the server has sent the task. */
  getTaskByTaskId(id: number): TaskRecord | undefined {
    return this.tasks.get(id);
  }

  /** Of tasks that can be done several times, the round after the last claim counts. */
  isReachByTaskId(id: number): boolean {
    const task = this.tasks.get(id);
    if (!task) return false;
    const rounds = (task.receiveCount && Invoke.Config.getRowAttr('task', 'id', id, 'repeat_limit', false, true)) || 1;
    return task.progress >= task.totalProgress * Math.min(rounds, this.getReceiveCount(id) + 1);
  }

  isReceiveByTaskId(id: number): boolean {
    return Boolean(this.tasks.get(id)?.isReceive);
  }

  /** How often the reward was taken. */
  getReceiveCount(id: number): number {
    return this.tasks.get(id)?.receiveCount ?? Number(this.isReceiveByTaskId(id));
  }

  /** The ids of all tasks that are done, whether their rewards were taken or not. */
  getCompleteTaskList(): number[] {
    const known = [...this.tasks.keys()].filter((id) => this.isReachByTaskId(id) || this.isReceiveByTaskId(id));
    return [...new Set([...this.completed, ...known])];
  }

  setCompleteTaskList(ids: readonly (number | string)[]): void {
    this.completed = ids.map(Number);
  }

  /** The reward can be taken. */
  isEnableReceiveByTaskId(id: number): boolean {
    return this.isReachByTaskId(id) && !this.isReceiveByTaskId(id);
  }

  /** Whether the tasks that come before it are done. */
  isUnlockByQuestUnlockNum(id: number): boolean {
    const before = Invoke.Config.getRowAttr('task', 'id', id, 'quest_unlock_num', false, true) || [];
    return before.every((task) => this.isReachByTaskId(task) || this.getReceiveCount(task) > 0);
  }

  /** From 0 to 1. */
  getTaskProgress(id: number): number {
    const task = this.tasks.get(id);
    return task?.totalProgress ? Math.min(1, task.progress / task.totalProgress) : 0;
  }

  updateTaskList(changed: readonly Partial<TaskRecord>[]): void {
    for (const task of changed) {
      if (task.taskId === undefined) continue;
      const held = this.tasks.get(task.taskId);
      if (held) Object.assign(held, task);
      else this.tasks.set(task.taskId, { progress: 0, totalProgress: 1, isReceive: false, ...task } as TaskRecord);
    }
  }
}

provide('taskData', () => taskData.getInstance());
