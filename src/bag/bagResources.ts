import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './BagManager';
import './resInfoItem';

declare module '@/core/tables' {
  interface Tables {
    resources: { id: number };
  }
}

/** All currencies that the player has: no tab of the bag shows them. */
@component('bagResources')
export class bagResources extends Popup {
  start(): void {
    const ids = Invoke.Config.getRowInfos('resources').map(({ id }) => id);
    const { _items } = this.$ui;
    followCounts(_items, () => {
      const owned = ids.filter((id) => Invoke.Bag.getPropertyCount(id) > 0);
      _items.$ScrollViewE.setScrollviewDatas(owned.map((itemId) => ({ itemId })));
    });
  }
}
