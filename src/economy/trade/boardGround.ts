import type { Vec2 } from '@/engine';

/*
 * Where the squares of the trade board lie. They are numbered from the start, once around.
 */

// biome-ignore format: one side of the ring in each line
const POINTS: readonly (readonly [x: number, y: number])[] = [
  [0, -207], [88.5, -175.5], [176, -143.5], [264, -113], [352, -82.5], [441, -51],
  [471.5, 11], [440, 72.5], [351, 102], [265, 133.5], [176.5, 165], [87.5, 196],
  [0, 227], [-88.5, 196], [-177, 165], [-263.5, 134.5], [-352.5, 103], [-440, 73.5],
  [-471, 9.5], [-441, -52], [-352, -83], [-264, -113], [-175.5, -145], [-88.5, -176.5],
];

export const START = 1;
export const SQUARES = POINTS.length;
/** The start as the end of a lap. */
export const LAP_END = SQUARES + 1;

/** `above` is how far what stands there is off the ground. */
export function pointOf(square: number, above = 0): Vec2 {
  const [x, y] = POINTS[(square - 1) % SQUARES];
  return { x, y: y + above };
}

export const isBetween = (square: number, first: number, last: number): boolean => square >= first && square <= last;

/** On the far sides of the ring the figure walks the other way. */
export const isMirrored = (square: number): boolean => isBetween(square, 8, 19);

/** Behind how much of the board the figure stands: its place among the board's layers. */
export function depthOf(square: number): number {
  if ([8, 18, 19].includes(square)) return 1;
  return isBetween(square, 9, 17) ? 2 : 3;
}
