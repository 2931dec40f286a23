/*
 * Puts the two monthly cards behind the toggles of `TwoCards` and gives each toggle a reminder
 * dot. The imported card classes are registered by loading their modules.
 */
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import './monthlyCard1';
import './monthlyCard2';
import { TwoCards } from './TwoCards';

const FOLDER = 'mainScene/prefabs/rechargePrefab/monthlyCardPrefab/';

/** The two monthly cards. */
@component('monthlyCardPrefab')
export class monthlyCardPrefab extends TwoCards {
  /**
   * The order matters: the first prefab goes to `_card1` and `_toggle1`, the second to `_card2`
   * and `_toggle2`.
   */
  protected readonly cards = [`${FOLDER}monthlyCard1`, `${FOLDER}monthlyCard2`] as const;

  start(): void {
    super.start();
    this.$ui._toggle1.$Reminder.refreshReminder(Red.receiveMonthlyCard1);
    this.$ui._toggle2.$Reminder.refreshReminder(Red.receiveMonthlyCard2);
  }
}
