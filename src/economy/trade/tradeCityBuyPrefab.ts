import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/BagManager';
import { DizaView } from '@/ui/screens/DizaView';
import { askToSell } from './tradeDeals';
import type { TradeHolding } from './tradeHelper';
import { fractionInPercent, trendColor } from './tradePrices';

/** Goods in the warehouse that a city would buy; a tap sells. */
@component('tradeCityBuyPrefab')
export class tradeCityBuyPrefab extends DizaView<TradeHolding> {
  protected show({ goodsId, price, currentPrice, num, profitAndLoss, profitAndLossRate }: TradeHolding): void {
    const { _itemName, _itemPrice, _saleitemPrice, _haveNum, _itemNum } = this.$ui;
    _itemName.$i18nLabel.init(Invoke.Bag.GetNameById(goodsId));
    Invoke.Bag.setQualityColor(_itemName, goodsId);
    _itemPrice.$Label.string = `${price}`;
    _itemPrice.$Label.color = trendColor(currentPrice - price);
    _saleitemPrice.$Label.string = `${currentPrice * num}`;
    _haveNum.$Label.string = `${num}`;
    const sign = profitAndLoss > 0 ? '+' : '';
    const key = profitAndLoss > 0 ? '7_trade26' : profitAndLoss < 0 ? '7_trade27' : '7_trade25';
    _itemNum.$i18nLabel.init(key, [`${sign}${profitAndLoss}`, `${sign}${fractionInPercent(profitAndLossRate)}`]);
    _itemNum.$Label.color = trendColor(profitAndLoss);
  }

  _onTouchEnd(): void {
    askToSell(this.data);
  }
}
