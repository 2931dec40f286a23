/*
 * Draws a task that asks for a number of speed-ups and handles its claim and jump buttons. The row
 * arrives with its progress and claim state already worked out by the helper, so nothing is looked
 * up here.
 */
import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { claim } from '@/timed/claim';
import type { SweepTask } from './accumulateSweepHelper';

/** So many speed-ups, and what they bring. */
@component('accumulateSweepItemPrefab')
export class accumulateSweepItemPrefab extends ClaimRow<SweepTask> {
  protected show(task: SweepTask): void {
    const { _title, _text, _btnReceive, _received, _labNotComplete, _btnJump } = this.$ui;
    const { need, num } = task;
    _title.$i18nLabel.init('11_activity52', [need, num, need]);
    _text.$i18nLabel.init('11_activity122', [need]);
    this.showTask(task, [_btnReceive, _received, _labNotComplete, _btnJump]);
  }

  _onBtnReceiveTouchEnd(): void {
    // The claim names the task by its `order`, the same key under which its progress is found.
    claim(this.other!, { taskId: this.data!.order });
  }

  _onBtnJumpTouchEnd(): void {
    JumpManager.jump(this.data!.target_ui);
  }
}
