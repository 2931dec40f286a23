import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { openSellerOf } from '@/pay/rechargeScreens';
import type { ActivityTag } from '@/timed/activityTypes';
import { DizaView } from '@/ui/screens/DizaView';
import './contiChargeReward';
import { type ChargeDay, contiChargeHelper, GIFTS } from './contiChargeHelper';

const CELL = 90;

/** The base of the days on which the player pays: their gifts, and what there is to do for them. */
export abstract class ChargeRow extends DizaView<ChargeDay, { activityId: number; tag: ActivityTag }> {
  /** How many gifts the player can pay for. */
  protected abstract readonly tiers: 1 | 2;

  onLoad(): void {
    for (let i = 1; i <= this.tiers + 1; i++) {
      // A single reward stands in the middle, also where there is only room for one.
      this.$ui[`_scrollview${i}`].$ScrollViewE.initScrollview([], 'contiChargeReward', (_, list) =>
        list.getScrollviewDatas().length === 1 ? Math.min(2 * CELL, list.node.width) : CELL,
      );
    }
  }

  protected show({ day, free_item, pay_item, pay_item_2 }: ChargeDay): void {
    const { activityId } = this.other!;
    this.$ui._day.$i18nLabel.init('2_halfMoonGift_1', [day]);
    const lists: readonly (readonly ItemAmount[])[] = [free_item, pay_item, pay_item_2 || []];
    for (const [i, items] of lists.slice(0, this.tiers + 1).entries()) {
      const info = { activityId, day, bFree: i === 0, ...(i === 2 && { type: 2 }) };
      this.$ui[`_scrollview${i + 1}`].$ScrollViewE.setScrollviewDatas(items, info);
    }
    this.showControls(activityId, day);
  }

  private showControls(activityId: number, day: number): void {
    const { _unlocked, _btnJump, _pro, _btnReceive, _btnReceive1, _btnEnd } = this.$ui;
    const today = contiChargeHelper.getToday(activityId);
    const [free, paid] = GIFTS;
    const paidGifts = GIFTS.slice(1, this.tiers + 1);
    const isPast = day < today;
    const isDue = [...(isPast ? [free] : []), ...paidGifts].some((gift) => gift.isDue(activityId, day));
    const isDone = (isPast ? [free, paid] : paidGifts).every((gift) => gift.isClaimed(activityId, day));
    const rest = isPast ? _btnEnd : _btnJump;
    const shown = day > today ? _unlocked : isDue ? _btnReceive : isDone ? _btnReceive1 : rest;
    for (const node of [_unlocked, _btnJump, _btnReceive, _btnReceive1, _btnEnd]) node.active = node === shown;
    _pro.active = shown === _btnJump;
    this.showProgress(activityId, day);
  }

  private showProgress(activityId: number, day: number): void {
    const { _pro, _num } = this.$ui;
    const paid = contiChargeHelper.getPayAmountByDay(activityId, day);
    const needed = this.data![this.tiers === 1 ? 'pay_needed' : 'pay_needed_2'] || 0;
    _num.$Label.string = `${paid / 100} / ${needed / 100}`;
    _pro.$ProgressBar.progress = needed ? Math.min(1, paid / needed) : 1;
  }

  _onBtnReceiveTouchEnd(): void {
    contiChargeHelper.receive(this.other!.activityId, (getItemList) => getItems.show({ getItemList }));
  }

  _onBtnJumpTouchEnd(): void {
    openSellerOf(this.other!.activityId);
  }
}
