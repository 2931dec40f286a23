import '@/core/ConfigManager';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import { ItemAttrConst } from '@/player/ItemAttrConst';
import '@/player/PropertyMgr';
import type { AttrMap } from './HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    attrConfigBase: AttributeRow;
  }
}

interface AttributeRow {
  name: string;
  /** What one of it counts in combat scores. */
  scoreEquip: number;
}

/*
 * How attributes are summed and scored. Tables write "atk_per" in ten-thousandths, the maps of units hold "atkPer" as a
 * fraction; amounts are the same in both.
 */

/** Every unit hits half again as hard when it hits critically, which says nothing of its strength. */
const CRIT_DAMAGE_OF_ALL = 15_000;

const { PropertyMgr } = Invoke;
const AMOUNTS: ReadonlySet<string> = new Set(
  Object.values(ItemAttrConst).flatMap((key) => [key, PropertyMgr.toUpperCase(key)]),
);

/** What raises an attribute: first the percentages of its total, then what is added on top. */
const GROWTH = [
  ['atk', 'atkPer', 'addAtk'],
  ['def', 'defPer', 'addDef'],
  ['speed', 'speedPer', null],
  ['hpMax', 'hpMaxPer', 'addHp'],
  ['atk', 'atk_per', 'add_atk'],
  ['def', 'def_per', 'add_def'],
  ['speed', 'speed_per', null],
  ['hp_max', 'hp_max_per', 'add_hp'],
] as const;

/** Adds a map into another by key. */
export function mergeAttr(target: AttrMap, source: Readonly<AttrMap>, times = 1): AttrMap {
  for (const key in source) target[key] = (target[key] ?? 0) + source[key] * times;
  return target;
}

export const sumAttr = (maps: Iterable<Readonly<AttrMap>>): AttrMap => {
  const sum: AttrMap = {};
  for (const map of maps) mergeAttr(sum, map);
  return sum;
};

/** Rates from ten-thousandths to fractions. */
export function getPropertyAddThousand(attributes: Readonly<AttrMap>): AttrMap {
  const result: AttrMap = {};
  for (const key in attributes) result[key] = AMOUNTS.has(key) ? attributes[key] : attributes[key] / 10_000;
  return result;
}

/** A map of a table as units hold it, in keys and rates. */
export function toUnitAttr(attributes: Readonly<AttrMap>): AttrMap {
  const result: AttrMap = {};
  for (const name in attributes) {
    const key = PropertyMgr.toUpperCase(name);
    const value = AMOUNTS.has(key) ? attributes[name] : attributes[name] / 10_000;
    result[key] = (result[key] ?? 0) + value;
  }
  return result;
}

/** A map of a unit as the tables write it. */
export function toTableAttr(attributes: Readonly<AttrMap>): AttrMap {
  const result: AttrMap = {};
  for (const key in attributes) {
    result[PropertyMgr.toLowerCase(key)] = AMOUNTS.has(key) ? attributes[key] : attributes[key] * 10_000;
  }
  return result;
}

/** So much more by a fraction. Whole millionths keep 300 raised by 7 % from becoming 321.00000000000006. */
export const raise = (value: number, fraction: number): number =>
  (value * Math.round((1 + fraction) * 1_000_000)) / 1_000_000;

/** Sums maps, and lets percentages and additions of the sum go into the attributes that they raise. */
export function mergeAttrAdded(...maps: readonly Readonly<AttrMap>[]): AttrMap {
  const sum: AttrMap = { atkPer: 0, defPer: 0, speedPer: 0, hpMaxPer: 0, addAtk: 0, addDef: 0, addHp: 0 };
  for (const map of maps) mergeAttr(sum, map);
  for (const [key, percent, addition] of GROWTH) {
    if (sum[percent]) {
      sum[key] = raise(sum[key] ?? 0, sum[percent]);
      sum[percent] = 0;
    }
    if (addition && sum[addition]) {
      sum[key] = (sum[key] ?? 0) + sum[addition];
      sum[addition] = 0;
    }
  }
  return sum;
}

/** The combat score of a map: of a unit, or with `inTableUnits` of a table. */
export function getAttrCombat(attributes: Readonly<AttrMap>, lessCritOfAll = false, inTableUnits = false): number {
  const weights = Invoke.Config.get('attrConfigBase')?.derive(weightsByKey);
  let score = 0;
  for (const key in attributes) {
    const weight = weights?.get(key);
    if (!weight) continue;
    let value = attributes[key];
    if (!inTableUnits && !AMOUNTS.has(key)) value *= 10_000;
    if (lessCritOfAll && (key === 'critDamage' || key === 'crit_damage')) value -= CRIT_DAMAGE_OF_ALL;
    score += value * weight;
  }
  // Fractions like 0.0007 are not exact, and would cost a point.
  return Math.floor(score + 1e-6);
}

/** Under both forms of the keys. */
const weightsByKey = (rows: readonly JsonTableRow<AttributeRow>[]): ReadonlyMap<string, number> =>
  new Map(
    rows.flatMap((row) => {
      const [name, weight] = [row.getValFromColName('name'), row.getValFromColName('scoreEquip')];
      return [name, PropertyMgr.toUpperCase(name)].map((key) => [key, weight] as const);
    }),
  );
