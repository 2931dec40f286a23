import type { BingoTask } from '@/activities/general/bingoTaskHelper';
import { ClaimRow } from '@/bag/ClaimRow';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { claim } from '@/timed/claim';

/** A task of a bingo. */
@component('limitTaskItemPrefab')
export class limitTaskItemPrefab extends ClaimRow<BingoTask> {
  protected readonly slash = '/';
  /** What tasks are called that come anew, and all others. */
  protected readonly titles: readonly [daily: string, once: string] = ['7_activity128', '7_activity127'];

  protected show(task: BingoTask): void {
    const { _title, _text, _btnReceive, _received, _labNotComplete, _btnGo } = this.$ui;
    const { num, quest_num: need } = task;
    _title.$i18nLabel.init(this.titles[task.cycle_type === 1 ? 0 : 1]);
    _text.$i18nLabel.init(task.text, [num, need]);
    this.showTask({ ...task, need, target_ui: task.target_ui || 0 }, [_btnReceive, _received, _labNotComplete, _btnGo]);
  }

  _onBtnReceiveTouchEnd(): void {
    claim(this.other!, { mode: 2, mode2Args: { taskId: this.data!.quest_id } }, () =>
      Invoke.Event.emit(EventKeyEnum.CHRISTMAS_BINGO_REFRESH_TASK),
    );
  }

  _onBtnGoTouchEnd(): void {
    JumpManager.jump(this.data!.target_ui || 0);
  }
}
