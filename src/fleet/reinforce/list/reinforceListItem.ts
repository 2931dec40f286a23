/*
 * A robot card for lists that share a RobotPick. A tap writes the card's index into the shared
 * object before it calls cbSelect, so the owner already finds the new selection when it redraws.
 */
import '@/player/Reminder';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { showRobotCard } from '../showRobot';

/** What the cards share. */
export interface RobotPick {
  selectIndex: number;
  cbSelect(robot: number, index: number): void;
  disableClick?: boolean;
}

/** A kind of robot, whether the player has it or not. */
@component('reinforceListItem')
export class reinforceListItem extends DizaView<number, RobotPick> {
  protected show(robot: number): void {
    showRobotCard(this.$ui, robot);
    this.$ui._img_select.active = this.other?.selectIndex === this.index;
    this.$ui._nodeRed.$Reminder.refreshReminder(Red.ReinforceId, robot);
  }

  _onTouchEnd(): void {
    const { data, other, index } = this;
    // A tap on the picked card changes nothing, so one card stays picked. With disableClick the
    // cards are for display only.
    if (!data || !other || other.disableClick || other.selectIndex === index) return;
    other.selectIndex = index;
    other.cbSelect(data, index);
  }
}
