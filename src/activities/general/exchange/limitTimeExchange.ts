/*
 * Shows one exchange activity: its goods, an explanation, and how many of the needed item the
 * player owns. The goods and the explanation come from limitTimeExchangeHelper. Cards report a
 * free good that was taken by ACTIVITYSHOPBUY, on which the panel updates itself.
 */
import { showItemPicture } from '@/bag/itemPicture';
import { CoinTool } from '@/core/CoinTool';
import { DIAMOND } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import { limitTimeExchangeHelper } from './limitTimeExchangeHelper';
import './limitTimeExchangeItem';

type Exchange = ActivityInfo<ActivityType.exchangeActivity>;

/** What an item can be exchanged for, and how many of it the player has. */
@component('limitTimeExchange')
export class limitTimeExchange extends ListPanel<ActivityType.exchangeActivity> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.ACTIVITYSHOPBUY, this.updateUI, this);
    super.start();
  }

  /** What the goods cost. */
  protected get itemId(): number {
    const { itemId, exchange } = this.activity?.dataList ?? {};
    // An itemId of 0 counts as missing, and the first cost of the first good stands in. Without
    // goods, or if the first is free of any cost entry, the result is 0.
    return itemId || (exchange?.[0]?.costItem[0]?.id ?? 0);
  }

  protected getMoney(): { id: number }[] {
    // The set drops duplicates: if the goods cost diamonds, or no item is known, diamonds appear
    // once instead of twice.
    return [...new Set([DIAMOND, this.itemId || DIAMOND])].map((id) => ({ id }));
  }

  protected opened(activity: Exchange): void {
    this.markOpened(activity);
  }

  protected getList() {
    // Goods of locked features are already left out here, so an index in the list is not an index
    // in the activity's `exchange`.
    return limitTimeExchangeHelper.getGoods(this.activityId);
  }

  protected show(activity: Exchange): void {
    super.show(activity);
    const name = `<LAN>${Invoke.Bag.GetNameById(this.itemId)}</LAN>`;
    const { desc } = limitTimeExchangeHelper.getConfig(this.activityId);
    // getConfig gives an empty `desc` for looks that have no text in the table, and the general
    // text steps in. The name is passed three times to fill three places.
    this.$ui._txt_explain.$i18nLabel.init(desc || 'exchange_event_desc_1', [name, name, name]);
    followCounts(this.$ui._txt_item_have, () => this.showCurrency());
  }

  private showCurrency(): void {
    const { itemId } = this;
    // With no item to count, picture, name and number stay as they are.
    if (!itemId) return;
    const { _img_icon_bg, _txt_item_name, _txt_item_have } = this.$ui;
    showItemPicture(_img_icon_bg.$Sprite, itemId);
    _txt_item_name.$i18nLabel.init(Invoke.Bag.GetNameById(itemId));
    _txt_item_have.$Label.string = CoinTool.carry(Invoke.Bag.getPropertyCount(itemId));
  }
}
