/*
 * The game is another one each day. Tests begin at the same moment of the same day, whenever they run;
 * `AT=2027-01-31T16:30Z npm test` begins at another.
 */

/** At noon where the server stands. */
const WEDNESDAY = '2026-12-16T04:00Z';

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
export let ahead = 0;

function goTo(moment: string): void {
  const more = Date.parse(moment) - Date.now();
  if (Number.isNaN(more)) throw new Error(`AT is no time: "${moment}".`);
  moveClock(more);
  ahead += more;
}

goTo(process.env.AT ?? WEDNESDAY);

/** For tests of what is closed at times: they always begin on the Wednesday. */
export const onWednesday = (): void => goTo(WEDNESDAY);
