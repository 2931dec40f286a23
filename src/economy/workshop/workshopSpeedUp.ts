/*
 * Shows how many speed-ups are left, what the next one costs and what it would grant. Everything
 * on display comes from updateUI, which runs once at the start and again on each
 * workshopSpeedUp_update event. The button just calls speedUp, so the popup shows a new state when
 * that event arrives.
 */
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { Popup } from '@/ui/screens/Popup';
import { stationSetting } from './facilitySpeeds';
import { speedUp } from './production';
import { workshopHelper } from './workshopHelper';

/** Has the workshop produce some hours at once; stays open for the next time. */
@component('workshopSpeedUp')
export class workshopSpeedUp extends Popup {
  start(): void {
    Invoke.Event.on(EventKeyEnum.workshopSpeedUp_update, this.updateUI, this);
    // The list is set up empty with its item prefab first, because updateUI only replaces the
    // data.
    this.$ui._scrollview.$ScrollViewE.initScrollview([], 'itemIconPrefab');
    this.updateUI();
  }

  protected updateUI(): void {
    const { _labSpeedUpCount, _imgUseBg, _imgUse, _labUseCount, _btn_speed_up, _scrollview } = this.$ui;
    const { num, quickenLimit } = workshopHelper.getWorkShopInfo();
    // The number left comes first: with num 1 and quickenLimit 3 the label reads (2/3).
    _labSpeedUpCount.$Label.string = `(${quickenLimit - num}/${quickenLimit})`;
    const cost = workshopHelper.getSpeedUpCost();
    // The price comes while the rewards of the last one cover it.
    _btn_speed_up.awaitsRest = _imgUseBg.active = cost !== null;
    if (cost) showOwnedCost(_imgUse, _labUseCount, cost);
    const grant = workshopHelper.getResourcesListByCumulativeTime(stationSetting('res_speed_time') * 1000);
    _scrollview.$ScrollViewE.setScrollviewDatas(explained(grant));
  }

  _onBtn_speed_upTouchEnd(): void {
    speedUp(false);
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }
}
