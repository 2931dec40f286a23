/** Which cells of a square field a searchlight falls on: never, or with every other step. */
export type Lights = readonly (0 | 1 | 2)[];

export const SIZE = 5;
export const ENTRY = 0;
export const EXIT = SIZE * SIZE - 1;
/** Of all cells, so many are lit at times. */
const SHARE = 0.62;

/** Lit after so many steps. */
export const isLit = (lights: Lights, cell: number, steps: number): boolean => lights[cell] === 1 + (steps % 2);

/** The cells beside it, up, down, left and right. */
export function neighbours(cell: number): number[] {
  const [x, y] = [cell % SIZE, Math.floor(cell / SIZE)];
  const places = [
    [x, y + 1],
    [x, y - 1],
    [x - 1, y],
    [x + 1, y],
  ] as const;
  return places.filter((place) => place.every((at) => at >= 0 && at < SIZE)).map(([nx, ny]) => ny * SIZE + nx);
}

/** Whether somebody can get from the entry to the exit without being seen. */
export function isPassable(lights: Lights): boolean {
  const reached = new Set<string>();
  const ways: [cell: number, steps: number][] = [[ENTRY, 0]];
  for (const [cell, steps] of ways) {
    if (cell === EXIT) return true;
    for (const next of neighbours(cell)) {
      const key = `${next},${(steps + 1) % 2}`;
      if (reached.has(key) || isLit(lights, next, steps + 1)) continue;
      reached.add(key);
      ways.push([next, steps + 1]);
    }
  }
  return false;
}

export function drawLights(): Lights {
  for (;;) {
    const lights = Array.from({ length: SIZE * SIZE }, (_, cell) => {
      const isDark = cell === ENTRY || cell === EXIT || Math.random() > SHARE;
      return isDark ? 0 : Math.random() < 0.5 ? 1 : 2;
    });
    if (isPassable(lights)) return lights;
  }
}
