/*
 * Lists the viewers' tasks in a fixed order and lets the player claim their rewards. Each row
 * reads its state from taskData when drawn, and both task events make the popup sort and draw the
 * list again. A claim also adds the coins it brought to the helper's cached betting info, then
 * tells the other pages.
 */
import { sumBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import '@/tasks/taskData';
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import '@/ui/list/ScrollViewE';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { eliteConfig } from '@/ui/widgets/eliteConfig';
import { pvpEliteHelper } from './pvpEliteHelper';

/** What can be claimed, what goes on with the farthest first, what was claimed, and what is still locked. */
export function eliteTaskOrder(ids: readonly number[]): number[] {
  const { taskData } = Invoke;
  // Unlocked, but neither reached nor claimed yet.
  const isRunning = (id: number): boolean =>
    taskData.isUnlockByQuestUnlockNum(id) && !taskData.isReachByTaskId(id) && !taskData.isReceiveByTaskId(id);
  // Tested from the top, so what can be claimed is group 0 whatever else holds, and whatever fits
  // no test ends up as 3.
  const groupOf = (id: number): number =>
    taskData.isEnableReceiveByTaskId(id) ? 0 : isRunning(id) ? 1 : taskData.isReceiveByTaskId(id) ? 2 : 3;
  // Matters just between two running tasks, as the groups are compared first: progress 7 comes
  // before progress 3.
  const lead = (a: number, b: number): number =>
    groupOf(a) === 1 ? taskData.getTaskProgress(b) - taskData.getTaskProgress(a) : 0;
  // Each 0 hands over to the next test, with the lower id deciding last. toSorted returns a new
  // array, so the configured list keeps its order.
  return ids.toSorted((a, b) => groupOf(a) - groupOf(b) || lead(a, b) || a - b);
}

/** What viewers of the championship are rewarded for. */
@component('pvpEliteTask')
export class pvpEliteTask extends Popup {
  start(): void {
    Invoke.Event.on(EventKeyEnum.pvpElite_updateTask, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(eliteTaskOrder(eliteConfig('pveElite_task', true)));
  }
}

@component('pvpEliteTaskItem')
export class pvpEliteTaskItem extends DizaView<number> {
  protected show(id: number): void {
    const { taskData, Config } = Invoke;
    const { quest_name = '', quest_desc = '', reward = [] } = Config.getRowInfo('task', 'id', id) ?? {};
    const { $ui } = this;
    $ui._labName.$i18nLabel.init(quest_name);
    $ui._labDescribe.$i18nLabel.init(quest_desc);
    // The row has room for one icon, so just the first reward is shown; a claim lists them all.
    const [first] = explained(reward);
    $ui._itemIconPrefab.active = first !== undefined;
    if (first) $ui._itemIconPrefab.$itemIconPrefab.setData(first);

    const task = taskData.getTaskByTaskId(id);
    const isReceived = taskData.isReceiveByTaskId(id);
    // A task that taskData doesn't know has no bar, and the return below skips filling it.
    $ui._progressBar.active = $ui._labProgress.active = task !== undefined;
    $ui._imgReceived.active = $ui._complete.active = isReceived;
    $ui._btnReceive.active = taskData.isEnableReceiveByTaskId(id);
    $ui._imgNotComplete.active = task !== undefined && !isReceived && !$ui._btnReceive.active;
    if (!task) return;
    const { progress, totalProgress } = task;
    // Progress can run past the goal: 12 of 10 fills the bar to 1 and reads 10/10.
    $ui._progressBar.$ProgressBar.progress = Math.min(1, progress / totalProgress);
    $ui._labProgress.$Label.string = `${Math.min(progress, totalProgress)}/${totalProgress}`;
  }

  _onBtnReceiveTouchEnd(): void {
    const id = this.data!;
    netTaskHelper.receive({ taskIds: [id] }, () => {
      const reward = Invoke.Config.getRowAttr('task', 'id', id, 'reward') ?? [];
      getItems.show({ getItemList: explained(reward) });
      // Adds up the rewards that are betting coins, 0 if there are none, so the live page is right
      // without asking the server.
      pvpEliteHelper.addGussCoin(
        sumBy(
          reward.filter(({ id }) => id === eliteConfig('pveElite_scripItem')[0]),
          (coin) => coin.num,
        ),
      );
      // Sent after the coins are added, because the live page redraws its count from the cache on
      // this event.
      Invoke.Event.emit(EventKeyEnum.pvpElite_updateTask);
    });
  }
}
