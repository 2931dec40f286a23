import { AppConst } from '@/core/AppConst';

const MOST = 30_000;

/** Attempts since the last login that succeeded. */
let failures = 0;

export function countAttempt(hasSucceeded: boolean): void {
  failures = hasSucceeded ? 0 : failures + 1;
}

/**
 * How long one step of a login is waited for, at first and in a LAN: on a slow line, an answer that came too late for one
 * attempt is in time for a later one.
 */
export const patience = (first: number, inLan = first): number =>
  Math.min(MOST, (AppConst.isTestLAN() ? inLan : first) * (1 + failures));
