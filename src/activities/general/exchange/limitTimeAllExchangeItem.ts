/*
 * Draws a tab of the hub of exchanges, adding its own title colours to the common tab.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { component, hex } from '@/engine';
import type { ActivityTabEntry } from '@/timed/ActivityTab';
import { wonderfulActivitiesItem } from '@/timed/wonderfulActivitiesItem';

/** The tab of an exchange. */
@component('limitTimeAllExchangeItem')
export class limitTimeAllExchangeItem extends wonderfulActivitiesItem {
  /**
   * Has to be the same event that limitTimeAllExchange names, or hub and tabs would not meet.
   */
  protected readonly selectEvent = EventKeyEnum.EXCHANGEIREM;

  protected dress(entry: ActivityTabEntry, isSelected: boolean): void {
    super.dress(entry, isSelected);
    this.$ui._title.$Label.color = hex(isSelected ? '#FFFFFF' : '#474E4E');
  }
}
