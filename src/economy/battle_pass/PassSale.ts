import { type ItemAmount, joinEqual } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { netPayHelper } from '@/pay/netPayHelper';
import { priceOf } from '@/pay/priceOf';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';

interface Sale {
  /** The time for which the pass runs; missing once that is over. */
  run: string | undefined;
  /** The text key. */
  title: string;
  payId: number;
  /** What can be claimed right after the purchase, and everything that the line holds. */
  now: readonly ItemAmount[];
  all: readonly ItemAmount[];
  /** The level up to which the first of these lists looks ahead, if it does. */
  upTo?: number;
}

/** The base of dialogs that sell the advanced line of a pass; a purchase closes them. The kit has their look. */
export abstract class PassSale<T> extends PopupView<T> {
  private sale?: Sale;

  protected abstract saleOf(data: T): Sale | undefined;

  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.recharge_succ, this._onBtnCloseTouchEnd, this);
  }

  protected show(data: T): void {
    const sale = this.saleOf(data);
    if (!sale) return;
    const { _title, _money, _heading, _scrollview, _scrollview1, _rewardBg, _rewardBg1 } = this.$ui;
    this.sale = sale;
    _title.$i18nLabel.init(sale.title);
    _money.$i18nLabel.init('4_WARORDER26', [`${priceOf(sale.payId) / 100}`]);
    if (sale.upTo) _heading.$i18nLabel.init('warOrder_upTo', [sale.upTo]);
    _scrollview.$ScrollViewE.setScrollviewDatas(joinEqual(sale.now));
    _scrollview1.$ScrollViewE.setScrollviewDatas(joinEqual(sale.all));
    _rewardBg.active = sale.now.length > 0;
    if (!_rewardBg.active) _rewardBg1.y = _rewardBg.y;
  }

  /** The next run has none of the levels whose rewards the dialog names. */
  _onBtnTouchEnd(): void {
    const { sale } = this;
    if (!sale) return;
    if (sale.run && sale.run === this.saleOf(this.data!)?.run) netPayHelper.pay(sale.payId);
    else this.node.destroy();
  }
}

/** One of the rewards. */
@component('warOrderUnLockItemPrefab')
export class warOrderUnLockItemPrefab extends DizaView<ItemAmount> {
  protected show({ id, num }: ItemAmount): void {
    const { _itemIconPrefab, _label } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, num, isClickShowInfo: true });
    _label.$i18nLabel.init('11_warorder4', [`<LAN>${Invoke.Bag.GetNameById(id)}</LAN>`, num]);
  }
}
