/*
 * Fills the sign-in panel from `tenDaySignHelper`: the list of days, the time left and the block
 * for today's task. The activity's id goes along with the list, since the rows need it to claim.
 */
import { component } from '@/engine';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityType } from '@/timed/activityTypes';
import { claim } from '@/timed/claim';
import '@/bag/itemIconPrefab';
import { openWanted } from '@/ui/screens/openScreen';
import './tenDaySignItemPrefab';
import { tenDaySignHelper } from './tenDaySignHelper';

/** The days of a new server's sign-in, and the task of today. */
@component('tenDaySignPrefab')
export class tenDaySignPrefab extends ActivityPanel<ActivityType.tenDaySign> {
  protected show(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(tenDaySignHelper.getDays(this.activityId), this.activityId);
    this.showTimeLeft(this.$ui._timeCoutdown);
    this.showTask();
  }

  private showTask(): void {
    const task = tenDaySignHelper.getTask(this.activityId);
    const { _task, _active, _goBtn, _getRewardBrn, _gou, _itemIconPrefab } = this.$ui;
    // A day without a task hides the whole block, and the return keeps the lines below from
    // reading a task that is not there.
    _task.active = task !== undefined;
    if (!task) return;
    _active.$i18nLabel.init('7_activity206', [`${task.points}/${task.param}`]);
    // The way to the tasks is offered only while the reward is neither due nor claimed.
    _goBtn.active = !task.isAchieve && !task.isReceived;
    _getRewardBrn.active = task.isAchieve;
    _gou.active = task.isReceived;
    _itemIconPrefab.$itemIconPrefab.setData({ ...task.reward[0], isClickShowInfo: true });
  }

  _onGoBtnTouchEnd(): void {
    openWanted('mainScene/prefabs/taskPrefab/taskPrefab', 'TopFullScreen');
  }

  _onGetRewardBrnTouchEnd(): void {
    // The day is worked out at the touch, not taken from the last drawing.
    claim(this.activityId, { day: tenDaySignHelper.getToday(this.activityId), task: 1 });
  }
}
