import type { ItemAmount } from '@/bag/ItemAmount';

/** Something that is no item. */
export interface Gain {
  /** The path of its picture, and the text key of its name. */
  picture: string;
  name: string;
  num: number;
}

/** A purchase or sale of which the player chooses the count, as things are at one moment. */
export interface CountDeal {
  /** What it is for, if that can end, or begin anew: the dialog then closes. */
  period?: string;
  /** The most that can be chosen. */
  range: number;
  /** The money; its counter offers more of it. */
  coin: number;
  /** What the player gives and gets for a count. */
  amounts(count: number): readonly [give: ItemAmount, get: ItemAmount | Gain];
  /** The most that makes sense. */
  most(): number;
  /** How much of something that fills up, such as a store, is taken. */
  fill?(): string;
  /** The levels that are bought, from the present one to the top. */
  levels?: { now: number; top: number };
  /** The text key of the button, if it doesn't buy. */
  button?: string;
  /** Where the money's counter leads, if not to its usual place. */
  buyCoins?(): void;
  /** Checks, asks the server, and then calls `done`. */
  confirm(count: number, done: () => void): void;
}

type MakeDeal = { make(data: unknown, activityId?: number): CountDeal | undefined }['make'];

const deals = new Map<string, MakeDeal>();

/**
 * Adds a mode to the dialog that asks for a count. The deal is made anew for each drawing and each touch, so that it has to
 * look up all that may change; without one the dialog closes:
 *
 *     countDeal('trade', (offer: TradeGoodsOffer) => ({ … }));
 *     openScreen<warOrderBuyPrefab>('mainScene/prefabs/warOrderPrefab/warOrderBuyPrefab', 'Canvas', 'trade', offer);
 */
export function countDeal<T>(mode: string, make: (data: T, activityId?: number) => CountDeal | undefined): void {
  deals.set(mode, make as MakeDeal);
}

export const dealOf = (mode: string, data: unknown, activityId?: number): CountDeal | undefined =>
  deals.get(mode)?.(data, activityId);
