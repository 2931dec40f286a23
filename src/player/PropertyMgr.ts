import { memoize } from 'es-toolkit';
import { provide } from '@/core/services';
import { ItemAttrConst, ItemAttrConstPer } from './ItemAttrConst';

declare module '@/core/services' {
  interface Services {
    PropertyMgr: PropertyMgr;
  }
}

const ICONS = '$bundleRes/public/preload/property/';

/** The order of attribute lists. Additions come last: units show them within the attributes themselves. */
const SHOWN: readonly string[] = [
  ItemAttrConst.hp_max,
  ItemAttrConst.atk,
  ItemAttrConst.def,
  ItemAttrConst.speed,
  ItemAttrConst.sacred_atk,
  ItemAttrConst.sacred_def,
  ...Object.values(ItemAttrConstPer),
];

/** What a flat addition adds to. */
const ADDITIONS: Record<string, string> = { add_atk: 'atk', add_def: 'def', add_hp: 'hp_max' };

const isFlat = (key: string): boolean => key in ItemAttrConst;
/** Attributes are shown without fractions. Those that were reckoned may lie a hair below what they are. */
export const wholeAmount = (amount: number): number => Math.floor(amount + 1e-6);
const rounded = (value: number, digits: number): string => String(Number(value.toFixed(digits)));

/**
 * Names, draws and words attributes. Tables and the server write keys as "hp_max", the maps of units as "hpMax".
 *
 *     label.init(Invoke.PropertyMgr.getPropertyText('crit'));  // "Critical hits"
 *     Invoke.PropertyMgr.getDatasByAttrRate('crit', 1250);     // "12.5%"
 */
export class PropertyMgr {
  /** The attributes that lists show, in their order, with the text keys of their names. */
  readonly propertyShowData: Readonly<Record<string, string>> = Object.fromEntries(SHOWN.map((key) => [key, key]));

  /** "hp_max" → "hpMax" */
  readonly toUpperCase = memoize((key: string) =>
    key.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase()),
  );
  /** "hpMax" → "hp_max" */
  readonly toLowerCase = memoize((key: string) => key.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`));

  objToUpperCase<V>(attributes: Readonly<Record<string, V>>): Record<string, V> {
    const renamed: Record<string, V> = {};
    for (const key in attributes) renamed[this.toUpperCase(key)] = attributes[key]!;
    return renamed;
  }

  /** The text key of the name: the language tables know attributes by their keys. */
  getPropertyText(key: string): string {
    return key;
  }

  getPropertyIcon(key: string): string {
    return ICONS + this.attrKeyReplace(key);
  }

  /** The attribute under whose name a flat addition is listed: "add_hp" → "hp_max". */
  attrKeyReplace(key: string): string {
    return ADDITIONS[key] ?? key;
  }

  /** A configured value in words: an amount as it stands, a rate as a percentage. */
  getDatasByAttrRate(key: string, value: number | string): string {
    return isFlat(key) ? String(value) : `${rounded(Number(value) / 100, 2)}%`;
  }

  /** The same for values that were summed up: whole amounts, and percentages with one decimal place at most. */
  getDatasByAttrRate_pro(key: string, value: number | string): string {
    return isFlat(key) ? String(wholeAmount(Number(value))) : `${rounded(Number(value) / 100, 1)}%`;
  }

  /** Lists are sorted by it, the smallest first. */
  getAttrShowSort(key: string): number {
    const place = SHOWN.indexOf(this.attrKeyReplace(key));
    return place < 0 ? SHOWN.length : place;
  }
}

provide('PropertyMgr', () => new PropertyMgr());
