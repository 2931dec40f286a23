/*
 * Shows a single task of the growth road: the first that levelTasks gives for the current level.
 * Login, a changed road and new task progress all lead to updateUI, which picks the id and hands
 * it to showTask. Once the road is done, the node destroys itself and emits an event about it.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { currentLevel, isRoadDone, levelTasks } from './growthRoad';

/** The task of the growth road that comes next, beside the map of the main line. */
@component('taskZevroRoad')
export class taskZevroRoad extends Diza {
  start(): void {
    for (const event of [
      EventKeyEnum.login_succ,
      EventKeyEnum.zevroRoad_update,
      EventKeyEnum.notify_updateTaskProgress,
    ]) {
      Invoke.Event.on(event, this.updateUI, this);
    }
    this.updateUI();
  }

  private updateUI(): void {
    // start also calls this directly, so before login nothing is drawn until login_succ arrives.
    if (!Invoke.Net.isLogin()) return;
    if (isRoadDone()) {
      this.node.destroy();
      Invoke.Event.emit(EventKeyEnum.NEW_WORLD_HIDE_ACTION);
    } else this.showTask(levelTasks(currentLevel()!)[0]);
  }

  private showTask(id: number | undefined): void {
    const row = id ? Invoke.Config.getRowInfo('task', 'id', id) : null;
    if (!id || !row) return;
    const { _labName, _labDesc, _labProgress, _labComplete } = this.$ui;
    // Without a record the row's num is the goal, so a num of 5 reads 0/5.
    const { progress = 0, totalProgress: goal = row.num } = Invoke.taskData.getTaskByTaskId(id) ?? {};
    _labName.$i18nLabel.init(row.quest_name);
    _labDesc.$i18nLabel.init(row.quest_desc ?? '');
    _labComplete.active = progress >= goal;
    _labProgress.active = progress < goal;
    _labProgress.$Label.string = `${progress}/${goal}`;
  }
}
