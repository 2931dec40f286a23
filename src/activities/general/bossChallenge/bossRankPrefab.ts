/*
 * Shows the whole ranking by damage, with the player's own place, score and the rewards for that
 * place. It reads what bossChallengeData already holds and requests nothing, so the ranking has to
 * be fetched before this screen opens.
 */
import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { showOwnRank, showSelf } from '@/rankings/ownPlace';
import { RankRow } from '@/rankings/RankRow';
import { type RankEntry, wholeScore } from '@/rankings/rankList';
import '@/bag/itemIconPrefab';
import type { rankSingleReward } from '@/rankings/rankSingleReward';
import { FullView } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { bossChallengeData } from './bossChallengeData';

/** Who has done how much damage to an activity's boss, and what the player's place brings. */
@component('bossRankPrefab')
export class bossRankPrefab extends FullView<number> {
  protected show(activityId: number): void {
    const { _labMyRank, _labMyScore, _scrollview, _rewards } = this.$ui;
    const { rankList, myRank } = bossChallengeData.getBossChallengeRankData(activityId);
    showSelf(this.$ui);
    showOwnRank(_labMyRank, myRank.rank);
    // A player without a score is shown with 0.
    _labMyScore.$Label.string = `${myRank.integral ?? 0}`;
    _scrollview.$ScrollViewE.initScrollview(rankList, 'bossRankItemPrefab');
    // Chosen by the player's rank and not by an entry in rankList, so it doesn't matter whether
    // the list reaches as far down as the player.
    const rewards = bossChallengeData.getRankRewardItems(activityId, myRank.rank);
    const items = explained(rewards);
    _rewards.$ScrollViewE.initScrollview(items, 'itemIconPrefab');
  }

  _onBtnRewardsTouchEnd(): void {
    // data is the activity's id that the screen was opened with. The reward screen is given its
    // bounds as min_rank and max_rank, so above and below are renamed on the way.
    const bands = bossChallengeData
      .getRankRewards(this.data!)
      .map(({ above, below, reward }) => ({ min_rank: above, max_rank: below, reward }));
    openScreen<rankSingleReward>('mainScene/prefabs/rankSinglePrefab/rankSingleReward', 'Canvas', bands);
  }
}

/** A player in this ranking. */
@component('bossRankItemPrefab')
export class bossRankItemPrefab extends RankRow {
  protected showScore({ integral }: RankEntry): void {
    this.$ui._labScore.$Label.string = wholeScore(integral);
  }
}
