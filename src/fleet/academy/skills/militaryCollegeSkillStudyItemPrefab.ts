import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { InstructorRow } from '../academyTables';
import { InstructorCell } from '../instructors/InstructorCell';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.MILITARY_COLLEGE_SKILL]: [what: 'updateSelInstructor', index: number] | [what: 'updateSkillInfo'];
  }
}

/** The tab of an instructor's skills. */
@component('militaryCollegeSkillStudyItemPrefab')
export class militaryCollegeSkillStudyItemPrefab extends InstructorCell {
  protected readonly frame = 'skillStudy';

  protected show(row: InstructorRow): void {
    super.show(row);
    this.$ui._frame.$Reminder.refreshReminder(Red.MILITARYCOLLEGESTUDYSKILLINST, row.id);
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_SKILL, 'updateSelInstructor', this.index);
  }
}
