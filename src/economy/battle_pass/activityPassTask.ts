/*
 * Lists the tasks of the activity's pass and draws them again whenever task progress is announced.
 * The items take their behaviour from warOrderTaskItemPrefab and replace two steps: which picture
 * they show, and what follows a claim. After a claim the pass's state is fetched, stored through
 * the helper and announced, by which the open panel learns of it.
 */
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { TaskEntry } from '@/tasks/taskEntries';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { Popup } from '@/ui/screens/Popup';
import { activityPassHelper } from './activityPassHelper';
import { warOrderTaskItemPrefab } from './warOrderTaskItemPrefab';

/** The tasks that bring the activity's pass on. */
@component('activityPassTask')
export class activityPassTask extends Popup {
  start(): void {
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    // Builds the entries anew from the settings at each redraw, so the popup keeps no copy that
    // could go stale.
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(activityPassHelper.getTaskData());
  }
}

/** One of them. */
@component('activityPassTaskItem')
export class activityPassTaskItem extends warOrderTaskItemPrefab {
  protected showIcon({ reward }: TaskEntry['line']): void {
    // Pictures the first reward; a task without one leaves the icon as it is.
    if (reward[0]) showItemPicture(this.$ui._icon.$Sprite, reward[0].id, true);
  }

  /** The pass has risen with it. */
  protected claimed(): void {
    // Type and id joined by a dash, the same form under which activityPassHelper stores the state.
    // Both have to change together.
    const key = `${ActivityType.activityPass}-${activityPassHelper.activityId}`;
    ActivityHelper.ActivityHelper_activityData(key, ({ result }) => {
      // An answer without data for the activity leaves the stored state as it is. Storing comes
      // before the event, whose listeners read that state.
      activityPassHelper.setActivityData(result.activityData);
      Invoke.Event.emit(EventKeyEnum.activityPass_update);
    });
  }
}
