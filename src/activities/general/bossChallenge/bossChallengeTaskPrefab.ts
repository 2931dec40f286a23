/*
 * Lists the damage tasks of an activity. On opening it scrolls to one that can be claimed, and
 * show hands the tasks to the rows, which work out their own state.
 */
import { component } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { bossChallengeData } from './bossChallengeData';
import { bossChallengeHelper } from './bossChallengeHelper';
import './bossChallengeTaskItemPrefab';

/** The rewards for damage to an activity's boss. */
@component('bossChallengeTaskPrefab')
export class bossChallengeTaskPrefab extends ActivityPopup<ActivityType.boosChallenge> {
  protected opened(): void {
    const { activityId } = this;
    const tasks = bossChallengeData.getTaskConfig(activityId);
    // Received tasks don't count as due: with 500 done and 300 claimed, the task for 500 is a
    // target and the one for 300 is not.
    const isDue = ({ damage }: (typeof tasks)[0]) => bossChallengeHelper.getTaskClaim(activityId, damage).isAchieve;
    scrollToDot(this.$ui._scrollview, tasks, isDue);
  }

  protected show(): void {
    const tasks = bossChallengeData.getTaskConfig(this.activityId);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(tasks, this.activityId);
  }
}
