import { component } from '@/engine';
import type { ActivityType } from '@/timed/ActivityHelper';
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
}
