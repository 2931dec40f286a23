/*
 * Announces a finished task with a sound, a title and the task's name, then fades out and destroys
 * itself. `show` is the way in: it turns away kinds without an entry, locked features, tasks
 * already announced and calls made while a popup is open, then loads the prefab and hands it the
 * task's id. `start` reads that id, so `setData` has to run before it.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { UnlockManager } from '@/player/UnlockManager';
import { Diza } from '@/ui/Diza';

const PREFAB = 'mainScene/prefabs/taskPrefab/taskPopup';

/** The kinds of task that are announced, with the feature that must be open. */
const KINDS: Record<number, { cfgId: number; title: string }> = {
  1: { cfgId: 70, title: '8_taskPopup_3' },
  3: { cfgId: 68, title: '8_taskPopup_1' },
  4: { cfgId: 69, title: '8_taskPopup_2' },
};

/** Tells the player that a task is done, once for each task; what comes while it shows is not announced. */
@component('taskPopup')
export class taskPopup extends Diza {
  static isOpen = false;
  private static readonly taskIdPopupTagMap = new Set<string>();
  private taskId = 0;

  static show(taskId: number): void {
    const kind = KINDS[taskPopup.kindOf(taskId)];
    if (!kind || taskPopup.isOpen || !UnlockManager.getInstance().isUnlockByCfgId(kind.cfgId)) return;
    // Player 7 and task 120 give `7_120`; with the player in the tag, another one on the same
    // client still gets the announcement.
    const tag = `${Invoke.userData.getUserInfo().userId}_${taskId}`;
    if (taskPopup.taskIdPopupTagMap.has(tag)) return;
    // Marked before the prefab loads, so a second call during loading doesn't announce the same
    // task again.
    taskPopup.taskIdPopupTagMap.add(tag);
    LoaderManager.getInstance().loadPrefab(PREFAB, 'Modal', (node) => {
      node.getComponent(taskPopup)!.setData(taskId);
    });
  }

  private static kindOf(taskId: number): number {
    // The fallback 0 has no entry in `KINDS`, so `show` ignores such a task.
    return Invoke.Config.getRowAttr('task', 'id', taskId, 'sys_type', true) ?? 0;
  }

  setData(taskId: number): void {
    this.taskId = taskId;
  }

  start(): void {
    taskPopup.isOpen = true;
    AudioMgr.getInstance().playSound('task_success');
    const { _Label, _Label1, _node } = this.$ui;
    // `show` has already found an entry for this kind, which is why `!` holds.
    _Label.$i18nLabel.init(KINDS[taskPopup.kindOf(this.taskId)]!.title);
    _Label1.$i18nLabel.init(Invoke.Config.getRowAttr('task', 'id', this.taskId, 'quest_name') ?? '');
    // Stands for 1.5 seconds, then rises and fades for 1 more; destroying the node runs
    // `onDestroy`, which clears `isOpen` for the next task.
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
