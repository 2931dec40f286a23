import type { Vec2 } from '@/engine';

/** The plots of the map, each with its place in the list of slots. */
export const PLOTS = [
  { name: '1', x: 270.342, y: 154.586, nth: 4 },
  { name: '2', x: 106.414, y: 125, nth: 3 },
  { name: '3', x: -64.654, y: 92.949, nth: 2 },
  { name: '4', x: -241.64, y: 61.862, nth: 1 },
  { name: '5', x: 452.628, y: 2.574, nth: 8 },
  { name: '6', x: 272.586, y: -34.222, nth: 7 },
  { name: '7', x: 85.327, y: -73.777, nth: 6 },
  { name: '8', x: -111.305, y: -114.201, nth: 5 },
] as const;

/** The picture of a plot, and its outline from the middle. */
export const PLOT = { width: 300, height: 202 } as const;
const OUTLINE: readonly Vec2[] = [
  { x: -147, y: 68 },
  { x: 18, y: 98 },
  { x: 147, y: -68 },
  { x: -18, y: -98 },
];

/** Whether a point lies on a plot: a ray from it crosses the outline once. */
export const isOnPlot = ({ x, y }: Vec2): boolean =>
  OUTLINE.filter((a, i) => {
    const b = OUTLINE[(i + 1) % OUTLINE.length];
    return a.y > y !== b.y > y && x < ((b.x - a.x) * (y - a.y)) / (b.y - a.y) + a.x;
  }).length %
    2 ===
  1;
