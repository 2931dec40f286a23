import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { Popup } from '@/ui/screens/Popup';
import { knightExpHelper } from './knightExpHelper';

/** Asks whether to give what the expedition needs. */
@component('knightExpDonate')
export class knightExpDonate extends Popup {
  start(): void {
    const id = knightExpHelper.getDonateItemId();
    const { _itemIconPrefab } = this.$ui;
    followCounts(_itemIconPrefab, () => {
      const num = Invoke.Bag.getPropertyCount(id);
      _itemIconPrefab.$itemIconPrefab.setData({ id, num, isClickShowInfo: true });
    });
  }

  _onBtnLTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnRTouchEnd(): void {
    if (itemInfoPrefab.checkCountShow([{ id: knightExpHelper.getDonateItemId(), num: 1 }])) return;
    knightExpHelper.donate(({ rewardArr }) => {
      getItems.show({ getItemList: rewardArr });
      if (this.isValid) this.node.destroy();
    });
  }
}
