/*
 * Lists the reward bands of an activity's ranking and shows what the player's own place brings.
 * The caller supplies that place through setData, and a timer keeps the phase up to date while the
 * popup is open, until the activity is over.
 */
import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { showOwnRank, showSelf } from '@/rankings/ownPlace';
import { bandOf } from '@/rankings/rankList';
import { rankSingleRewardItem } from '@/rankings/rankSingleReward';
import '@/bag/itemIconPrefab';
import { ActivityPopup } from '@/timed/ActivityPopup';
import { showPhase } from '@/timed/phase';
import type { OwnRanking } from './combatRankPrefab';
import { rankKindOf } from './rankKinds';

/** What the places of an activity's ranking bring, and the player's own, once it is known. */
@component('combatRankRewardsPrefab')
export class combatRankRewardsPrefab extends ActivityPopup {
  private myRank: OwnRanking = {};

  setData(activityId: number, myRank: OwnRanking = {}): void {
    // Stored before the base class gets the id, so that a drawing it sets off already finds the
    // new place.
    this.myRank = myRank;
    super.setData(activityId);
  }

  start(): void {
    super.start();
    this.schedule(this.showPhase, 1);
  }

  protected show(): void {
    // An unknown rank goes to showOwnRank as null but to bandOf as 0, which finds no band, so the
    // list of own rewards stays empty.
    const { rank = null } = this.myRank;
    const bands = rankKindOf(this.activity!.type).getBands(this.activityId);
    const own = bandOf(bands, rank ?? 0);
    showSelf(this.$ui);
    showOwnRank(this.$ui._labMyRank, rank);
    const items = explained(own?.reward ?? []);
    this.$ui._rewards.$ScrollViewE.initScrollview(items, 'itemIconPrefab');
    this.$ui._scrollview.$ScrollViewE.initScrollview(bands, 'combatRankRewardsItemPrefab');
    this.showPhase();
  }

  private showPhase(): void {
    const { activity } = this;
    // The bare name is the imported function and not this method, so there is no recursion.
    if (activity) showPhase(this.$ui._labPhase, activity);
    // unschedule needs the same function that start scheduled, which is why the method itself is
    // passed and not a new arrow function.
    if (this.isOver()) this.unschedule(this.showPhase);
  }
}

/** Some places of it, and what they bring. */
@component('combatRankRewardsItemPrefab')
export class combatRankRewardsItemPrefab extends rankSingleRewardItem {}
