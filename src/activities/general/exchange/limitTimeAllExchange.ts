/*
 * Gathers the exchange activities that carry the limited tag into one hub with a tab for each.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { component } from '@/engine';
import { ActivityHelper, type ActivityInfo, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { ActivityHub } from '@/timed/ActivityHub';
import './limitTimeAllExchangeItem';

/** All exchanges of the limited activities on one screen. */
@component('limitTimeAllExchange')
export class limitTimeAllExchange extends ActivityHub {
  /**
   * The dot Red.AllActivityExchangeGift goes through the same tag; with another one here, dot and
   * list would disagree.
   */
  protected tag = ActivityTag.limitTimeActivity;
  protected readonly selectEvent = EventKeyEnum.EXCHANGEIREM;

  protected getList(): readonly ActivityInfo[] {
    return ActivityHelper.getActivitysInfoByType(ActivityType.exchangeActivity, this.tag);
  }
}
