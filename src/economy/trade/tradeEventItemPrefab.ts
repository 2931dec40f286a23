import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/BagManager';
import { DizaView } from '@/ui/screens/DizaView';
import type { TradeGoodsOffer } from './tradeHelper';
import { priceChange, trendColor } from './tradePrices';

/** Goods whose price an event has changed. */
@component('tradeEventItemPrefab')
export class tradeEventItemPrefab extends DizaView<TradeGoodsOffer> {
  protected show({ goodsId, curPrice, percent = 0 }: TradeGoodsOffer): void {
    const { _itemName, _itemPrice, _itemNum, _up, _down } = this.$ui;
    _itemName.$i18nLabel.init(Invoke.Bag.GetNameById(goodsId));
    Invoke.Bag.setQualityColor(_itemName, goodsId);
    _itemPrice.$Label.string = `${curPrice}`;
    _itemNum.$Label.string = priceChange(percent);
    _itemNum.$Label.color = trendColor(percent || 1);
    _up.active = percent >= 0;
    _down.active = percent < 0;
    // The name's colour takes a moment to arrive at a row that is used again.
    _itemName.opacity = 1;
    this.scheduleOnce(() => {
      _itemName.opacity = 255;
    }, 0.03);
  }
}
