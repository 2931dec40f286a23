import type { Component } from '../core/component';
import { Refused } from './download';

/** Seconds until the next try. */
const PAUSE = 10;

/** What a lost line has kept from a component is asked for again as long as the gap can be seen. */
export function askAgain(part: Component, error: unknown, load: () => void): void {
  if (!(error instanceof Refused)) part.scheduleOnce(load, PAUSE);
}
