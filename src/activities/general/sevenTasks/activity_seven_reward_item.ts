/*
 * Draws one task of a day and handles its claim and jump buttons. The row itself holds little more
 * than the task's id: texts, reward and jump target come from table `task`, progress and claim
 * state from the player's task data. How progress is drawn is left to `showDone`, so that a
 * subclass can replace that part alone.
 */
import { ClaimRow } from '@/bag/ClaimRow';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { leadsSomewhere } from '@/player/jumpRules';
import type { TaskRecord } from '@/tasks/taskData';
import { claim } from '@/timed/claim';
import type { SevenTask } from './activitySevenTaskHelper';

/** A task of a day. */
@component('activity_seven_reward_item')
export class activity_seven_reward_item extends ClaimRow<SevenTask> {
  private get task() {
    return Invoke.Config.getRowInfo('task', 'id', this.data!.goal_id);
  }

  protected show({ goal_id }: SevenTask): void {
    const { _title, _text, _btnReceive, _img_receive, _labNotComplete, _btnJump } = this.$ui;
    const { task } = this;
    if (!task) return;
    _title.$i18nLabel.init(task.quest_name);
    // The description label is optional, since a prefab in another look can do without it.
    _text?.$i18nLabel.init(task.quest_desc ?? '');
    const record = Invoke.taskData.getTaskByTaskId(goal_id);
    const claimed = {
      isAchieve: Invoke.taskData.isEnableReceiveByTaskId(goal_id),
      isReceived: Invoke.taskData.isReceiveByTaskId(goal_id),
    };
    this.showClaim(claimed, [_btnReceive, _img_receive, _labNotComplete, _btnJump], leadsSomewhere(task.target_ui));
    this.showRewards(task.reward, claimed.isReceived);
    if (record) this.showDone(record);
  }

  protected showDone({ progress, totalProgress }: TaskRecord): void {
    this.showProgress(progress, totalProgress);
  }

  _onBtnReceiveTouchEnd(): void {
    // The event makes the panel redraw after the claim, so the button for the day's joint reward
    // appears if this was the last task.
    claim(this.other!, { taskId: this.data!.goal_id, mode: 1 }, () =>
      Invoke.Event.emit(EventKeyEnum.update_activity_bigReward),
    );
  }

  _onBtnJumpTouchEnd(): void {
    JumpManager.jump(this.task?.target_ui);
  }
}
