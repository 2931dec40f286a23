import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { getAutoQuality, LEAST_QUALITY } from './autoDispatch';
import './dispatchGetTaskItemPrefab';

/** Asks from which quality on missions start by themselves. */
@component('dispatchGetTaskPrefab')
export class dispatchGetTaskPrefab extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.DispatchTask_Refresh, this.updateUI, this);
    this.updateUI();
  }

  private updateUI(): void {
    const chosen = getAutoQuality();
    const rows = Invoke.Config.getRowInfos('dispatch_event_lev')
      .filter(({ event_quality }) => event_quality >= LEAST_QUALITY)
      .map((row) => ({ ...row, isSelected: row.event_quality === chosen }));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(rows);
  }

  _onBgTouchEnd(): void {
    this.node.active = false;
  }
}
