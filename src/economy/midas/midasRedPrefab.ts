import '@/player/Reminder';
import { component } from '@/engine';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { midasPrefabHelper } from './midasPrefabHelper';

/** The button beside the player's gold that leads to where gold is bought. */
@component('midasRedPrefab')
export class midasRedPrefab extends Diza {
  onEnable(): void {
    this.node.$Reminder.refreshReminder(ReminderProfessionType.FREEMIDAS);
  }

  _onTouchEnd(): void {
    midasPrefabHelper.openExchange();
  }
}
