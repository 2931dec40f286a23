import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import '@/units/sync/syncData';
import type { AttrMap, HeroRecord } from './HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    /** What a unit is at a star, and what it grows by with each level. */
    hero_star: HeroStarRow;
    /** The breakthrough steps. */
    heroPromotion: {
      break_lev: number;
      /** So far a unit of this step can rise. */
      max_lev: number;
      add_hp: number;
      add_atk: number;
      add_def: number;
      speed: number;
      /** The price of the next step; empty after the last. */
      need: readonly ItemAmount[];
    };
    heroLv: HeroLevelRow;
  }
}

export interface HeroStarRow extends StarUpNeed {
  /** The unit's id. */
  bid: number;
  star: number;
  hp_max: number;
  atk: number;
  def: number | '';
  speed: number;
  crit: number;
  crit_damage: number;
  hpGrow: number;
  atkGrow: number;
  defGrow: number;
  speedGrow: number;
  /** The level that the unit must have to rise from this star. */
  hero_lev: number;
}

/** What one more star takes: given units, units of a race, items. */
export interface StarUpNeed {
  need1: readonly { id: number; star: number; num: number }[];
  need2: readonly { camp: number; star: number; num: number; cmp?: number }[];
  need3: readonly ItemAmount[];
}

interface HeroLevelRow {
  lv: number;
  /** The price of the next level. */
  need: readonly ItemAmount[];
  /** What the level itself takes: a star, and a shared sync level. */
  need_star: number;
  sync_lev: number;
}

type Id = number | string;

/** The level by which a unit's attributes and skills count. */
export const levelOf = (unit: Pick<HeroRecord, 'level' | 'syncLevel'>): number => unit.syncLevel || unit.level;
export const stepOf = (unit: Pick<HeroRecord, 'steps' | 'syncHeroSteps'>): number =>
  unit.syncHeroSteps || unit.steps || 0;

/** What a unit has by itself, in the keys and units of the tables. */
export function getHeroBaseAttr(id: Id, level: number, step: number, star: number): AttrMap {
  const { Config } = Invoke;
  const own = Config.getRow('hero_star', { key: 'bid', value: id, key2: 'star', value2: star });
  const broken = Config.getRow('heroPromotion', { key: 'break_lev', value: step });
  const gained = level - 1;
  const ofStar = (column: keyof HeroStarRow): number => Number(own?.getValFromColName(column) ?? 0);
  const ofStep = (column: 'add_hp' | 'add_atk' | 'add_def' | 'speed'): number =>
    Number(broken?.getValFromColName(column) ?? 0);
  return {
    hp_max: ofStar('hp_max') + ofStar('hpGrow') * gained,
    atk: ofStar('atk') + ofStar('atkGrow') * gained,
    def: ofStar('def') + ofStar('defGrow') * gained,
    speed: ofStep('speed') + ofStar('speed') + ofStar('speedGrow') * gained,
    add_hp: ofStep('add_hp'),
    add_atk: ofStep('add_atk'),
    add_def: ofStep('add_def'),
    crit: ofStar('crit'),
    crit_damage: ofStar('crit_damage'),
  };
}

interface LevelNeed {
  level: number;
  star: number;
  sync: number;
}

const levelNeeds = (rows: readonly JsonTableRow<HeroLevelRow>[]): readonly LevelNeed[] =>
  rows.map((row) => ({
    level: row.getValFromColName('lv'),
    star: Number(row.getValFromColName('need_star') ?? 0),
    sync: Number(row.getValFromColName('sync_lev') ?? 0),
  }));

const levels = (): readonly LevelNeed[] => Invoke.Config.get('heroLv')?.derive(levelNeeds) ?? [];

const highestLevel = (allows: (need: LevelNeed) => boolean): number => levels().findLast(allows)?.level ?? 0;
export const levelCapOfStar = (star: number): number => highestLevel((need) => need.star <= star);

/** How far the shared sync level lets units rise, and the sync level that they need to rise further. */
export function getHeroSyncLevel(): [cap: number, next: number] {
  const shared = Invoke.syncData.getSyncMinLevel();
  const cap = highestLevel(({ sync }) => sync <= shared);
  return [cap, levels().find(({ level, sync }) => level > cap && sync > shared)?.sync ?? shared];
}

/** How far a unit can rise by its step, by its star and by the shared sync level; the lowest counts. */
export function GetHeroLevMaxByStepAdStar(step: number, star: number): [step: number, star: number, sync: number] {
  const ofStep = Invoke.Config.getRowAttr('heroPromotion', 'break_lev', step, 'max_lev') ?? 0;
  return [ofStep, levelCapOfStar(star), getHeroSyncLevel()[0]];
}

export const GetStarMaxById = (id: Id): number => Invoke.Config.getRowAttr('hero', 'id', id, 'max_star') ?? 0;

/** The highest level that a unit can ever have. */
export const GetHeroMaxLv = (id: Id): number => levelCapOfStar(GetStarMaxById(id));

/** The step that lets units rise to the level. */
export function stepTo(level: number): number {
  const steps = Invoke.Config.getRowInfos('heroPromotion');
  return (steps.find(({ max_lev }) => max_lev >= level) ?? steps.at(-1))?.break_lev ?? 0;
}

/** The step that lets units of the star rise as far as the star does. */
export const GetHeroStepMaxByStar = (star: number): number => stepTo(levelCapOfStar(star));

/** The last level that takes just this star; the very last one if none does. */
export function lastLevelOfStar(star: number): number {
  return (levels().findLast((need) => need.star === star) ?? levels().at(-1))?.level ?? 0;
}

/** The last step that lets units rise to the level. */
export function lastStepAt(level: number): number {
  const steps = Invoke.Config.getRowInfos('heroPromotion');
  return (steps.findLast(({ max_lev }) => max_lev >= level) ?? steps[0])?.break_lev ?? 0;
}
