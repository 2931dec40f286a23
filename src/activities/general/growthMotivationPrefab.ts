import { component } from '@/engine';
import type { ActivityType } from '../framework/ActivityHelper';
import { claimableFirst } from '../framework/claims';
import { ListPanel } from '../framework/ListPanel';
import './growthMotivationItemPrefab';
import { growthMotivationHelper } from './growthMotivationHelper';

/** The steps of combat that are rewarded. */
@component('growthMotivationPrefab')
export class growthMotivationPrefab extends ListPanel<ActivityType.growthMotivation> {
  protected readonly row = 'growthMotivationItemPrefab';

  protected getList() {
    return claimableFirst(growthMotivationHelper.getConfig(this.activityId));
  }
}
