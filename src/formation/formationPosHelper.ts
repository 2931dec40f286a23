import { getHeroPosition } from './slotPlaces';

/** The slots of each formation in the order of its places; the server knows the same ones. */
const FORMATIONS: Record<number, readonly number[]> = {
  1: [2, 4, 5, 6, 8],
  2: [1, 3, 5, 7, 9],
  3: [1, 2, 3, 5, 8],
  4: [2, 5, 8, 7, 9],
  5: [2, 4, 6, 7, 9],
};

export const FORMATION_IDS: readonly number[] = Object.keys(FORMATIONS).map(Number);

/** Slots 1, 4 and 7 are the nearest row, 3, 6 and 9 the farthest. */
const rowOf = (slot: number): number => (slot - 1) % 3;
const ROWS = [0, 1, 2];

/** Where the units of a formation stand. */
export class formationPosHelper {
  static getFormationPosList(formationId: number): readonly number[] {
    return FORMATIONS[formationId] ?? FORMATIONS[1];
  }

  static isFormationPos(formationId: number, slot: number): boolean {
    return formationPosHelper.getFormationPosList(formationId).includes(slot);
  }

  /** Who stands in a slot; the units are in the order of the formation. */
  static getHeroDataByFormationPos<T>(formationId: number, slot: number, heroArr: readonly (T | null)[]): T | null {
    return heroArr[formationPosHelper.getFormationPosList(formationId).indexOf(slot)] ?? null;
  }

  /** Nearer rows are drawn over farther ones, and within a row the front over the back. */
  static getHeroZIndex(_formationId: number, slot: number): number {
    return (3 - rowOf(slot)) * 10 - Math.floor((slot - 1) / 3);
  }

  /** For a unit that is dragged over the own field: that of the row it is over, and above who stands there. */
  static getZIndexByPosition(formationId: number, { y }: { y: number }): number {
    const distance = (row: number) => Math.abs(getHeroPosition(formationId, 1, row + 1).y - y);
    const row = ROWS.reduce((nearest, other) => (distance(other) < distance(nearest) ? other : nearest));
    return (3 - row) * 10 + 1;
  }
}
