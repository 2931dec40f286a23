import { component } from '@/engine';
import { FacilityRiseView } from './FacilityRiseView';
import type { TaskRise } from './facilityRises';
import { sumTasks } from './facilitySpeeds';

/** A task of a facility is done, and makes it faster. */
@component('workshopHeroAddTask')
export class workshopHeroAddTask extends FacilityRiseView<TaskRise> {
  protected show(rise: TaskRise): void {
    this.showRise(
      rise.addSpeedItemId,
      [rise.lastTaskLevelOld, rise.lastTaskLevelNew],
      [sumTasks(rise.taskAddSpeedListOld), sumTasks(rise.taskAddSpeedListNew)],
    );
  }
}
