import { Invoke } from '@/core/services';
import '@/tasks/taskData';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { asPart, qualityName } from './qualities';

/** A task for the next dispatch level; its data is the task's id. */
@component('dispatchLevelItem')
export class dispatchLevelItem extends DizaView<number> {
  protected show(taskId: number): void {
    const { _labDesc, _progressBar, _labProgress } = this.$ui;
    const { quest_desc = '', params = [], num = 1 } = Invoke.Config.getRowInfo('task', 'id', taskId) ?? {};
    const progress = Invoke.taskData.getTaskByTaskId(taskId)?.progress ?? 0;
    _labDesc.$i18nLabel.init(quest_desc, [asPart(qualityName(params[0] ?? 0)), num]);
    _progressBar.$ProgressBar.progress = Math.min(1, progress / num);
    _labProgress.$Label.string = `${progress} / ${num}`;
  }
}
