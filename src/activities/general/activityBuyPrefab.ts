import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { showGoodPrice } from '@/bag/goodPrice';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import '@/ui/widgets/countPicker';
import { ActivityType } from '@/timed/ActivityHelper';
import { claim } from '@/timed/claim';
import { PopupView } from '@/ui/screens/Popup';

/** Something that an activity sells: for an item, or for points that only count there. */
export interface Purchase {
  activityId: number;
  activityType: ActivityType;
  /** What one of them gives. */
  item: readonly ItemAmount[];
  costItem: readonly ItemAmount[] | number;
  /** How often it can be bought, 0 without a limit, and how often it was. */
  maxExchange: number;
  haveNum: number;
  /** How many the player has picked already. */
  count?: number;
  /** The good's id, where the cost is an item. */
  id?: number;
  /** The points that the player has. */
  ownNum?: number;
  /** The request, where the cost is points. */
  serData?: { activityId: number; num: number; [key: string]: unknown };
  /** Other requests, and what their shop does afterwards. */
  argsOf?(num: number): object;
  bought?(num: number): void;
}

/** So many at once, where neither a limit nor the price says less. */
const MOST = 9999;

/** The base of dialogs that ask how many of a good the player wants, and buy them. */
export abstract class BuyDialog<Order> extends PopupView<Order> {
  protected abstract purchaseOf(order: Order): Purchase;

  private get purchase(): Purchase {
    return this.purchaseOf(this.data!);
  }

  protected show(): void {
    const { item: items, count } = this.purchase;
    const [item] = items;
    const { _itemIconPrefab, _labName, _countPicker, _btnBuy } = this.$ui;
    _btnBuy.awaitsRest = true;
    _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
    _labName.$i18nLabel.init(Invoke.Bag.GetNameById(item.id));
    _countPicker.$countPicker.setData({ max: this.getMost(), count, picked: (num) => this.showCost(num) });
  }

  private get cost(): { price: number; owned: number; id?: number } {
    const { costItem, ownNum = 0 } = this.purchase;
    if (typeof costItem === 'number') return { price: costItem, owned: ownNum };
    const { id = 0, num = 0 } = costItem[0] ?? {};
    return { price: num, owned: Invoke.Bag.getPropertyCount(id), id };
  }

  private getMost(): number {
    const { maxExchange, haveNum } = this.purchase;
    const { price, owned } = this.cost;
    const payable = price ? Math.floor(owned / price) : MOST;
    return Math.max(0, Math.min(MOST, payable, maxExchange ? maxExchange - haveNum : MOST));
  }

  private showCost(count: number): void {
    const { _imgCost, _labCost } = this.$ui;
    const { price, id } = this.cost;
    const total = price * Math.max(1, count);
    _imgCost.active = id !== undefined;
    if (id === undefined) _labCost.$i18nLabel.init('7_activity116', [CoinTool.overLength(total)]);
    else showGoodPrice(_labCost, _imgCost, { id, num: total });
  }

  _onBtnBuyTouchEnd(): void {
    const { activityId, activityType, costItem, id, serData, argsOf, bought } = this.purchase;
    const num = this.$ui._countPicker.$countPicker.count;
    if (num < 1) {
      // Shops that take points say so before.
      if (typeof costItem !== 'number') itemInfoPrefab.checkCountShow(costItem);
      return;
    }
    const args = argsOf?.(num) ?? (serData ? { ...serData, num } : { orderId: id, num });
    claim(activityId, args, () => {
      if (bought) bought(num);
      else if (activityType === ActivityType.exchangeActivity) {
        Invoke.Event.emit(EventKeyEnum.ACTIVITYSHOPBUY, 'updateItemInfo', { orderId: id, num });
      }
      if (this.node.isValid) this.node.destroy();
    });
  }
}

/** The same for shops that know what to ask for. */
@component('activityBuyPrefab')
export class activityBuyPrefab extends BuyDialog<Purchase> {
  protected purchaseOf(purchase: Purchase): Purchase {
    return purchase;
  }
}
