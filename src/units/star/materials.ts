import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { StarUpPick } from '@/units/growth/starUpPicks';
import '@/units/data/heroData';
import { levelOf } from '@/units/data/heroGrowth';

/** Units that a star costs: copies of one unit, or any of a race. */
export interface UnitNeed {
  id?: number;
  camp?: number;
  star: number;
  num: number;
  /** It is the unit that rises, and stays with the player. */
  rises?: boolean;
}

/** A unit that can be given, or an item that stands in for one. */
export interface Material {
  id: number;
  /** What the request names. */
  pick: StarUpPick;
  unit: HeroRecord | null;
}

/** All that can be given for a need, the least first; `excluded` units have another use already. */
export function materialsFor({ id, camp = 0, star }: UnitNeed, excluded: readonly StarUpPick[]): Material[] {
  const isWanted = (unit: HeroRecord): boolean =>
    unit.star === star && (id ? unit.id === id : !camp || unit.race === camp) && !excluded.includes(unit.idAlias);
  const units = orderBy(Invoke.heroData.getDatas(true).filter(isWanted), [levelOf, 'id'], ['asc', 'asc']);
  const items = id ? [] : cardHelper.GetHeroMassProduce({ camp, star });
  const used = excluded.filter((pick) => typeof pick === 'number');
  for (const item of used) {
    const place = items.findIndex((one) => one.id === item);
    if (place >= 0) items.splice(place, 1);
  }
  return [
    ...units.map((unit) => ({ id: unit.id, pick: unit.idAlias, unit })),
    ...items.map((item) => ({ id: item.id, pick: item.id, unit: null })),
  ];
}
