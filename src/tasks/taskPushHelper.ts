import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { connectorHelper } from '@/net/connectorHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { TaskRecord } from './taskData';
import './taskData';
import { isClaimable } from './taskLists';
import { taskPopup } from './taskPopup';
import { recountTasks } from './taskRedHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** The tasks that still have their reward. */
    [EventKeyEnum.notify_updateTaskProgress]: [open: readonly number[]];
  }
}

type Change = Partial<TaskRecord>;

/** The tasks of these features have red dots of their own; only the first that a push concerns counts again. */
const FEATURE_DOTS: readonly [sysType: number, red: Red][] = [
  [10, Red.WarOrderSummonPass],
  [7, Red.AbountyTask],
  [19, Red.colstarPass],
];

/** Screens follow; they are told the tasks that still have their reward. */
function tellOpen(tasks: readonly Change[]): number[] {
  const open = tasks.flatMap(({ taskId, isReceive }) => (taskId && !isReceive ? taskId : []));
  EventManager.Event.emit(EventKeyEnum.notify_updateTaskProgress, open);
  return open;
}

function onTaskProgress({ taskProList = [] }: { taskProList?: Change[] }): void {
  const store = Invoke.taskData;
  const ids = taskProList.flatMap(({ taskId }) => taskId || []);
  const waiting = ids.filter((id) => !isClaimable(id));
  store.updateTaskList(taskProList);

  const open = tellOpen(taskProList);
  for (const id of waiting) if (isClaimable(id)) taskPopup.show(id);

  const kinds = new Set(open.map((id) => Invoke.Config.getRowAttr('task', 'id', id, 'sys_type', true)));
  const feature = FEATURE_DOTS.find(([sysType]) => kinds.has(sysType));
  if (feature) ReminderProxy.changeValue(feature[1]);
  recountTasks();
}

connectorHelper.on('task_data', ({ taskList = [] }: { taskList?: TaskRecord[] }) => {
  Invoke.taskData.updateTaskList(taskList);
  tellOpen(taskList);
  recountTasks();
});
connectorHelper.on('task_progress', onTaskProgress);
connectorHelper.on('task_complete_task_list_change', ({ completeTaskList }: { completeTaskList?: unknown }) =>
  // Anything but a list stands for an empty one.
  Invoke.taskData.setCompleteTaskList(Array.isArray(completeTaskList) ? completeTaskList : []),
);
