import type { ItemAmount } from '@/bag/ItemAmount';
import type { BigOption, Floor } from './cards';

/** What the server keeps and takes for an activity with floors of cards; each kind has its own form of that. */
export interface TurnCardGame {
  getFloors(activityId: number): Floor[];
  /** Where the player is. */
  getFloor(activityId: number): Floor | undefined;
  getChosen(activityId: number): BigOption | undefined;
  /** What the turned cards of this floor held: the ids of groups or of the big reward, by the cards' positions. */
  getTurned(activityId: number): Record<string, number>;
  /** Whether the big reward was found, so that the player may go on. */
  isDone(activityId: number): boolean;
  /** What a turn takes, and the prices of today's turns for diamonds. */
  getCost(activityId: number): ItemAmount | undefined;
  getDiamondCosts(activityId: number): readonly number[];
  getDiamondCount(activityId: number): number;
  /** The requests. */
  choose(bigRewardId: number): object;
  turn(position: number): object;
  readonly next: object;
}
