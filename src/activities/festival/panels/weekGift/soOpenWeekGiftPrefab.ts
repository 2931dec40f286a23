/*
 * Shows a card sold for money and its days, and tells the player when the purchase arrives. `show`
 * switches between the two states of the buy button and leaves the time label to `showTime`, the
 * one step that the dragon boat card replaces.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { component } from '@/engine';
import { offerOf, priceText } from '@/pay/GiftBuy';
import { netPayHelper } from '@/pay/netPayHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityInfo, ActivityType } from '@/timed/activityTypes';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { countdown } from '@/ui/widgets/countdown';
import './soOpenWeekGiftItemPrefab';
import { weekGiftHelper } from './weekGiftHelper';

type Card = ActivityInfo<ActivityType.weekGift>;

/** A card that brings something on each day of a festival. */
@component('soOpenWeekGiftPrefab')
export class soOpenWeekGiftPrefab extends ActivityPanel<ActivityType.weekGift> {
  start(): void {
    // `this` is passed along because `onDelivery` reads the product from the panel.
    Invoke.Event.on(EventKeyEnum.recharge_succ, this.onDelivery, this);
    super.start();
  }

  /**
   * The product's id comes in the activity's `bossType`; 0 while the activity is not known.
   */
  private get product(): number {
    return this.activity?.dataList.bossType ?? 0;
  }

  protected show(card: Card): void {
    const { _scrollview, _btn_buy, _btn_buy1, _buy_text } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(weekGiftHelper.getDays(this.activityId), this.activityId);
    _btn_buy1.active = weekGiftHelper.isBought(this.activityId);
    _btn_buy.active = !_btn_buy1.active;
    _buy_text.$i18nLabel.init(...priceText(offerOf(this.product).price));
    this.showTime(card);
  }

  protected showTime(_card: Card): void {
    this.showTimeLeft(this.$ui._timeCoutdown, { over: '8_upStarGift_15' });
  }

  private onDelivery(payId?: number): void {
    // Other purchases raise the same event, so the id is compared; without an id `Number` gives
    // NaN, which equals nothing.
    if (Number(payId) === this.product) TooltipText.i18nShow('4_WARORDER33');
  }

  _onBtn_buyTouchEnd(): void {
    netPayHelper.payIn(this.activityId, this.product);
  }
}

/** This one can only be bought on the festival's first day. */
@component('dragonBoatFestivalGiftPrefab')
export class dragonBoatFestivalGiftPrefab extends soOpenWeekGiftPrefab {
  protected showTime(card: Card): void {
    // The first day is one full `DAY` from the start: a start on the 1st at 00:00 ends on the 2nd
    // at 00:00. A bought card, or one past that moment, shows the festival's own time left.
    const end = Invoke.userData.getActivityTime(card.startTime ?? []) + DAY;
    if (weekGiftHelper.isBought(card.activityId) || end <= Invoke.userData.getServerTime()) super.showTime(card);
    else {
      const keys = ['7_activity196', '7_activity197', '7_activity198'] as const;
      // At the end of the day the redraw finds `end` passed and takes the branch above.
      countdown(this.$ui._timeCoutdown, end, { keys, ended: () => this.updateUI() });
    }
  }
}
