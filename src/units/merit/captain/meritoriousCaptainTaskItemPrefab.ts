/*
 * Draws one captain task with its name, progress and state, and handles the two buttons that lead
 * on from it. `show` hides the state nodes, writes what `taskProgress` returns, then asks
 * `taskData` which of them to light. A claim goes to the server, and its reply shows the rewards,
 * emits `TASK_WARORDER` and calls `updateUI`.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { netTaskHelper } from '@/economy/tasks/netTaskHelper';
import { component } from '@/engine';
import { getItems } from '@/player/bag/getItems';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { JumpManager } from '@/player/JumpManager';
import { DizaView } from '@/ui/DizaView';
import { type CaptainTask, taskProgress } from './captainTasks';

/** A task that leads to the captain's title. */
@component('meritoriousCaptainTaskItemPrefab')
export class meritoriousCaptainTaskItemPrefab extends DizaView<CaptainTask> {
  protected show(task: CaptainTask): void {
    const { line } = task;
    const { _labName, _progressBar, _labProgress, _btnGo, _btnReceive, _labComplete, _labNoComplete } = this.$ui;
    // Hidden before the early return, so a task without `taskInfo` shows its name but no button or
    // state.
    for (const node of [_btnGo, _btnReceive, _labComplete, _labNoComplete]) node.active = false;
    _labName.$i18nLabel.string = line.quest_name;
    const progress = taskProgress(task);
    if (!progress) return;
    _progressBar.$ProgressBar.progress = progress.ratio;
    _labProgress.$Label.string = progress.text;

    const isReceived = Invoke.taskData.isReceiveByTaskId(line.id);
    // A received task is done whatever the reach check says; one reached but unclaimed shows both
    // `_labComplete` and `_btnReceive`.
    const isDone = isReceived || Invoke.taskData.isReachByTaskId(line.id);
    _labComplete.active = isDone;
    _btnReceive.active = isDone && !isReceived;
    _btnGo.active = !isDone && Boolean(line.target_ui);
    _labNoComplete.active = !isDone && !line.target_ui;
  }

  _onBtnGoTouchEnd(): void {
    JumpManager.jump(this.data!.line.target_ui);
  }

  _onBtnReceiveTouchEnd(): void {
    netTaskHelper.receive<{ rewards: ItemAmount[] }>({ taskIds: [this.data!.line.id] }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards ?? [] });
      Invoke.Event.emit(EventKeyEnum.TASK_WARORDER);
      this.updateUI();
    });
  }
}
