import { AppConst } from '@/core/AppConst';

/** Attempts since the last login that succeeded. */
let failures = 0;

export function countAttempt(hasSucceeded: boolean): void {
  failures = hasSucceeded ? 0 : failures + 1;
}

/**
 * How long one step of a login is waited for; at first, in a LAN and at most. On a slow line, an answer that came too late
 * for one attempt is in time for a later one.
 */
export const patience = (first: number, inLan = first, most = 30_000): number =>
  Math.min(most, (AppConst.isTestLAN() ? inLan : first) * (1 + failures));
