import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { Popup } from '@/ui/screens/Popup';
import { knightExpHelper } from './knightExpHelper';

/** Asks whether to give what the expedition needs. */
@component('knightExpDonate')
export class knightExpDonate extends Popup {
  start(): void {
    const id = knightExpHelper.getDonateItemId();
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id, num: 1, isClickShowInfo: true });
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
