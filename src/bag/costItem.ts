import { Invoke } from '@/core/services';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $costItem: costItem;
  }
}

const ENOUGH = hex('#2A2926');
const SHORT = hex('#FF0000');

/** What something costs: the first entry's icon, how many the player has and how many it takes. */
@component('costItem')
export class costItem extends DizaView<readonly ItemAmount[]> {
  protected show([cost]: readonly ItemAmount[]): void {
    if (!cost) return;
    const { id, num } = cost;
    const { _itemIconPrefab, _labOwn, _labCost } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, isClickShowInfo: true });
    const owned = Invoke.Bag.getPropertyCount(id);
    _labOwn.$Label.string = `${owned}`;
    _labOwn.$Label.color = owned >= num ? ENOUGH : SHORT;
    _labCost.$Label.string = `/${num}`;
  }
}
