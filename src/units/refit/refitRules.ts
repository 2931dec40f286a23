import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { RefitSkillRow } from '@/units/bonuses/refit';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { SkillValue } from '@/units/data/heroSkills';
import { refitConditions } from '@/units/growth/refitChecks';

declare module '@/units/bonuses/refit' {
  interface RefitSkillRow {
    /** 0 for skills that add to attributes; others do what their text says. */
    show: number;
    icon: string;
    skill_name: string;
    skill_desc: string;
    /** The parameters of the text. */
    value: readonly SkillValue[];
  }
}

declare module '@/core/tables' {
  interface Tables {
    /** The units that can be refit. */
    awaken: { id: number };
    awaken_config: { id: string; value: readonly ItemAmount[] };
  }
}

/** Attack, and defence. */
export const DIRECTIONS = [1, 2];

export const refitSkills = (type: number): RefitSkillRow[] => Invoke.Config.getRowInfos('awaken_skill', 'type', type);

export const refitLevel = ({ repackMap }: HeroRecord, { type, id }: Pick<RefitSkillRow, 'type' | 'id'>): number =>
  repackMap?.[type]?.[id] ?? 0;

/** The direction that the unit has chosen with its first skill. */
export function refitDirection({ repackMap }: HeroRecord): number | null {
  const [type] = Object.keys(repackMap ?? {});
  return type === undefined ? null : Number(type);
}

/** The skills that lead to one. */
export function leadingTo({ preconditions }: RefitSkillRow): number[] {
  if (!preconditions) return [];
  const { first, second, isEither } = refitConditions(preconditions);
  return [first, isEither ? second : null].flatMap((one) => (one ? [Number(one.id)] : []));
}

/** The skills in columns: each stands behind those that lead to it. */
export function refitColumns(skills: readonly RefitSkillRow[]): RefitSkillRow[][] {
  const columns: RefitSkillRow[][] = [];
  const columnOf = (row: RefitSkillRow, seen: readonly number[] = []): number => {
    const before = skills.filter(({ id }) => leadingTo(row).includes(id) && !seen.includes(id));
    return before.length > 0 ? 1 + Math.max(...before.map((one) => columnOf(one, [...seen, row.id]))) : 0;
  };
  for (const row of skills) {
    const column = columnOf(row);
    while (columns.length <= column) columns.push([]);
    columns[column].push(row);
  }
  return columns;
}

/** What a reset gives back: what the levels have cost, item by item. */
export function refitReturns({ repackMap = {} }: HeroRecord): ItemAmount[] {
  const sums = new Map<number, number>();
  for (const [type, levels] of Object.entries(repackMap)) {
    const skills = refitSkills(Number(type));
    for (const [id, level] of Object.entries(levels)) {
      const [cost] = skills.find((row) => String(row.id) === id)?.need_item ?? [];
      if (cost) sums.set(cost.id, (sums.get(cost.id) ?? 0) + cost.num * level);
    }
  }
  return [...sums].map(([id, num]) => ({ id, num }));
}
