import { clamp, orderBy, partition } from 'es-toolkit';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import '@/player/userData';
import type { ReformRow } from '../bonuses/refit';
import { mergeAttr, toUnitAttr } from '../data/attributes';
import { bonusSource } from '../data/bonusSources';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The groups of reform skills that the player has learnt. */
    reformData: Record<string, { groupId: number; level: number }>;
  }
}

declare module '@/core/tables' {
  interface Tables {
    /** The highest level of each tier, counted from the first. */
    reform_maxlev: { type: number; lev_type: number; max_lev: number };
    reform_skill_up: ReformSkillUpRow;
  }
}

/** What a level of reform does to a unit's skill, by the skill's place from 1 on. */
export interface ReformSkillUpRow {
  id: number;
  pos: number;
  lev: number;
  desc: string;
  value_desc: readonly (number | string)[] | '';
}

declare module '../bonuses/refit' {
  /** One level of a group of reform skills. */
  interface ReformRow {
    type: number;
    lev: number;
    /** Of type 2 the tier to which the level belongs, else a kind of skills. */
    lev_type: number;
    atk: number;
    def: number;
    hp_max: number;
    speed: number;
    skill_id: number;
    name: string;
    desc: string;
    /** The price of the next level. */
    cost: readonly ItemAmount[];
    /** What must be reached first. */
    pre_group: readonly [group: number, level: number] | '';
    total_lev: readonly [type: number, levType: number, sum: number] | '';
  }
}

const ATTRIBUTES = 1;
/** Its groups grow through three tiers. */
const TIERED = 2;
const TIERS = [1, 2, 3];
const BONUS = ['atk', 'def', 'hp_max', 'speed'] as const;

interface Groups {
  /** In the order of the table. */
  readonly rows: readonly ReformRow[];
  readonly typeOf: ReadonlyMap<number, number>;
  readonly levels: ReadonlyMap<string, ReformRow>;
}

const keyOf = (group: number | string, level: number): string => `${group}:${level}`;

const groupsOf = (table: readonly JsonTableRow<ReformRow>[]): Groups => {
  const rows = table.map((row) => row.getInfo()).filter(({ type }) => type);
  const firstOf = <K, V>(pairs: (readonly [K, V])[]): Map<K, V> => new Map(pairs.reverse());
  return {
    rows,
    typeOf: firstOf(rows.map(({ group, type }) => [group, type] as const)),
    levels: firstOf(rows.map((row) => [keyOf(row.group, row.lev), row] as const)),
  };
};

const groups = (): Groups => Invoke.Config.get('reform')?.derive(groupsOf) ?? groupsOf([]);
const learnt = () => Invoke.userData.getUserInfo().reformData ?? {};
const levelOf = (group: number): number => learnt()[group]?.level ?? 0;

/** The player's groups of a type, with the row of the level that each has. */
function learntOf(type: number): { level: number; row: ReformRow | undefined }[] {
  const { typeOf, levels } = groups();
  return Object.entries(learnt())
    .filter(([group]) => typeOf.get(Number(group)) === type)
    .map(([group, { level }]) => ({ level, row: levels.get(keyOf(group, level)) }));
}

/** The level at which a tier ends; 0 before the first one, nothing where the table has none. */
function tierEnd(type: number, tier: number): number | undefined {
  if (!tier) return 0;
  const query = { key: 'type', value: type, key2: 'lev_type', value2: tier, isAllowRowNull: true } as const;
  return Invoke.Config.getRow('reform_maxlev', query)?.getValFromColName('max_lev');
}

/** What the groups of a type add to all units. */
export function GetHeroReformSkillAttr(type: number): Record<(typeof BONUS)[number], number> {
  const sum = { atk: 0, def: 0, hp_max: 0, speed: 0 };
  for (const { row } of learntOf(type)) {
    if (row) mergeAttr(sum, Object.fromEntries(BONUS.map((name) => [name, Number(row[name] || 0)])));
  }
  return sum;
}

bonusSource('reformAttr', () => toUnitAttr(GetHeroReformSkillAttr(ATTRIBUTES)), 'all');

/** How many levels the groups of a type have together, in one tier or of one kind; 0 counts all. */
export function GetHeroReformSkillCondition(type: number, levType = 0): number {
  let sum = 0;
  for (const { level, row } of learntOf(type)) {
    if (!levType) sum += level;
    else if (type !== TIERED) sum += row?.lev_type === levType ? level : 0;
    else {
      const tier = Math.min(levType, TIERS.length);
      const start = tierEnd(type, tier - 1) ?? 0;
      const end = tier < TIERS.length ? (tierEnd(type, tier) ?? level) : level;
      sum += Math.max(0, Math.min(level, end) - start);
    }
  }
  return sum;
}

/** The level to show on a row: the part of the group's level that its tier has. */
export function getReformSkillLevel({ group, type, lev_type }: Pick<ReformRow, 'group' | 'type' | 'lev_type'>): number {
  const level = levelOf(group);
  if (!TIERS.includes(lev_type)) return level;
  const start = tierEnd(type, lev_type - 1) ?? 0;
  const end = tierEnd(type, lev_type) ?? level;
  if (lev_type === TIERS.length) return clamp(level, start, end) === level ? level : 0;
  return level >= start ? Math.min(level, end) : 0;
}

/**
 * One row for each group of a type, at its level: those that the player has learnt first. Groups with tiers have one
 * for each tier, unless `currentOnly`; `levType` picks a tier, or a kind of the other groups.
 */
export function GetHeroReformSkill(
  levType: number,
  type: number,
  sortByLevel = false,
  currentOnly = false,
): ReformRow[] {
  const rows = groups().rows.filter(
    (row) => row.type === type && (!levType || row.lev_type === levType) && row.lev === shownLevel(row, currentOnly),
  );
  const [known, others] = partition(rows, ({ group }) => group in learnt());
  return [
    ...(sortByLevel ? orderBy(known, [getReformSkillLevel], ['desc']) : orderBy(known, ['group'], ['asc'])),
    ...orderBy(others, ['group'], ['asc']),
  ];
}

/** Which level of the row's group stands for it. */
function shownLevel({ group, type, lev_type }: ReformRow, currentOnly: boolean): number | undefined {
  const level = levelOf(group);
  const current = groups().levels.get(keyOf(group, level))?.lev_type;
  if (type !== TIERED || lev_type === current || current === undefined) return level;
  if (currentOnly) return undefined;
  if (lev_type < current) return tierEnd(type, lev_type) ?? 0;
  const end = tierEnd(type, lev_type - 1);
  return end === undefined ? 0 : end + 1;
}

/** What reform does to a skill of a unit, level by level. */
export const GetHeroReformSkillUp = (id: number, pos: number): ReformSkillUpRow[] =>
  Invoke.Config.getRowInfos('reform_skill_up', 'id', id).filter((row) => row.pos === pos);
