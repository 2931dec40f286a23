import type { ItemAmount } from '@/bag/ItemAmount';
import { showItemPicture } from '@/bag/itemPicture';
import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import { priceText } from './GiftBuy';

interface Gift {
  items: readonly ItemAmount[];
  /** Infinity without a limit. */
  left: number;
  /** In cents; 0 is free. */
  price: number;
  /** It is bought with an item instead. */
  cost?: ItemAmount;
  /** It is sold anew every day. */
  isDaily: boolean;
}

/**
 * The base of cards that offer a pack; a tap on one that isn't sold out opens its dialog. Their look is the kit's
 * `GiftCard`.
 */
export abstract class GiftCard<T, Info = unknown> extends DizaView<T, Info> {
  protected abstract getGift(data: T): Gift;
  protected abstract buy(data: T): void;

  start(): void {
    Invoke.Event.on(EventKeyEnum.recharge_succ, this.updateUI, this);
    super.start();
  }

  protected show(data: T): void {
    const { _items, _labLeft, _labPrice, _imgCost, _imgNullBg, _content, _everyDay } = this.$ui;
    const { items, left, price, cost, isDaily } = this.getGift(data);
    _items.$ScrollViewE.setScrollviewDatas(items);
    _labLeft.active = Number.isFinite(left);
    _labLeft.$i18nLabel.init('3_rechargeGift2', [left]);
    if (cost?.num) _labPrice.$i18nLabel.string = CoinTool.overLength(cost.num);
    else _labPrice.$i18nLabel.init(...priceText(cost ? 0 : price));
    _imgCost.active = Boolean(cost?.num);
    if (cost) showItemPicture(_imgCost.$Sprite, cost.id, true);
    _imgNullBg.active = left <= 0;
    _everyDay.active = isDaily;
    GrayTool.grayNode(_content, left <= 0);
  }

  _onTouchEnd(): void {
    if (this.data && this.getGift(this.data).left > 0) this.buy(this.data);
  }
}
