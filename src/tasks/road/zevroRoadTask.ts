/*
 * Draws one task of a growth road level: texts, first reward, progress, and the buttons that fit
 * its state. show fills in the content from the table row and the server's record, then showState
 * chooses between claimed, ready to claim and still to do. Claiming is left to zevroRoad, which
 * hears the event and sends the request, while the go button jumps straight to the task's target.
 */
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { leadsSomewhere } from '@/player/jumpRules';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';

/** A task of the growth road; its data is the task's id. */
@component('zevroRoadTask')
export class zevroRoadTask extends DizaView<number> {
  protected show(id: number): void {
    const { taskData } = Invoke;
    const row = Invoke.Config.getRowInfo('task', 'id', id);
    if (!row) return;
    const { _labName, _labDesc, _imgItemIcon, _labCount, _progressBar, _labProgress } = this.$ui;
    // Only the first reward is shown; without one the icon and the count are hidden.
    const reward = row.reward[0];
    _labName.$i18nLabel.init(row.quest_name);
    _labDesc.$i18nLabel.init(row.quest_desc ?? '');
    _imgItemIcon.active = _labCount.active = reward !== undefined;
    if (reward) showItemPicture(_imgItemIcon.$Sprite, reward.id);
    _labCount.$Label.string = `${reward?.num ?? ''}`;
    // Until a record is there, progress is 0 and the row's num is the goal.
    const { progress = 0, totalProgress: goal = row.num } = taskData.getTaskByTaskId(id) ?? {};
    _progressBar.$ProgressBar.progress = taskData.getTaskProgress(id);
    // Progress may exceed the goal, so 12 of 10 is shown as 10/10.
    _labProgress.$Label.string = `${Math.min(progress, goal)}/${goal}`;
    this.showState(id);
  }

  private showState(id: number): void {
    const { _imgBg0, _imgBg1, _imgBg1Mask, _imgReceived, _imgComplete, _btnReceive, _btnGo } = this.$ui;
    const isClaimed = Invoke.taskData.isReceiveByTaskId(id);
    const isReached = Invoke.taskData.isReachByTaskId(id);
    _imgBg1.active = _imgBg1Mask.active = _imgReceived.active = isClaimed;
    _imgBg0.active = !isClaimed;
    _imgComplete.active = _btnReceive.active = !isClaimed && isReached;
    // An open task gets this button only if its target leads somewhere; otherwise it has no button
    // at all.
    _btnGo.active = !isClaimed && !isReached && leadsSomewhere(this.target);
    _btnReceive.$Reminder.refreshReminder(Red.TaskById, id);
  }

  /** All that are done are claimed together. */
  _onBtnReceiveTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.zevroRoadTask_receives);
  }

  _onBtnGoTouchEnd(): void {
    JumpManager.jump(this.target);
  }

  private get target(): number {
    // 0 stands for no target, also when the row has no value.
    return Invoke.Config.getRowAttr('task', 'id', this.data!, 'target_ui') ?? 0;
  }
}
