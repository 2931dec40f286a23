/*
 * Shows the rift challenge in four views: the panel with stars and tiers, the cell of one tier,
 * the ranking, and the rewards for places. Stars and claims come from the helper, and
 * `REFRESH_PVEST` redraws the panel when it is emitted. The player's place is requested once on
 * opening and not with each redraw, so it can be older than the stars beside it.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showOwnRank } from '@/rankings/ownPlace';
import { RankType } from '@/rankings/rankTypes';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import '@/rankings/pveFortRank';
import { bandsOf } from '@/rankings/rankBands';
import { getLocalRankList } from '@/rankings/rankList';
import '@/rankings/rankSingleReward';
import { getItems } from '@/bag/getItems';
import '@/bag/itemIconPrefab';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { type StarTier, spaceChallengeHelper } from './spaceChallengeHelper';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/spaceChallenge/';

/** The rift challenge: the player's stars and place, and what the stars bring. */
@component('spaceChallengePrefab')
export class spaceChallengePrefab extends ActivityPanel<ActivityType.spaceChallenge> {
  /**
   * The listener names the panel as its target, so `updateUI` has the right `this`.
   */
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.REFRESH_PVEST, this.updateUI, this);
  }

  protected opened(): void {
    askUntilKnown(this, (answered) =>
      getLocalRankList(
        { type: RankType.spaceChallenge, count: 1 },
        ({ rank }) => answered() && showOwnRank(this.$ui._rank, rank),
      ),
    );
  }

  protected show({ endTime }: { endTime?: readonly number[] }): void {
    const { _scrollview, _stars, _time, _timeCoutdown } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(spaceChallengeHelper.getCrackDashBasic());
    _stars.$Label.string = `${spaceChallengeHelper.getchapterStar()}`;
    // An activity without an end has no countdown, so its whole time area is hidden.
    _time.active = Boolean(endTime);
    if (endTime) this.showTimeLeft(_timeCoutdown);
  }

  _onBtnRankTouchEnd(): void {
    openScreen(`${FOLDER}spaceChallengeRank`, 'TopFullScreen');
  }

  _onBtnRewardTouchEnd(): void {
    openScreen(`${FOLDER}spaceChallengeReward`, 'Canvas');
  }
}

/** What a number of stars brings. */
@component('spaceChallengeItem')
export class spaceChallengeItem extends DizaView<StarTier> {
  protected show(tier: StarTier): void {
    const { _itemIconPrefab, _labStar, _claimed, _claim, _red } = this.$ui;
    // Only the first item of a tier is shown. If the tier has none, the icon is left as it was.
    const [reward] = tier.reward;
    if (reward) _itemIconPrefab.$itemIconPrefab.setData({ ...reward, isClickShowInfo: true });
    // A tier's id is also the number of stars it takes: id 30 reads x30 and is compared with the
    // player's stars below.
    _labStar.$Label.string = `x${tier.id}`;
    // Both conditions are needed: with 20 stars, tier 30 is not marked as claimed even if
    // `isClaimed` says so.
    _claimed.active = spaceChallengeHelper.isClaimed(tier) && tier.id <= spaceChallengeHelper.getchapterStar();
    // The button and its red dot share one value, so they appear and vanish together.
    _claim.active = _red.active = spaceChallengeHelper.isClaimable(tier);
  }

  /**
   * Claims by tier id and shows the items received when the callback comes.
   */
  _onClaimTouchEnd(): void {
    spaceChallengeHelper.getRiftActivityReward(this.data!.id, (getItemList) => {
      getItems.show({ getItemList });
      // The cell may be gone by the time of the reply. The items are shown regardless, but
      // redrawing a destroyed node has to be avoided.
      if (this.node.isValid) this.updateUI();
    });
  }
}

/** Who has the most stars. */
@component('spaceChallengeRank')
export class spaceChallengeRank extends FullScreen {
  /**
   * The embedded list needs just the type of ranking.
   */
  start(): void {
    this.$ui._pveFortRank.$pveFortRank.setData(RankType.spaceChallenge);
  }

  _onBtnRewardTouchEnd(): void {
    openScreen(`${FOLDER}spaceChallengeReward`, 'Canvas');
  }
}

/** What the places bring once the challenge is over. */
@component('spaceChallengeReward')
export class spaceChallengeReward extends Popup {
  start(): void {
    // The bands of places come from the `crackDashRank` table, with `local_items` as the column of
    // their rewards, so this popup needs no request.
    const bands = bandsOf('crackDashRank', 'local_items');
    this.$ui._bands.$ScrollViewE.initScrollview(bands, 'rankSingleRewardItem');
  }
}
