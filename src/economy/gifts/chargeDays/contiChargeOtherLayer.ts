import { component } from '@/engine';
import { TwoTierPanel } from './ChargePanel';
import './lbContiChargeItemPrefab';

/** The days with two paid gifts, as a part of `contiCharge`. */
@component('contiChargeOtherLayer')
export class contiChargeOtherLayer extends TwoTierPanel {
  protected get nodes() {
    const { _scrollviewOther, _otherPayNum2, _otherPayNum3, _timeCoutdown } = this.$ui;
    return { list: _scrollviewOther, need: _otherPayNum2, need2: _otherPayNum3, time: _timeCoutdown };
  }
}
