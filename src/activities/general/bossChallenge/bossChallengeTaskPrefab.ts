import { component } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { scrollToWaiting } from '@/timed/scrollToWaiting';
import { bossChallengeData } from './bossChallengeData';
import { bossChallengeHelper } from './bossChallengeHelper';
import './bossChallengeTaskItemPrefab';

/** The rewards for damage to an activity's boss. */
@component('bossChallengeTaskPrefab')
export class bossChallengeTaskPrefab extends ActivityPopup<ActivityType.boosChallenge> {
  protected opened(): void {
    const { activityId } = this;
    const tasks = bossChallengeData.getTaskConfig(activityId);
    scrollToWaiting(
      this.$ui._scrollview,
      tasks.map(({ damage }) => bossChallengeHelper.getTaskClaim(activityId, damage)),
    );
  }

  protected show(): void {
    const tasks = bossChallengeData.getTaskConfig(this.activityId);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(tasks, this.activityId);
  }
}
