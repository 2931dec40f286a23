import '@/core/ConfigManager';
import { evaluate } from '@/core/formula';
import { logger } from '@/core/Logger';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import { mergeAttr } from './attributes';
import '@/units/gear/chipData';
import type { AttrMap } from './HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    skill_desc: SkillDescRow;
    /** What skills add to attributes, as amounts or formulas of the skill's level. */
    skillPassive: { id: number; value: Readonly<Record<string, number | string>> };
    /** The levels of a unit's skills by its star. */
    heroSkillLv: { star: number } & Readonly<Record<SkillLevelColumn, number>>;
  }
}

/** How skills describe themselves. A feature adds the columns that it reads. */
export interface SkillDescRow {
  id: number;
  /** A text key, as are `label` and `base_desc`. */
  name: string;
  icon: string;
  label: string;
  base_desc: string;
  /** What fills the places in the description. */
  value_desc: readonly SkillValue[];
  /** The keywords that it uses; rows of `skill_desc_affix`. */
  affix_id: readonly number[] | '';
}

declare module '@/core/publicValue' {
  interface PublicValues {
    /** The unit levels at which the active skill and the passive ones open. */
    hero_skill_unlock: readonly number[];
  }
}

declare module './monsterRow' {
  interface MonsterRow extends SkillColumns, Readonly<Partial<Record<SkillLevelColumn, number>>> {}
}

const OPENING = ['activeSkill', 'passiveSkill1', 'passiveSkill2', 'passiveSkill3'] as const;
const COLUMNS = ['normalSkill', ...OPENING] as const;
const PASSIVE = COLUMNS.slice(2);
const TYPE_OF = { normalSkill: 1, activeSkill: 2, passiveSkill1: 3, passiveSkill2: 3, passiveSkill3: 3 } as const;

export type SkillColumn = (typeof COLUMNS)[number];
type SkillLevelColumn = `${SkillColumn}_lev`;
/** Where units and monsters name their skills; 0 or empty where they have none. */
export type SkillColumns = Readonly<Record<SkillColumn, number | ''>>;
/** An attack, the active skill, a passive one, or none of the unit. */
export type SkillType = 0 | 1 | 2 | 3;
export type SkillValue = Readonly<{ value: number | string }>;

export interface HeroSkillInfo {
  skill_id: number;
  type_name: SkillColumn;
  type: SkillType;
  /** 0 until the unit's level opens it. */
  lev: number;
}

type Id = number | string;

const ofUnit = (id: Id) => Invoke.Config.getRow('hero', { key: 'id', value: id });
const ofMonster = (id: Id) => Invoke.Config.getRow('monster', { key: 'bid', value: id });
type Owner = { getValFromColName(column: SkillColumn): number | '' } | null;

const skillIn = (owner: Owner, column: SkillColumn): number => Number(owner?.getValFromColName(column) ?? 0);

const columnOf = (owner: Owner, skill: Id): SkillColumn | undefined =>
  Number(skill) ? COLUMNS.find((column) => skillIn(owner, column) === Number(skill)) : undefined;

const typeIn = (owner: Owner, skill: Id): SkillType => {
  const column = columnOf(owner, skill);
  return column ? TYPE_OF[column] : 0;
};

const listOf = (owner: Owner): number[] => OPENING.map((column) => skillIn(owner, column)).filter(Boolean);

/** The active skill and the passive ones. */
export function GetHeroSkillArryById(id: Id): number[] {
  const unit = ofUnit(id);
  if (!unit) logger.error(`error: GetHeroSkillArryById(${id})`);
  return listOf(unit);
}

export const GetMonsterSkillArryById = (id: Id): number[] => listOf(ofMonster(id));
export const GetHeroSkillType = (id: Id, skill: Id): SkillType => typeIn(ofUnit(id), skill);
export const GetMonsterSkillType = (id: Id, skill: Id): SkillType => typeIn(ofMonster(id), skill);

