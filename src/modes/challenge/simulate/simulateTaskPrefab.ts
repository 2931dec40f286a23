import { ClaimRow } from '@/bag/ClaimRow';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showRewards } from '@/timed/activityRequests';
import { Popup } from '@/ui/screens/Popup';
import { simulateHelper as arena } from './simulateHelper';

type Task = ReturnType<typeof arena.getTasks>[number];

const order = ({ isAchieve, isReceived }: Task): number => (isAchieve ? 0 : isReceived ? 2 : 1);

/** The tasks of the arena; those that can be claimed come first. */
@component('simulateTaskPrefab')
export class simulateTaskPrefab extends Popup {
  private activityId = 0;

  setData(activityId: number): void {
    this.activityId = activityId;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.SIMULATE_TASK, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    const tasks = arena.getTasks(this.activityId).sort((a, b) => order(a) - order(b));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(tasks, this.activityId);
  }
}

@component('simulateTaskItemPrefab')
export class simulateTaskItemPrefab extends ClaimRow<Task, number> {
  protected show(task: Task): void {
    const { _title, _kind, _btnReceive, _received, _ahead } = this.$ui;
    _title.$i18nLabel.init(task.text, [task.num, task.quest_num]);
    _kind.$i18nLabel.init(task.cycle_type === 1 ? '7_activity174' : '3_taskPrefab1');
    this.showTask({ ...task, need: task.quest_num }, [_btnReceive, _received, _ahead]);
  }

  _onBtnReceiveTouchEnd(): void {
    arena.simulatedDuelReceive({ activityId: this.other!, questId: this.data!.quest_id }, ({ result }) => {
      showRewards(result);
      Invoke.Event.emit(EventKeyEnum.SIMULATE_TASK);
      arena.refreshReds();
    });
  }
}
