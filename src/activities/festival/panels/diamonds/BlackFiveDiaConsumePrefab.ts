import { component } from '@/engine';
import type { ActivityType } from '@/timed/activityTypes';
import { ListPanel } from '@/timed/ListPanel';
import './BlackFiveDiaConsumeItemPrefab';
import { BlackFiveHelper } from './BlackFiveHelper';

/** What players get for the diamonds that they spend. */
@component('BlackFiveDiaConsumePrefab')
export class BlackFiveDiaConsumePrefab extends ListPanel<ActivityType.diaConsume> {
  protected opened(): void {
    this.showWaiting(this.getList());
  }

  protected getList() {
    return BlackFiveHelper.getConfig(this.activityId);
  }
}
