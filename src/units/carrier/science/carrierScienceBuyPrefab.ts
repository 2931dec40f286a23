/*
 * Shows a material with the owned and wanted amounts and its price, and buys it from one fixed
 * shop. show looks up the goods and keeps them for the buy button, which checks stock and money
 * again before it sends the request. When the purchase is done, the caller's callback runs and the
 * view closes; a tap on the mask closes it without buying.
 */
import { CoinTool } from '@/core/CoinTool';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { type GoodsRow, shopHelper } from '@/economy/shops/shopHelper';
import { component, hex } from '@/engine';
import { explainOnTap } from '@/player/bag/explainOnTap';
import '@/player/bag/itemIconPrefab';
import { showItemPicture } from '@/player/bag/itemPicture';
import { DizaView } from '@/ui/DizaView';
import { TooltipText } from '@/ui/TooltipText';

interface Wanted {
  itemId: number;
  /**
   * Also the number of purchases: it multiplies the price and goes to the shop as the count.
   */
  num: number;
}

export const SCIENCE_SHOP = 8;
const ENOUGH = '#000000';
const SHORT = '#FF3131';

/** Sells the material that a skill of the ship takes; the player then gets what he wanted it for. */
@component('carrierScienceBuyPrefab')
export class carrierScienceBuyPrefab extends DizaView<Wanted> {
  private bought: (() => void) | undefined;
  /**
   * Set by show and read by the buy button; undefined when the shop does not sell the item.
   */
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

    this.goods = findGoods(itemId);
    const price = this.goods?.price[0];
    // Without a price, its icon and text are hidden, and the rest of the method has nothing to
    // fill in.
    _img_score.active = _txt_gold.active = price !== undefined;
    if (!price) return;
    showItemPicture(_img_score.$Sprite, price.id, true);
    explainOnTap(_img_score, { id: price.id, idAlias: '' });
    // The price is for one piece: at 20 each, 3 pieces cost 60, and a player who holds 59 sees the
    // amount in red. The plain numbers are compared; the shortened ones are only for display.
    const [held, total] = [Bag.getPropertyCount(price.id), price.num * num];
    const amounts = [held, total].map((amount) => CoinTool.overLength(amount));
    _txt_gold.$i18nLabel.init('6_science_10003', [held < total ? SHORT : ENOUGH, ...amounts]);
  }

  _onBtn_buyTouchEnd(): void {
    const { num } = this.data!;
    if (!this.goods) {
      TooltipText.i18nShow('3_buySysShop2');
      return;
    }
    const goodsId = Number(this.goods.id);
    // The remaining count matters only for goods that have a limit, and it must cover the whole
    // amount, as there is no partial purchase.
    if (
      shopHelper.isBuyLimit(SCIENCE_SHOP, goodsId) &&
      shopHelper.getLevelBuyLimit(SCIENCE_SHOP, goodsId, null) < num
    ) {
      TooltipText.i18nShow('3_buySysShop2');
      return;
    }
    // Asked for again at the tap, since the amount held may have changed after the label was
    // drawn.
    const price = shopHelper.getPriceInfo(SCIENCE_SHOP, goodsId);
    if (price && price.curNum < price.num * num) {
      const name = `<LAN>${Invoke.Bag.GetNameById(price.id)}</LAN>`;
      TooltipText.i18nShow('3_buySysShop3', [name, price.num * num]);
      return;
    }
    shopHelper.buyshop({ shopId: SCIENCE_SHOP, goodsId, num }, () => {
      // The callback runs before the view is destroyed, and is optional.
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

/** The first of the goods in the shop that are this item. */
function findGoods(itemId: number): GoodsRow | undefined {
  const all = shopHelper.getGoods(SCIENCE_SHOP);
  const drawn = shopHelper.getShopInfo(SCIENCE_SHOP)?.randomShopList ?? [];
  // When the shop has drawn a selection, only that is on sale, in its order, and drawn ids without
  // goods are dropped. With nothing drawn, all goods count.
  const sold = drawn.length > 0 ? drawn.flatMap(({ goodsId }) => all.find(({ id }) => id === goodsId) ?? []) : all;
  // Only the first item of a bundle is compared, so an item further back in one is not found.
  return sold.find(({ goods }) => goods[0]?.id === itemId);
}
