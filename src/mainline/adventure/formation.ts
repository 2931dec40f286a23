import type { Vec2 } from '@/engine';

/** Between the figures of the adventure, side by side. */
export const SPACING = 90;

/** So many places in a square around a point. */
export function getPosArr({ x, y }: Vec2, count: number): Vec2[] {
  const columns = Math.ceil(Math.sqrt(count));
  const rows = Math.ceil(count / columns) || 1;
  return Array.from({ length: count }, (_, i) => ({
    x: x + ((i % columns) - (columns - 1) / 2) * SPACING,
    y: y + (Math.floor(i / columns) - (rows - 1) / 2) * SPACING,
  }));
}
