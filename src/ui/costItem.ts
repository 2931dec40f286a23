import '@/player/BagManager';
import { AppMain } from '@/core/AppMain';
import { type Component, component, hex } from '@/engine';
import { DizaView } from './DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $costItem: costItem;
  }
}

/** So many of an item. */
export interface ItemAmount {
  id: number;
  num: number;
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
    const icon = _itemIconPrefab.getComponent<Component & Pick<DizaView, 'setData'>>('itemIconPrefab');
    icon?.setData({ id, isClickShowInfo: true });
    const owned = AppMain.Invoke.Bag.getPropertyCount(id);
    _labOwn.$Label.string = `${owned}`;
    _labOwn.$Label.color = owned >= num ? ENOUGH : SHORT;
    _labCost.$Label.string = `/${num}`;
  }
}
