/*
 * Sells the material for a skill, always in the full amount asked for. `setData` keeps the
 * caller's callback and passes the rest on; `show` fills in the stock and the price and notes the
 * goods, which the buy button then checks and orders. After the purchase the callback runs and the
 * screen closes. A tap on the mask closes it without the callback.
 */
import { explainOnTap } from '@/bag/explainOnTap';
import { CoinTool } from '@/core/CoinTool';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { type GoodsRow, shopHelper } from '@/shops/shopHelper';
import { canBuy, findGoods, soldAs } from '@/shops/trade';
import '@/bag/itemIconPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { ScreenView } from '@/ui/screens/Screen';

interface Wanted {
  itemId: number;
  num: number;
}

export const SCIENCE_SHOP = 8;
const ENOUGH = '#000000';
const SHORT = '#FF3131';

/** Sells the material that a skill of the ship takes; the player then gets what he wanted it for. */
@component('carrierScienceBuyPrefab')
export class carrierScienceBuyPrefab extends ScreenView<Wanted> {
  private bought: (() => void) | undefined;
  private goods: GoodsRow | undefined;

  /** `bought` runs after the purchase. */
  setData(wanted: Wanted, bought?: unknown): void {
    this.bought = bought as () => void;
    super.setData(wanted);
  }

  protected show({ itemId, num }: Wanted): void {
    const { Bag } = Invoke;
    const { _txt_goodName, _itemIconPrefab, _img_score, _txt_num, _txt_gold } = this.$ui;
    _txt_goodName.$i18nLabel.string = Bag.GetNameById(itemId);
    _txt_goodName.$Label.color = hex(Bag.GetColorValueById(itemId, true));
    _itemIconPrefab.$itemIconPrefab.setData({ id: itemId, isClickShowInfo: true });
    const owned = Bag.getPropertyCount(itemId);
    _txt_num.$i18nLabel.init('6_science_10002', [owned, num]);
    _txt_num.$Label.color = hex(owned < num ? SHORT : ENOUGH);

    this.goods = findGoods(SCIENCE_SHOP, itemId);
    const price = this.goods?.price[0];
    _img_score.active = _txt_gold.active = price !== undefined;
    // Without goods or a price, the price stays hidden and the rest of the screen is still shown.
    if (!price) return;
    showItemPicture(_img_score.$Sprite, price.id, true);
    explainOnTap(_img_score, { id: price.id, idAlias: '' });
    // The price of one piece times all that are wanted: 5 pieces at 30 make 150, whatever the
    // player already holds of the material. The colour compares these raw amounts; `overLength`
    // only shapes the text.
    const [held, total] = [Bag.getPropertyCount(price.id), price.num * num];
    const amounts = [held, total].map((amount) => CoinTool.overLength(amount));
    _txt_gold.$i18nLabel.init('6_science_10003', [held < total ? SHORT : ENOUGH, ...amounts]);
  }

  _onBtn_buyTouchEnd(): void {
    const { num } = this.data!;
    const { goods } = this;
    // If `canBuy` says no, nothing is ordered and the screen stays open.
    if (!canBuy(SCIENCE_SHOP, goods, num)) return;
    shopHelper.buyshop({ shopId: SCIENCE_SHOP, goodsId: soldAs(SCIENCE_SHOP, goods), num }, () => {
      this.bought?.();
      this.close();
    });
  }

  @isComponentValid()
  private close(): void {
    this.node.destroy();
  }

  _onImg_maskTouchEnd(): void {
    this.close();
  }
}
