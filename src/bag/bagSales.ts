import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { BagItem } from './BagManager';
import { changePick, type PickChange, type Picks } from './bagItemSales';
import { BagType } from './itemKinds';
import './bagItemSalesGet';
import type { ItemAmount } from './ItemAmount';
import { requestRewards } from './requestRewards';

/** The side of the bag where things are sold: the player picks from all tabs and sees what they bring. */
@component('bagSales')
export class bagSales extends Diza {
  /** How many of which record are picked, by its key. */
  private readonly picks: Picks = new Map();
  /** What they bring, by item. */
  private readonly proceeds = new Map<number, number>();

  start(): void {
    Invoke.Event.on(EventKeyEnum.bagItemSales_addSales, this.onEventSalesAddSales, this);
    Invoke.Event.on(EventKeyEnum.change_bag, this.show, this);
  }

  onEnable(): void {
    this.begin();
    this.$ui._salesItems.$ScrollViewE.refreshScrollview();
  }

  private begin(): void {
    this.picks.clear();
    this.show();
  }

  private show(): void {
    if (!this.node.active) return;
    const { _salesItems, _labUnsaleable } = this.$ui;
    const items = Invoke.Bag.GetSalesItemListByBagType(BagType.all);
    this.fitPicks(items);
    _salesItems.$ScrollViewE.setScrollviewDatas(items, this.picks);
    _labUnsaleable.active = items.length === 0;
    this.showProceeds();
  }

  /** What was picked may be used up by now. */
  private fitPicks(items: readonly BagItem[]): void {
    const picked = new Map(this.picks);
    this.picks.clear();
    this.proceeds.clear();
    for (const item of items) {
      const count = picked.get(item.idAlias);
      if (count) this.pick(changePick(item, Math.min(count, item.num)));
    }
  }

  private showProceeds(): void {
    const { _labSelected, _salesGets, _btnSell } = this.$ui;
    GrayTool.grayNode(_btnSell, this.picks.size === 0);
    _labSelected.$Label.string = `${this.picks.size}`;
    _salesGets.$ScrollViewE.setScrollviewDatas(Array.from(this.proceeds, ([id, num]): ItemAmount => ({ id, num })));
  }

  private onEventSalesAddSales(change: PickChange): void {
    this.pick(change);
    this.$ui._salesItems.$ScrollViewE.refresh();
    this.showProceeds();
  }

  private pick({ idAlias, addNum, sales }: PickChange): void {
    add(this.picks, idAlias, addNum);
    for (const { id, num } of sales) add(this.proceeds, id, num);
  }

  _onBtnSellTouchEnd(): void {
    if (this.picks.size === 0) {
      TooltipText.i18nShow('bag_pickFirst');
      return;
    }
    const ceilList = Array.from(this.picks, ([id, num]) => ({ id, num }));
    requestRewards('game.bagHandler.ceil', { ceilList }, () => {
      if (this.isValid) this.begin();
    });
  }
}

/** An entry without a count goes. */
function add<K>(counts: Map<K, number>, key: K, num: number): void {
  const count = (counts.get(key) ?? 0) + num;
  if (count > 0) counts.set(key, count);
  else counts.delete(key);
}
