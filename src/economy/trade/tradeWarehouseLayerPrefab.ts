/*
 * Shows the goods in the warehouse as a scrolling list, with a label for how full it is. start
 * gives the list its row painter, showGoods, together with an empty list, and then setData puts in
 * the goods, so the painter is known before the first row is drawn.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/BagManager';
import type { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';
import { Diza } from '@/ui/screens/Diza';
import { tradeHelper } from './tradeHelper';

type Goods = ReturnType<typeof tradeHelper.getGoodsDatas>[number];

/** What lies in the player's warehouse. */
@component('tradeWarehouseLayerPrefab')
export class tradeWarehouseLayerPrefab extends Diza {
  start(): void {
    this.$ui._scrollview.$ScrollViewE.setDefaultItemDatas<Goods>([], { cbUpdateUI: showGoods });
    this.setData();
  }

  setData(): void {
    const goods = tradeHelper.getGoodsDatas();
    // An empty 'bag' setting gives 0, so the label reads "3/0" instead of "3/undefined".
    const [most = 0] = tradeHelper.getTradeConfigureData('bag');
    const { _scrollview, _labEmpty, _labFill } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(goods, _scrollview.$ScrollViewE.getScrollviewOtherInfo());
    _labEmpty.active = goods.length === 0;
    _labFill.$Label.string = `${tradeHelper.getWarehouseCount()}/${most}`;
  }

  _onBtnCloseTouchEnd(): void {
    // The node is switched off, not destroyed. Nothing here refreshes it on showing, so new goods
    // need another call of setData.
    this.node.active = false;
  }
}

function showGoods({ node }: ScrollViewEItem, { goodsId, num, price }: Goods): void {
  const name = node.getChildByName('itemName')!;
  name.$i18nLabel.init(Invoke.Bag.GetNameById(goodsId));
  Invoke.Bag.setQualityColor(name, goodsId);
  node.getChildByName('itemNum')!.$Label.string = `${num}`;
  node.getChildByName('itemPrice')!.$Label.string = `${price}`;
}
