import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { ItemIconOptions } from './ItemIconOptions';
import './itemIconPrefab';

export interface ItemChoice {
  /** By index. */
  selectMap: Record<number, boolean>;
  cb(item: ItemIconOptions, index: number, items: readonly ItemIconOptions[], choice: ItemChoice): void;
}

/** An item in a list of which the player chooses; the list's owner keeps the choice. */
@component('itemIconSelect')
export class itemIconSelect extends DizaView<ItemIconOptions, ItemChoice> {
  protected show(item: ItemIconOptions): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData(item);
    this.$ui._imgSelect.active = Boolean(this.other?.selectMap[this.index]);
  }

  _onNodeClickTouchEnd(): void {
    this.other?.cb(this.data!, this.index, this.datas, this.other);
  }
}
