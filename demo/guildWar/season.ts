/*
 * The calendar of the season's war. It takes ten days; WAR_SPEED=400 has a whole season over in half an hour.
 */

const HOUR = 3_600;
const DAY = 24 * HOUR;

const speed = Number(globalThis.process?.env.WAR_SPEED ?? 1);
const seconds = (length: number): number => Math.max(1, Math.round(length / speed));

/** How often others act, in milliseconds. */
export const TICK = speed > 1 ? 4_000 : 30_000;

export const SIGN_UP = seconds(2 * DAY);
export const CENSUS = seconds(DAY);
/** How long commanders keep a team that was called back. */
export const ENTRUST_CD = seconds(HOUR);
/** Orders, battles, a rest. */
export const MODES = [1, 2, 3] as const;
export const PEACE = [20, 2, 2].map((hours) => seconds(hours * HOUR));
export const PEACE_ROUNDS = 2;
/** Only once: with its rest the season is over. */
export const WAR = [68, 3, 1].map((hours) => seconds(hours * HOUR));
const LENGTH = seconds(10 * DAY);

/** Whoever plays in a hurry begins with the sign-up; others find the second round of orders under way. */
const AT_START = speed > 1 ? 0 : SIGN_UP + CENSUS + seconds(25 * HOUR);

const round = (first: number, lengths: readonly number[]): [status: number, length: number][] =>
  MODES.map((mode, i) => [first + mode - 1, lengths[i]]);

const STAGES: readonly (readonly [status: number, length: number])[] = [
  [11, SIGN_UP],
  [12, CENSUS],
  ...Array.from({ length: PEACE_ROUNDS }, () => round(21, PEACE)).flat(),
  ...round(31, WAR),
];

export const firstSeason = (): { start: number; end: number } => seasonFrom(Date.now() - AT_START * 1000);
export const seasonFrom = (start: number) => ({ start, end: start + LENGTH * 1000 });

/** How many stages have begun since the start of a season; the last one lasts until its end. */
export function stageAt(start: number, now = Date.now()): number {
  let begin = start;
  for (const [i, [, length]] of STAGES.entries()) {
    begin += length * 1000;
    if (now < begin) return i;
  }
  return STAGES.length - 1;
}

export const statusOf = (stage: number): number => STAGES[stage][0];

/** The start of a season that is now a minute into its first stage with that status. */
export function startFor(status: number): number {
  const before = STAGES.slice(
    0,
    STAGES.findIndex(([one]) => one === status),
  );
  return Date.now() - 60_000 - before.reduce((sum, [, length]) => sum + length * 1000, 0);
}
