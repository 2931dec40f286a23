import { type Color, hex, rgba } from '@/engine/core/values';
import { logger } from './Logger';

/** A row of a table that gives each range of levels its rank. */
export interface LevelRankRow extends LevelRankTexts {
  /** The first and the last level of the tier. */
  levelRange: readonly [number, number];
}

interface LevelRankTexts {
  description: string;
  rank: string;
  resourceBig: string;
  resourceSmall: string;
  wingsBig: string;
  wingsSmall: string;
}

export interface LevelRank extends LevelRankTexts {
  /** The player has just reached the tier. */
  isShowBig: boolean;
}

// biome-ignore lint/suspicious/noExplicitAny: records of every kind are sorted by the names of their fields
type Comparator = (a: any, b: any) => number;

const texts = new Intl.Collator();

/** Colours from texts, random picks, level tiers and comparators by field. */
export class MathTool {
  static getColorHEX(text: string): Color {
    return hex(text);
  }

  /** "#2A2926" or "2a2926" as a colour; null for any other form. */
  static hexToRgb(text: string): Color | null {
    if (!/^#?[\da-f]{6}$/i.test(text)) return null;
    const value = Number.parseInt(text.slice(-6), 16);
    return rgba(value >> 16, (value >> 8) & 255, value & 255);
  }

  /** Some elements of the list, none twice; the list itself when it has no more than that. */
  static randomPick<T>(list: T[], count: number): T[] {
    if (list.length <= count) return list;
    const distinct = Math.min(count, new Set(list).size);
    const picked = new Set<T>();
    while (picked.size < distinct) picked.add(list[Math.round(Math.random() * (list.length - 1))]!);
    return [...picked];
  }

  static getLevelRankConfig(
    rows: readonly LevelRankRow[] | null | undefined,
    level: number,
    previous: number,
  ): LevelRank {
    const row = rows?.find(({ levelRange }) => levelRange?.[0] <= level && level <= levelRange[1]);
    const first = row?.levelRange[0];
    return {
      description: row?.description ?? '',
      rank: row?.rank ?? '',
      resourceBig: row?.resourceBig ?? '',
      resourceSmall: row?.resourceSmall ?? '',
      wingsBig: row?.wingsBig ?? '',
      wingsSmall: row?.wingsSmall ?? '',
      isShowBig: first !== undefined && (level === first || previous < first),
    };
  }

  /** Sorts records by a field, or by a field of a field ("info.level"), the largest first. */
  static desc(key: string): Comparator {
    const read = reader(key);
    return (a, b) => compare(read(b), read(a), key);
  }

  /** As `desc`, the smallest first. */
  static asc(key: string): Comparator {
    const read = reader(key);
    return (a, b) => compare(read(a), read(b), key);
  }

  /** Reads `name="value"`; further "=" belong to the value. */
  static getEquationObj(text: string): { key: string; val: string } | undefined {
    const sign = text.indexOf('=');
    if (sign < 0) return undefined;
    return { key: text.slice(0, sign), val: text.slice(sign + 1).replaceAll('"', '') };
  }
}

function reader(key: string): (record: Record<string, Record<string, unknown>> | undefined) => unknown {
  const [first, second] = key.split('.') as [string, string?];
  return second === undefined ? (record) => record?.[first] : (record) => record?.[first]?.[second];
}

/** Numbers, and texts that read as numbers, by their size; other texts by the alphabet; all else counts as equal. */
function compare(x: unknown, y: unknown, key: string): number {
  const difference = (x as number) - (y as number);
  if (!Number.isNaN(difference)) return difference;
  if (typeof x === 'string' && typeof y === 'string') return texts.compare(x, y);
  logger.error('MathTool', `"${key}" can't be compared`, x, y);
  return 0;
}

/** Basis points, which are 1/10000 each, with at most two decimals. */
export const basisInPercent = (rate = 0): string => `${Math.floor(rate) / 100}%`;
