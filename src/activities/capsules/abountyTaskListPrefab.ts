import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TaskRow, taskOrder } from '@/tasks/TaskRow';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { abountyHelper } from './abountyHelper';

/** The tasks that bring what the bounty's draws cost. */
@component('abountyTaskListPrefab')
export class abountyTaskListPrefab extends ActivityPopup<ActivityType.abounty> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.onProgress, this);
  }

  protected show(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(taskOrder(abountyHelper.getRow()?.task ?? []));
  }

  private onProgress(): void {
    this.updateUI();
    ReminderProxy.changeValue(Red.AbountyTask);
  }
}

/** One of them. */
@component('abountyTaskItemPrefab')
export class abountyTaskItemPrefab extends TaskRow {
  protected claimed(): void {
    ReminderProxy.changeValue(Red.AbountyTask);
  }
}
