import { component } from '@/engine';
import { activityTurnCardHelper } from './activityTurnCardHelper';
import { TurnCardPage } from './TurnCardPage';

/** Floors of cards, as the server describes them. */
@component('activityTurnCardPrefab')
export class activityTurnCardPrefab extends TurnCardPage {
  protected readonly game = activityTurnCardHelper;

  /** The server doesn't push all of it. */
  protected opened(): void {
    this.fetchState();
  }
}
