import { ClaimRow } from '@/bag/ClaimRow';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Tables } from '@/core/tables';
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import { hasStudy } from '../studies';

/** A task for the instructor's next position. */
@component('militaryCollegeExamineItemPrefab')
export class militaryCollegeExamineItemPrefab extends ClaimRow<Tables['task']> {
  protected readonly slash = '/';

  protected show({ id, quest_name, reward, target_ui }: Tables['task']): void {
    const { _title, _btnReceive, _labComplete, _ahead, _btnGo, _progressBar } = this.$ui;
    _title.$i18nLabel.init(quest_name);
    const task = Invoke.taskData.getTaskByTaskId(id);
    const controls = [_btnReceive, _labComplete, _ahead, _btnGo] as const;
    for (const part of [...controls, _progressBar]) part.active = task !== undefined;
    if (!task) return;
    const { progress: num, totalProgress: need, isReceive: isReceived } = task;
    this.showTask({ num, need, reward, target_ui, isReceived, isAchieve: !isReceived && num >= need }, controls);
  }

  _onBtnGoTouchEnd(): void {
    const { target_ui } = this.data!;
    const path = Invoke.Config.getRowAttr('jump', 'id', target_ui, 'prefabPath', true);
    const leadsToStudies = path?.includes('militaryCollegeStudyPrefab');
    if (leadsToStudies && hasStudy()) Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_JUMP);
    else JumpManager.jump(target_ui);
  }

  _onBtnReceiveTouchEnd(): void {
    netTaskHelper.receive({ taskIds: [this.data!.id] }, () => {
      Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_EXAMINE);
    });
  }
}
