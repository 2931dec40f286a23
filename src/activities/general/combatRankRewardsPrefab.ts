/*
 * Shows the reward bands of a ranking, the band the player is in, and the phase the ranking is in.
 * The bands come from rankKindOf by the activity's type, while the player's place is handed in
 * through setData. The lists are filled when the popup draws; the phase line is also refreshed by
 * a timer, so it changes while the popup stays open.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showOwnRank, showSelf } from '@/modes/rank/ownPlace';
import { rankSingleRewardItem } from '@/modes/rank/rankSingleReward';
import '@/player/bag/itemIconPrefab';
import { ActivityPopup } from '../framework/ActivityPopup';
import type { OwnRanking } from './combatRankPrefab';
import { rankKindOf } from './rankKinds';

/** The last part of the ranking, in which it is decided. */
const LAST_HOUR = 3_600_000;
const FORMAT = 'YYYY/MM/DD HH:mm';

/** What the places of an activity's ranking bring, and the player's own. */
@component('combatRankRewardsPrefab')
export class combatRankRewardsPrefab extends ActivityPopup {
  private myRank: OwnRanking = {};

  setData(activityId: number, myRank: OwnRanking = {}): void {
    // Stored before the base class gets the id, so that a draw it sets off already finds the
    // player's place.
    this.myRank = myRank;
    super.setData(activityId);
  }

  start(): void {
    super.start();
    this.schedule(this.showPhase, 1);
  }

  protected show(): void {
    const { rank = 0 } = this.myRank;
    const bands = rankKindOf(this.activity!.type).getBands(this.activityId);
    // Both ends of a band count as inside. A missing rank becomes 0, which lies in no band that
    // starts at 1, and the reward list then stays empty.
    const own = bands.findLast(({ min_rank, max_rank }) => min_rank <= rank && rank <= max_rank);
    showSelf(this.$ui);
    showOwnRank(this.$ui._labMyRank, rank);
    const items = (own?.reward ?? []).map((item) => ({ ...item, isClickShowInfo: true }));
    this.$ui._rewards.$ScrollViewE.initScrollview(items, 'itemIconPrefab');
    this.$ui._scrollview.$ScrollViewE.initScrollview(bands, 'combatRankRewardsItemPrefab');
    this.showPhase();
  }

  private showPhase(): void {
    const { userData } = Invoke;
    const { startTime = [], endTime = [] } = this.activity ?? {};
    const end = userData.getActivityTime(endTime);
    // With an end at 22:00 the turn is at 21:00: until then the label runs from the start to
    // 21:00, and from 21:00 sharp it reads 21:00 ~ 22:00.
    const turn = end - LAST_HOUR;
    const isLast = userData.getServerTime() >= turn;
    const span = isLast ? [turn, end] : [userData.getActivityTime(startTime), turn];
    const text = span.map((time) => userData.getServerMomentBy(time).format(FORMAT)).join(' ~ ');
    this.$ui._labPhase.$i18nLabel.init(isLast ? '11_activity19' : '11_activity18', [text]);
    // The text can't change any more after the end, so the timer stops itself.
    if (userData.getServerTime() > end) this.unschedule(this.showPhase);
  }
}

/** Some places of it, and what they bring. */
@component('combatRankRewardsItemPrefab')
export class combatRankRewardsItemPrefab extends rankSingleRewardItem {}
