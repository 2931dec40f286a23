import { component } from '@/engine';
import type { ActivityType } from '@/timed/ActivityHelper';
import { claimableFirst } from '@/timed/claims';
import { ListPanel } from '@/timed/ListPanel';
import './growthMotivationItemPrefab';
import { growthMotivationHelper } from './growthMotivationHelper';

/** The steps of combat that are rewarded. */
@component('growthMotivationPrefab')
export class growthMotivationPrefab extends ListPanel<ActivityType.growthMotivation> {
  protected getList() {
    return claimableFirst(growthMotivationHelper.getConfig(this.activityId));
  }
}
