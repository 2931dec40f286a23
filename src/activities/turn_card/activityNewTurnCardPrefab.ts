import { component } from '@/engine';
import { activityNewTurnCardHelper } from './activityNewTurnCardHelper';
import { TurnCardPage } from './TurnCardPage';

/** Floors of cards from the tables, each with one big reward. */
@component('activityNewTurnCardPrefab')
export class activityNewTurnCardPrefab extends TurnCardPage {
  protected readonly game = activityNewTurnCardHelper;
}
