import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import { whenDayTurns } from '@/player/whenDayTurns';
import { PopupView } from '@/ui/screens/Popup';
import type { TradeMoveStep } from './moveSteps';
import { showBtnBg } from './tabLook';
import { showPicture } from './tradeAssets';
import './tradeCityBuyPrefab';
import './tradeCitySalePrefab';
import { tradeHelper } from './tradeHelper';

/** A city: what it sells, and what it pays for the player's goods. */
@component('tradeCityPrefab')
export class tradeCityPrefab extends PopupView<TradeMoveStep> {
  private isSelling = false;

  start(): void {
    const [coin = 0] = tradeHelper.getTradeConfigureData('coin_itemid');
    const { _itemNum } = this.$ui;
    Invoke.Event.on(EventKeyEnum.TRADE_BUY, this.updateUI, this);
    _itemNum.$itemNum.setData({ id: coin, bHideBtnAdd: true });
    // The next day has another board, on which the player stands elsewhere.
    whenDayTurns(this, () => this.node.destroy());
    super.start();
  }

  protected show({ cellId }: TradeMoveStep): void {
    // Another device has moved the figure on while the line was away.
    if (cellId !== tradeHelper.getSerData().curLattice) {
      this.node.destroy();
      return;
    }
    const { _img_city, _labCity, _labEvent, _labFill, _offers, _holdings } = this.$ui;
    const { citySp, cityName } = tradeHelper.getTradeCityData(`${cellId}`);
    const event = tradeHelper.getCityEvent(`${cellId}`);
    const [most = 0] = tradeHelper.getTradeConfigureData('bag');
    showPicture(_img_city, citySp);
    _labCity.$i18nLabel.init(cityName);
    _labEvent.active = event !== null;
    if (event) _labEvent.$i18nLabel.init(event.desc, [`<LAN>${cityName}</LAN>`]);
    _labFill.$i18nLabel.init('7_trade22', [`${tradeHelper.getWarehouseCount()}/${most}`]);
    _offers.$ScrollViewE.setScrollviewDatas(tradeHelper.getOffers(cellId));
    _holdings.$ScrollViewE.setScrollviewDatas(tradeHelper.getHoldings(cellId));
    this.showList();
  }

  private showList(): void {
    const { _offers, _holdings, _tabBuy, _tabSell, _labEmpty } = this.$ui;
    showBtnBg(_tabBuy, !this.isSelling);
    showBtnBg(_tabSell, this.isSelling);
    _offers.active = !this.isSelling;
    _holdings.active = this.isSelling;
    _labEmpty.active = this.isSelling && _holdings.$ScrollViewE.getScrollviewDatas().length === 0;
  }

  _onTabBuyTouchEnd(): void {
    this.isSelling = false;
    this.showList();
  }

  _onTabSellTouchEnd(): void {
    this.isSelling = true;
    this.showList();
  }
}
