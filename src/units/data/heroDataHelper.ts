import '@/core/ConfigManager';
import { type ItemAmount, joinEqual } from '@/bag/ItemAmount';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { ofPlayer } from '@/net/loginData';
import { battleDataHelper } from '@/player/battleDataHelper';
import '@/bag/BagManager';
import './CardManager';
import { cardHelper } from './cardHelper';
import type { HeroRecord } from './HeroRecord';
import { levelOf } from './heroGrowth';
import '@/units/handbook/handbookData';
import './heroData';

/** An entry of the lists of units, and what the unit information screen shows. */
export interface HeroListEntry {
  id: number;
  data: HeroRecord | null;
  /** An own unit, or one of the atlas. */
  type: 0 | 1;
  rarity?: number;
  isOther?: boolean;
}

/** What a list shows; empty lists let everything pass. */
export interface HeroListFilter {
  selectRace: readonly number[];
  selectJob: readonly number[];
}

type UpgradeInfo = [costs: ItemAmount[], levels: number, isToStarCap: boolean, starCap: number, stepCap: number];

/** So many levels a touch gains at most. */
const LEVELS_AT_ONCE = 5;

const passes = ({ selectRace, selectJob }: HeroListFilter, race: number, job: number): boolean =>
  (!selectRace.length || selectRace.includes(race)) && (!selectJob.length || selectJob.includes(job));

/** By level, what the breakthrough takes that waits there. */
const breakCostMap = (
  rows: readonly JsonTableRow<RowOf<'heroPromotion'>>[],
): ReadonlyMap<number, readonly ItemAmount[]> =>
  new Map(rows.map((row) => [row.getValFromColName('max_lev'), row.getValFromColName('need') || []]));

/** What the screens of units plan and list. */
@ofPlayer
export class heroDataHelper {
  private static readonly handbookHeroDataMap = new Map<number, HeroRecord>();

  /** What it takes to raise a unit from one level to another, with the breakthroughs on the way. */
  static getNeedList(from: number, to: number): ItemAmount[] {
    const breaks = Invoke.Config.get('heroPromotion')?.derive(breakCostMap);
    const needs: ItemAmount[] = [];
    for (let level = from; level < to; level++) {
      needs.push(...cardHelper.GetUpHeroLvNeed(level), ...(breaks?.get(level) ?? []));
    }
    return joinEqual(needs).map(({ id, num }) => ({ id, num }));
  }

  static hasEnoughNum(costs: readonly ItemAmount[]): boolean {
    return Invoke.Bag.isHaveNeed(costs);
  }

  /** How far the next touch raises a unit with what the player has. */
  static getUpgradeInfo({ level, star, steps }: HeroRecord): UpgradeInfo {
    const { getNeedList, hasEnoughNum } = heroDataHelper;
    const [stepCap, starCap] = Invoke.Card.GetHeroLevMaxByStepAdStar(steps, star);
    const one = getNeedList(level, level + 1);
    const target = Math.min(level + LEVELS_AT_ONCE, stepCap);
    const several = target > level + 1 && hasEnoughNum(one) ? getNeedList(level, target) : one;
    if (several === one || !hasEnoughNum(several)) return [one, 1, false, starCap, stepCap];
    // Who can afford all levels up to the star's cap is offered them, beside the single one.
    if (hasEnoughNum(getNeedList(level, starCap))) return [one, 1, true, starCap, stepCap];
    return [several, target - level, false, starCap, stepCap];
  }

  /** The player's units. */
  static getHeroList(filter: HeroListFilter): HeroListEntry[] {
    const units = Invoke.heroData.getDatas(true).filter(({ race, job }) => passes(filter, race, job));
    return heroDataHelper.getHeroBattleSortRule(units.map((data) => ({ data, type: 0, id: data.id })));
  }

  /** All units that there are. */
  static getHandbookList(filter: HeroListFilter): HeroListEntry[] {
    const entries: HeroListEntry[] = [];
    Invoke.Config.forEachTable('hero', (row) => {
      const { id, race, job, rarity, isShow } = row.getObj(['id', 'race', 'job', 'rarity', 'isShow']);
      if (isShow && passes(filter, race, job)) entries.push({ data: null, type: 1, id, rarity });
    });
    return heroDataHelper.getHeroBattleSortRule(entries);
  }

  /** Sorts in place: those in the main line-ups first, then the highest and rarest. */
  static getHeroBattleSortRule(entries: HeroListEntry[]): HeroListEntry[] {
    const fighting = new Set(
      battleDataHelper.getSaveMainBattleTeamList().flatMap((team) => team.heroIdAliasList ?? []),
    );
    const { Card } = Invoke;
    const rarityOf = ({ rarity, id }: HeroListEntry): number => rarity ?? Card.GetRarityById(id);
    const ranks = new Map(
      entries.map((entry) => {
        const { data, id } = entry;
        const rank = data
          ? [Number(fighting.has(data.idAlias)), levelOf(data), data.star, data.race, rarityOf(entry)]
          : [rarityOf(entry), Card.GetRaceById(id)];
        return [entry, rank];
      }),
    );
    return entries.sort((a, b) => compareRanks(ranks.get(a)!, ranks.get(b)!) || a.id - b.id);
  }

  /** A unit at its best, to show one that the player doesn't own. */
  static getHandbookHeroData(id: number): HeroRecord {
    let unit = heroDataHelper.handbookHeroDataMap.get(id);
    if (!unit) {
      unit = previewOf(id);
      heroDataHelper.handbookHeroDataMap.set(id, unit);
    }
    return unit;
  }
}

const compareRanks = (a: readonly number[], b: readonly number[]): number => {
  const place = a.findIndex((value, i) => value !== b[i]);
  return place < 0 ? 0 : b[place] - a[place];
};

function previewOf(id: number): HeroRecord {
  const { Card, handbookData } = Invoke;
  const star = Card.GetStarMaxById(id);
  return {
    id,
    idAlias: String(id),
    num: 1,
    level: Card.GetHeroMaxLv(id),
    syncLevel: 0,
    star,
    steps: Card.GetHeroStepMaxByStar(star),
    syncHeroSteps: 0,
    lock: 0,
    skin: 0,
    race: Card.GetRaceById(id),
    job: Card.GetJobById(id),
    wearEquipMap: {},
    wearChipMap: {},
    driverIdAlias: '',
    pilotIdAlias: '',
    pibroIdAlias: '',
    exclusiveMap: {},
    exclusiveData: { starExp: 0, starLevel: 0 },
    attr: handbookData.getHeroProperty(id),
    combat: handbookData.getHandBookHeroCombat(id),
  };
}
