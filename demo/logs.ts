import { DELETED } from './merge';

/*
 * Of what happens again and again players are told the last of it: logs come with each login.
 */

export const KEPT = 200;

/** In a delta, makes room in a log for another entry. */
export const withoutOldest = (log: object = {}): Record<string, never> =>
  Object.fromEntries(
    Object.keys(log)
      .slice(0, -(KEPT - 1))
      .map((id) => [id, DELETED as never]),
  );
