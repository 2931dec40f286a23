import { sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import type { TaskRecord } from '@/economy/tasks/taskData';

enum Order {
  /** The reward waits. */
  reached = 1,
  inProgress,
  received,
}

export interface CaptainTask {
  /** Missing until the server has sent the task. */
  taskInfo: TaskRecord | undefined;
  line: RowOf<'task'>;
  order: Order;
}

/** What leads to the captain's title: first what can be claimed, last what is done. */
export function captainTasks(): CaptainTask[] {
  const { Config, taskData } = Invoke;
  const tasks = Config.getRowInfos('captain_skill_unlock').flatMap(({ id }): CaptainTask[] => {
    const line = Config.getRowInfo('task', 'id', id);
    if (!line) return [];
    const isReceived = taskData.isReceiveByTaskId(id);
    const order = isReceived ? Order.received : taskData.isReachByTaskId(id) ? Order.reached : Order.inProgress;
    return [{ taskInfo: taskData.getTaskByTaskId(id), line, order }];
  });
  return sortBy(tasks, ['order', ({ line }) => line.id]);
}

/** How far a task has come, from 0 to 1 and in words. Of a repeatable one only the present round counts. */
export function taskProgress({ taskInfo, line }: CaptainTask): { ratio: number; text: string } | null {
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
