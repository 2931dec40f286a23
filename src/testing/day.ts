/*
 * The game is another one each day. Tests begin at the same moment of the same day, whenever they run;
 * `AT=2027-01-31T16:30Z npm test` begins at another.
 */

/** A Wednesday, at noon where the server stands. */
const MOMENT = process.env.AT ?? '2026-12-16T04:00Z';

/** Has the clock run ahead of the machine's; pages get this function as text. */
export function moveClock(ahead: number): void {
  const machine = Date.now;
  const now = (): number => machine() + ahead;
  Date.now = now;
  globalThis.Date = new Proxy(Date, {
    construct: (date, given, made) => Reflect.construct(date, given.length === 0 ? [now()] : given, made),
  });
}

/** How far the tests' clock is ahead of the machine's, in milliseconds. */
export const ahead = Date.parse(MOMENT) - Date.now();
if (Number.isNaN(ahead)) throw new Error(`AT is no time: "${MOMENT}".`);
moveClock(ahead);
