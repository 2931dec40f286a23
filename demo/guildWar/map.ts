import { random } from '../art/draw/random';

/*
 * The map of the season's war: about 1,100 cells, as many as fill the ground. Seen from the ground, x + y runs from
 * left to right and x - y from bottom to top.
 */

const ACROSS = { first: 26, last: 70 };
const UP = 24;
const MIDDLE = (ACROSS.first + ACROSS.last) / 2;

const BIRTH = 1;
export const BIG = 7;
const BLOCKED = 8;

export interface Cell {
  x: number;
  y: number;
  type: number;
}

type Place = readonly [across: number, up: number];

/** Where guilds start, in the order of the guilds; the last one is free. Each has two neighbours, 8 steps away. */
const BIRTHS: readonly Place[] = [
  [40, -8],
  [48, -8],
  [56, -8],
  [56, 0],
  [56, 8],
  [48, 8],
  [40, 8],
  [40, 0],
];
/** The first cells of big points: between all guilds, and behind them. */
const BIG_POINTS: readonly Place[] = [
  [47, 1],
  [43, 15],
  [53, 15],
  [43, -15],
  [53, -15],
  [33, 5],
  [63, 5],
];

const cellAt = ([across, up]: Place): [x: number, y: number] => [(across + up) / 2, (across - up) / 2];
export const keyOf = (x: number, y: number): string => `${x}-${y}`;

/** The cells that a big point covers, the first one before the others. */
export const blockOf = (x: number, y: number): string[] => [
  keyOf(x, y),
  keyOf(x + 1, y),
  keyOf(x + 1, y + 1),
  keyOf(x, y + 1),
];

export const births = BIRTHS.map(cellAt).map(([x, y]) => keyOf(x, y));
const bigs = BIG_POINTS.map(cellAt).map(([x, y]) => blockOf(x, y));
const covered = new Set(bigs.flat());

/** The nearer to the middle, the better. */
function typeAt(across: number, up: number, chance: number): number {
  const distance = Math.hypot((across - MIDDLE) / (ACROSS.last - MIDDLE), up / UP);
  const isNearBirth = BIRTHS.some(([a, u]) => Math.hypot(a - across, u - up) < 4);
  if (chance < 0.07 && !isNearBirth) return BLOCKED;
  return Math.min(6, Math.max(2, Math.round(6.4 - 5 * distance + (chance - 0.5))));
}

export const cells: Cell[] = [];
const r = random('the map of the guild war');
for (let up = UP; up >= -UP; up--) {
  for (let { first: across } = ACROSS; across <= ACROSS.last; across++) {
    if ((across + up) % 2) continue;
    const [x, y] = cellAt([across, up]);
    const key = keyOf(x, y);
    const ordinary = typeAt(across, up, r());
    cells.push({ x, y, type: covered.has(key) ? BIG : births.includes(key) ? BIRTH : ordinary });
  }
}

export const cellBy = new Map(cells.map((cell) => [keyOf(cell.x, cell.y), cell]));

/** What can be taken: a big point by its first cell alone. */
export const points = cells.filter(
  ({ x, y, type }) =>
    type !== BLOCKED && type !== BIRTH && (type !== BIG || bigs.some(([first]) => first === keyOf(x, y))),
);

/** The point that a cell belongs to. */
const pointOf = (key: string): string => bigs.find((block) => block.includes(key))?.[0] ?? key;

/** The points beside one. */
export function neighboursOf(key: string): string[] {
  const block = bigs.find(([first]) => first === key) ?? [key];
  const beside = block.flatMap((cell) => {
    const [x, y] = cell.split('-').map(Number) as [number, number];
    return [keyOf(x, y - 1), keyOf(x - 1, y), keyOf(x + 1, y), keyOf(x, y + 1)];
  });
  return [...new Set(beside.map(pointOf))].filter((other) => {
    const type = cellBy.get(other)?.type;
    return type !== undefined && type !== BLOCKED && other !== key;
  });
}
