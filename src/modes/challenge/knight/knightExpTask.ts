import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import { TaskItem } from '@/tasks/TaskItem';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import '@/ui/list/ScrollViewE';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openWanted } from '@/ui/screens/openScreen';
import { type ExpeditionStep, knightExpHelper, steps } from './knightExpHelper';

/** The tasks that lead to the knight expedition, one after the other. */
@component('knightExpTask')
export class knightExpTask extends FullScreen {
  /** Those who come back to look at the tasks are there already. */
  private readonly wasDone = knightExpHelper.receiveAllTask();

  start(): void {
    this.$ui._scrollview.$ScrollViewE.initScrollview(steps(), 'knightExpTaskItem');
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateUI, this);
    this.showWay();
  }

  protected updateUI(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(steps());
    this.showWay();
  }

  private showWay(): void {
    this.$ui._btnEnter.active = !this.wasDone && knightExpHelper.receiveAllTask();
  }

  _onBtnEnterTouchEnd(): void {
    knightExpHelper.openKnightExp(() => this.node.destroy());
  }
}

@component('knightExpTaskItem')
export class knightExpTaskItem extends TaskItem<ExpeditionStep> {
  protected show(step: ExpeditionStep): void {
    const { _labUnlock, _imgLock, _btnDonate, _btnReceive } = this.$ui;
    const isLocked = !knightExpHelper.isStepOpen(step.id);
    const task = Invoke.Config.getRowInfo('task', 'id', step.task);
    if (task) this.showTask(task, isLocked);
    _labUnlock.active = _imgLock.active = isLocked;
    _labUnlock.$i18nLabel.init('knight_locked');
    _btnDonate.active = knightExpHelper.canDonate(step);
    _btnDonate.$Reminder.refreshReminder(Red.knightExpById, step.id);
    _btnReceive.$Reminder.refreshReminder(Red.knightExpById, step.id);
  }

  _onBtnDonateTouchEnd(): void {
    openWanted('mainScene/prefabs/knightExpedition/knightExpDonate', 'Canvas');
  }

  _onBtnReceiveTouchEnd(): void {
    const { task } = this.data!;
    netTaskHelper.receive({ taskIds: [task] }, () => {
      getItems.show({ getItemList: explained(Invoke.Config.getRowAttr('task', 'id', task, 'reward') ?? []) });
    });
  }
}
