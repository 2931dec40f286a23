import { sumBy } from 'es-toolkit';
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { component, timers, type Vec3 } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { UIHelper } from '@/ui/UIHelper';
import { netTaskHelper } from './netTaskHelper';
import { TaskItem } from './TaskItem';
import { taskDayWeek } from './taskDayWeek';
import { isClaimable } from './taskLists';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.taskDayWeek_update_active]: [isClaimed: true];
    /** Where the reward flies from, and for which kind of task. */
    [EventKeyEnum.TASK_ACTION]: [from: Vec3, type: number];
  }
}

/** A task of a day or a week. Claiming one claims all that are done. */
@component('taskDayWeekItem')
export class taskDayWeekItem extends TaskItem<RowOf<'task'>> {
  protected show(task: RowOf<'task'>): void {
    const isLocked = !Invoke.taskData.isUnlockByQuestUnlockNum(task.id);
    const isShown = isLocked && Invoke.taskData.getTaskByTaskId(task.id) !== undefined;
    const { _labUnlock, _imgLock } = this.$ui;
    _labUnlock.active = _imgLock.active = isShown;
    _labUnlock.$i18nLabel.init(task.quest_unlock_desc ?? '');
    this.showTask(task, isLocked);
  }

  _onBtnReceiveTouchEnd(): void {
    const done = this.datas.filter(({ id }) => isClaimable(id));
    // Under the rewards of one claim the other rows still have their buttons.
    if (done.length === 0) return;
    taskDayWeek.stopUpdate = true;
    netTaskHelper.receive({ taskIds: done.map(({ id }) => id) }, () => this.claimed(done), release);
  }

  private claimed(done: readonly RowOf<'task'>[]): void {
    UIHelper.playAudioById(musicType.mission_rewardget);
    TooltipText.i18nShow('5_taskActiveVal_1', [sumBy(done, ({ reward }) => reward[0]?.num ?? 0)]);
    getItems.show({ getItemList: explained(done.flatMap(({ reward }) => reward)) });
    Invoke.Event.emit(EventKeyEnum.taskDayWeek_update_active, true);
    Invoke.Event.emit(EventKeyEnum.taskDayWeek_update_total_Progress);
    timers.schedule(null, release, 1, 1);
    if (!this.node.isValid) return;
    Invoke.Event.emit(EventKeyEnum.TASK_ACTION, this.$ui._btnGo.worldPosition, this.data!.sys_type);
    this.updateUI();
  }
}

/** The list may follow the server again, whether its row is still there or not. */
function release(): void {
  taskDayWeek.stopUpdate = false;
  Invoke.Event.emit(EventKeyEnum.taskDayWeek_update_list);
}
