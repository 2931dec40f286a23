import type { ActivityType } from '@/activities/framework/ActivityHelper';
import { claimableFirst } from '@/activities/framework/claims';
import { ListPanel } from '@/activities/framework/ListPanel';
import { component } from '@/engine';
import './growthMotivationItemPrefab';
import { growthMotivationHelper } from './growthMotivationHelper';

/** The steps of combat that are rewarded. */
@component('growthMotivationPrefab')
export class growthMotivationPrefab extends ListPanel<ActivityType.growthMotivation> {
  protected getList() {
    return claimableFirst(growthMotivationHelper.getConfig(this.activityId));
  }
}
