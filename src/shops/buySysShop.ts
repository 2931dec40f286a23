import { clamp } from 'es-toolkit';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import { shopHelper } from './shopHelper';

/**
 * Sells an article of table `shopSystem`, in the number that the player picks.
 *
 *     buySysShop.show({ id: 3 });
 */
@component('buySysShop')
export class buySysShop extends PopupView<{ id: number }> {
  private count = 0;
  private min = 0;
  private max = 0;

  static show(data: { id: number }): void {
    openScreen<buySysShop>('public/prefabs/buySysShop', 'Canvas', data);
  }

  protected show({ id }: { id: number }): void {
    const { goods, price } = Invoke.Config.getRowInfo('shopSystem', 'id', id) ?? {};
    const [item, cost] = [goods?.[0], price?.[0]];
    if (!item || !cost) return;
    const { _itemIconPrefab, _labName, _btnBuy } = this.$ui;
    _btnBuy.awaitsRest = true;
    _itemIconPrefab.$itemIconPrefab.setData(item);
    _labName.$i18nLabel.init(Invoke.Bag.GetNameById(item.id));
    Invoke.Bag.setQualityColor(_labName, item.id);
    this.max = Math.floor(Invoke.Bag.getPropertyCount(cost.id) / cost.num);
    this.min = Math.min(1, this.max);
    this.pick(this.count);
    this.showPrice(cost);
  }

  /** Of one; a tap on the icon explains the item. */
  private showPrice({ id, num }: ItemAmount): void {
    const picture = Invoke.Config.getRowAttr('item', 'id', id, 'img');
    const label = this.$ui._labPrice;
    Invoke.Loader.loadRichtextImageAtlas(label.$RichText, '$bundleRes/public/itemIconMin/', [`${picture}`], () => {
      const icon = `<img src="${picture}" width=34 height=34 click="item_info" param="${id}"/>`;
      if (label.isValid) label.$i18nLabel.init('13_buy_1', [icon, num]);
    });
  }

  private pick(count: number): void {
    this.count = clamp(count, this.min, this.max);
    this.$ui._labCount.$Label.string = `${this.count}`;
  }

  _onBtnMinTouchEnd(): void {
    this.pick(this.min);
  }

  _onBtnMinusTouchEnd(): void {
    this.pick(this.count - 1);
  }

  _onBtnPlusTouchEnd(): void {
    this.pick(this.count + 1);
  }

  _onBtnMaxTouchEnd(): void {
    this.pick(this.max);
  }

  _onBtnBuyTouchEnd(): void {
    if (this.count === 0) {
      TooltipText.i18nShow('3_common6');
      return;
    }
    shopHelper.buySysShop({ id: this.data!.id, count: this.count }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards ?? [] });
      if (this.node.isValid) this.node.destroy();
    });
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
