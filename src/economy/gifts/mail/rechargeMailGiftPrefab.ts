import { component } from '@/engine';
import { type ActivityInfo, ActivityTag, type ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import { rechargeMailGiftHelper } from './rechargeMailGiftHelper';
import './rechargeMailGiftItem';

/** What players get by mail for what they pay. */
@component('rechargeMailGiftPrefab')
export class rechargeMailGiftPrefab extends ListPanel<ActivityType.rechargeMailGift> {
  protected getList() {
    return rechargeMailGiftHelper.getList(this.activityId);
  }

  protected show(activity: ActivityInfo<ActivityType.rechargeMailGift>): void {
    super.show(activity);
    this.$ui._timeCoutdown.active = activity.tag !== ActivityTag.welfare;
  }
}
