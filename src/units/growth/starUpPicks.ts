import { mapValues, remove } from 'es-toolkit';
import { Invoke } from '@/core/services';
import '@/bag/BagManager';
import '../data/heroData';
import { restrictionOf } from './materials';

/** One material for a star: the key of a unit, which contains "h_", or the item that stands in for one. */
export type StarUpPick = string | number;

export const isUnitPick = (pick: StarUpPick): pick is string => String(pick).includes('h_');

/** Something that the player has chosen to be used up; of a unit also the star that it had then. */
interface Chosen {
  readonly pick: StarUpPick;
  readonly star?: number;
}

export type Picked = Chosen[];

const unitOf = (pick: StarUpPick) => Invoke.heroData.getDataByIdAlias(pick, true);

export const notePicks = (picks: readonly StarUpPick[]): Picked =>
  picks.map((pick) => ({ pick, star: unitOf(pick)?.star }));

/**
 * Pages stay open beneath others: what is used up by then, kept for something else or has got a star has to be chosen anew.
 * Only who `rises` may be kept.
 */
export function stillPicked(picked: Picked = [], rises = false): StarUpPick[] {
  remove(picked, (one, i, all) => !isLeft(one, all.slice(0, i), rises));
  return picked.map(({ pick }) => pick);
}

function isLeft({ pick, star }: Chosen, before: Picked, rises: boolean): boolean {
  if (!isUnitPick(pick)) return Invoke.Bag.getPropertyCount(pick) > before.filter((one) => one.pick === pick).length;
  const unit = unitOf(pick);
  return unit !== null && unit.star === star && (restrictionOf(unit) === null || rises);
}

/**
 * A screen holds what was picked there, by the place of the need; "base" is the unit that gets a star. Another screen may lie
 * beneath.
 */
export interface PickingScreen {
  picks: Readonly<Record<string, Picked>>;
}

export function clearUpStarCostHeroMap(screen: PickingScreen): void {
  screen.picks = {};
}

export function setUpStarCostHeroByIndex(
  screen: PickingScreen,
  index: number | string,
  picked: readonly StarUpPick[],
): void {
  screen.picks = { ...screen.picks, [index]: notePicks(picked) };
}

export function getUpStarCostHeroByIndex({ picks }: PickingScreen, index: number | string): readonly StarUpPick[] {
  return stillPicked(picks[index], index === 'base');
}

export function getUpStarCostHeroMap(screen: PickingScreen): Readonly<Record<string, readonly StarUpPick[]>> {
  return mapValues(screen.picks, (_, index) => getUpStarCostHeroByIndex(screen, index));
}
