import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/BagManager';
import { DizaView } from '@/ui/screens/DizaView';
import { askToBuy } from './tradeDeals';
import type { TradeGoodsOffer } from './tradeHelper';
import { priceChange, trendColor } from './tradePrices';

/** Where price icon and price stand beside a change, and without one. */
const BESIDE = [-30, 15] as const;
const ALONE = [37, 91] as const;

/** Goods that a city sells; a tap buys. */
@component('tradeCitySalePrefab')
export class tradeCitySalePrefab extends DizaView<TradeGoodsOffer> {
  protected show({ goodsId, curPrice, percent = 0 }: TradeGoodsOffer): void {
    const { _itemName, _itemIcon, _itemPrice, _itemNum, _up, _down } = this.$ui;
    _itemName.$i18nLabel.init(Invoke.Bag.GetNameById(goodsId));
    Invoke.Bag.setQualityColor(_itemName, goodsId);
    _itemPrice.$Label.string = `${curPrice}`;
    _itemNum.active = percent !== 0;
    _itemNum.$Label.string = priceChange(percent);
    _itemNum.$Label.color = trendColor(percent);
    _up.active = percent > 0;
    _down.active = percent < 0;
    const [icon, price] = percent === 0 ? ALONE : BESIDE;
    _itemIcon.setPosition(icon, 0);
    _itemPrice.setPosition(price, 0);
  }

  _onTouchEnd(): void {
    askToBuy(this.data);
  }
}
