import { ofPlayer } from '@/net/loginData';
/** One material for a star: the key of a unit, which contains "h_", or the item that stands in for one. */
export type StarUpPick = string | number;

export const isUnitPick = (pick: StarUpPick): pick is string => String(pick).includes('h_');

/** What the star-up screen in front has picked, by cell: "base" is the unit that rises, the others are the needs. */
const picks = ofPlayer({ byCell: {} as Record<string, readonly StarUpPick[]> });

export function clearUpStarCostHeroMap(): void {
  picks.byCell = {};
}

export function setUpStarCostHeroByIndex(index: number | string, picked: readonly StarUpPick[]): void {
  picks.byCell[index] = picked;
}

export function getUpStarCostHeroByIndex(index: number | string): readonly StarUpPick[] {
  return picks.byCell[index] ?? [];
}

export function getUpStarCostHeroMap(): Readonly<Record<string, readonly StarUpPick[]>> {
  return picks.byCell;
}
