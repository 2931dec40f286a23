import { Invoke } from '@/core/services';
import '@/bag/itemIconPrefab';
import { showGoodPrice } from '@/bag/goodPrice';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import type { GoodsRow } from './shopHelper';

/** The base of cells that show what a shop sells; their look is `Goods`, beside that of `shop_item`. */
export abstract class GoodsCell<T> extends DizaView<T> {
  protected isSoldOut = false;
  /** The text key for what is left of a limit, whose kinds have texts of their own. */
  protected readonly limitText: string | null = null;

  /** `left` counts for goods with a limit. */
  protected showGoods({ goods, price: prices, limit_type, limit_num, discount }: GoodsRow, left: number): void {
    const [item, price] = [goods[0], prices[0]];
    if (!item || !price) return;
    // What is coloured while it is grey would get back the colours of the good before.
    if (this.isSoldOut) GrayTool.grayNode(this.$ui._content, false);
    const { _labName, _itemIconPrefab, _labLimit, _imgPrice, _labPrice, _discount, _labDiscount, _sold, _content } =
      this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData(item);
    _labName.$i18nLabel.init(Invoke.Bag.GetNameById(item.id));
    Invoke.Bag.setQualityColor(_labName, item.id);
    _labLimit.active = Boolean(limit_type);
    _labLimit.$i18nLabel.init(this.limitText ?? `3_shop${limit_type || 1}`, [`${Math.max(0, left)}/${limit_num}`]);
    showGoodPrice(_labPrice, _imgPrice, price);
    _discount.active = Boolean(discount);
    _labDiscount.$i18nLabel.string = discount || '';
    this.isSoldOut = Boolean(limit_type) && left <= 0;
    _sold.active = this.isSoldOut;
    GrayTool.grayNode(_content, this.isSoldOut);
  }
}
