import { countOwned } from '@/bag/countOwned';
import type { ItemAmount } from '@/bag/ItemAmount';
import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import '@/bag/itemIconPrefab';
import { showGoodPrice } from '@/bag/goodPrice';
import { PopupView } from '@/ui/screens/Popup';
import '@/ui/widgets/countPicker';

/** Without a limit and with all the money: one request has to end somewhere. */
const MOST = 9999;

/** The base of dialogs that sell a good in the number that the player picks; `Purchase` is their look. */
export abstract class PurchaseDialog<T> extends PopupView<T> {
  private price: ItemAmount | null | undefined;

  /** `left` is missing where nothing limits the number. */
  protected offer(item: ItemAmount, price: ItemAmount | null | undefined, left = MOST): void {
    const { _itemIconPrefab, _labName, _labOwned, _countPicker, _btnBuy } = this.$ui;
    this.price = price;
    _btnBuy.awaitsRest = true;
    _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
    _labName.$i18nLabel.init(Invoke.Bag.GetNameById(item.id));
    Invoke.Bag.setQualityColor(_labName, item.id);
    _labOwned.$i18nLabel.init('shop_owned', [CoinTool.overLength(countOwned(item.id))]);
    const affordable = price?.num ? Math.floor(Invoke.Bag.getPropertyCount(price.id) / price.num) : MOST;
    const max = Math.max(1, Math.min(MOST, affordable, left));
    _countPicker.$countPicker.setData({ max, picked: (count) => this.showPrice(count) });
  }

  protected get count(): number {
    return this.$ui._countPicker.$countPicker.count;
  }

  private showPrice(count: number): void {
    if (!this.price) return;
    const { id, num } = this.price;
    showGoodPrice(this.$ui._labPrice, this.$ui._imgPrice, { id, num: num * count });
  }
}
