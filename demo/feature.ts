import type { Handler } from './args';
import type { BagData, ItemAmount, Player, PlayerData } from './player';

/*
 * The stand-in server is made of features, one file each in demo/features/, collected by themselves:
 *
 *     export default feature({
 *       sample: () => ({ userData: { vip: 3 } }),
 *       routes: {
 *         'game.shopHandler.buy': takes({ id: int }, (player, { id }) => {   // refuses anything else
 *           player.spend([{ id: DIAMOND, num: 10 }]);                // pushes the change, or refuses
 *           return { rewards: player.gain([{ id, num: 1 }]) };       // the reply's result
 *         }),
 *       },
 *       tables: { shop: table(['id', 'name'], [[1, '5_shop1']]) },   // rows join those of other features
 *       texts: { '5_shop1': ['补给箱', 'Supply crate'] },            // what the server itself names
 *       codes: { 2001: ['已售罄', 'Sold out'] },                      // what refuse(2001) shows to the player
 *     });
 */
export interface Feature {
  /** What every new player has of this feature: first levels, seasons, offers for all. */
  begin?(player: Player): DeepPartial<PlayerData>;
  /** What the sample player has done and owns besides. Beginners have the same records, with nothing in them. */
  sample?(player: Player): DeepPartial<PlayerData>;
  /** How the items of this feature enter the bag; nothing for items of others, which are counted in `propMap`. */
  store?(player: Player, item: ItemAmount): DeepPartial<BagData> | undefined;
  /** For items that nobody can have twice. */
  single?(id: number): Single | undefined;
  /** Gives back what can be done anew each day; runs before whatever the player does first on it. `player.day` is the last one then. */
  newDay?(player: Player): void;
  /** Runs when a player has come into the game, to push what isn't part of the login data. */
  entered?(player: Player): void;
  /** A handler changes the player first, which pushes the change, and returns the reply's result. */
  routes?: Record<string, Handler>;
  /** Runs after each request and before the login, to tell what follows from what the others have changed. */
  settled?(player: Player): void;
  http?: Record<string, HttpHandler>;
  tables?: Record<string, readonly Row[]>;
  /** Rows for the ids that no feature has a row for. */
  defaults?: Record<string, readonly Row[]>;
  texts?: Record<string, readonly [cn: string, en: string]>;
  codes?: Record<number, readonly [cn: string, en: string]>;
}

/** The first one has a record in a map of the bag; something else comes in the place of each further one, as replies say. */
export interface Single {
  readonly map: string;
  readonly record: { readonly idAlias: string };
  readonly instead: ItemAmount;
}

export type Cell = number | string | readonly Cell[] | { readonly [key: string]: Cell };
export type Row = Readonly<Record<string, Cell>>;

export type Body = Record<string, unknown>;
// Declared as a method, so that a handler may name the body that it is sent.
export type HttpHandler = { handle(query: Record<string, string>, body: Body): object }['handle'];

export type DeepPartial<T> = T extends readonly unknown[]
  ? T
  : T extends object
    ? { [K in keyof T]?: DeepPartial<T[K]> }
    : T;

export const feature = (parts: Feature): Feature => parts;

/** Rows written as plain cells under their column names. An absent cell reads as an empty text. */
export const table = <const C extends readonly string[]>(
  columns: C,
  rows: readonly { readonly [K in keyof C]: Cell }[],
): Row[] => rows.map((row) => Object.fromEntries(columns.map((column, i) => [column, row[i]])));

/** Thrown by `refuse`; the reply then carries the code alone. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message = `refused with code ${code}`,
  ) {
    super(message);
  }
}

export function refuse(code: number): never {
  throw new Refusal(code);
}
