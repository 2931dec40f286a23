/*
 * Lists the tasks of one period in sorted order and loads the chests for the same period beside
 * them. Progress redraws the list unless stopUpdate is set; taskDayWeekItem sets it before a claim
 * and clears it in release, whose event reaches updateUI directly.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { taskDayWeekBox } from './taskDayWeekBox';
import { TaskKind } from './taskKinds';
import { type Period, sortTasks, tasksOf } from './taskLists';

const CHESTS = 'mainScene/prefabs/taskPrefab/taskDayWeekBox';

/** The tasks of a day or a week, with the chests that they fill. */
@component('taskDayWeek')
export class taskDayWeek extends DizaView<Period> {
  /** While rewards are shown, the list behind them stays as it is. */
  static stopUpdate = false;

  onLoad(): void {
    // The flag is static and outlives the node, so a list opened anew must not inherit a pause.
    taskDayWeek.stopUpdate = false;
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.onProgress, this);
    Invoke.Event.on(EventKeyEnum.taskDayWeek_update_list, this.updateUI, this);
  }

  start(): void {
    super.start();
    Invoke.Loader.loadPrefab(CHESTS, this.$ui._taskDayWeekBox, (node) =>
      node.getComponent(taskDayWeekBox)!.setData(this.data),
    );
  }

  protected show(kind: Period): void {
    // sortTasks is given entries with a taskId, so each row is wrapped for it and unwrapped
    // afterwards.
    const rows = tasksOf(kind).map((row) => ({ taskId: row.id, row }));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(sortTasks(rows).map(({ row }) => row));
    this.$ui._labTips.$i18nLabel.init(kind === TaskKind.daily ? 'quest_refresh_time_1' : 'quest_refresh_time_2');
  }

  private onProgress(): void {
    if (!taskDayWeek.stopUpdate) this.updateUI();
  }
}
