import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { academy, instructorLevel } from '../academyRecord';
import { positionRow } from '../academyTables';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import { FOLDER } from '../pictures';
import './militaryCollegeExamineItemPrefab';

/** The tasks that bring the instructor to the next position. */
@component('militaryCollegeExaminePrefab')
export class militaryCollegeExaminePrefab extends Popup {
  start(): void {
    Invoke.Event.on(EventKeyEnum.MILITARY_COLLEGE_EXAMINE, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateUI, this);
    // The study that a task asks for runs already, or is done, in the screen below.
    Invoke.Event.on(EventKeyEnum.MILITARY_COLLEGE_JUMP, this._onBtnCloseTouchEnd, this);
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    const { curInstructorType = 0 } = academy();
    const level = instructorLevel(curInstructorType);
    const isTop = level >= militaryCollegeHelper.getInstructorMaxLevel(curInstructorType);
    const position = positionRow(curInstructorType, level);
    const { _txt_now, _txt_next, _next, _labMax, _btnUp, _scrollview } = this.$ui;
    _txt_now.$i18nLabel.init(position?.name ?? '');
    _txt_next.$i18nLabel.init(positionRow(curInstructorType, level + 1)?.name ?? '');
    _next.active = _btnUp.active = _scrollview.active = !isTop;
    _labMax.active = isTop;
    if (isTop) return;
    const tasks = (position?.task_group || []).flatMap((id) => Invoke.Config.getRowInfo('task', 'id', id) ?? []);
    _scrollview.$ScrollViewE.setScrollviewDatas(tasks);
    GrayTool.grayNode(_btnUp, !militaryCollegeHelper.canPromote());
  }

  _onBtnUpTouchEnd(): void {
    const { curInstructorType: type = 0 } = academy();
    if (!militaryCollegeHelper.canPromote()) {
      TooltipText.i18nShow('academy_tasksLeft');
      return;
    }
    const promote = () => militaryCollegeHelper.upgradeInstructor({ type }, () => this.promoted());
    // The tasks go with the position, so their rewards are taken first.
    const tasks = positionRow(type, instructorLevel(type))?.task_group || [];
    const taskIds = tasks.filter((id) => Invoke.taskData.isEnableReceiveByTaskId(id));
    if (taskIds.length > 0) netTaskHelper.receive({ taskIds }, promote);
    else promote();
  }

  private promoted(): void {
    openWanted(`${FOLDER}militaryCollegeExamineSuccPrefab`, 'Canvas');
    ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYEXAMINE);
    ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYSKILL);
    Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_EXAMINE);
  }
}
