import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { taskEntries } from '@/tasks/taskEntries';
import { clickTips } from '@/ui/overlays/clickTips';
import { Popup } from '@/ui/screens/Popup';
import { meritoriousCaptainHelper } from '../meritoriousCaptainHelper';
import './meritoriousCaptainTaskItemPrefab';

/** Whatever becomes of the animation. */
const LONGEST_SECONDS = 4;

/** The tasks that lead to the captain's title; with all of them done the player claims it. */
@component('meritoriousCaptainTaskListPrefab')
export class meritoriousCaptainTaskListPrefab extends Popup {
  private pointer: Node | undefined;

  start(): void {
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateUI, this);
    this.$ui._btnActive.active = this.$ui._action.active = false;
    this.updateUI();
  }

  @isComponentValid()
  updateUI(): void {
    const tasks = Invoke.Config.getRowInfos('captain_skill_unlock').map(({ id }) => id);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(taskEntries(tasks));
    if (meritoriousCaptainHelper.isCaptainTaskCompleteAll()) this.offerTitle();
  }

  private offerTitle(): void {
    ReminderProxy.changeValue(Red.meritoriousPeopleSkill);
    const { _btnActive, _labHint } = this.$ui;
    _labHint.active = false;
    _btnActive.active = true;
    this.pointer?.destroy();
    this.pointer = clickTips.add({ parent: _btnActive });
  }

  _onBtnActiveTouchEnd(): void {
    this.pointer?.destroy();
    const { _layer, _action } = this.$ui;
    _layer.active = false;
    _action.active = true;
    const entry = _action.$Skeleton.setAnimation(0, 'run1');
    if (entry) entry.onComplete = () => this.claim();
    this.scheduleOnce(() => this.claim(), LONGEST_SECONDS);
  }

  /** The captain's screen then asks for the title's name. */
  @isComponentValid()
  private claim(): void {
    Invoke.Event.emit(EventKeyEnum.MERITORIOUS_OPEN_TITLE);
    this.node.destroy();
  }

  _onBgTouchEnd(): void {
    this.node.destroy();
  }
}
