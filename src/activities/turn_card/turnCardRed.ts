import { Invoke } from '@/core/services';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { deal } from './cards';
import type { TurnCardGame } from './TurnCardGame';

/** Whether the player may leave the floor: the last one is dealt anew, as long as it has a big reward to choose. */
export function canGoOn(game: TurnCardGame, activityId: number): boolean {
  const floor = game.getFloor(activityId);
  const isLast = floor?.id === game.getFloors(activityId).at(-1)?.id;
  return game.isDone(activityId) && (!isLast || Boolean(floor?.options.some(({ left }) => left > 0)));
}

/** Calls players who can turn a card, have a reward to choose, or may go to the next floor. */
export function turnCardRed(game: TurnCardGame, activityId: number): boolean {
  if (ActivityHelper.isEnded(activityId)) return false;
  const cost = game.getCost(activityId);
  const floor = game.getFloor(activityId);
  const isTurned = floor !== undefined && Object.keys(game.getTurned(activityId)).length === deal(floor)?.length;
  const canTurn = !isTurned && cost !== undefined && Invoke.Bag.getPropertyCount(cost.id) >= cost.num;
  return canTurn || !game.getChosen(activityId) || canGoOn(game, activityId);
}
