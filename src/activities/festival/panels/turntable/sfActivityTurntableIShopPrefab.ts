/*
 * Lists the goods of a wheel's shop next to the points held, which read 0 while the state has
 * none. The activity's id goes along with the goods, for the rows to use.
 */
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import '@/activities/general/sfActivityTurntableIShopItemPrefab';
import { activityTurntableHelper } from '@/activities/turntable/activityTurntableHelper';
import { component } from '@/engine';

/** What the points of a wheel buy. */
@component('sfActivityTurntableIShopPrefab')
export class sfActivityTurntableIShopPrefab extends ActivityPopup<ActivityType.turnTable> {
  protected show(): void {
    const goods = activityTurntableHelper.getShopConfig(this.activityId);
    this.$ui._currentSorce.$i18nLabel.init('7_activity71', [this.state.point ?? 0]);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(goods, this.activityId);
  }
}
