import { groupBy, orderBy, partition, uniqBy } from 'es-toolkit';
import { unnoted } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { StarUpPick } from '@/units/growth/starUpPicks';
import '@/units/data/heroData';
import { levelOf, type StarUpNeed } from '@/units/data/heroGrowth';
import { type Restriction, restrictionOf, wouldBeMissed } from '../growth/materials';

/** What the player chooses: the unit that rises, or what it takes, in the order of the costs. */
export type MaterialType = 0 | 1 | 2 | 3;
export const MATERIALS = [1, 2, 3] as const;

/** A unit, or an item that stands in for one. */
export interface StarEntry {
  id: number;
  /** Of a unit its key; of an item its place among those of its kind. */
  key: string | number;
  unit: HeroRecord | null;
  /** It can't be chosen now. */
  isGrey: boolean;
}

interface Need {
  /** Only such units; else those of a race, 0 for any. */
  id?: number;
  camp?: number;
  star: number;
  num: number;
}

/** What stopped an automatic choice. */
export interface Stop {
  unit: HeroRecord;
  restriction: Restriction;
}

const entryOf = (unit: HeroRecord): StarEntry => ({ id: unit.id, key: unit.idAlias, unit, isGrey: false });
const rarityOf = ({ id }: StarEntry): number => Invoke.Card.GetRarityById(id);

/** Which unit rises by a star, and what is used up for it. */
export class StarUpChoice {
  main: HeroRecord | null = null;
  /** What the next touch chooses. */
  type: MaterialType = 0;
  /** Only units of that race are listed; 0 for all. */
  race = 0;
  private picks = new Map<MaterialType, readonly StarEntry[]>();
  /** The star from which the unit rises by them. */
  private star = 0;

  choose(main: HeroRecord | null): void {
    this.main = main;
    this.clear();
  }

  clear(): void {
    this.picks.clear();
    this.star = this.main?.star ?? 0;
    this.type = this.main ? 1 : 0;
  }

  /** Lets go of what is used up or kept by now, and of all once the unit has risen. */
  forgetGone(): void {
    const main = this.main && Invoke.heroData.getDataByIdAlias(this.main.idAlias);
    if ((main?.star ?? 0) !== this.star) {
      this.choose(main);
      return;
    }
    this.main = main;
    for (const type of MATERIALS) {
      this.picks.set(
        type,
        this.picksOf(type).filter((pick) => this.isLeft(pick, type)),
      );
    }
  }

  private isLeft({ id, key, unit }: StarEntry, type: MaterialType): boolean {
    if (!unit) return Invoke.Bag.getPropertyCount(id) > Number(key);
    const now = Invoke.heroData.getDataByIdAlias(unit.idAlias);
    return now !== null && !restrictionOf(now) && this.serves(entryOf(now), type);
  }

  // ---- The costs

  get needs(): StarUpNeed | null {
    return this.main && cardHelper.GetHeroStarNeed(this.main.id, this.main.star);
  }

  needOf(type: MaterialType): Need | undefined {
    const { need1 = [], need2 = [] } = this.needs ?? {};
    return [undefined, need1[0], need2[0], need2[1]][type];
  }

  picksOf(type: MaterialType): readonly StarEntry[] {
    return this.picks.get(type) ?? [];
  }

  private get allPicks(): StarEntry[] {
    return MATERIALS.flatMap((type) => this.picksOf(type));
  }

  get hasPicks(): boolean {
    return this.allPicks.length > 0;
  }

  isPicked({ key, id }: StarEntry): boolean {
    return key === this.main?.idAlias || this.allPicks.some((pick) => pick.key === key && pick.id === id);
  }

  private missing(type: MaterialType): number {
    return (this.needOf(type)?.num ?? 0) - this.picksOf(type).length;
  }

  get isReady(): boolean {
    return this.main !== null && MATERIALS.every((type) => this.missing(type) === 0);
  }

  /** What the request names: those of the first cost, and the others. */
  get costs(): [StarUpPick[], StarUpPick[]] {
    const keys = (type: MaterialType) => this.picksOf(type).map(({ unit, id }) => unit?.idAlias ?? id);
    return [keys(1), [...keys(2), ...keys(3)]];
  }

  private serves({ id, unit }: StarEntry, type: MaterialType): boolean {
    const need = this.needOf(type);
    if (!need) return false;
    if (type === 1) return unit?.id === need.id && unit?.star === need.star;
    const { camp = 0, star } = need;
    if (!unit) return cardHelper.getEnableIdsByMassProduce({ camp, star }).includes(id);
    return unit.star === star && (!camp || camp === unit.race);
  }

  // ---- The list

