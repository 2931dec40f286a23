import { mapValues } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    guildPoliticLevel: {
      id: number;
      /** What the next level takes; nothing on the last. */
      exp: number | '';
      cost: readonly ItemAmount[] | '';
      /** In hundredths of a percent. */
      bonus: number;
    };
    /** `needed_time` in seconds. */
    guildPoliticQuest: InteriorQuest & { id: number };
    guildPoliticQuestConfig: { id: string; value: readonly number[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    guildInteriorData: { level: number; exp: number; taskMap: Record<string, InteriorTask> };
  }
}

export enum TaskStatus {
  open,
  running,
  finished,
  received,
}

export interface InteriorTask {
  taskId: number;
  status: TaskStatus;
  /** When a running task is done, in milliseconds. */
  finishTime?: number;
}

interface InteriorQuest {
  rarity: number;
  name: string;
  needed_time: number;
  reward: readonly ItemAmount[];
}

/** A task with what the tables say of it. */
export interface InteriorTaskEntry extends InteriorTask, InteriorQuest {
  taskDynamicId: string;
}

/** What `GUILD_INTERIOR` says has changed; it may also carry the one task that did. */
export enum InteriorChange {
  tasks = 1,
  tasksAndLevel,
}

/** The player's tasks by their keys. When the time of one is up, the server sends no word of it. */
export function interiorTasks(): Record<string, InteriorTask> {
  const tasks = Invoke.userData.getUserInfo().guildInteriorData?.taskMap ?? {};
  const now = Invoke.userData.getServerTime();
  return mapValues(tasks, (task) => {
    const { status = TaskStatus.open, finishTime = 0 } = task;
    const isDone = status === TaskStatus.running && finishTime <= now;
    return { ...task, status: isDone ? TaskStatus.finished : status };
  });
}

export const interiorSetting = (id: 'refresh_cost_single' | 'quest_notice_level' | 'level_bonus_item'): number =>
  Invoke.Config.getRowAttr('guildPoliticQuestConfig', 'id', id, 'value')?.[0] ?? 0;

/** What the tasks wait for: the finished ones for the player, then the open ones, then time. */
const order = ({ status }: InteriorTask): number => (status === TaskStatus.finished ? -1 : status);

/** The tasks on the player's board, the rarest of each kind first. */
export function interiorBoard(): InteriorTaskEntry[] {
  return Object.entries(interiorTasks())
    .filter(([, { status }]) => status !== TaskStatus.received)
    .flatMap(([taskDynamicId, task]) => {
      const quest = Invoke.Config.getRowInfo('guildPoliticQuest', 'id', task.taskId);
      return quest ? [{ ...quest, ...task, taskDynamicId }] : [];
    })
    .sort((a, b) => order(a) - order(b) || b.rarity - a.rarity);
}

/** What the next interior level takes; nothing on the last. */
export function nextInteriorLevel(): { exp: number; cost: ItemAmount } | null {
  const { level } = Invoke.userData.getUserInfo().guildInteriorData ?? {};
  const row = Invoke.Config.getRowInfo('guildPoliticLevel', 'id', level, true);
  const [cost] = row?.cost || [];
  return row?.exp && cost ? { exp: row.exp, cost } : null;
}
