import type { Vec2 } from '@/engine';

/** Where the commanders stand, from top to bottom; the selected one has the second place. */
export const SLOTS: readonly Vec2[] = [
  { x: -61, y: 256 },
  { x: 49.5, y: 154 },
  { x: 107, y: 16.25 },
  { x: 100.5, y: -133.5 },
  { x: 31, y: -266.5 },
];
const SELECTED_SLOT = 1;

/** The slots lie on a circle around this point. */
export const CENTER: Vec2 = { x: -234, y: -44 };
const RADIUS = 346;
const TOP_ANGLE = 1.048;
const STEP = 0.435;

/** The slot of a commander, by his place in the list. */
export const slotOf = (index: number, selected: number): number =>
  (index - selected + SELECTED_SLOT + SLOTS.length) % SLOTS.length;

/** A point on the way between slots, or beyond the ends. */
export function onTheWay(slot: number): Vec2 {
  const angle = TOP_ANGLE - slot * STEP;
  return { x: CENTER.x + RADIUS * Math.cos(angle), y: CENTER.y + RADIUS * Math.sin(angle) };
}

/** How far all have to move up until the one in this slot is the selected one; negative for down. */
export const stepsTo = (slot: number): number => slot - SELECTED_SLOT;

/** Whoever comes from beyond an end leaves at the other one at the same time: the slot from which he leaves, if any. */
export function leavingFrom(coming: number): number | null {
  if (coming >= 0 && coming < SLOTS.length) return null;
  return coming < 0 ? coming + SLOTS.length : coming - SLOTS.length;
}