  entries(): StarEntry[] {
    const { main } = this;
    const units = Invoke.heroData
      .getDatas(true)
      .filter(({ race }) => !this.race || race === this.race)
      .map(entryOf);
    for (const entry of units) {
      entry.isGrey = main !== null && entry.key !== main.idAlias && !MATERIALS.some((type) => this.serves(entry, type));
    }
    const isFirst = ({ key }: StarEntry): boolean =>
      main ? key === main.idAlias : cardHelper.isEnableHeroStarUp(String(key), true);
    // That takes long with many units: what only changes the order isn't worth drawing anew.
    const [first, others] = unnoted(() => partition(units, isFirst));
    return [...this.sorted(first), ...this.sorted([...others, ...this.substitutes()])];
  }

  private substitutes(): StarEntry[] {
    const pieces = ([2, 3] as const).flatMap((type) => {
      const { camp = 0, star = 0 } = this.needOf(type) ?? {};
      const isListed = star > 0 && (!camp || !this.race || this.race === camp);
      const items = isListed ? cardHelper.GetHeroMassProduce({ camp, star }) : [];
      return Object.values(groupBy(items, ({ id }) => id)).flatMap((same) =>
        same.map(({ id }, key): StarEntry => ({ id, key, unit: null, isGrey: false })),
      );
    });
    return uniqBy(pieces, ({ id, key }) => `${id}/${key}`);
  }

  /** Materials begin with the least, units to raise with the best. */
  private sorted(entries: readonly StarEntry[]): StarEntry[] {
    const order = this.main ? 'asc' : 'desc';
    return orderBy(
      entries,
      [
        ({ isGrey }) => Number(isGrey),
        ({ unit }) => Number(!unit),
        ({ unit }) => (unit ? levelOf(unit) : 0),
        ({ unit }) => unit?.star ?? 0,
        ({ unit }) => unit?.race ?? 0,
        'id',
        ({ unit }) => unit?.combat ?? 0,
      ],
      ['asc', 'asc', order, order, 'asc', 'asc', 'asc'],
    );
  }

  // ---- Choosing

  /** Chooses or returns what was touched. A unit that is kept for something else is named instead. */
  toggle(entry: StarEntry): Stop | null {
    if (entry.isGrey) return null;
    if (!this.main) {
      this.choose(entry.unit);
      return null;
    }
    if (entry.key === this.main.idAlias) {
      this.choose(null);
      return null;
    }
    for (const type of MATERIALS) {
      const picks = this.picksOf(type);
      const left = picks.filter(({ key, id }) => key !== entry.key || id !== entry.id);
      if (left.length === picks.length) continue;
      this.picks.set(type, left);
      this.type = type;
      return null;
    }
    const type = [this.type, ...MATERIALS].find((one) => this.missing(one) > 0 && this.serves(entry, one));
    const restriction = type && entry.unit && restrictionOf(entry.unit);
    if (restriction) return { unit: entry.unit!, restriction };
    if (type) this.add(type, [entry]);
    return null;
  }

  private add(type: MaterialType, entries: readonly StarEntry[]): void {
    this.picks.set(type, [...this.picksOf(type), ...entries]);
    this.type = MATERIALS.find((one) => this.missing(one) > 0) ?? type;
  }

  /**
   * Fills a cost by itself: with stand-ins first, then with the least units, and only in the end with those that would be
   * missed or are kept for something else. Then nothing is chosen, and the unit is named that has to be freed.
   */
  fill(type: MaterialType, entries: readonly StarEntry[]): Stop | null {
    const free = entries.filter((entry) => !this.isPicked(entry) && this.serves(entry, type));
    const ranked = free.map((entry) => ({ entry, restriction: entry.unit && restrictionOf(entry.unit) }));
    const rank = ({ entry, restriction }: (typeof ranked)[number]): number => {
      if (!entry.unit) return 0;
      if (!restriction) return wouldBeMissed(entry.unit) ? 2 : 1;
      return restriction === 'lent' ? 4 : 3;
    };
    const chosen = orderBy(
      ranked,
      [
        rank,
        ({ entry }) => (entry.unit ? rarityOf(entry) : 0),
        ({ entry }) => (entry.unit ? levelOf(entry.unit) : 0),
        // Of equal ones its own copies go last: its further stars can't do without them.
        ({ entry }) => entry.id === this.main?.id,
      ],
      ['asc'],
    ).slice(0, Math.max(0, this.missing(type)));
    const held =
      chosen.find(({ restriction }) => restriction === 'lent') ?? chosen.find(({ restriction }) => restriction);
    if (held?.restriction) return { unit: held.entry.unit!, restriction: held.restriction };
    if (chosen.length > 0)
      this.add(
        type,
        chosen.map(({ entry }) => entry),
      );
    return null;
  }
}
