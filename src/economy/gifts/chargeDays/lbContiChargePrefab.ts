import { component } from '@/engine';
import { TwoTierPanel } from './ChargePanel';
import './lbContiChargeItemPrefab';

/** The days with two paid gifts, as a panel. */
@component('lbContiChargePrefab')
export class lbContiChargePrefab extends TwoTierPanel {
  protected get nodes() {
    const { _scrollview, _payNum2, _payNum3, _timeCoutdown } = this.$ui;
    return { list: _scrollview, need: _payNum2, need2: _payNum3, time: _timeCoutdown };
  }
}
