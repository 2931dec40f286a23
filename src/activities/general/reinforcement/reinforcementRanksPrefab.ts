/*
 * Shows the ranking, the player's own place in it and the rewards of that place, and draws the
 * score of each row. Every update compares the player's current points with those of the last
 * request, and starts a new request only when they differ. One answer fills the place, the score,
 * the list and the rewards together, so they belong to the same state of the ranking.
 */
import { accumulatedPointsData } from '@/activities/general/points/accumulatedPointsData';
import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { showOwnRank, showSelf } from '@/rankings/ownPlace';
import { RankRow } from '@/rankings/RankRow';
import { bandOf, type RankEntry, type RankRewardBand, wholeScore } from '@/rankings/rankList';
import '@/bag/itemIconPrefab';
import type { rankSingleReward } from '@/rankings/rankSingleReward';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { requestRank123 } from '@/timed/activityRequests';
import type { ActivityInfo } from '@/timed/activityTypes';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { openScreen } from '@/ui/screens/openScreen';
import { CLOSES_BEFORE } from './reinforcementHelper';

/** Who has collected most points, and what the player's place brings when the activity ends. */
@component('reinforcementRanksPrefab')
export class reinforcementRanksPrefab extends ActivityPanel<ActivityType.reinforcement> {
  /** The points that the ranking knows of. */
  private ranked?: number;

  protected show(activity: ActivityInfo<ActivityType.reinforcement>): void {
    showSelf(this.$ui);
    this.showTimeLeft(this.$ui._timeCoutdown, { before: CLOSES_BEFORE, over: '7_activity222' });
    this.$ui._btnRewards.active = this.bands.length > 0;
    const points = accumulatedPointsData.getPoint(this.activityId);
    // At first `ranked` is undefined, so a request goes out even at 0 points. Later, going from
    // 640 to 1440 asks again, while an update that leaves the points at 640 does not.
    if (points !== this.ranked) this.askRanking(activity, points);
  }

  /**
   * Empty both while there is no activity and when it has no rank rewards; the rewards button is
   * then hidden.
   */
  private get bands(): readonly RankRewardBand[] {
    return this.activity?.dataList.rankReward ?? [];
  }

  private askRanking({ type, activityId }: ActivityInfo, points: number): void {
    // Noted before the request and not with its answer, so that updates during the wait do not
    // start another request for the same points.
    this.ranked = points;
    askUntilKnown(this, (answered) =>
      requestRank123(type, activityId, undefined, ({ result: { rankList = [], rank = 0, integral = 0 } }) => {
        // When this gives false, the labels and lists stay as they were.
        if (!answered()) return;
        const { _labMyRank, _labMyScore, _scrollview, _rewards } = this.$ui;
        showOwnRank(_labMyRank, rank);
        _labMyScore.$Label.string = wholeScore(integral);
        _scrollview.$ScrollViewE.setScrollviewDatas(rankList);
        // A rank missing from the answer counts as 0. Where no band is found for the rank, the
        // list is set to empty, so rewards of an earlier place do not stay.
        _rewards.$ScrollViewE.setScrollviewDatas(explained(bandOf(this.bands, rank)?.reward ?? []));
      }),
    );
  }

  _onBtnRewardsTouchEnd(): void {
    openScreen<rankSingleReward>('mainScene/prefabs/rankSinglePrefab/rankSingleReward', 'Canvas', this.bands);
  }
}

/** A player in this ranking. */
@component('reinforcementRanksItemPrefab')
export class reinforcementRanksItemPrefab extends RankRow {
  protected showScore({ integral }: RankEntry): void {
    this.$ui._labScore.$Label.string = wholeScore(integral);
  }
}
