import { EventKeyEnum } from '@/core/EventKeyEnum';
import { component } from '@/engine';
import { ActivityHub } from './ActivityHub';
import { ActivityTag } from './activityTypes';
import './limitTimeActivitiesItem';

/** The limited activities, and in the same form those around a new unit. */
@component('limitTimeActivities')
export class limitTimeActivities extends ActivityHub {
  protected tag = ActivityTag.limitTimeActivity;
  protected readonly selectEvent = EventKeyEnum.limitTimeActivities_selectTab;

  /** Whose activities it shows, and under which title. A `setData` that follows says which of them is wanted. */
  init(tag: ActivityTag, title: string): void {
    this.tag = tag;
    this.$ui._lblTitle.$i18nLabel.init(title);
    // Jumps come with it once the screen has started.
    if (this.isStarted) this.scheduleOnce(this.updateTabList);
  }
}
