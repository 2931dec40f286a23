/*
 * Fills a popup with the contents of one chest and the goal that opens it, both looked up by the
 * chest's task id. taskDayWeekBox opens it with the whole chest, but only the id is used here.
 */
import { explained } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { PopupView } from '@/ui/screens/Popup';
import { chestRewards } from './chestRewards';

/** What a chest holds, and what it takes to open it. */
@component('taskBoxReward')
export class taskBoxReward extends PopupView<{ taskId: number }> {
  protected show({ taskId }: { taskId: number }): void {
    const goal = Invoke.Config.getRowAttr('task', 'id', taskId, 'num') ?? 0;
    this.$ui._labActiveReward.$i18nLabel.init('3_taskPrefab10', [goal]);
    this.$ui._items.$ScrollViewE.initScrollview(explained(chestRewards(taskId)), 'itemIconPrefab');
  }

  _onBtnLTouchEnd(): void {
    this.node.destroy();
  }
}
