/*
 * Draws one good of an exchange and starts the exchange when it is touched. A free good is claimed
 * at once and announced by ACTIVITYSHOPBUY, on which limitTimeExchange updates; a good with a
 * price goes to the purchase dialog. How often it was taken is read afresh from the helper each
 * time, so the card keeps no count of its own.
 */
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import type { activityBuyPrefab, Purchase } from '@/activities/general/activityBuyPrefab';
import { showGoodPrice } from '@/bag/goodPrice';
import { ActivityType } from '@/timed/ActivityHelper';
import { claim } from '@/timed/claim';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { type ExchangeGood, limitTimeExchangeHelper, priceOf } from './limitTimeExchangeHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.ACTIVITYSHOPBUY]: [what: 'updateItemInfo', bought: { orderId?: number; num: number }];
  }
}

/** A good and its price. The list adds the activity's id. */
@component('limitTimeExchangeItem')
export class limitTimeExchangeItem extends DizaView<ExchangeGood, number> {
  private get taken(): number {
    // Needs both the good and the activity's id, so it can't be used before the list has set them.
    return limitTimeExchangeHelper.getTaken(this.other!, this.data!);
  }

  protected show(good: ExchangeGood): void {
    const { _item_name, _itemIconPrefab, _item_limit, _imgNullBg, _img_itemNo, _red } = this.$ui;
    // Never below zero, even if more were taken than allowed: a limit of 3 with 4 taken shows 0.
    const left = Math.max(0, good.maxExchange - this.taken);
    const [item] = good.item;
    _item_name.$i18nLabel.init(Invoke.Bag.GetNameById(item.id));
    _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
    _item_limit.$i18nLabel.init('1_activity_100007', [left]);
    // Set on every draw, as exchangeItemPrefab reads `_img_itemNo.active` right after this to
    // decide whether the price stays.
    _imgNullBg.active = _img_itemNo.active = left === 0;
    _red.active = left > 0 && priceOf(good) === 0;
    showGoodPrice(this.$ui._labPrice, this.$ui._imgPriceIcon, good.costItem[0]);
  }

  _onBtn_nodeTouchEnd(): void {
    const good = this.data!;
    // The order matters: a good that is used up must be caught first, or a free one would be
    // claimed again and a dear one would ask for items in vain.
    if (this.taken >= good.maxExchange) TooltipText.i18nShow('1_activity_100011');
    else if (priceOf(good) === 0) this.takeFree(good);
    else if (!itemInfoPrefab.checkCountShow(good.costItem.slice(0, 1))) this.choose(good);
  }

  private takeFree({ id }: ExchangeGood): void {
    // The event waits in the callback of the claim, so that the panel does not redraw with the old
    // count. One touch takes one piece, whatever is left.
    claim(this.other!, { orderId: id, num: 1 }, () =>
      Invoke.Event.emit(EventKeyEnum.ACTIVITYSHOPBUY, 'updateItemInfo', { orderId: id, num: 1 }),
    );
  }

  private choose(good: ExchangeGood): void {
    const purchase: Purchase = {
      ...good,
      activityType: ActivityType.exchangeActivity,
      activityId: this.other!,
      haveNum: this.taken,
    };
    openScreen<activityBuyPrefab>('mainScene/prefabs/ActivityPrefab/activityBuyPrefab', 'Canvas', purchase);
  }
}
