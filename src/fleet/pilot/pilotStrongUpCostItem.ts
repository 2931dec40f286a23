import type { ItemAmount } from '@/bag/ItemAmount';
import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { GOLD } from '@/core/currency';
import { DizaView } from '@/ui/screens/DizaView';

const ENOUGH = hex('#2A2926');
const SHORT = hex('#FF0000');
/** Everybody sees at the top of the screen how much there is of them. */
const COUNTED: readonly number[] = [GOLD, 1021];

/** A part of what the next step of a pilot or an artifact costs. */
@component('pilotStrongUpCostItem')
export class pilotStrongUpCostItem extends DizaView<ItemAmount> {
  protected show({ id, num }: ItemAmount): void {
    const { _itemIconPrefab, _itemNum } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, isClickShowInfo: true });
    const owned = Invoke.Bag.getPropertyCount(id);
    const needed = CoinTool.carry(num);
    _itemNum.$Label.string = COUNTED.includes(id) ? needed : `${CoinTool.carry(owned)}/${needed}`;
    _itemNum.$Label.color = owned >= num ? ENOUGH : SHORT;
  }
}
