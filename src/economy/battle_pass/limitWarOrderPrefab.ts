/*
 * Shows a pass that gives rewards by day, and lets the player buy its tiers and collect what is
 * due. Tiers and days are computed afresh by limitWarOrderHelper on each redraw, so the panels
 * keep no copy of that state. The two panels differ only in how many leading tiers they skip when
 * offering tiers for sale. Purchases and claims end in updateUI, called directly or through an
 * event.
 */
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityType } from '@/timed/activityTypes';
import { claim } from '@/timed/claim';
import '@/player/Reminder';
import { netPayHelper } from '@/pay/netPayHelper';
import { priceOf } from '@/pay/priceOf';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { confirmCost } from './confirmCost';
import { type DayTier, limitWarOrderHelper, type PassDay } from './limitWarOrderHelper';
import { PassColumn } from './PassColumn';
import { SlotState } from './passModel';

/** The base of both day passes: what each tier costs, and what the days give. */
abstract class DayPass extends ActivityPanel<ActivityType.limitWarOrder> {
  /** The first tier that has a price above it; those before are free. */
  protected abstract readonly firstSold: number;

  onLoad(): void {
    // A money purchase passes no callback to payIn, so this event is what redraws the panel after
    // it. The second event comes from the day items below when one of them has claimed.
    Invoke.Event.on(EventKeyEnum.recharge_succ, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.LIMITWARORDER, this.updateUI, this);
  }

  /** Begins just before the first day that waits, or else before the last one that was claimed. */
  protected opened(): void {
    const days = limitWarOrderHelper.getDays(this.activityId);
    // Makes a test that is true for a day if at least one of its tiers is in the wanted state.
    const has = (wanted: SlotState) => (day: PassDay) => day.rewards.some(({ state }) => state === wanted);
    const waiting = days.findIndex(has(SlotState.claimable));
    const first = waiting < 0 ? days.findLastIndex(has(SlotState.claimed)) : waiting;
    // If index 4 is the first that waits, the list goes to 3, leaving one earlier day in sight.
    // For 0, 1 or nothing found (-1) it stays at the start.
    if (first > 1) this.$ui._scrollview.$ScrollViewE.scrollToIndex(first - 1);
  }

  protected show(): void {
    const { _scrollview, _btnGet, _timeCoutdown, _des } = this.$ui;
    for (const [place, tier] of this.sold.entries()) this.showTier(tier, place === 0 ? '' : '1');
    _scrollview.$ScrollViewE.setScrollviewDatas(limitWarOrderHelper.getDays(this.activityId), this.activityId);
    _btnGet.$Reminder.refreshReminder(Red.limitWarOrder, this.activityId);
    // Shared by both cases: the countdown runs it when time runs out, and the check below covers a
    // panel drawn after the end.
    const ended = (): void => _des.$i18nLabel.init('7_activity223');
    this.showTimeLeft(_timeCoutdown, { over: '7_activity222', ended });
    if (this.isOver()) ended();
  }

  /**
   * Places here start after the skipped tiers: with three tiers and firstSold 1, place 0 is the
   * second tier.
   */
  private get sold(): DayTier[] {
    return limitWarOrderHelper.getTiers(this.activityId).slice(this.firstSold);
  }

  /** Its price, or that the player has it. */
  private showTier({ isOwned, cost, pay }: DayTier, n: '' | '1'): void {
    // The second sold tier has the same nodes with a 1 at the end, so '_btnBuy' becomes
    // '_btnBuy1'.
    const nodeOf = (name: string) => this.$ui[`${name}${n}`];
    nodeOf('_unLockMask').active = nodeOf('_btnBuy').active = !isOwned;
    nodeOf('_haveBuy').active = isOwned;
    nodeOf('_cost').active = cost !== undefined;
    // Without an item cost the label shows the product's price divided by 100, so 499 becomes
    // 4.99.
    if (cost) {
      showItemPicture(nodeOf('_cost').$Sprite, cost.id, true);
      nodeOf('_money').$i18nLabel.string = `x${cost.num}`;
    } else nodeOf('_money').$i18nLabel.init('8_dailyGift_4', [priceOf(pay) / 100]);
  }

  _onBtnBuyTouchEnd(): void {
    this.buy(0);
  }

  _onBtnBuy1TouchEnd(): void {
    this.buy(1);
  }

  /**
   * The place counts among the sold tiers, as in show, and buyType is one more: 1 or 2, whether or
   * not a free tier comes before.
   */
  private buy(place: number): void {
    const { cost, pay } = this.sold[place];
    if (!cost) netPayHelper.payIn(this.activityId, pay);
    else if (!itemInfoPrefab.checkCountShow([cost])) {
      confirmCost(cost, () =>
        claim(this.activityId, { mode: 1, mode1Args: { buyType: place + 1 } }, () => this.updateUI()),
      );
    }
  }

  /** Collects everything that is due. */
  _onBtnGetTouchEnd(): void {
    // A free tier counts as owned, so this message is for players of a pass without one who have
    // bought nothing.
    const ownsSome = limitWarOrderHelper.getTiers(this.activityId).some(({ isOwned }) => isOwned);
    if (!ownsSome) TooltipText.i18nShow('11_activity23');
    else if (!limitWarOrderHelper.hasClaimable(this.activityId)) TooltipText.i18nShow('1_common_3');
    else claim(this.activityId, { mode: 2 }, () => this.updateUI());
  }
}

/** The day pass with two tiers. */
@component('limitWarOrderPrefab')
export class limitWarOrderPrefab extends DayPass {
  protected readonly firstSold = 0;
}

/** The day pass with three tiers, of which the first is free. */
@component('limitWarOrder1Prefab')
export class limitWarOrder1Prefab extends DayPass {
  protected readonly firstSold = 1;
}

/** A day of the pass. */
@component('limitWarOrderItemPrefab')
export class limitWarOrderItemPrefab extends PassColumn<PassDay, number> {
  protected show({ day, rewards, isAhead }: PassDay): void {
    this.$ui._labLevel.$i18nLabel.init('2_halfMoonGift_1', [day]);
    this.showRewards(rewards);
    // Exactly one of the two nodes is visible. Before any purchase, future days still show their
    // rewards.
    this.$ui._item.active = !isAhead;
    this.$ui._noItem.active = isAhead;
  }

  protected claim(): void {
    // The item can't redraw the panel itself, so it emits the event that DayPass listens to.
    claim(this.other!, {}, () => Invoke.Event.emit(EventKeyEnum.LIMITWARORDER));
  }
}

/** The same with three tiers. */
@component('limitWarOrderItem1Prefab')
export class limitWarOrderItem1Prefab extends limitWarOrderItemPrefab {}
