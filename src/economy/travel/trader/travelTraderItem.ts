import { Invoke } from '@/core/services';
import { component, type Node, type NodeTouchEvent } from '@/engine';
import '@/bag/itemIconPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { DizaView } from '@/ui/screens/DizaView';
import type { TravelGoods } from '../travelData';
import { travelTraderBuy } from './travelTraderBuy';

/** What a trader offers; a tap buys it. */
@component('travelTraderItem')
export class travelTraderItem extends DizaView<[TravelGoods]> {
  private get offer(): TravelGoods | undefined {
    return this.data?.find(({ isBuy }) => !isBuy);
  }

  protected show([{ id }]: [TravelGoods]): void {
    const { _itemIconPrefab, _item_name, _labPrice, _imgPriceIcon, _img_zhe, _labZhe, _imgNullBg } = this.$ui;
    const row = Invoke.Config.getRowInfo('kingdom_travel_trader', 'id', id);
    const [goods, price] = [row?.commodity[0], row?.price[0]];
    _imgNullBg.active = !this.offer;
    _img_zhe.active = _labZhe.active = Boolean(row?.discount);
    _labZhe.$Label.string = row?.discount ?? '';
    if (!goods || !price) return;
    _itemIconPrefab.$itemIconPrefab.setData({ ...goods, isClickShowInfo: true });
    _item_name.$i18nLabel.init(Invoke.Bag.GetNameById(goods.id));
    _labPrice.$Label.string = `${price.num}`;
    showItemPicture(_imgPriceIcon.$Sprite, price.id, true);
  }

  /** The icon explains itself. */
  _onTouchEnd(_node: Node, { target }: NodeTouchEvent): void {
    if (this.offer && !target?.$itemIconPrefab) travelTraderBuy.show(this.offer);
  }
}
