/*
 * Draws one tab of a list of days and reports a tap on it as an event that carries the day. This
 * base works out which state the day is in and leaves the look to `dress`, which the subclasses
 * fill in.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.update_activity_seven_list]: [day: number];
  }
}

interface Choice {
  selected: number;
  /** The last day that is open. */
  open: number;
}

/** The base of the tabs of days. */
export abstract class SevenDayTab extends DizaView<number, Choice> {
  protected abstract dress(isOpen: boolean, isSelected: boolean): void;

  protected show(day: number): void {
    const { selected, open } = this.other!;
    this.$ui._day.$i18nLabel.init('2_halfMoonGift_1', [day]);
    this.$ui._rootReminder.$Reminder.refreshReminder(Red.ActivitySevenByDay, day);
    // A closed day is not dressed as selected even if it is the chosen one: with `open` 0 and
    // `selected` 1, day 1 gets false twice.
    this.dress(day <= open, day <= open && day === selected);
  }

  _onBtnTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.update_activity_seven_list, this.data!);
  }
}
