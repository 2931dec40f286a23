import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { AttrMap } from '@/units/data/HeroRecord';

/** The settings of the academy; times are in seconds. */
export interface AcademySettings {
  /** Studies in a day, how long each takes, and what the two kinds give. */
  militaryCollege_deduce_num: number;
  militaryCollege_deduce_time: number;
  militaryCollege_deduce_reward1: ItemAmount;
  militaryCollege_deduce_reward2: ItemAmount;
  /** The price of an accelerated study. */
  militaryCollege_deduce_need: ItemAmount;
  /** Basic and advanced trainings in a day. */
  militaryCollege_consult_num1: number;
  militaryCollege_consult_num2: number;
  /** How long an instructor stays before there can be another one. */
  militaryCollege_faction_time: number;
  /** The price of replacing one daily task. */
  militaryCollege_task_refresh: ItemAmount;
}

declare module '@/core/tables' {
  interface Tables {
    militaryCollegeConfig: { id: keyof AcademySettings; value: readonly [AcademySettings[keyof AcademySettings]] };
    militaryCollegeFaction: InstructorRow;
    militaryCollegePosition: PositionRow;
    militaryCollegeInherit: InheritRow;
    /** What the trainings of a day give and cost, by their kind and number. */
    militaryCollegeConsult: {
      type_id: number;
      tiems: number;
      reward: readonly ItemAmount[];
      need: readonly ItemAmount[];
    };
    /** What the privilege brings. */
    militaryCollegeRight: { id: number; value: number; desc: string };
    militaryCollegeTask: DailyTaskRow;
    /** The sync link level that opens another place for a daily task. */
    militaryTaskUnlock: { value: number | string; desc: string };
  }
}

export interface InstructorRow {
  id: number;
  name: string;
  /** Pictures: at half length, and the head. */
  icon1: string;
  icon2: string;
  max_lev: number;
}

/** A position that an instructor can reach. */
export interface PositionRow {
  /** The instructor. */
  type_id: number;
  position_lev: number;
  name: string;
  /** The tasks before the next position. */
  task_group: readonly number[];
  /** The first level of the skill that it brings. */
  skill_unlcok: number;
  /** The text key that says when the skill can be learnt. */
  unlock_desc: string;
}

/** A skill that units can inherit. */
export interface InheritRow {
  /** The instructor who teaches it. */
  id: number;
  /** The job that it is for; 0 for all. */
  need1: number;
  skillid: number;
  attribute: AttrMap;
  /** The text key for players who haven't learnt the skill. */
  desc1: string;
}

export interface DailyTaskRow {
  id: number;
  /** The text key of its name. */
  value: string;
  quality: number;
  /** What the unit needs; race 0 stands for all. */
  hero: readonly [race: number, star: number];
  reward: readonly ItemAmount[];
  time: number;
}

const NOTHING: ItemAmount = { id: 0, num: 0 };

/** A setting that is missing counts as none. */
export function academySetting<K extends keyof AcademySettings>(id: K): AcademySettings[K] {
  const value = Invoke.Config.getRowAttr('militaryCollegeConfig', 'id', id, 'value')?.[0];
  return (value ?? (/reward|need|refresh/.test(id) ? NOTHING : 0)) as AcademySettings[K];
}

export const instructorRow = (id: number): InstructorRow | null =>
  Invoke.Config.getRowInfo('militaryCollegeFaction', 'id', id, true);

export const positionsOf = (instructor: number): PositionRow[] =>
  Invoke.Config.getRowInfos('militaryCollegePosition', 'type_id', instructor);

export const positionRow = (instructor: number, level: number): PositionRow | undefined =>
  positionsOf(instructor).find(({ position_lev }) => position_lev === level);
