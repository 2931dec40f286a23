/*
 * Draws a war task on top of what TaskItem draws, and asks for its reward when the button is
 * tapped.
 */
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import { TaskItem } from '@/tasks/TaskItem';
import type { GuildWarTaskEntry } from './guildWarHelper';

/** The base of the tasks of both wars; those that can be done several times count their rounds. */
export abstract class WarTaskRow extends TaskItem<GuildWarTaskEntry> {
  protected show({ taskId, desc, num, params }: GuildWarTaskEntry): void {
    const task = Invoke.Config.getRowInfo('task', 'id', taskId);
    if (!task) return;
    this.showTask(task);
    const { _descrip, _progressBar, _labProgress, _labNoComplete, _labComplete, _btnReceive, _btnGo } = this.$ui;
    // Reads the three nodes after showTask, and stands in only when none of them is active.
    _labNoComplete.active = ![_labComplete, _btnReceive, _btnGo].some(({ active }) => active);
    if (desc) _descrip.$i18nLabel.init(desc, [num, ...(params ?? [])]);
    const { repeat_limit: limit = 1 } = task;
    const info = Invoke.taskData.getTaskByTaskId(taskId);
    if (!info || limit <= 1) return;
    // The higher of two counts wins: progress 7 of 3 makes 2 rounds, and with 1 reward received it
    // stays 2. With a limit of 5 the bar stands at 0.4 and the label says 2/5.
    const rounds = Math.max(Math.floor(info.progress / info.totalProgress), Invoke.taskData.getReceiveCount(taskId));
    _progressBar.$ProgressBar.progress = Math.min(1, rounds / limit);
    _labProgress.$Label.string = `${Math.min(rounds, limit)}/${limit}`;
  }

  _onBtnReceiveTouchEnd(): void {
    const { taskId, reward } = this.data!;
    // The reward is shown and the row redrawn only in the callback, not at the tap.
    netTaskHelper.receive({ taskIds: [taskId] }, () => {
      getItems.show({ getItemList: explained(reward) });
      this.updateUI();
    });
  }
}
