import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { type TaskEntry, taskEntries } from '@/tasks/taskEntries';
import { Popup } from '@/ui/screens/Popup';
import { showChosen } from '@/ui/widgets/tabs';
import { warOrderHelper } from './warOrderHelper';

/** The base of lists of the tasks that bring the shown pass on. */
abstract class PassTasks extends Popup {
  protected abstract readonly red: Red;

  protected abstract showTasks(tasks: readonly TaskEntry[]): void;

  start(): void {
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.onProgress, this);
    this.updateUI();
  }

  updateUI(): void {
    this.showTasks(taskEntries(warOrderHelper.getWarOrderTag()?.task ?? []));
  }

  private onProgress(): void {
    this.updateUI();
    ReminderProxy.changeValue(this.red);
  }

  _onBgTouchEnd(): void {
    this.node.destroy();
  }
}

/** All of them in one list. */
@component('warOrderTaskListPrefab')
export class warOrderTaskListPrefab extends PassTasks {
  protected readonly red = Red.WarOrderSummonPass;

  protected showTasks(tasks: readonly TaskEntry[]): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(tasks);
  }
}

const TABS = ['_everyday', '_fiveday', '_season'] as const;

/** The same in three tabs, by how soon the tasks begin anew. */
@component('warOrderTaskColonizePrefab')
export class warOrderTaskColonizePrefab extends PassTasks {
  protected readonly red = Red.colstarPass;
  private _type = 0;

  protected showTasks(tasks: readonly TaskEntry[]): void {
    // The tabs follow the order in which the pass names its tasks.
    const order = warOrderHelper.getWarOrderTag()?.task ?? [];
    const groupOf = (id: number) => tasks.find(({ line }) => line.id === id)?.line.scType;
    const groups = [...new Set(order.map(groupOf).filter((type) => type !== undefined))];
    for (const [type, name] of TABS.entries()) {
      const group = tasks.filter(({ line }) => type < groups.length && line.scType === groups[type]);
      const isDue = group.some(({ line }) => Invoke.taskData.isEnableReceiveByTaskId(line.id));
      this.$ui[name].$Reminder.setRedCount(Number(isDue));
      showChosen(this.$ui[name], type === this._type);
      if (type === this._type) this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(group, { isDescribed: true });
    }
  }

  private choose(type: number): void {
    if (type === this._type) return;
    this._type = type;
    this.updateUI();
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  _onEverydayTouchEnd(): void {
    this.choose(0);
  }

  _onFivedayTouchEnd(): void {
    this.choose(1);
  }

  _onSeasonTouchEnd(): void {
    this.choose(2);
  }
}
