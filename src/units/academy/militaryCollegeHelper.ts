import { groupBy, orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { type AcademySkillRow, learntAcademySkills } from './academySkills';

const CAST_IN_BATTLE = 3;

/** The academy. */
export class militaryCollegeHelper {
  private static useMilitaryCard = false;

  /** The skills that line-ups can take, one row for each: its learnt level, else the first. Learnt ones come first. */
  static getDataByMilitarySKill3Type(): AcademySkillRow[] {
    const learnt = learntAcademySkills();
    const isLearnt = ({ id }: AcademySkillRow): boolean => learnt.has(id);
    const skills = Invoke.Config.getRowInfos('militaryCollegeSkill', 'type', CAST_IN_BATTLE).filter(
      (row) => row.upanad,
    );
    const groups = Object.values(groupBy(skills, ({ group }) => group));
    const offered = groups.map((levels) => levels.find(isLearnt) ?? levels[0]!);
    return orderBy(offered, [isLearnt, 'score', 'id'], ['desc', 'desc', 'asc']);
  }

  /** Whether the choice of an instructor is paid with the president's card. */
  static getUseMilitaryCard(): boolean {
    return militaryCollegeHelper.useMilitaryCard;
  }

  static setUseMilitaryCard(isUsed: boolean): void {
    militaryCollegeHelper.useMilitaryCard = isUsed;
  }
}
