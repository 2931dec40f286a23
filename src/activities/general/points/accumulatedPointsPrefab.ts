/*
 * Shows the player's points in a reinforcement activity and the steps that they reach, both read
 * through accumulatedPointsData. The text beside them depends on whether the activity is over:
 * show sets it at each drawing, and the countdown sets it when it ends.
 */
import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import { accumulatedPointsData } from './accumulatedPointsData';
import './accumulatedPointsItemPrefab';
import { CLOSES_BEFORE } from '@/activities/general/reinforcement/reinforcementHelper';

/** The player's points, and the rewards for them. */
@component('accumulatedPointsPrefab')
export class accumulatedPointsPrefab extends ListPanel<ActivityType.reinforcement> {
  protected readonly countdown = {
    before: CLOSES_BEFORE,
    over: '7_activity222',
    // Changes the text while the panel stays open; otherwise the old one would remain until the
    // next show.
    ended: () => this.showText(true),
  };

  protected opened(): void {
    this.fetchState();
  }

  protected getList() {
    return accumulatedPointsData.getConfig(this.activityId);
  }

  protected show(activity: ActivityInfo<ActivityType.reinforcement>): void {
    super.show(activity);
    this.$ui._labPoint.$Label.string = `${accumulatedPointsData.getPoint(this.activityId)}`;
    // Uses the same CLOSES_BEFORE as the countdown, so that text and countdown agree on when the
    // activity is over.
    this.showText(this.isOver(CLOSES_BEFORE));
  }

  private showText(isOver: boolean): void {
    this.$ui._labText.$i18nLabel.init(isOver ? '7_activity223' : 'accumulatedPoints_text');
  }
}
