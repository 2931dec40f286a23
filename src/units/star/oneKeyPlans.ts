import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/units/data/heroData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { levelOf } from '../data/heroGrowth';
import { restrictionOf, wouldBeMissed } from '../growth/materials';

/** Units that one cost of a star takes. */
export interface PlannedCost {
  id?: number;
  /** 0 for any. */
  race?: number;
  star: number;
  num: number;
  idAliasArr: string[];
}

/** How a unit gets its fifth star. */
export interface StarPlan {
  id: number;
  idAlias: string;
  star: number;
  need1: PlannedCost[];
  need2: PlannedCost[];
  bSelect: boolean;
}

const FROM_STAR = 4;
const MATERIAL_STARS = [3, 4];

const topStar = ({ id }: HeroRecord): number => Invoke.Card.GetStarMaxById(id);

/**
 * Finds for as many units of four stars as possible what their next one takes, as long as that is only units. Of equal
 * ones the most developed rise, and nobody is used up whom the player would miss. What takes copies that more developed
 * units need for their next star comes last, and waits for the player's tick.
 */
export function planStars(): StarPlan[] {
  const units = Invoke.heroData.getDatas(true);
  const rising = orderBy(units.filter(takesOnlyUnits), [topStar, wouldBeMissed, levelOf], ['desc', 'desc', 'desc']);
  const spare = units.filter(
    (unit) => MATERIAL_STARS.includes(unit.star) && !restrictionOf(unit) && !wouldBeMissed(unit),
  );
  const kept = copiesToKeep(units, spare);
  const used = new Set(kept);
  const planRest = (): StarPlan[] =>
    rising.flatMap((unit) => (used.has(unit.idAlias) ? null : planFor(unit, spare, used)) ?? []);
  const plans = planRest();
  for (const key of kept) used.delete(key);
  return [...plans, ...planRest().map((plan) => ({ ...plan, bSelect: false }))];
}

function copiesToKeep(units: readonly HeroRecord[], spare: readonly HeroRecord[]): Set<string> {
  const developed = units.filter((unit) => unit.star > FROM_STAR && wouldBeMissed(unit));
  const kept = new Set<string>();
  for (const need of developed.flatMap(({ id, star }) => cardHelper.GetHeroStarNeed(id, star).need1)) {
    const copies = spare.filter(({ id, star, idAlias }) => id === need.id && star === need.star && !kept.has(idAlias));
    for (const { idAlias } of copies.slice(0, need.num)) kept.add(idAlias);
  }
  return kept;
}

function takesOnlyUnits({ id, star }: HeroRecord): boolean {
  const query = { key: 'bid', value: id, key2: 'star', value2: star, isAllowRowNull: true } as const;
  return (
    star === FROM_STAR &&
    Invoke.Config.getRow('hero_star', query) !== null &&
    !cardHelper.GetHeroStarNeed(id, star).need3.length
  );
}

/** Marks the units as used if there are enough; else the next plan may have them. */
function planFor(unit: HeroRecord, spare: readonly HeroRecord[], used: Set<string>): StarPlan | null {
  const { id, idAlias, star } = unit;
  const taken = new Set([...used, idAlias]);
  const take = (cost: Omit<PlannedCost, 'idAliasArr'>): PlannedCost => {
    const isWanted = (one: HeroRecord): boolean =>
      !taken.has(one.idAlias) &&
      one.star === cost.star &&
      (cost.id ? one.id === cost.id : !cost.race || one.race === cost.race);
    // Of equal ones its own copies go last: its further stars can't do without them.
    const idAliasArr = orderBy(spare.filter(isWanted), [topStar, (one) => one.id === id], ['asc'])
      .slice(0, cost.num)
      .map((one) => one.idAlias);
    for (const key of idAliasArr) taken.add(key);
    return { ...cost, idAliasArr };
  };
  const needs = cardHelper.GetHeroStarNeed(id, star);
  const need1 = needs.need1.map((need) => take({ id: need.id, star: need.star, num: need.num }));
  const need2 = needs.need2.map((need) => take({ race: need.camp, star: need.star, num: need.num }));
  const costs = [...need1, ...need2];
  if (costs.length === 0 || costs.some(({ num, idAliasArr }) => idAliasArr.length < num)) return null;
  for (const key of taken) used.add(key);
  return { id, idAlias, star, need1, need2, bSelect: true };
}

ReminderProxy.registerCommand(Red.MainHeroStarUpByAllHeroIdAlias, () => planStars().some(({ bSelect }) => bSelect));
