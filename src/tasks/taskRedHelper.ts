/*
 * Tells the red dots how to count claimable tasks, for a single task, for each tab and for the
 * growth road. The counters are registered on import; `recountTasks` then reports all of these
 * dots as changed.
 */
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { currentLevel, levelTasks, ROAD_FEATURE } from './road/growthRoad';
import { TASK_TABS, TaskKind } from './taskKinds';
import { isClaimable, tasksOfTab } from './taskLists';

const KINDS = [TaskKind.daily, TaskKind.weekly, TaskKind.achievement] as const;

ReminderProxy.registerCommand(Red.TaskById, (id: number) => Number(Invoke.taskData.isEnableReceiveByTaskId(id)));
for (const kind of KINDS) {
  const { cfgId, red } = TASK_TABS.get(kind)!;
  // A tab whose feature is closed counts 0, even if its tasks are done.
  ReminderProxy.registerCommand(red, () =>
    UnlockManager.getInstance().isUnlockByCfgId(cfgId) ? tasksOfTab(kind).filter(isClaimable).length : 0,
  );
}
ReminderProxy.registerCommand(Red.TaskZevroRoad, () => {
  // The level is looked up only once the road is open; its own task counts along with those it
  // asks for.
  const level = UnlockManager.getInstance().isUnlockByCfgId(ROAD_FEATURE) && currentLevel();
  return level
    ? [level.id, ...levelTasks(level)].filter((id) => Invoke.taskData.isEnableReceiveByTaskId(id)).length
    : 0;
});

/** The server has told something new about tasks. */
export function recountTasks(): void {
  ReminderProxy.changeValue(Red.TaskById);
  ReminderProxy.changeValue(Red.TaskZevroRoad);
  for (const kind of KINDS) ReminderProxy.changeValue(TASK_TABS.get(kind)!.red);
}
