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

/** A test that reads the clock twice in a row reads it the same: no second begins until it waits. */
function holdClock(): void {
  const machine = Date.now;
  const afterTurn = setImmediate;
  let held: number | undefined;
  Date.now = () => {
    if (held === undefined) {
      held = machine();
      afterTurn(() => (held = undefined));
    }
    return held;
  };
}

holdClock();
goTo(process.env.AT ?? WEDNESDAY);

/** For tests of what is closed at times: they always begin on the Wednesday. */
export const onWednesday = (): void => goTo(WEDNESDAY);

/** When the server's days turn: its midnight, and the daily reset. */
const TURNS = [16, 21];
/** In milliseconds: the longest that a busy machine takes for a test in the browser. */
const NEAR = 300_000;

/** Goes past a turn of the day that is near: whoever plays over it meets the notices of both days. */
export function passTurn(): void {
  const today = new Date().toISOString().slice(0, 10);
  const turn = TURNS.map((hour) => `${today}T${hour}:00Z`).find((moment) => {
    const left = Date.parse(moment) - Date.now();
    return left > 0 && left < NEAR;
  });
  if (turn) goTo(turn);
}
