/*
 * Lists the reward steps of a pool with the claimed ones at the end and a countdown for its
 * activity. A tap on the mask or the close button destroys the node.
 */
import { sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import './buildTimesRewardsItemPrefab';
import { TimesRewardList } from './TimesRewardList';
import { type TimesRecord, timesRewards } from './timesRewards';

/** All rewards for numbers of draws, those that were claimed last, and how long the activity still runs. */
@component('buildTimesRewardsPrefab')
export class buildTimesRewardsPrefab extends TimesRewardList {
  protected show(record: TimesRecord): void {
    // The sort is stable, so within unclaimed and claimed steps the order from fewest to most
    // draws remains.
    const entries = sortBy(timesRewards(record), [({ isGet }) => Number(isGet)]);
    this.$ui._list.$ScrollViewE.setScrollviewDatas(entries);
    // An activity that is no longer known yields no end time, and no countdown is started.
    const { endTime } = ActivityHelper.getActivityInfoById(record.activityId) ?? {};
    if (endTime) countdown(this.$ui._labTime, Invoke.userData.getActivityTime(endTime), { keys: DAYS_LEFT });
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
