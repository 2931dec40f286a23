import type { EventRow } from './mainLineTables';

/** What the conditions of events are measured by. */
export interface Progress {
  campMap: Readonly<Record<number, number>>;
  /** Nothing for a slot that isn't finished. */
  isWon(chapter: number, lev: number, slot: number): boolean | undefined;
}

/** What a condition asks for. */
enum Ask {
  renown = 1,
  won,
  finished,
}

type Condition = readonly [ask: Ask, value: readonly number[]];

/** Whether the event shows at all. */
export const isTriggered = (event: EventRow, progress: Progress): boolean =>
  conditions(event, 'trigger').every((condition) => isMet(condition, progress) && !asksForNothing(condition, progress));

/** Whether the event can be entered. */
export const isJoinable = (event: EventRow, progress: Progress): boolean =>
  conditions(event, 'join').every((condition) => isMet(condition, progress));

const conditions = (event: EventRow, kind: 'trigger' | 'join'): Condition[] =>
  ([1, 2] as const)
    .map((nth): Condition => [event[`${kind}_condition${nth}`], event[`${kind}_value${nth}`] || []])
    .filter(([ask]) => ask);

function isMet([ask, value]: Condition, { campMap, isWon }: Progress): boolean {
  const [first = 0, second = 0, slot = 0] = value;
  if (ask === Ask.renown) return (campMap[first] ?? 0) >= second;
  const won = isWon(first, second, slot);
  return ask === Ask.won ? won === true : ask === Ask.finished && won !== undefined;
}

/** A camp that doesn't know the player shows no events, not even those for which 0 points are enough. */
const asksForNothing = ([ask, [camp = 0]]: Condition, { campMap }: Progress): boolean =>
  ask === Ask.renown && !campMap[camp];
