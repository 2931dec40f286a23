/*
 * Draws a task row with its progress and the one control that fits its state, and handles going to
 * the task and claiming it. After a claim the rewards are shown, claimed tells the others, and the
 * row is drawn again. Subclasses can replace nameOf and claimed.
 */
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { JumpManager } from '@/player/JumpManager';
import { leadsSomewhere } from '@/player/jumpRules';
import { DizaView } from '@/ui/screens/DizaView';
import { netTaskHelper } from './netTaskHelper';
import { type TaskEntry, taskProgress } from './taskEntries';

/** The base of rows about the tasks that bring something else on, such as a pass; the kit has their look. */
export abstract class PassTaskItem<Info = unknown> extends DizaView<TaskEntry, Info> {
  protected show(task: TaskEntry): void {
    const { line } = task;
    const { _labName, _progressBar, _labProgress, _btnGo, _btnReceive, _labComplete, _labNoComplete } = this.$ui;
    // Everything is hidden first, so a task without known progress shows its name but no control.
    for (const node of [_btnGo, _btnReceive, _labComplete, _labNoComplete]) node.active = false;
    _labName.$i18nLabel.init(this.nameOf(line));
    const progress = taskProgress(task);
    if (!progress) return;
    _progressBar.$ProgressBar.progress = progress.ratio;
    _labProgress.$Label.string = progress.text;

    const isReceived = Invoke.taskData.isReceiveByTaskId(line.id);
    const isReached = Invoke.taskData.isReachByTaskId(line.id);
    _labComplete.active = isReceived;
    _btnReceive.active = isReached && !isReceived;
    // Exactly one of the four is shown: received wins over reached, and a task still ahead gets
    // the go button if its target leads somewhere, otherwise the plain label.
    const isAhead = !isReached && !isReceived;
    _btnGo.active = isAhead && leadsSomewhere(line.target_ui);
    _labNoComplete.active = isAhead && !_btnGo.active;
  }

  protected nameOf(line: TaskEntry['line']): string {
    return line.quest_name;
  }

  /** The rewards were given. */
  protected claimed(): void {
    Invoke.Event.emit(EventKeyEnum.TASK_WARORDER);
  }

  _onBtnGoTouchEnd(): void {
    JumpManager.jump(this.data!.line.target_ui);
  }

  _onBtnReceiveTouchEnd(): void {
    netTaskHelper.receive<{ rewards: ItemAmount[] }>({ taskIds: [this.data!.line.id] }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      this.claimed();
      this.updateUI();
    });
  }
}
