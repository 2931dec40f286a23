import type { ItemAmount } from '@/bag/ItemAmount';

/** Where cards lie on a grid of 7 × 5 cells, by the floor's layout. That in the middle holds the big reward. */
export const COLUMNS = 7;
export const ROWS = 5;
export const CENTRE = 17;

export type Layout = 1 | 2 | 3;

const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, i) => from + i);

const LAYOUTS: Record<Layout, readonly number[]> = {
  1: [3, ...range(8, 12), ...range(14, 16), ...range(18, 20), ...range(22, 26), 31],
  2: [...range(2, 4), ...range(7, 16), ...range(18, 27), ...range(30, 32)],
  3: range(0, COLUMNS * ROWS - 1).filter((cell) => cell !== CENTRE),
};

/** Some cards of a floor that hold the same. */
export interface CardGroup {
  id: number;
  reward: ItemAmount;
  /** How many cards there are. */
  below: number;
}

/** A reward that the player can choose for a floor. */
export interface BigOption {
  id: number;
  item: ItemAmount;
  /** How often it can be won, and how often it still can. */
  num: number;
  left: number;
}

export interface Floor {
  id: number;
  below: Layout;
  groups: readonly CardGroup[];
  options: readonly BigOption[];
}

export interface Card {
  /** The cell; cards are numbered from 1 in the order of their cells. */
  cell: number;
  position: number;
  reward?: ItemAmount;
}

/** The cards of a floor, with their rewards in the order of the groups; null if these don't fit the layout. */
export function deal({ below, groups }: Pick<Floor, 'below' | 'groups'>): Card[] | null {
  const rewards = groups.flatMap((group) => Array<ItemAmount>(group.below).fill(group.reward));
  const cells = LAYOUTS[below];
  if (rewards.length !== cells?.length) return null;
  const byCell = new Map(cells.map((cell, i) => [cell, rewards[i]]));
  return [...cells, CENTRE]
    .sort((a, b) => a - b)
    .map((cell, i) => ({ cell, position: i + 1, reward: byCell.get(cell) }));
}
