import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import '@/player/Reminder';
import { DizaView } from '@/ui/screens/DizaView';
import { ActivityHelper } from './ActivityHelper';
import type { ActivityType } from './activityTypes';

declare module '@/core/EventManager' {
  interface EventArgs extends Record<SelectEvent, [type: ActivityType, activityId: number, styleType?: number]> {}
}

/** Tells a container and its tabs which of them the player has chosen. */
export type SelectEvent =
  | EventKeyEnum.wonderfulActivities_selectTab
  | EventKeyEnum.springOutingActivities_selectTab
  | EventKeyEnum.limitTimeActivities_selectTab
  | EventKeyEnum.EXCHANGEIREM;

/** A tab of a container. All tabs of a list are told the choice, so that each can show whether it has it. */
export interface ActivityTabEntry {
  type: ActivityType;
  activityId: number;
  curActivityType: number;
  curActivityId: number;
  name: string;
  i18nTab?: string;
  styleType?: number;
}

/** The base of the tabs: the red dot, and the choice of the player. What a tab looks like is up to `dress`. */
export abstract class ActivityTab<Info = unknown> extends DizaView<ActivityTabEntry, Info> {
  /** Tells the container of the choice, and the other tabs. */
  protected readonly selectEvent: SelectEvent = EventKeyEnum.wonderfulActivities_selectTab;

  protected abstract dress(entry: ActivityTabEntry, isSelected: boolean): void;

  start(): void {
    Invoke.Event.on(this.selectEvent, this.updateUI, this);
    super.start();
  }

  protected show(entry: ActivityTabEntry): void {
    this.dress(entry, entry.activityId === entry.curActivityId);
    const red = ActivityHelper.getReminderTypeByActivityType(entry.type);
    this.node.$Reminder.refreshReminder(red === null ? [] : red, entry.activityId);
  }

  _onBtnTouchEnd(): void {
    const { data } = this;
    if (!data) return;
    for (const entry of this.datas) {
      entry.curActivityType = data.type;
      entry.curActivityId = data.activityId;
    }
    this.choose(data);
  }

  protected choose({ type, activityId, styleType }: ActivityTabEntry): void {
    Invoke.Event.emit(this.selectEvent, type, activityId, styleType);
  }
}
