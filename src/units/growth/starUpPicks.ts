import { mapValues } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import '../data/heroData';
import { restrictionOf } from './materials';

/** One material for a star: the key of a unit, which contains "h_", or the item that stands in for one. */
export type StarUpPick = string | number;

export const isUnitPick = (pick: StarUpPick): pick is string => String(pick).includes('h_');

/** What the player has chosen to be used up, with the stars that units had then. */
export type Picked = readonly { pick: StarUpPick; star?: number }[];

const unitOf = (pick: StarUpPick) => Invoke.heroData.getDataByIdAlias(pick, true);

export const notePicks = (picks: readonly StarUpPick[]): Picked =>
  picks.map((pick) => ({ pick, star: unitOf(pick)?.star }));

/** Pages stay open beneath others: who is gone, kept or has got a star since then has to be chosen again. Who `rises` may be kept. */
export const stillPicked = (picked: Picked = [], rises = false): StarUpPick[] =>
  picked.flatMap(({ pick, star }) => {
    const unit = unitOf(pick);
    return unit?.star !== star || (unit && !rises && restrictionOf(unit)) ? [] : pick;
  });

/** What the star-up screen in front has picked, by cell: "base" is the unit that rises, the others are the needs. */
const picks = ofPlayer({ byCell: {} as Record<string, Picked> });

export function clearUpStarCostHeroMap(): void {
  picks.byCell = {};
}

export function setUpStarCostHeroByIndex(index: number | string, picked: readonly StarUpPick[]): void {
  picks.byCell[index] = notePicks(picked);
}

export function getUpStarCostHeroByIndex(index: number | string): readonly StarUpPick[] {
  return stillPicked(picks.byCell[index], index === 'base');
}

export function getUpStarCostHeroMap(): Readonly<Record<string, readonly StarUpPick[]>> {
  return mapValues(picks.byCell, (_, index) => getUpStarCostHeroByIndex(index));
}
