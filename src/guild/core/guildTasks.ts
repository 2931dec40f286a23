import { Invoke } from '@/core/services';
import '@/tasks/taskData';
import type { ItemAmount } from '@/bag/ItemAmount';

const GUILD = 5;
export const DAILY = 2;

export interface GuildTaskEntry {
  id: number;
  /** The text key, with the progress as its parameter. */
  name: string;
  reward: ItemAmount | undefined;
  /** 2 daily, 3 weekly. */
  scType: number;
  /** How far the player is within the present round, the goal of a round, and the finished rounds of all. */
  progress: number;
  goal: number;
  rounds: number;
  limit: number;
  isDone: boolean;
  /** The jump to where it can be done, or 0. */
  jump: number;
}

/** The tasks of guild members: open ones first, daily before weekly. */
export function guildTasks(): GuildTaskEntry[] {
  const rows = Invoke.Config.get('task')?.getRowsFromColName('sys_type', GUILD) ?? [];
  return rows
    .map((row) => {
      const { id, quest_name, repeat_limit = 1, reward, scType = DAILY, target_ui } = row.getInfo();
      const { progress = 0, totalProgress: goal = 1 } = Invoke.taskData.getTaskByTaskId(id) ?? {};
      const isDone = progress / goal >= repeat_limit || Invoke.taskData.getReceiveCount(id) === repeat_limit;
      return {
        id,
        name: quest_name,
        reward: reward[0],
        scType,
        progress: isDone ? goal : progress % goal,
        goal,
        rounds: isDone ? repeat_limit : Math.floor(progress / goal),
        limit: repeat_limit,
        isDone,
        jump: target_ui,
      };
    })
    .sort((a, b) => Number(a.isDone) - Number(b.isDone) || a.scType - b.scType);
}
