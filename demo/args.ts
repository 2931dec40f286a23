import { EmojTool } from '@/core/EmojTool';
import { BAD_ARGUMENTS } from './codes';
import { type Body, Refusal } from './feature';
import type { ItemAmount, Player } from './player';

/*
 * What a route may be sent stands beside its handler, whose second parameter follows from it:
 *
 *     'game.shopHandler.buy': takes({ shopId: int, num: count }, (player, { shopId, num }) => { … }),
 *
 * A request that leaves something out, adds something or has it wrong is refused and logged.
 */

export type Check<T> = (value: unknown) => value is T;
export type Args = Readonly<Record<string, Check<unknown>>>;
export type Sent<A extends Args> = { [K in keyof A]: A[K] extends Check<infer T> ? T : never };

/** Answers a request. What is sent nothing is a function; others are made with `takes`. */
export type Handler<More extends unknown[] = [], Result = object | void> =
  ((player: Player, ...more: More) => Result) | Taking<More, Result>;

interface Taking<More extends unknown[], Result> {
  readonly args: Args;
  handle(player: Player, sent: never, ...more: More): Result;
}

export const takes = <A extends Args, More extends unknown[], Result>(
  args: A,
  handle: (player: Player, sent: Sent<A>, ...more: More) => Result,
): Taking<More, Result> => ({ args, handle });

export function answer<More extends unknown[], Result>(
  handler: Handler<More, Result>,
  player: Player,
  sent: Body,
  ...more: More
): Result {
  check(argsOf(handler), sent);
  return serve(handler, player, sent, ...more);
}

/** The same for what was checked before, or comes from the server itself. */
export function serve<More extends unknown[], Result>(
  handler: Handler<More, Result>,
  player: Player,
  sent: Body,
  ...more: More
): Result {
  return typeof handler === 'function' ? handler(player, ...more) : handler.handle(player, sent as never, ...more);
}

export const argsOf = <More extends unknown[], Result>(handler: Handler<More, Result>): Args =>
  typeof handler === 'function' ? {} : handler.args;

/** Refuses what isn't as it was said. */
export function check(args: Args, sent: Body): void {
  const wrong = misfits(args, sent);
  if (wrong.length > 0) throw new Refusal(BAD_ARGUMENTS, `${wrong.join(', ')} wrong in ${JSON.stringify(sent)}`);
}

const misfits = (args: Args, sent: object): string[] =>
  Object.keys({ ...args, ...sent }).filter((name) => !(Object.hasOwn(args, name) && args[name]((sent as Body)[name])));

// ---- What things are

export const between =
  (least: number, most: number): Check<number> =>
  (value): value is number =>
    Number.isSafeInteger(value) && Number(value) >= least && Number(value) <= most;

/** An id, a place, a level. */
export const int = between(0, Number.MAX_SAFE_INTEGER);
/** How many of something: at least one. */
export const count = between(1, Number.MAX_SAFE_INTEGER);
export const text: Check<string> = (value) => typeof value === 'string';
/** A rare character, which travels as an entity, is one letter. */
export const textUpTo =
  (letters: number): Check<string> =>
  (value): value is string =>
    text(value) && EmojTool.getLength(value) <= letters;
export const flag: Check<boolean> = (value) => typeof value === 'boolean';

export const oneOf =
  <const T extends string | number | boolean | null | undefined>(...allowed: T[]): Check<T> =>
  (value): value is T =>
    allowed.includes(value as T);

export const either =
  <T>(...checks: Check<T>[]): Check<T> =>
  (value): value is T =>
    checks.some((is) => is(value));

export const optional = <T>(is: Check<T>): Check<T | undefined> => either<T | undefined>(is, oneOf(undefined));
export const orNull = <T>(is: Check<T>): Check<T | null> => either<T | null>(is, oneOf(null));

export const listOf =
  <T>(is: Check<T>): Check<T[]> =>
  (value): value is T[] =>
    Array.isArray(value) && value.every((entry) => is(entry));

export const shape =
  <A extends Args>(args: A): Check<Sent<A>> =>
  (value): value is Sent<A> =>
    typeof value === 'object' && value !== null && misfits(args, value).length === 0;

/** What the server keeps or passes on without looking into it. */
export const anything =
  <T>(): Check<T> =>
  (value): value is T =>
    value !== undefined;

// ---- What many routes are sent

export const amounts: Check<ItemAmount[]> = listOf(shape({ id: int, num: count }));
/** What is given up for something: units by their key, items by their id. */
export const picks = listOf(either<string | number>(text, int));
