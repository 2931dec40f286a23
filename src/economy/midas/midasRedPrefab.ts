import '@/player/Reminder';
import { component } from '@/engine';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { Diza } from '@/ui/Diza';
import { openScreen } from '@/ui/openScreen';

const EXCHANGE = 1013;

/** The button beside the player's gold that leads to where gold is bought. */
@component('midasRedPrefab')
export class midasRedPrefab extends Diza {
  onEnable(): void {
    this.node.$Reminder.refreshReminder(ReminderProfessionType.FREEMIDAS);
  }

  _onTouchEnd(): void {
    if (!UnlockManager.getInstance().isUnlockOrTip(EXCHANGE)) return;
    openScreen('mainScene/prefabs/midasPrefab/midasPrefab', 'Canvas');
  }
}
