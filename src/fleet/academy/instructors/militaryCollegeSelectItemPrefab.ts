import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { InstructorCell } from './InstructorCell';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.MILITARY_COLLEGE_PLAYSEL]: [index: number];
  }
}

/** An instructor who can be hired. */
@component('militaryCollegeSelectItemPrefab')
export class militaryCollegeSelectItemPrefab extends InstructorCell {
  protected readonly frame = 'select';

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_PLAYSEL, this.index);
  }
}
