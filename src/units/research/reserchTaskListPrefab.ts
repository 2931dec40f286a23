import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TaskRow } from '@/tasks/TaskRow';
import { Popup } from '@/ui/screens/Popup';
import { reserchHelper, roundProgress } from './reserchHelper';

/** The tasks of the research. */
@component('reserchTaskListPrefab')
export class reserchTaskListPrefab extends Popup {
  start(): void {
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateUI, this);
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    const ids = reserchHelper.getTaskData().map(({ taskId }) => taskId);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(ids);
  }
}

/** One of them. */
@component('reserchTaskItemPrefab')
export class reserchTaskItemPrefab extends TaskRow {
  protected readonly progressOf = roundProgress;

  protected show(id: number): void {
    super.show(id);
    // The progress tells of the rounds.
    this.$ui._labUnlock.active = false;
  }

  protected claimed(): void {
    ReminderProxy.changeValue(Red.ReserchTask);
  }
}
