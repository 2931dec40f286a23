/*
 * Shows one line of tasks that makes a facility faster: the level reached, what it adds, and how
 * far the next task is. The data comes in through `show`, which hands the next task on to
 * `showNext`; progress is looked up in the task data while drawing. A finished task offers a
 * button that claims the reward and then shows the items.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { basisInPercent } from '@/core/MathTool';
import { Invoke } from '@/core/services';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import '@/tasks/taskData';
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { component, hex } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { TaskAddSpeedInfo } from './facilitySpeeds';

const DONE = hex('#b9df1b');
const AHEAD = hex('#ff3131');

const textOf = (taskId: number, column: 'quest_name' | 'quest_desc'): string =>
  Invoke.Config.getRowAttr('task', 'id', taskId, column) ?? '';

/** A group of a facility's tasks: what it adds, and the next task. */
@component('workshopFacilitiesTask')
export class workshopFacilitiesTask extends DizaView<TaskAddSpeedInfo> {
  start(): void {
    // Progress is no part of this view's own data, so a progress event has to bring about the
    // update.
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateUI, this);
    super.start();
  }

  protected show({ lastTaskId, lastTaskLevel, addSpeedRatio, nextTaskId }: TaskAddSpeedInfo): void {
    const { _labTaskName, _labTaskLv, _labTaskAddRatio, _labMax, _btnMax, _layoutNext } = this.$ui;
    // A last task of 0 means that none is done yet; the next one then lends its name.
    _labTaskName.$i18nLabel.init(textOf(lastTaskId || nextTaskId, 'quest_name'));
    _labTaskLv.$Label.string = `Lv ${lastTaskLevel}`;
    _labTaskAddRatio.$Label.string = `+${basisInPercent(addSpeedRatio)}`;
    _labMax.active = _btnMax.active = !nextTaskId;
    _layoutNext.active = Boolean(nextTaskId);
    this.showNext(nextTaskId);
  }

  private showNext(taskId: number): void {
    const { _labTaskNameNext, _labTaskNextVal, _labTaskNextTotal, _btnUpgrade, _btnUpgrade0 } = this.$ui;
    const task = Invoke.taskData.getTaskByTaskId(taskId);
    const isDone = Invoke.taskData.isReachByTaskId(taskId);
    // With task 0 neither button shows, whatever the task data says of it.
    _btnUpgrade.active = taskId > 0 && isDone;
    _btnUpgrade0.active = taskId > 0 && !isDone;
    if (taskId) _labTaskNameNext.$i18nLabel.init(textOf(taskId, 'quest_desc'));
    _labTaskNextVal.$Label.string = task ? `${task.progress}` : '';
    _labTaskNextTotal.$Label.string = task ? `/${task.totalProgress}` : '';
    _labTaskNextVal.$Label.color = isDone ? DONE : AHEAD;
  }

  _onBtnUpgradeTouchEnd(): void {
    const { nextTaskId } = this.data!;
    // Id and reward are read before the request, as the view may hold the following task by the
    // time the reply comes.
    const reward = Invoke.Config.getRowAttr('task', 'id', nextTaskId, 'reward') ?? [];
    netTaskHelper.receive({ taskIds: [nextTaskId] }, () => getItems.show({ getItemList: explained(reward) }));
  }

  _onBtnUpgrade0TouchEnd(): void {
    TooltipText.i18nShow('sys_quest_tips1');
  }
}
