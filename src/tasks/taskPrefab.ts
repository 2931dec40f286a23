/*
 * Runs the frame of the task screen: currencies, tabs with red dots, the count of claimed tasks,
 * and a page for the panel of the chosen tab. `start` wires it all up and picks the first tab;
 * from then on `choose` swaps the panel, and progress events refresh the count. The static
 * `openTaskType` carries the choice, so a caller can set it before the screen opens.
 */
import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Vec3 } from '@/engine';
import { tween } from '@/engine/tween';
import { showPanel } from '@/ui/widgets/showPanel';
import '@/bag/itemNum';
import '@/player/Reminder';
import { UnlockManager } from '@/player/UnlockManager';
import { FullScreen } from '@/ui/screens/FullScreen';
import { type AnyScreen, openScreen } from '@/ui/screens/openScreen';
import { useTabs } from '@/ui/widgets/tabs';
import { TASK_TABS, TaskKind } from './taskKinds';
import { progressOfTab } from './taskLists';

/** The player's tasks: of the day, of the week, the achievements, and the pass that they bring on. */
@component('taskPrefab')
export class taskPrefab extends FullScreen {
  /** The tab that is shown, or that the screen will open with. */
  static openTaskType = TaskKind.daily;

  start(): void {
    const { _itemNumGold, _itemNumDiamond, _tabs } = this.$ui;
    _itemNumGold.$itemNum.setData({ id: GOLD });
    _itemNumDiamond.$itemNum.setData({ id: DIAMOND });
    for (const [kind, { red, further = [] }] of TASK_TABS) {
      // Each kind in `TASK_TABS` needs a child of `_tabs` named after its number, such as "3" for
      // daily.
      _tabs.getChildByName(`${kind}`)!.$Reminder.refreshReminder([red, ...further]);
    }
    for (const event of [
      EventKeyEnum.notify_updateTaskProgress,
      EventKeyEnum.taskDayWeek_update_total_Progress,
      EventKeyEnum.taskAchievement_update_total_Progress,
    ]) {
      Invoke.Event.on(event, this.showProgress, this);
    }
    Invoke.Event.on(EventKeyEnum.TASK_ACTION, this.fillChests, this);
    const { cfgId } = TASK_TABS.get(taskPrefab.openTaskType)!;
    // A tab whose feature is still closed gives way to the daily one.
    const first = UnlockManager.getInstance().isUnlockByCfgId(cfgId) ? taskPrefab.openTaskType : TaskKind.daily;
    useTabs(_tabs, `${first}`, (name) => this.choose(Number(name)));
  }

  onDestroy(): void {
    // The static field outlives the screen; without this the next opening would start on the last
    // tab.
    taskPrefab.openTaskType = TaskKind.daily;
  }

  private choose(kind: TaskKind): void {
    // Has to come before `showProgress`, which reads the kind from here.
    taskPrefab.openTaskType = kind;
    // Daily and weekly share one prefab, so their panel is told which of the two it shows.
    const period = kind === TaskKind.daily || kind === TaskKind.weekly ? [kind] : [];
    showPanel(this.$ui._page, `${kind}`, (room) => openScreen<AnyScreen>(TASK_TABS.get(kind)!.panel, room, ...period));
    this.showProgress();
  }

  private showProgress(): void {
    const { openTaskType: kind } = taskPrefab;
    this.$ui._labTotal.active = kind !== TaskKind.pass;
    if (kind === TaskKind.pass) return;
    const [done, all] = progressOfTab(kind);
    this.$ui._labTotal.$i18nLabel.init('taskPrefab_total', [done, all]);
  }

  /** What a task was worth flies from its row to the chests. */
  private fillChests(from: Vec3): void {
    const { _activity, _chests } = this.$ui;
    const { x, y } = _chests;
    // The start is a world position, while the goal is the `x` and `y` of `_chests`: the two nodes
    // need the same parent.
    _activity.worldPosition = from;
    _activity.active = true;
    tween(_activity)
      .to(0.6, { x, y }, 'quadIn')
      .call(() => {
        _activity.active = false;
      })
      .start();
  }
}
