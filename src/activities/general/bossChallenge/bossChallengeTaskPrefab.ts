import { ActivityPopup } from '@/activities/framework/ActivityPopup';
import type { ActivityType } from '@/activities/framework/activityTypes';
import { component } from '@/engine';
import { bossChallengeData } from './bossChallengeData';
import './bossChallengeTaskItemPrefab';

/** The rewards for damage to an activity's boss. */
@component('bossChallengeTaskPrefab')
export class bossChallengeTaskPrefab extends ActivityPopup<ActivityType.boosChallenge> {
  protected show(): void {
    const tasks = bossChallengeData.getTaskConfig(this.activityId);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(tasks, this.activityId);
  }
}
