/*
 * Shows the top three of the recruitment ranking, the player's own rank and the phase of the
 * activity. setData picks the activity and asks for the ranking, at the start and again when
 * whenOutdated calls for it. The chosen activity is shared with a timer that renews the phase each
 * second and with the detail button, which fetches the longer list and opens it on its own screen.
 */
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { playerName } from '@/player/playerName';
import { showOwnRank } from '@/rankings/ownPlace';
import { getLocalRankList, type RankListResult, type RankRewardBand } from '@/rankings/rankList';
import type { rankSinglePrefab } from '@/rankings/rankSinglePrefab';
import { RankType } from '@/rankings/rankTypes';
import { ActivityHelper, type ActivityInfo } from '@/timed/ActivityHelper';
import { activityRows } from '@/timed/activityRows';
import { showPhase } from '@/timed/phase';
import { askToOpen } from '@/ui/askToOpen';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';

declare module '@/core/tables' {
  interface Tables {
    event_rank_build: RankRewardBand & { id: number };
  }
}

const RANKING = 'mainScene/prefabs/rankSinglePrefab/rankSinglePrefab';

/** Who has drawn most while there is a ranking, and the player's own place. */
@component('buildRankPrefab')
export class buildRankPrefab extends Diza {
  /**
   * Stays undefined while no such activity runs; the timer and the detail button then do nothing.
   */
  private activity?: ActivityInfo;

  onEnable(): void {
    this.schedule(this.showTime, 1);
  }

  /**
   * Ends what onEnable began, so a hidden panel has no running timer.
   */
  onDisable(): void {
    this.unschedule(this.showTime);
  }

  start(): void {
    whenOutdated(this, this.setData);
    this.setData();
  }

  setData(_data?: unknown): void {
    // A call that comes too early is dropped without loss, since start calls setData itself.
    if (!this.isStarted) return;
    this.activity = ActivityHelper.getHighBuildActivitys()[0];
    if (!this.activity) return;
    this.showTime();
    // The ranking is shown only if answered() agrees when the answer arrives.
    askUntilKnown(this, (answered) =>
      this.requestRank123(RankType.recruitment, (ranking) => answered() && this.showTop(ranking)),
    );
  }

  requestRank123(type: number, callback: (ranking: RankListResult) => void): void {
    getLocalRankList({ type, count: 3 }, callback);
  }

  private showTop({ rankList, rank }: RankListResult): void {
    // Places are filled by position, not by rank number: ranks 1, 1 and 3 take the three places in
    // turn. The sort works on a copy and leaves the result as it came.
    const best = rankList.toSorted((a, b) => a.rank - b.rank);
    for (const place of [1, 2, 3]) {
      const entry = best[place - 1];
      this.$ui[`_name${place}`].active = Boolean(entry);
      // Takes the place of the name where the ranking has fewer than three entries.
      this.$ui[`_level${place}`].active = !entry;
      if (entry) this.$ui[`_name${place}`].$Label.string = playerName(entry.nickname);
    }
    showOwnRank(this.$ui._myRank, rank);
  }

  private showTime(): void {
    if (this.activity) showPhase(this.$ui._labTime, this.activity);
  }

  _onBtnDetailTouchEnd(): void {
    // The local copy keeps the callback on the activity that was tapped, even if setData replaces
    // the field meanwhile.
    const { activity } = this;
    if (!activity) return;
    askToOpen((isWanted) =>
      ActivityHelper.getActivityRank(activity.type, activity.activityId, ({ result }) => {
        // Nothing opens if the screen is no longer wanted or the answer has no list.
        if (!isWanted() || !result.rankList) return;
        // A player without a rank is passed on with rank and scores of 0.
        const own = result.myRank ?? { rank: 0, integral: 0, integral2: 0, showRewards: true };
        const texts = { scoreName: '5_rankSingle2', helpText: 'build_rank_tips' };
        openScreen<rankSinglePrefab>(
          RANKING,
          'TopFullScreen',
          result.rankList,
          activityRows(activity.activityId, 'event_rank_build'),
          own,
          texts,
        );
      }),
    );
  }
}
