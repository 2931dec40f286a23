import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { JOBS } from './unitFilters';

/** Chooses the job of the units in the list. */
@component('varkonSelectJobPrefab')
export class varkonSelectJobPrefab extends Diza {
  start(): void {
    for (const job of JOBS.slice(1)) {
      this.$ui[`_toggleJob_${job}`].on(TOGGLED, () =>
        Invoke.Event.emit(EventKeyEnum.VARKONUPDATELISTSEL, 'setSelectJob', job),
      );
    }
  }
}
