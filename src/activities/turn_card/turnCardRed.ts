import { Invoke } from '@/core/services';
import { ActivityHelper } from '@/timed/ActivityHelper';
import type { TurnCardGame } from './TurnCardGame';

/** Calls players who can turn a card, have a reward to choose, or may go to the next floor. */
export function turnCardRed(game: TurnCardGame, activityId: number): boolean {
  if (ActivityHelper.isEnded(activityId)) return false;
  const cost = game.getCost(activityId);
  const canTurn = cost !== undefined && Invoke.Bag.getPropertyCount(cost.id) >= cost.num;
  return canTurn || !game.getChosen(activityId) || game.isDone(activityId);
}
