import type { NodeTouchEvent } from '@/engine';

/** How far a finger goes until it pulls, and when it is too late for that. */
const PULL = { least: 2, most: 50, left: 3 };

/**
 * Whether a finger begins to pull something to the left out of its place; neither a tap nor a wipe over several places
 * does. On slow phones a swipe may come as a single, long move.
 */
export function pullsOut({ touch, anotherDrags }: NodeTouchEvent): boolean {
  const isFirst = touch.previous === touch.start;
  const { distance, way } = touch;
  return !anotherDrags && distance > PULL.least && (isFirst || distance < PULL.most) && way.x < -PULL.left;
}
