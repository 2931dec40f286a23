import { component } from '@/engine';
import type { ActivityType } from '@/timed/activityTypes';
import { ListPanel } from '@/timed/ListPanel';
import { newYearsHelper } from './newYearsHelper';
import './newYearsSetItemPrefab';

/** The packs of a festival in which players choose the items. */
@component('newYearsSetPrefab')
export class newYearsSetPrefab extends ListPanel<ActivityType.newyearsSet> {
  protected getList() {
    return newYearsHelper.getPacks(this.activityId);
  }
}

@component('labourDaySetPrefab')
export class labourDaySetPrefab extends newYearsSetPrefab {}
