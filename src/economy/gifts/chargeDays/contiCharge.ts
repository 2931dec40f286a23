import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/activityTypes';
import { ChargePanel } from './ChargePanel';
import { contiChargeHelper } from './contiChargeHelper';
import './contiChargeItem';
import { contiChargeOtherLayer } from './contiChargeOtherLayer';

/** The days on which the player pays; those with two paid gifts have a layer of their own. */
@component('contiCharge')
export class contiCharge extends ChargePanel {
  protected show(activity: ActivityInfo<ActivityType.contiCharge>): void {
    const { _layer, _contiChargeOtherLayer, _scrollview, _payNum, _timeCoutdown } = this.$ui;
    const days = contiChargeHelper.getDays(this.activityId);
    const hasTwoTiers = days.some((day) => day.pay_item_2 && day.pay_item_2.length > 0 && day.pay_needed_2 !== '');
    _layer.active = !hasTwoTiers;
    _contiChargeOtherLayer.active = hasTwoTiers;
    _payNum.$Label.string = `${(days[0]?.pay_needed || 0) / 100}`;
    if (hasTwoTiers) {
      const layer = _contiChargeOtherLayer.getComponent(contiChargeOtherLayer)!;
      if (layer.activityId !== this.activityId) layer.setActivityId(this.activityId);
    } else {
      this.fill(_scrollview, 2, activity);
      this.showTimeLeft(_timeCoutdown);
    }
  }
}
