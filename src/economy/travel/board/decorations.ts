import type { TravelBlock } from '../travelData';

/** Something beside the way, three squares wide and high. */
export interface Decoration {
  x: number;
  y: number;
  look: number;
}

const AROUND = 10;
const LOOKS = 5;
const COLUMNS = [0, 5, 10];
const ROWS = [0, 3, 10];
/** They stand less like soldiers. */
const SHIFTS = [0, -2, 1];

/** What stands around the token, by where it belongs; nothing stands in the way. */
export function decorations(
  { pos_x, pos_y }: Pick<TravelBlock, 'pos_x' | 'pos_y'>,
  blocks: readonly TravelBlock[],
): Record<string, Decoration> {
  const all: Record<string, Decoration> = {};
  for (let x = pos_x - AROUND; x <= pos_x + AROUND; x++) {
    for (let y = pos_y - AROUND; y <= pos_y + AROUND; y++) {
      if (!COLUMNS.includes(x % 17) || !ROWS.includes(y % 15)) continue;
      const row = y + SHIFTS[Math.max(0, Math.floor(y / 15) % 3)];
      const isInTheWay = blocks.some(
        (block) => block.pos_x >= x && block.pos_x <= x + 2 && block.pos_y <= row && block.pos_y >= row - 2,
      );
      if (!isInTheWay) all[`${x}_${y}`] = { x, y: row, look: Math.abs(x + y) % LOOKS };
    }
  }
  return all;
}
