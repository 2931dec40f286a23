import { fault } from './fault';
import type { Node } from './node';

/** Decides sizes or places by rules: a text, a layout, an alignment. */
export interface Arranger {
  readonly node: Node;
  readonly isValid: boolean;
  /** Applies the rules now. */
  arrange(): void;
}

/** Two rules that contradict each other would go on for ever. */
const MOST_STEPS = 100_000;
const waiting = new Set<Arranger>();

/**
 * Has something arranged anew: before the next `start` or picture, or as soon as somebody reads the node's size.
 * Nothing is looked at that wasn't reported here, so a still frame costs nothing.
 */
export function outdate(arranger: Arranger): void {
  if (waiting.has(arranger)) return;
  waiting.add(arranger);
  arranger.node.transform?.awaits(arranger);
}

/** An arranger that is asked directly is no longer outdated. */
export function settled(arranger: Arranger): void {
  waiting.delete(arranger);
}

/** Arranges this one if it is outdated. */
export function settle(arranger: Arranger): void {
  if (!waiting.delete(arranger) || !arranger.isValid) return;
  try {
    arranger.arrange();
  } catch (error) {
    fault(`the arrangement of "${arranger.node.name}"`, error);
  }
}

export function settleAll(): void {
  let steps = 0;
  // What an arrangement outdates in turn joins the end of the set.
  for (const arranger of waiting) {
    settle(arranger);
    if (++steps < MOST_STEPS) continue;
    waiting.clear();
    fault(`the arrangement of "${arranger.node.name}"`, new Error('It never comes to rest.'));
  }
}
