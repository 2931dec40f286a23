import { component } from '@/engine';
import { ResultView } from '@/ui/screens/ResultView';
import { academy, instructorLevel, type MilitaryCollegeRecord } from '../academyRecord';
import { skillRow } from '../academySkills';
import { positionRow } from '../academyTables';
import '../skills/militaryCollegeTrainSkillItem';

/** The instructor has risen, and can teach something new. */
@component('militaryCollegeExamineSuccPrefab')
export class militaryCollegeExamineSuccPrefab extends ResultView<MilitaryCollegeRecord> {
  data = academy();

  protected show({ curInstructorType = 0 }: MilitaryCollegeRecord): void {
    const position = positionRow(curInstructorType, instructorLevel(curInstructorType));
    const skill = position && skillRow(position.skill_unlcok);
    const { _txt_position, _skill } = this.$ui;
    _txt_position.$i18nLabel.init(position?.name ?? '');
    _skill.active = Boolean(skill);
    _skill.$militaryCollegeTrainSkillItem.setData(skill, 1, [], { isMask: false, event: 'studySucc' });
  }
}