/** The column of `heroSkillLv` with the levels of that skill. */
export function GetHeroSkillColName(id: Id, skill: Id): SkillLevelColumn | undefined {
  const column = columnOf(ofUnit(id), skill);
  return column && column !== 'normalSkill' ? `${column}_lev` : undefined;
}

/** The level at which units learn what stands in the column. */
function openingLevel(column: SkillColumn): number {
  const place = OPENING.indexOf(column as (typeof OPENING)[number]);
  return publicValue('hero_skill_unlock', true)?.[place] ?? 0;
}

export const isActiveHeroSkill = (level: number, column: SkillColumn): boolean => level >= openingLevel(column);

export function getHeroLevUnlockSkill(id: Id, skill: Id): number {
  const column = columnOf(ofUnit(id), skill);
  return column ? openingLevel(column) : 0;
}

const levelIn = (column: SkillColumn, star: number, level: number): number =>
  isActiveHeroSkill(level, column) ? (Invoke.Config.getRowAttr('heroSkillLv', 'star', star, `${column}_lev`) ?? 0) : 0;

/** 0 while the skill is not open at that unit level. */
export function GetHeroSkillLv(id: Id, star: number, level: number, skill: Id): number {
  const column = columnOf(ofUnit(id), skill);
  return column ? levelIn(column, star, level) : 0;
}

export function GetMonsterSkillLv(id: Id, skill: Id): number {
  const monster = ofMonster(id);
  const column = columnOf(monster, skill);
  return column ? monster?.getValFromColName(`${column}_lev`) || 1 : 0;
}

export function GetHeroAllSkillInfo(id: Id, star: number, level: number): HeroSkillInfo[] {
  const unit = ofUnit(id);
  return COLUMNS.filter((column) => skillIn(unit, column)).map((column) => ({
    skill_id: skillIn(unit, column),
    type_name: column,
    type: TYPE_OF[column],
    lev: levelIn(column, star, level),
  }));
}

/** What a skill adds at a level, in the keys and units of the tables. */
export function getSkillPassiveProperty(skill: Id, level: number, isNegative = false): AttrMap {
  const row = Invoke.Config.getRow('skillPassive', { key: 'id', value: skill, isAllowRowNull: true });
  const values = row?.getValFromColName('value', true) ?? {};
  const attributes: AttrMap = {};
  for (const key in values) {
    const value = values[key];
    const amount = typeof value === 'number' ? value : evaluate(value, level);
    attributes[key] = isNegative ? -amount : amount;
  }
  return attributes;
}

/** What the passive skills add that are open to a unit of that level. */
export function getHeroSkillAttr(id: Id, level: number, star: number): AttrMap {
  const unit = ofUnit(id);
  const sum: AttrMap = {};
  for (const column of PASSIVE) {
    const skill = skillIn(unit, column);
    const skillLevel = skill && levelIn(column, star, level);
    if (skillLevel > 0) mergeAttr(sum, getSkillPassiveProperty(skill, skillLevel));
  }
  return sum;
}

/** A skill's description: `label.init(string, params)`. */
export function getSkillDescI18n(skill: Id, level = 1): { string: string; params: (number | string)[] } {
  const { Config } = Invoke;
  const row = Config.getRow('skill_desc', { key: 'id', value: skill, isAllowRowNull: true });
  const ofChip = Config.getRow('tactics_chip_skill', { key: 'skill', value: skill, isAllowRowNull: true });
  return {
    string: ofChip?.getValFromColName('desc') || row?.getValFromColName('base_desc') || '',
    params: getSkillDescI18nByValue(row?.getValFromColName('value_desc', true) || [], level || 1),
  };
}

/** Numbers as they are, formulas reckoned for the level. */
export const getSkillDescI18nByValue = (values: readonly SkillValue[], level: number): (number | string)[] =>
  values.map(({ value }) => (typeof value === 'number' ? value : String(evaluate(value, level))));
