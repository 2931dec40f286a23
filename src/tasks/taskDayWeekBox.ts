/*
 * Shows the activity reached in one period and the chests that it fills. The period comes from
 * taskDayWeek, and both claimed tasks and new progress lead to a redraw. Taps on a chest come back
 * as an event, which preview turns into a popup.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { ActivityChestData } from './taskBox';
import type { taskBoxReward } from './taskBoxReward';
import { activityOf, chestsOf, type Period } from './taskLists';

/** The chests of a day or a week. */
@component('taskDayWeekBox')
export class taskDayWeekBox extends DizaView<Period> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.taskDayWeek_update_active, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.taskBox_reward, this.preview, this);
  }

  protected show(kind: Period): void {
    const activeVal = activityOf(kind);
    this.$ui._labActive.$Label.string = `${activeVal}`;
    // Each chest gets the same total and compares it with its own goal: 60 reaches chests of 20
    // and 60, but not one of 100.
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(chestsOf(kind).map((taskId) => ({ taskId, activeVal })));
  }

  private preview(chest: ActivityChestData): void {
    // Those of the other tabs hear it too.
    if (this.node.activeInHierarchy)
      openScreen<taskBoxReward>('mainScene/prefabs/taskPrefab/taskBoxReward', 'Canvas', chest);
  }
}
