/*
 * Shows a trader's offers as cards and lets the player buy them or move on. The pop-up hands its
 * row to the list, so that each card can name the node when it buys. After a purchase the card
 * emits DimensionWarShop, and the pop-up answers by drawing its amounts and offers again. Whether
 * something is sold is read from the player's record at each drawing, not kept in the card.
 */
import { getItems } from '@/bag/getItems';
import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import '@/bag/itemNum';
import { showItemPicture } from '@/bag/itemPicture';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { DimensionWarHelper } from './DimensionWarHelper';
import { NodePopup } from './NodePopup';

/** What a trader on the way offers; the player goes on by leaving. */
@component('DimensionWarShop')
export class DimensionWarShop extends NodePopup {
  private offers: readonly number[] = [];

  start(): void {
    Invoke.Event.on(EventKeyEnum.DimensionWarShop, this.updateUI, this);
    super.start();
  }

  setData(offers: readonly number[], row: number, movable: boolean): void {
    this.offers = offers;
    this.give(row, movable);
  }

  protected updateUI(): void {
    const { _itemNumGold, _itemNumDiamond, _btn_go, _offers } = this.$ui;
    _itemNumGold.$itemNum.setData({ id: GOLD });
    _itemNumDiamond.$itemNum.setData({ id: DIAMOND });
    // Nobody comes back to a trader.
    _btn_go.awaitsRest = _btn_go.active = this.movable;
    // The second argument reaches the cards as their other value, which buyShopItem needs as the
    // row.
    _offers.$ScrollViewE.setScrollviewDatas(this.offers, this.row);
  }

  _onBtn_goTouchEnd(): void {
    this.finish();
  }
}

@component('DimensionWarShopItem')
export class DimensionWarShopItem extends DizaView<number, number> {
  protected show(id: number): void {
    const offer = DimensionWarHelper.GetShopItemInfo(id);
    // An id without an offer leaves the card as it was.
    if (!offer) return;
    const { _item_name, _labZhe, _imgPrice, _labPrice, _itemIconPrefab, _node, _imgNullBg, _btn_buy } = this.$ui;
    const { itemID, item_num, price, discount } = offer;
    _item_name.$i18nLabel.init(Invoke.Bag.GetNameById(itemID));
    _labZhe.$i18nLabel.init('2_10999', [discount]);
    showItemPicture(_imgPrice.$Sprite, price.id, true);
    _labPrice.$Label.string = `${price.num}`;
    _itemIconPrefab.$itemIconPrefab.setData({ id: itemID, num: item_num, isClickShowInfo: true });
    // A record without buyRecode means that nothing has been bought yet.
    const isSold = DimensionWarHelper.getDimensionWarData().buyRecode?.includes(id) ?? false;
    // Both directions are needed, because show can run again on a card that was grey before.
    if (isSold) GrayTool.setGrayAllChild(_node);
    else GrayTool.removeGrayAllChild(_node);
    _imgNullBg.active = isSold;
    _btn_buy.active = !isSold;
  }

  _onBtn_buyTouchEnd(): void {
    const id = this.data ?? 0;
    const price = DimensionWarHelper.GetShopItemInfo(id)?.price;
    if (!price) return;
    // Having exactly the price is enough: at a price of 60, 59 are refused and 60 go through.
    if (Invoke.Bag.getPropertyCount(price.id) < price.num) {
      TooltipText.i18nShow('2_10055');
      return;
    }
    // The redraw waits for the reply, since the sold state comes from the record and not from this
    // tap.
    DimensionWarHelper.buyShopItem(this.other ?? 0, id, (getItemList) => {
      getItems.show({ getItemList, i18nTitleString: '3_pvpPointsRace15' });
      Invoke.Event.emit(EventKeyEnum.DimensionWarShop);
    });
  }
}
