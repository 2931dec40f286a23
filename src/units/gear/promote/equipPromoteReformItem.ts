import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { countFree } from './reformRules';

declare module '@/engine/core/node' {
  interface Node {
    readonly $equipPromoteReformItem: equipPromoteReformItem;
  }
}

/** The pieces of equipment that a reform uses up. */
@component('equipPromoteReformItem')
export class equipPromoteReformItem extends DizaView<ItemAmount> {
  protected show({ id, num }: ItemAmount): void {
    const { _itemIconPrefab, _txt_count, _img_mask } = this.$ui;
    const free = countFree(id);
    _itemIconPrefab.$itemIconPrefab.setData({ id, isClickShowInfo: true });
    _txt_count.$Label.string = `${free}/${num}`;
    _img_mask.active = free < num;
  }
}
