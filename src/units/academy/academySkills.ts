import '@/core/ConfigManager';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    militaryCollegeSkill: AcademySkillRow;
    /** What instructors teach: the skill, by its group, that each of their positions brings. */
    militaryCollegePosition: { type_id: number; position_lev: number; skill_unlcok: number };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    militaryCollegeData: AcademyRecord;
  }
}

/** Features add what they read, here and to the record. */
export interface AcademySkillRow {
  id: number;
  /** A text key. */
  name: string;
  icon: string;
  skill_lev: number;
  score: number;
  /** All levels of a skill have the id of the first one here. */
  group: number;
  /** 3 for skills that are cast in battle, as long as `upanad` is set. */
  type: number;
  upanad: number;
  /** It brings a unit in for one that falls. */
  substitute: number | boolean;
}

export interface AcademyRecord {
  instructorMap?: Record<string, { skillMap?: Record<string, { skill?: number }> }>;
}

/** The skill that an instructor teaches in a slot; 0 for none. */
export function academySkillId(instructor: number, slot: number): number {
  const { instructorMap } = Invoke.userData.getUserInfo().militaryCollegeData ?? {};
  return instructorMap?.[instructor]?.skillMap?.[slot]?.skill ?? 0;
}

/** What all instructors have taught the player. */
export function learntAcademySkills(): Set<number> {
  const { instructorMap = {} } = Invoke.userData.getUserInfo().militaryCollegeData ?? {};
  const skills = Object.values(instructorMap).flatMap(({ skillMap = {} }) => Object.values(skillMap));
  return new Set(skills.flatMap(({ skill }) => skill ?? []));
}

export const isSubstituteSkill = (skillId: number): boolean =>
  Boolean(skillId && Invoke.Config.getRowAttr('militaryCollegeSkill', 'id', skillId, 'substitute', true, true));
