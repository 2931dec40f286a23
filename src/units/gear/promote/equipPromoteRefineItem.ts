import type { ItemAmount } from '@/bag/ItemAmount';
import { CoinTool } from '@/core/CoinTool';
import { MathTool } from '@/core/MathTool';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

/** What refining costs, and how much of it the player has. */
@component('equipPromoteRefineItem')
export class equipPromoteRefineItem extends DizaView<ItemAmount> {
  protected show({ id, num }: ItemAmount): void {
    const { _txt_count, _itemIconPrefab } = this.$ui;
    const owned = Invoke.Bag.getPropertyCount(id);
    _txt_count.$Label.string = `${CoinTool.carry(owned)}/${CoinTool.carry(num)}`;
    _txt_count.$Label.color = MathTool.hexToRgb(owned >= num ? '#ffffff' : '#FF0000')!;
    _itemIconPrefab.$itemIconPrefab.setData({ id, isClickShowInfo: true });
  }
}
