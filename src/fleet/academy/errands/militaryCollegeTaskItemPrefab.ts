import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { DizaView } from '@/ui/screens/DizaView';
import type { DailyTaskRecord } from '../academyRecord';
import type { DailyTaskRow } from '../academyTables';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import { isTask, qualityPicture, racePicture, type TaskListEntry, taskRow } from './dailyTasks';
import { militaryCollegeTaskItemsPrefab, UnitCell } from './militaryCollegeTaskItemsPrefab';

/** A task of the day, or a place that will open later. */
@component('militaryCollegeTaskItemPrefab')
export class militaryCollegeTaskItemPrefab extends DizaView<TaskListEntry> {
  start(): void {
    super.start();
    this.schedule(this.updateTaskItemState, 1);
  }

  protected show(entry: TaskListEntry): void {
    const { _bg, _lock, _txt_lock } = this.$ui;
    _bg.active = isTask(entry);
    _lock.active = !isTask(entry);
    if (!isTask(entry)) {
      _txt_lock.$i18nLabel.init(entry.desc);
      return;
    }
    const row = taskRow(entry.taskId);
    if (row) this.showTask(entry, row);
    this.updateTaskItemState();
  }

  private showTask(task: DailyTaskRecord, { value, quality, hero, reward }: DailyTaskRow): void {
    const { _quality, _race, _taskName, _needs, _unit, _rewards } = this.$ui;
    const [race, star] = hero;
    Invoke.Loader.loadSpriteFrame(qualityPicture(quality), _quality.$Sprite);
    Invoke.Loader.loadSpriteFrame(racePicture(race), _race.$Sprite);
    _taskName.$i18nLabel.init(value);
    _needs.$i18nLabel.init('7_military30', [`${star}`]);
    _unit.getComponent(militaryCollegeTaskItemsPrefab)!.setData(task, 0, [], { type: UnitCell.place });
    _rewards.$ScrollViewE.setScrollviewDatas(explained(reward));
  }

  updateTaskItemState(): void {
    if (!this.data || !isTask(this.data)) return;
    const { taskId, finishTime } = this.data;
    const left = finishTime
      ? Math.max(0, finishTime - Invoke.userData.getServerTime())
      : (taskRow(taskId)?.time ?? 0) * 1000;
    const isDone = finishTime > 0 && left === 0;
    const { _time, _sent, _btn_receive, _done, _unit } = this.$ui;
    _time.active = _unit.active = !isDone;
    _btn_receive.active = _done.active = isDone;
    _sent.active = finishTime > 0 && !isDone;
    _time.$Label.string = TimeTool.getStrHHmmss(left);
  }

  _onBtn_receiveTouchEnd(): void {
    const { taskIncId } = this.data as DailyTaskRecord;
    militaryCollegeHelper.receiveTaskReward({ taskIncId }, ({ result }) => {
      Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_DISPATCH);
      Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_EXAMINE);
      ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYEXAMINE);
      ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYDAYILYTASK);
      getItems.show({ getItemList: result?.rewardArr, i18nTitleString: '3_pvpPointsRace15' });
    });
  }
}
