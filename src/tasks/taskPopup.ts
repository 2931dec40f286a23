/*
 * Announces a finished task with a small notice that floats away by itself. `show` is the way in:
 * it turns away what must not be announced, then loads the prefab and hands the new node its task
 * id. From there `start` fills the labels and plays the exit, whose end destroys the node.
 * `isOpen` is shared by all calls and is freed in `onDestroy`.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { ofPlayer } from '@/net/loginData';
import { UnlockManager } from '@/player/UnlockManager';
import { Diza } from '@/ui/screens/Diza';
import { TASK_TABS, TaskKind } from './taskKinds';

const PREFAB = 'mainScene/prefabs/taskPrefab/taskPopup';

/** The kinds of task that are announced. */
const TITLES: Partial<Record<TaskKind, string>> = {
  [TaskKind.daily]: '8_taskPopup_1',
  [TaskKind.weekly]: '8_taskPopup_2',
  [TaskKind.achievement]: '8_taskPopup_3',
};

/** Tells the player that a task is done, once for each task; what comes while it shows is not announced. */
@component('taskPopup')
@ofPlayer
export class taskPopup extends Diza {
  static isOpen = false;
  private static readonly taskIdPopupTagMap = new Set<string>();
  private taskId = 0;

  static show(taskId: number): void {
    const kind = taskPopup.kindOf(taskId);
    if (taskPopup.isOpen || !(kind in TITLES)) return;
    // The `!` holds because each kind in `TITLES` also has its row in `TASK_TABS`.
    if (!UnlockManager.getInstance().isUnlockByCfgId(TASK_TABS.get(kind)!.cfgId)) return;
    // With the user id in the tag, task 101 announced to one account can still be announced to
    // another.
    const tag = `${Invoke.userData.getUserInfo().userId}_${taskId}`;
    if (taskPopup.taskIdPopupTagMap.has(tag)) return;
    taskPopup.taskIdPopupTagMap.add(tag);
    LoaderManager.getInstance().loadPrefab(PREFAB, 'Modal', (node) => {
      node.getComponent(taskPopup)!.setData(taskId);
    });
  }

  private static kindOf(taskId: number): TaskKind {
    // A task without a row or a `sys_type` counts as kind 0, which has no title, so `show` drops
    // it.
    return Invoke.Config.getRowAttr('task', 'id', taskId, 'sys_type', true) ?? 0;
  }

  setData(taskId: number): void {
    this.taskId = taskId;
  }

  start(): void {
    taskPopup.isOpen = true;
    AudioMgr.getInstance().playSound('task_success');
    const { _Label, _Label1, _node } = this.$ui;
    _Label.$i18nLabel.init(TITLES[taskPopup.kindOf(this.taskId)]!);
    _Label1.$i18nLabel.init(Invoke.Config.getRowAttr('task', 'id', this.taskId, 'quest_name') ?? '');
    // Stands still for 1.5 seconds, then rises by 150 and fades within one more.
    tween(_node)
      .delay(1.5)
      .to(1, { y: _node.y + 150, opacity: 0 })
      .call(() => this.node.destroy())
      .start();
  }

  onDestroy(): void {
    taskPopup.isOpen = false;
  }
}
