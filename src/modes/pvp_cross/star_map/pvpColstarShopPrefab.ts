/*
 * Three parts work together here: the list of goods, its cells and the dialog that buys one good.
 * A touched cell passes its row on to the dialog, which sends the purchase and shows what came
 * back. The remaining number is worked out from the config row and the player's count of
 * purchases, so a change of userColstarData is enough to redraw the list. The shop and the dialog
 * both close themselves on pvpColstarShopUpdate.
 */
import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { countItems } from '@/bag/itemNum';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { GoodsCell } from '@/shops/GoodsCell';
import { PurchaseDialog } from '@/shops/PurchaseDialog';
import type { GoodsRow } from '@/shops/shopHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { pvpColstarData } from './pvpColstarData';
import { pvpColstarNet } from './pvpColstarNet';

type RandomGoods = Pick<GoodsRow, 'id' | 'goods' | 'price' | 'discount'> & {
  /** 0 for goods without a limit. */
  goods_limittype: number;
  /**
   * Means something only if goods_limittype isn't 0.
   */
  goods_limitnum: number;
};

declare module '@/core/tables' {
  interface Tables {
    /** What the shop sells that turns up on a point of the star map. */
    shopRondom: RandomGoods;
  }
}

const BUY = 'mainScene/prefabs/pvpColstar/pvpColstarShop/pvpColstarBuyPrefab';

/** How many of a limited good the player can still buy. */
const leftOf = ({ id, goods_limitnum }: RandomGoods): number =>
  goods_limitnum - (pvpColstarData.getUserColstarData().randomShopBuyCountMap?.[id] ?? 0);

/** The shop that turns up on a point of the star map. */
@component('pvpColstarShopPrefab')
export class pvpColstarShopPrefab extends Popup {
  start(): void {
    const goods = Invoke.Config.getRowInfos('shopRondom');
    // Opening the shop sets the tag of the day that the reminder for this shop checks, so it stops
    // counting for today.
    pvpColstarData.setTodayOpenRandShopTag();
    Invoke.Event.on(Event.pvpColstarShopUpdate, this._onBtnCloseTouchEnd, this);
    onUserChange(this, ['userColstarData'], this.updateUI);
    // A missing row with the id 1 is no error: showMoney then falls back to an empty price list.
    this.showMoney(goods.find(({ id }) => id === 1));
    this.$ui._goods.$ScrollViewE.initScrollview(goods, 'pvpColstarShopItem');
  }

  protected updateUI(): void {
    this.$ui._goods.$ScrollViewE.refresh();
  }

  /** The first good says what is paid with here. */
  private showMoney({ price = [] }: Partial<RandomGoods> = {}): void {
    // Takes at most two prices and passes them in reverse, the second before the first.
    countItems(this.$ui._itemNum0, this.$ui._itemNum1, price.slice(0, 2).reverse());
  }
}

@component('pvpColstarShopItem')
export class pvpColstarShopItem extends GoodsCell<RandomGoods> {
  protected show(good: RandomGoods): void {
    // The table names its limit fields differently from the shared goods cell, so they are renamed
    // before being passed on.
    const { goods_limittype: limit_type, goods_limitnum: limit_num } = good;
    this.showGoods({ ...good, limit_type, limit_num }, leftOf(good));
  }

  _onTouchEnd(): void {
    if (this.isSoldOut) TooltipText.i18nShow('3_buySysShop2');
    else openScreen<pvpColstarBuyPrefab>(BUY, 'Canvas', this.data);
  }
}

@component('pvpColstarBuyPrefab')
export class pvpColstarBuyPrefab extends PurchaseDialog<RandomGoods> {
  start(): void {
    Invoke.Event.on(Event.pvpColstarShopUpdate, this._onBtnCloseTouchEnd, this);
    super.start();
  }

  protected show(good: RandomGoods): void {
    const [item] = good.goods;
    // Goods without a limit pass undefined rather than a number. With a limit of 5 and 2 bought, 3
    // are offered. A row without goods leaves the dialog unfilled.
    if (item) this.offer(item, good.price[0], good.goods_limittype ? leftOf(good) : undefined);
  }

  _onBtnBuyTouchEnd(): void {
    const { id, price } = this.data!;
    const num = this.count;
    // Only the first price counts, multiplied by the chosen number: 3 pieces at 20 need 60. A true
    // answer from the check ends the purchase before anything is sent.
    if (itemInfoPrefab.checkCountShow(price.slice(0, 1).map((one) => ({ ...one, num: one.num * num })))) return;
    pvpColstarNet.buyRandomShop({ id, num }, ({ result }) => {
      getItems.show({ getItemList: result?.rewardArr });
      // The update event may have closed the dialog before this answer is handled. The rewards are
      // shown in either case; only the destroying needs a live node.
      if (this.node.isValid) this.node.destroy();
    });
  }
}
