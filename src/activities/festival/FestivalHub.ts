import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ActivityHub } from '@/timed/ActivityHub';
import type { ActivityTabEntry, SelectEvent } from '@/timed/ActivityTab';
import type { PanelTable } from '@/timed/PanelTable';

/** The base of the festivals' screens. What they show stands in their `FestivalTable`. */
export abstract class FestivalHub extends ActivityHub {
  protected abstract readonly table: PanelTable;
  protected readonly selectEvent: SelectEvent = EventKeyEnum.springOutingActivities_selectTab;

  start(): void {
    Invoke.Event.on(EventKeyEnum.UPSTARGIFTITEMOPTIONAL, this.onEventSwitchMain, this);
    super.start();
  }

  private onEventSwitchMain(command: string, activityId: number): void {
    if (command === 'updateSelectTab') this.updateSelectTab(activityId);
  }

  /** Marks another tab as the chosen one and leaves the panel as it is. */
  updateSelectTab(activityId: number): void {
    const { $ScrollViewE: list } = this.$ui._scrollview;
    const tabs = list.getScrollviewDatas() as ActivityTabEntry[];
    const index = tabs.findIndex((tab) => tab.activityId === activityId);
    if (index < 0) return;
    for (const tab of tabs) tab.curActivityId = activityId;
    list.refresh();
    list.scrollToIndex(index);
  }
}
