/*
 * Fills the first three places and the player's own from the ranking that bossChallengeData holds.
 * The panel calls setData with the activity's id once the ranking has been answered, so nothing is
 * requested here.
 */
import { component } from '@/engine';
import { showOwnRank } from '@/rankings/ownPlace';
import { showTopThree } from '@/rankings/topThree';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { bossChallengeData } from './bossChallengeData';
import type { bossRankPrefab } from './bossRankPrefab';

/**
 * Lets the panel reach this view from its node with the right type. It is a declaration only and
 * creates nothing.
 */
declare module '@/engine/core/node' {
  interface Node {
    readonly $bossChallengeRankPrefab: bossChallengeRankPrefab;
  }
}

/** The three players who have done most damage, and the player's own place. */
@component('bossChallengeRankPrefab')
export class bossChallengeRankPrefab extends DizaView<number> {
  protected show(activityId: number): void {
    const { rankList, myRank } = bossChallengeData.getBossChallengeRankData(activityId);
    showTopThree(this.$ui, rankList);
    showOwnRank(this.$ui._labMyRank, myRank.rank);
    // The button comes with the data, since the screen it opens reads the same stored ranking.
    this.$ui._btnDetail.active = true;
  }

  _onBtnDetailTouchEnd(): void {
    openScreen<bossRankPrefab>(
      'mainScene/prefabs/ActivityPrefab/boosChallenge/bossRankPrefab',
      'TopFullScreen',
      this.data,
    );
  }
}
