import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import '@/bag/itemIconPrefab';
import { JumpManager } from '@/player/JumpManager';
import { leadsSomewhere } from '@/player/jumpRules';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import './taskData';

/** What a row says of its task, and which control it has at its end. */
const PARTS = ['_labName', '_progressBar', '_labProgress', '_btnReceive', '_btnGo', '_labComplete'];

/**
 * The base of the rows of the task screen. The kit has their look under the same name.
 *
 *     protected show(task: RowOf<'task'>) { this.showTask(task, !isOpen); }
 */
export abstract class TaskItem<T> extends DizaView<T> {
  /** Where the task can be done: an id of table `jump`, or 0. */
  private target = 0;

  /** Shows the task as far as the server has told of it; a locked one has neither progress nor buttons. */
  protected showTask({ id, quest_name, reward, target_ui }: RowOf<'task'>, isLocked = false): void {
    const { taskData } = Invoke;
    const { _labName, _progressBar, _labProgress, _btnReceive, _btnGo, _labComplete } = this.$ui;
    for (const part of PARTS) this.$ui[part].active = false;
    this.target = target_ui;
    this.showRewards(reward);
    const task = taskData.getTaskByTaskId(id);
    if (!task) return;
    _labName.active = true;
    _labName.$i18nLabel.init(quest_name);
    if (isLocked) return;

    const { progress, totalProgress: goal } = task;
    _progressBar.active = _labProgress.active = true;
    _progressBar.$ProgressBar.progress = taskData.getTaskProgress(id);
    _labProgress.$Label.string = `${Math.min(progress, goal)}/${goal}`;
    _labComplete.active = taskData.isReceiveByTaskId(id);
    _btnReceive.active = taskData.isEnableReceiveByTaskId(id);
    _btnReceive.$Reminder.refreshReminder(Red.TaskById, id);
    _btnGo.active = !_labComplete.active && !_btnReceive.active && leadsSomewhere(target_ui);
  }

  protected showRewards(reward: readonly ItemAmount[]): void {
    this.$ui._rewards.$ScrollViewE.setScrollviewDatas(explained(reward));
  }

  _onBtnGoTouchEnd(): void {
    JumpManager.jump(this.target);
  }
}
