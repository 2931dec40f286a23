import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { achievements } from './taskLists';

/** The achievements: of each kind the stage that the player has reached. */
@component('taskAchievement')
export class taskAchievement extends Diza {
  /** While rewards are shown, the list behind them stays as it is. */
  static stopUpdate = false;

  start(): void {
    taskAchievement.stopUpdate = false;
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.onProgress, this);
    Invoke.Event.on(EventKeyEnum.taskAchievement_update_list, () => this.updateScrollView(), this);
    this.$ui._scrollview.$ScrollViewE.initScrollview(achievements(), 'taskAchievementItem');
  }

  updateScrollView(animate = false): void {
    const { $ScrollViewE: list } = this.$ui._scrollview;
    list.setScrollviewDatas(achievements());
    if (animate) list.refreshScrollview(true);
  }

  private onProgress(): void {
    if (!taskAchievement.stopUpdate) this.updateScrollView();
  }
}
