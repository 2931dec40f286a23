/*
 * Lists the packs that openServerRechargeHelper has sorted and shows the free one beside them.
 * Each show draws the list through the base class and then the free pack from the same activity's
 * state.
 */
import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { claim } from '@/timed/claim';
import { ListPanel } from '@/timed/ListPanel';
import '@/bag/itemIconPrefab';
import './openServerRechargeItemPrefab';
import { openServerRechargeHelper } from './openServerRechargeHelper';

/** The packs of a new server's first days, and the free one. */
@component('openServerRechargePrefab')
export class openServerRechargePrefab extends ListPanel<ActivityType.openServerRecharge> {
  protected opened(activity: ActivityInfo<ActivityType.openServerRecharge>): void {
    this.markOpened(activity);
  }

  protected getList() {
    return openServerRechargeHelper.getPacks(this.activityId);
  }

  protected show(activity: ActivityInfo<ActivityType.openServerRecharge>): void {
    super.show(activity);
    this.showFree();
  }

  private showFree(): void {
    const { _free, _itemIconPrefab, _btnReceive, _btnLocked } = this.$ui;
    const free = openServerRechargeHelper.getFree(this.activityId);
    _free.active = free !== null;
    // There is no free pack if the activity's rows hold none of that type.
    if (!free) return;
    _itemIconPrefab.$itemIconPrefab.setData({ ...free.reward[0], isClickShowInfo: true });
    _btnReceive.active = free.isAchieve;
    // This node also stands for a pack already received, so its label tells the two cases apart:
    // after 3 of 5 purchases it reads 3/5.
    _btnLocked.active = !free.isAchieve;
    if (free.isReceived) _btnLocked.$i18nLabel.init('4_SPACE6');
    else _btnLocked.$i18nLabel.init(`${free.payCount}/${free.need}`);
  }

  _onBtnReceiveTouchEnd(): void {
    // Names no pack, as the request is for the free one.
    claim(this.activityId, {});
  }
}
