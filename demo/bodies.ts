import type { Args } from './args';
import type { Body } from './feature';

/*
 * What a request can be sent, for tests that try all of it:
 *
 *     for (const body of bodiesOf(argsOf(handler), valuesIn(player.data))) answer(handler, player, body);
 */

/** How many bodies there are for a request at most. */
const MOST = 1_000;
/** An argument that takes more values than that shares them with the others. */
const FEW = 12;

/** All keys and values, after some small numbers. */
export function valuesIn(data: object): unknown[] {
  const values = new Set<unknown>([undefined, null, true, false, ...Array(13).keys()]);
  const visit = (value: unknown): void => {
    if (typeof value !== 'object' || value === null) {
      values.add(value);
      return;
    }
    for (const [key, inner] of Object.entries(value)) {
      values.add(Number(key) || key);
      visit(inner);
    }
  };
  visit(data);
  return [...values];
}

/** Combines what fits each argument, or a list of it. */
export function bodiesOf(args: Args, values: readonly unknown[]): Body[] {
  const fitting = Object.entries(args).map(([name, fits]) => {
    const [single, lists] = [values, values.map((value) => [value])].map((all) => all.filter((value) => fits(value)));
    return { name, found: single.length > 0 ? single : lists };
  });
  const open = fitting.filter(({ found }) => found.length > FEW).length;
  const most = Math.floor(MOST ** (1 / Math.max(1, open)));
  return fitting.reduce<Body[]>(
    (bodies, { name, found }) =>
      found.slice(0, most).flatMap((value) => bodies.map((body) => ({ ...body, [name]: value }))),
    [{}],
  );
}
