import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import './limitTimeDayRechargeItemPrefab';
import { limitTimeDayRechargeData } from './limitTimeDayRechargeData';

/** The days on which the player pays. */
@component('limitTimeDayRechargePrefab')
export class limitTimeDayRechargePrefab extends ListPanel<ActivityType.accumulateRecharge> {
  protected opened(): void {
    this.showWaiting(this.getList(), Object.keys(this.state.taskMap ?? {}).length);
  }

  protected getList() {
    return limitTimeDayRechargeData.getConfig(this.activityId);
  }

  protected show(activity: ActivityInfo<ActivityType.accumulateRecharge>): void {
    super.show(activity);
    this.showName(activity);
  }
}
