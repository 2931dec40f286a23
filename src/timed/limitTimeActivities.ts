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

  /** Before it starts, or before the next `setData`: whose activities it shows, and under which title. */
  init(tag: ActivityTag, title: string): void {
    this.tag = tag;
    this.$ui._lblTitle.$i18nLabel.init(title);
  }
}
