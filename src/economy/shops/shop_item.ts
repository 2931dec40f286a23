/*
 * Draws one of a shop's goods from its table row and opens the buying dialog on a tap. `show`
 * works out what is left of the limit from the row and from the purchases that `shopHelper` has
 * counted, and keeps the outcome in `isSoldOut`, which the tap handler reads later. The limit's
 * text and the buying step are protected, so a subclass can replace either one without drawing the
 * item itself.
 */
import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/bag/itemIconPrefab';
import { showItemPicture } from '@/player/bag/itemPicture';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import { shopBuyPrefab } from './shopBuyPrefab';
import { shopHelper } from './shopHelper';
import type { Article } from './shopTabs';

/** One of a shop's goods; a tap opens the dialog that sells it. */
@component('shop_item')
export class shop_item extends DizaView<Article> {
  protected isSoldOut = false;
  /** The text key for what is left of a limit, whose kinds have texts of their own. */
  protected readonly limitText: string | null = null;

  protected show({ shopId, goodsId, randGoodsId }: Article): void {
    const row = shopHelper.getGoods(shopId).find(({ id }) => id === goodsId);
    const [item, price] = [row?.goods[0], row?.price[0]];
    // A row that is missing, or that lists no item or no price, leaves the view as it was.
    if (!row || !item || !price) return;
    const { _labName, _itemIconPrefab, _labLimit, _imgPrice, _labPrice, _discount, _labDiscount, _sold, _content } =
      this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData(item);
    _labName.$i18nLabel.init(Invoke.Bag.GetNameById(item.id));
    Invoke.Bag.setQualityColor(_labName, item.id);
    const left = shopHelper.getLevelBuyLimit(shopId, goodsId, randGoodsId);
    _labLimit.active = Boolean(row.limit_type);
    // With a `limit_num` of 5 and 2 bought the label gets `3/5`; the clamp keeps a count beyond
    // the limit from showing as negative.
    _labLimit.$i18nLabel.init(this.limitText ?? `3_shop${row.limit_type || 1}`, [
      `${Math.max(0, left)}/${row.limit_num}`,
    ]);
    if (price.num === 0) _labPrice.$i18nLabel.init('4_guild104');
    else _labPrice.$i18nLabel.string = CoinTool.overLength(price.num);
    _imgPrice.active = price.num > 0;
    showItemPicture(_imgPrice.$Sprite, price.id, true);
    _discount.active = Boolean(row.discount);
    _labDiscount.$i18nLabel.string = row.discount || '';
    // `limit_type` has to be asked too: goods without a limit may have a `limit_num` of 0, and
    // `left` would then be 0 before the first purchase.
    this.isSoldOut = Boolean(row.limit_type) && left <= 0;
    _sold.active = this.isSoldOut;
    GrayTool.grayNode(_content, this.isSoldOut);
  }

  _onTouchEnd(): void {
    if (!this.isSoldOut) this.buy(this.data!);
  }

  protected buy({ shopId, goodsId, randGoodsId }: Article): void {
    shopBuyPrefab.show({ shopId, goodsId, id: randGoodsId });
  }
}
