/*
 * Draws the reward steps of a pool as a scrolling strip with a progress bar beneath. The steps
 * come sorted from timesRewards, and the bar gets the same order, so that its fill lines up with
 * the cells.
 */
import { poolState } from '@/economy/draws/activity/activityPool';
import { component } from '@/engine';
import './buildTimesRewardsItem';
import { TimesRewardList } from './TimesRewardList';
import { showWay, type TimesRecord, timesRewards } from './timesRewards';

declare module '@/engine/core/node' {
  interface Node {
    readonly $buildTimesRewards: buildTimesRewards;
  }
}

/** A strip of rewards for numbers of draws, on the page of their pool. The kit has it as `TimesRewards`. */
@component('buildTimesRewards')
export class buildTimesRewards extends TimesRewardList {
  protected show(record: TimesRecord): void {
    const { _labTimes, _steps, _bar } = this.$ui;
    const entries = timesRewards(record);
    const { totalCount = 0 } = poolState(record.activityId);
    const { $ScrollViewE } = _steps;
    _labTimes.$i18nLabel.init('5_build3', [totalCount]);
    $ScrollViewE.initScrollview(entries, 'buildTimesRewardsItem');
    // Leaves two claimed steps in view: with the first unclaimed one at index 5 it scrolls to 3.
    // If all are claimed, -1 becomes -3 and the strip stays where it is.
    const first = entries.findIndex(({ isGet }) => !isGet) - 2;
    if (first > 0) $ScrollViewE.scrollToIndex(first);
    const steps = entries.map(({ times }) => times);
    showWay(_bar, _steps, steps, totalCount);
    _bar.active = entries.length > 0;
  }
}
