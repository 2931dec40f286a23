import { orderBy, sum, sumBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { HeroRecord } from '../data/HeroRecord';
import type { StarUpNeed } from '../data/heroGrowth';
import { GetHeroStarNeed, NO_NEED } from '../growth/needs';
import { countHeroMassProduce } from '../growth/substitutes';

/** A unit that the star hall raises by its first star, and what that takes. */
export interface StarHallEntry extends StarUpNeed {
  id: number;
  /** The star that the unit begins with. */
  star: number;
  race: number;
  rarity: number;
  /** The unit itself. */
  need0: readonly [{ id: number; star: number; num: 1 }];
  needHeros: number;
  haveHeros: number;
}

const FIRST_STAR = 4;

const raceOf = (id: number): number => Invoke.Config.getRowAttr('hero', 'id', id, 'race') ?? 0;

export function GetStarHallConfig(): StarHallEntry[] {
  const entries: StarHallEntry[] = [];
  Invoke.Config.forEachTable('hero', (row) => {
    const { id, star, race, rarity } = row.getObj(['id', 'star', 'race', 'rarity']);
    if (star < FIRST_STAR) return;
    const needs = GetHeroStarNeed(id, star);
    // The table also has prizes that only look like units.
    if (needs === NO_NEED) return;
    const { need1, need2, need3 } = needs;
    const needHeros = 1 + sumBy([...need1, ...need2], ({ num }) => num);
    const need0 = [{ id, star, num: 1 }] as const;
    entries.push({ id, star, race, rarity, need0, need1, need2, need3, needHeros, haveHeros: 0 });
  });
  return entries;
}

/** How many units are there for each need: the unit itself, then those of `need1` and `need2`. */
export function getStarHallCondition({ id, star, race, need1, need2 }: StarHallEntry): number[] {
  const units = Invoke.heroData.getDatas(true);
  const count = (isWanted: (unit: HeroRecord) => boolean): number => units.filter(isWanted).length;
  const isOwned = units.some((unit) => unit.id === id && unit.star === star);

  const given = need1.map((need) => {
    const owned = count((unit) => unit.id === need.id && unit.star === need.star);
    const isItself = need.id === id && need.star === star;
    return clamp(owned - (isItself ? 1 : 0), need.num);
  });

  const ofRace = need2.map((need) => {
    const owned = count((unit) => unit.star === need.star && (!need.camp || unit.race === need.camp));
    const isAnyRace = !need.camp || need.cmp === 0;
    const isTaken = (unitRace: number, unitStar: number): boolean =>
      unitStar === need.star && (isAnyRace || unitRace === need.camp);
    const taken = sumBy(need1, (other) => (isTaken(raceOf(other.id), other.star) ? other.num : 0));
    const free = Math.max(0, owned - taken - (isTaken(race, star) ? 1 : 0));
    return clamp(free + countHeroMassProduce(need), need.num);
  });

  return [isOwned ? 1 : 0, ...given, ...ofRace];
}

const clamp = (count: number, most: number): number => Math.max(0, Math.min(count, most));

/** The entries of a race, 0 for all: complete ones first. */
export function sortStarHallConfig(entries: readonly StarHallEntry[], race = 0): StarHallEntry[] {
  const shown = entries.filter((entry) => !race || entry.race === race);
  for (const entry of shown) entry.haveHeros = sum(getStarHallCondition(entry));
  const isComplete = ({ haveHeros, needHeros }: StarHallEntry): boolean => haveHeros >= needHeros;
  return [
    ...orderBy(shown.filter(isComplete), ['star', 'rarity', 'id'], ['asc', 'desc', 'desc']),
    ...orderBy(
      shown.filter((entry) => !isComplete(entry)),
      ['rarity', 'star', 'id'],
      ['desc', 'desc', 'desc'],
    ),
  ];
}
