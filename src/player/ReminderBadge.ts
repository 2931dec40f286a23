import { Component, component, type Label, type Sprite } from '@/engine';
import { ReminderShowType } from './ReminderProfessionType';

/** The red dot itself, or a bubble with a number; any of its parts may be missing. */
@component('ReminderBadge')
export class ReminderBadge extends Component {
  lab_content: Label | null = null;
  sp_bg: Sprite | null = null;
  img_red: Sprite | null = null;

  setReminder(count: number, showType = ReminderShowType.Default): void {
    const isNumber =
      showType === ReminderShowType.RedPointWithNumber || (showType === ReminderShowType.Default && count > 1);
    if (this.lab_content) {
      this.lab_content.string = String(Math.min(count, 99));
      this.lab_content.node.active = isNumber;
    }
    if (this.sp_bg) this.sp_bg.node.active = isNumber;
    if (this.img_red) this.img_red.node.active = !isNumber;
  }
}
