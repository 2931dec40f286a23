import '@/core/ConfigManager';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    militaryCollegeSkill: AcademySkillRow;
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

export const isSubstituteSkill = (skillId: number): boolean =>
  Boolean(skillId && Invoke.Config.getRowAttr('militaryCollegeSkill', 'id', skillId, 'substitute', true, true));
