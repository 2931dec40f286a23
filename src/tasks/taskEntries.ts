import { sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import type { TaskRecord } from './taskData';

enum Order {
  /** The reward waits. */
  reached = 1,
  inProgress,
  received,
}

export interface TaskEntry {
  /** Missing until the server has sent the task. */
  taskInfo: TaskRecord | undefined;
  line: RowOf<'task'>;
  order: Order;
}

/** Tasks that lead to something else: first what can be claimed, last what is done. */
export function taskEntries(ids: readonly number[]): TaskEntry[] {
  const { Config, taskData } = Invoke;
  const tasks = ids.flatMap((id): TaskEntry[] => {
    const line = Config.getRowInfo('task', 'id', id);
    if (!line) return [];
    const isReceived = taskData.isReceiveByTaskId(id);
    const order = isReceived ? Order.received : taskData.isReachByTaskId(id) ? Order.reached : Order.inProgress;
    return [{ taskInfo: taskData.getTaskByTaskId(id), line, order }];
  });
  return sortBy(tasks, ['order', ({ line }) => line.id]);
}

/** How far a task has come, from 0 to 1 and in words. Of a repeatable one only the present round counts. */
export function taskProgress({ taskInfo, line }: TaskEntry): { ratio: number; text: string } | null {
  if (!taskInfo) return null;
  const { progress, totalProgress: total } = taskInfo;
  const times = line.repeat_limit ?? 1;
  if (times > 1) {
    const isDone = progress / total >= times;
    const round = isDone ? total : progress - Invoke.taskData.getReceiveCount(line.id) * total;
    return { ratio: round / total, text: `${round}/${total}` };
  }
  const reached = Math.min(progress, total);
  return { ratio: reached / total, text: `${reached} / ${total}` };
}
