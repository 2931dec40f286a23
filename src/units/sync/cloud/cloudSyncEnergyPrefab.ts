/*
 * Lists the energy that is waiting to be collected, with its total, and sends one claim that names
 * no units. The store is read once, in `start`. A tap closes the popup at once; the reply later
 * shows the rewards and emits the event on which the home screen redraws.
 */
import { showGains } from '@/bag/amountStrip';
import { getItems } from '@/bag/getItems';
import { joinEqual } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './cloudSyncEnergyItem';
import { cloudSyncHelper } from './cloudSyncHelper';

/** The energy that units have earned with their stars. */
@component('cloudSyncEnergyPrefab')
export class cloudSyncEnergyPrefab extends Popup {
  start(): void {
    const earned = Invoke.cloudSyncData.getSyncNewEnergy();
    const { _list, _total, _labEmpty, _btnOk } = this.$ui;
    _list.$ScrollViewE.initScrollview(earned, 'cloudSyncEnergyItem');
    showGains(_total, joinEqual(earned.map(({ reward }) => reward)));
    _labEmpty.active = earned.length === 0;
    _btnOk.active = earned.length > 0;
  }

  _onBtnOkTouchEnd(): void {
    // The callback uses nothing of this popup, so the reply may arrive after the node is destroyed
    // below.
    cloudSyncHelper.receiveStarReward({}, ({ result }) => {
      getItems.show({ getItemList: result?.rewardArr });
      Invoke.Event.emit(EventKeyEnum.CLOUDSYNCEVENT);
    });
    this.node.destroy();
  }
}
