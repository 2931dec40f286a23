import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { academy } from './academyRecord';

declare module '@/core/tables' {
  interface Tables {
    militaryCollegeSkill: AcademySkillRow;
  }
}

/** One level of a skill. Features add what they read. */
export interface AcademySkillRow {
  id: number;
  /** A text key. */
  name: string;
  icon: string;
  skill_lev: number;
  /** The next level; 0 or nothing after the last one. */
  skill_id: readonly number[] | '';
  /** The price of this level. */
  cost: readonly ItemAmount[] | '';
  score: number;
  /** All levels of a skill have the id of the first one here. */
  group: number;
  /** 3 for skills that are cast in battle, as long as `upanad` is set. */
  type: number;
  upanad: number;
  /** It brings a unit in for one that falls. */
  substitute: number | boolean;
  /** What it adds to the academy's standing. */
  efficiency: number;
}

export const skillRow = (id: number): AcademySkillRow | null =>
  Invoke.Config.getRowInfo('militaryCollegeSkill', 'id', id, true);

/** The skill that an instructor teaches in a slot; 0 for none. */
export function academySkillId(instructor: number, slot: number): number {
  return academy().instructorMap?.[instructor]?.skillMap?.[slot]?.skill ?? 0;
}

/** What all instructors have taught the player. */
export function learntAcademySkills(): Set<number> {
  const skills = Object.values(academy().instructorMap ?? {}).flatMap(({ skillMap = {} }) => Object.values(skillMap));
  return new Set(skills.flatMap(({ skill }) => skill ?? []));
}

export const isSubstituteSkill = (skillId: number): boolean =>
  Boolean(skillId && Invoke.Config.getRowAttr('militaryCollegeSkill', 'id', skillId, 'substitute', true, true));

export function nextLevelOf(skillId: number): AcademySkillRow | null {
  const [next] = skillRow(skillId)?.skill_id || [];
  return next ? skillRow(next) : null;
}

/** Whether there is a next level that the player can pay for. */
export function canUpgrade(skillId: number): boolean {
  const next = nextLevelOf(skillId);
  return next !== null && Invoke.Bag.isHaveNeed(next.cost || []);
}

const ICONS = 'mainScene/img/militaryCollege/instructorSkill/';
export const skillPicture = ({ icon }: Pick<AcademySkillRow, 'icon'>): string => ICONS + icon;
