/*
 * Fills the list of sign-in days and shows the time left. Each item gets the same `SignList`,
 * through which it can have the whole panel drawn again when the next day begins.
 */
import { component } from '@/engine';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityInfo, ActivityType } from '@/timed/activityTypes';
import './newYearsSignItemPrefab';
import type { SignList } from './newYearsSignItemPrefab';

/** The sign-in of a festival; the kit has its look as `FestivalSignPage`. */
@component('newYearsSignPrefab')
export class newYearsSignPrefab extends ActivityPanel<ActivityType.sevenActivity> {
  protected show({ activityId, dataList }: ActivityInfo<ActivityType.sevenActivity>): void {
    // An arrow function, as the items take `dayTurned` out of the object and call it without one.
    const list: SignList = { activityId, dayTurned: () => this.updateUI() };
    this.$ui._scrollView.$ScrollViewE.setScrollviewDatas(dataList.sevenDay, list);
    this.showTimeLeft(this.$ui._timeCoutdown);
  }
}

@component('christmasSignPrefab')
export class christmasSignPrefab extends newYearsSignPrefab {}

@component('NationalDaySignPrefab')
export class NationalDaySignPrefab extends newYearsSignPrefab {}

@component('soSignPrefab')
export class soSignPrefab extends newYearsSignPrefab {}
