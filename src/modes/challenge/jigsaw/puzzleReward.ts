import { ClaimRow } from '@/bag/ClaimRow';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, TOGGLED, Toggle } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { nodes } from '@/ui/screens/nodes';
import { puzzleHelper } from './puzzleHelper';
import { puzzleClaim } from './puzzleReminder';

/** As many pictures as have rankings. */
export const MOST_PICTURES = 3;

/** The tasks of a jigsaw activity, picture by picture. */
@component('puzzleReward')
export class puzzleReward extends ActivityPopup<ActivityType.puzzle> {
  private taskGroups: readonly number[] = [];
  private groupIndex = 0;

  setGroup(activityId: number, taskGroups: readonly number[], groupIndex = 0): void {
    [this.taskGroups, this.groupIndex] = [taskGroups, groupIndex];
    this.setActivityId(activityId);
  }

  onLoad(): void {
    for (const [i, tab] of nodes(this.$ui, '_tab', MOST_PICTURES).entries()) {
      tab.on(TOGGLED, () => this.choose(i), this);
    }
  }

  protected opened(): void {
    const { activityId, taskGroups, groupIndex } = this;
    for (const [puzzleIndex, tab] of nodes(this.$ui, '_tab', MOST_PICTURES).entries()) {
      tab.active = puzzleIndex < taskGroups.length;
      tab.getChildByName('label')!.$i18nLabel.init('Puzzle_21', [puzzleIndex + 1]);
      tab.$Reminder.refreshReminder(Red.puzzleTaskByIndex, { activityId, puzzleIndex });
      tab.getComponent(Toggle)!.isChecked = puzzleIndex === groupIndex;
    }
  }

  private choose(index: number): void {
    if (index === this.groupIndex) return;
    this.groupIndex = index;
    this.updateUI();
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  protected show(): void {
    const tasks = Invoke.Config.getRowInfos('PuzzleTask', 'group', this.taskGroups[this.groupIndex] ?? 0);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(
      tasks.map(({ id }) => id),
      this.activityId,
    );
  }
}

/** One of them: a time to stay below, or something to do so many times. */
@component('puzzleRewardItem')
export class puzzleRewardItem extends ClaimRow<number> {
  protected show(taskId: number): void {
    const { _title, _btnReceive, _received, _ahead } = this.$ui;
    const task = Invoke.Config.getRowInfo('PuzzleTask', 'id', taskId);
    if (!task) return;
    const { quest_type, value, desc, reward } = task;
    _title.$i18nLabel.init(desc, [quest_type === 0 ? TimeTool.getStrmmss(value * 1000) : value]);
    const state = puzzleClaim(this.other!, task);
    this.showClaim(state, [_btnReceive, _received, _ahead]);
    this.showRewards(reward, state.isReceived);
  }

  _onBtnReceiveTouchEnd(): void {
    puzzleHelper.receiveTask(this.other!, this.data!);
  }
}
