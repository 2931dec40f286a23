import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { leadsSomewhere } from '@/player/jumpRules';
import { DizaView } from '@/ui/screens/DizaView';

/** One of the tasks that lead to a coming feature, and the way to where it is done. */
@component('gamePreviewTask')
export class gamePreviewTask extends DizaView<number> {
  private jump = 0;

  protected show(id: number): void {
    const { _labTask, _progress, _labProgress, _btnGo, _labDone } = this.$ui;
    const { quest_name = '', target_ui = 0 } = Invoke.Config.getRowInfo('task', 'id', id) ?? {};
    const { progress = 0, totalProgress = 1 } = Invoke.taskData.getTaskByTaskId(id) ?? {};
    const isDone = Invoke.taskData.isReachByTaskId(id);
    this.jump = target_ui;
    _labTask.$i18nLabel.init(quest_name);
    _progress.$ProgressBar.progress = Invoke.taskData.getTaskProgress(id);
    _labProgress.$Label.string = `${Math.min(progress, totalProgress)}/${totalProgress}`;
    _labDone.active = isDone;
    _btnGo.active = !isDone && leadsSomewhere(target_ui);
  }

  _onBtnGoTouchEnd(): void {
    JumpManager.jump(this.jump);
  }
}
