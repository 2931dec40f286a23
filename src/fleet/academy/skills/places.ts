import { Invoke } from '@/core/services';
import { instructorLevel } from '../academyRecord';
import { type AcademySkillRow, academySkillId, skillRow } from '../academySkills';
import { positionsOf } from '../academyTables';

/** A skill, or a place where an instructor teaches one. */
export type McSkillCellData = AcademySkillRow & Partial<SkillPlace>;

export interface SkillPlace {
  /** 0 until it was learnt. */
  skillLev: number;
  max_lev: number;
  /** The instructor has reached the position. */
  isCanUnlock: boolean;
  /** The text key that says which one. */
  unLockDesc: string;
  instructorId: number;
  position_lev: number;
}

/** What a skill is shown for: to be learnt, just to look at, or as part of another view. */
export interface SkillScene {
  event: 'study' | 'select' | 'detail' | 'upgrade' | 'studySucc';
  /** Covers what wasn't learnt yet. */
  isMask?: boolean;
}

/** In place of a skill's index: without its name. */
export const NAMELESS = -1;

/** All that an instructor teaches, by position. */
export const placesOf = (instructorId: number): McSkillCellData[] =>
  positionsOf(instructorId).flatMap(({ position_lev, skill_unlcok, unlock_desc }) => {
    const learnt = academySkillId(instructorId, position_lev);
    const row = skillRow(learnt || skill_unlcok);
    if (!row) return [];
    const levels = Invoke.Config.getRowInfos('militaryCollegeSkill', 'group', row.group);
    return {
      ...row,
      skillLev: learnt ? row.skill_lev : 0,
      max_lev: Math.max(...levels.map(({ skill_lev }) => skill_lev)),
      isCanUnlock: instructorLevel(instructorId) >= position_lev,
      unLockDesc: unlock_desc,
      instructorId,
      position_lev,
    };
  });

/** Such places are learnt, or looked at, in the window that explains them; others are raised in one of their own. */
export const isDetailOnly = ({ skillLev = 0, max_lev = 0 }: McSkillCellData): boolean =>
  skillLev === 0 || skillLev >= max_lev;

/** The last text is for all further types. */
export const skillTypeText = (type: number, last = 4): string =>
  `skill_type_desc_tips${type >= 1 && type < last ? type : last}`;
