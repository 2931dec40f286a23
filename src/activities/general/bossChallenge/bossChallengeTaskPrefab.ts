import { component } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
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
