import { component } from '@/engine';
import { PassTaskItem } from '@/tasks/PassTaskItem';
import type { TaskEntry } from '@/tasks/taskEntries';

/** A task that leads to the captain's title. */
@component('meritoriousCaptainTaskItemPrefab')
export class meritoriousCaptainTaskItemPrefab extends PassTaskItem {
  /** It also says that a task is done while the reward still waits. */
  protected show(task: TaskEntry): void {
    super.show(task);
    const { _labComplete, _btnReceive } = this.$ui;
    _labComplete.active ||= _btnReceive.active;
  }
}
