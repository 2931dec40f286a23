import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconSelect';
import '@/bag/itemInfo';
import { Popup } from '@/ui/screens/Popup';

/** Lets the player take one of a day's items. */
@component('halfMonthSelectReward')
export class halfMonthSelectReward extends Popup {
  private items: readonly ItemAmount[] = [];
  private chosen = 0;
  private onOk?: (index: number) => void;

  setData(items: readonly ItemAmount[], _day: number, chosen: number, onOk: (index: number) => void): void {
    [this.items, this.chosen, this.onOk] = [items, chosen, onOk];
    if (this.isStarted) this.draw({});
  }

  start(): void {
    this.draw({});
  }

  private draw(selectMap: Record<number, boolean>): void {
    const item = this.items[this.chosen];
    if (item) this.$ui._itemInfo.$itemInfo.setData({ id: item.id, idAlias: '' });
    this.$ui._items.$ScrollViewE.setScrollviewDatas(this.items, {
      selectMap,
      cb: (_item: ItemAmount, index: number) => {
        this.chosen = index;
        this.draw({ [index]: true });
      },
    });
  }

  _onBtnOkTouchEnd(): void {
    this.onOk?.(this.chosen);
    this.node.destroy();
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
