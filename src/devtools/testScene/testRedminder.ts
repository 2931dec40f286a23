/*
 * Ties a red dot on a button to a number that the popup holds. Opening registers a command that
 * answers with the number, and the buttons draw a new one and announce the change. Closing takes
 * the registration back.
 */
import { randomInt } from 'es-toolkit';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { Popup } from '@/ui/screens/Popup';

const MOST = 5;

/** Raises a red dot by hand. */
@component('testRedminder')
export class testRedminder extends Popup {
  private aaa = 1;

  start(): void {
    ReminderProxy.registerReminder(this, Red.Demo0, () => {});
    ReminderProxy.registerCommand(Red.Demo0, () => this.aaa);
    this.$ui._btnTest1.$Reminder.refreshReminder(Red.Demo0);
  }

  onDestroy(): void {
    ReminderProxy.removeReminder(this);
    // This command answers 0 and, unlike the one from start, doesn't refer to the popup that is
    // going away.
    ReminderProxy.registerCommand(Red.Demo0, () => 0);
  }

  private raise(value: string): void {
    // The upper end is excluded, so this draws 0 to 5. It is stored before the change is
    // announced, so that the command answers with the new number.
    this.aaa = randomInt(0, MOST + 1);
    ReminderProxy.changeValue(Red.Demo0, value);
  }

  _onBtnTest1TouchEnd(): void {
    this.raise('1');
  }

  _onBtnTest2TouchEnd(): void {
    this.raise('2');
  }
}
