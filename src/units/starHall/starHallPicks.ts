import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { MATERIALS, StarUpChoice, type Stop } from '@/units/star/StarUpChoice';
import { cardHelper } from '../data/cardHelper';
import type { HeroRecord } from '../data/HeroRecord';
import { levelOf } from '../data/heroGrowth';
import { restrictionOf, wouldBeMissed } from '../growth/materials';
import { isUnitPick, type PickingScreen, type StarUpPick } from '../growth/starUpPicks';
import '../data/heroData';
import type { StarHallEntry } from './starHallRules';

/** Of units with this star the hall also chooses what any unit of a race can be given for. */
const CHOOSES_ALL = 4;

/** The unit that rises, once there is one. */
export function risingUnit(hall: PickingScreen): HeroRecord | null {
  const [base] = cardHelper.getUpStarCostHeroByIndex(hall, 'base');
  return base !== undefined && isUnitPick(base) ? Invoke.heroData.getDataByIdAlias(base) : null;
}

/**
 * Where nothing is chosen yet, chooses the most developed unit, and for its next star the least, as far as the player keeps
 * those for nothing else.
 */
export function pickFor(hall: PickingScreen, { id, star, need0, need1, need2 }: StarHallEntry): void {
  const { heroData } = Invoke;
  const used = new Set<StarUpPick>(Object.values(cardHelper.getUpStarCostHeroMap(hall)).flat());
  const take = (index: number | 'base', num: number, units: readonly HeroRecord[]): void => {
    if (cardHelper.getUpStarCostHeroByIndex(hall, index).length > 0) return;
    const isFree = (unit: HeroRecord): boolean =>
      !used.has(unit.idAlias) && (index === 'base' || restrictionOf(unit) === null);
    const order = index === 'base' ? 'desc' : 'asc';
    // Of equal ones its own copies go last: its further stars can't do without them.
    const ranks = [wouldBeMissed, levelOf, (unit: HeroRecord) => unit.id === id];
    const keys = orderBy(units.filter(isFree), ranks, [order, order, 'asc']).slice(0, num);
    for (const { idAlias } of keys) used.add(idAlias);
    cardHelper.setUpStarCostHeroByIndex(
      hall,
      index,
      keys.map(({ idAlias }) => idAlias),
    );
  };
  for (const need of need0) take('base', need.num, heroData.getDatasByIdAndStar(need.id, need.star));
  for (const [i, need] of need1.entries()) take(i, need.num, heroData.getDatasByIdAndStar(need.id, need.star));
  if (star !== CHOOSES_ALL) return;
  for (const [i, need] of need2.entries()) {
    take(need1.length + i, need.num, heroData.getDatasByCampAndStar(need.camp, need.star));
  }
}

/** Chooses anew, stand-ins first; names the unit that would have to be freed for that, and then chooses nothing there. */
export function pickAll(hall: PickingScreen, unit: HeroRecord, { need1 }: StarHallEntry): Stop | null {
  const choice = new StarUpChoice();
  choice.choose(unit);
  const entries = choice.entries();
  const stops = MATERIALS.flatMap((type) => choice.fill(type, entries) ?? []);
  for (const type of MATERIALS) {
    if (!choice.needOf(type)) continue;
    const picks = choice.picksOf(type).map((entry): StarUpPick => entry.unit?.idAlias ?? entry.id);
    cardHelper.setUpStarCostHeroByIndex(hall, type === 1 ? 0 : need1.length + type - 2, picks);
  }
  return stops[0] ?? null;
}

/** What was chosen: copies of the unit, and units of a race. */
export function costsOf(hall: PickingScreen, { need1, need2 }: StarHallEntry): [StarUpPick[], StarUpPick[]] {
  const picks = [...need1, ...need2].map((_, index) => cardHelper.getUpStarCostHeroByIndex(hall, index));
  return [picks.slice(0, need1.length).flat(), picks.slice(need1.length).flat()];
}
