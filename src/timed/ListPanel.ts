import type { Claim } from '@/bag/ClaimRow';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { ActivityPanel, type TimeLeft } from './ActivityPanel';
import type { ActivityInfo, ActivityType } from './activityTypes';

/** So many rows that are done stay in sight. */
const DONE_IN_SIGHT = 3;

/**
 * The base of panels that are a list below the time that is left; the rows are told the activity's id.
 *
 *     @component('growthMotivationPrefab')
 *     export class growthMotivationPrefab extends ListPanel<ActivityType.growthMotivation> {
 *       protected getList() { return growthMotivationHelper.getConfig(this.activityId); }
 *     }
 *
 * The kit has its look as `ListPage`.
 */
export abstract class ListPanel<T extends ActivityType> extends ActivityPanel<T> {
  protected readonly countdown: TimeLeft = {};

  protected abstract getList(activity: ActivityInfo<T>): readonly unknown[];

  protected show(activity: ActivityInfo<T>): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.getList(activity), this.activityId);
    this.showTimeLeft(this.$ui._timeCoutdown, this.countdown);
  }

  /** Begins the list with what can be claimed, or near the end of what was; for `opened`. */
  protected showWaiting(rows: readonly Claim[], done = rows.filter(({ isReceived }) => isReceived).length): void {
    if (!scrollToDot(this.$ui._scrollview, rows, ({ isAchieve }) => isAchieve)) this.skipDone(done);
  }

  /** Begins it near the end of what is done. */
  protected skipDone(count: number): void {
    if (count > DONE_IN_SIGHT) this.$ui._scrollview.$ScrollViewE.scrollToIndex(count - DONE_IN_SIGHT);
  }
}
