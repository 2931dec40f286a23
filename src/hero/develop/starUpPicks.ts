/** One material for a star: the key of a unit, which contains "h_", or the item that stands in for one. */
export type StarUpPick = string | number;

export const isUnitPick = (pick: StarUpPick): pick is string => String(pick).includes('h_');

/** What the star-up screen in front has picked, by cell: "base" is the unit that rises, the others are the needs. */
let picksByCell: Record<string, readonly StarUpPick[]> = {};

export function clearUpStarCostHeroMap(): void {
  picksByCell = {};
}

export function setUpStarCostHeroByIndex(index: number | string, picks: readonly StarUpPick[]): void {
  picksByCell[index] = picks;
}

export function getUpStarCostHeroByIndex(index: number | string): readonly StarUpPick[] {
  return picksByCell[index] ?? [];
}

export function getUpStarCostHeroMap(): Readonly<Record<string, readonly StarUpPick[]>> {
  return picksByCell;
}
