/*
 * Picks which of two prices to show for the next slot, checks that the player has it, and sends
 * the request. `updateUI` stores the picked price in `cost`, and the button relies on that field,
 * so the price checked is the one shown.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { writeAmounts } from '@/bag/writePrice';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { netSyncDataHelper } from '../netSyncDataHelper';

/** Opens the next slot, for its own price or for what does in place of it. */
@component('syncUnlock')
export class syncUnlock extends Popup {
  /**
   * Stays undefined when no slot is left to open, and the button then does nothing.
   */
  private cost: ItemAmount | undefined;

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const { cost_item_1: [price] = [], cost_item_2: [other] = [] } = Invoke.syncData.getNextUnlockInfo() ?? {};
    const { _imgCost, _labCost, _labTip, _btnOk } = this.$ui;
    _btnOk.awaitsRest = true;
    if (!price) {
      logger.log('syncUnlock', 'no slot is left to open');
      return;
    }
    // The second price stands in only if there is one and the first can't be paid in full. With a
    // price of 3 keys, 3 keys in the bag keep the keys, and 2 switch to the other price.
    const isOwned = !other || Invoke.Bag.getItemCount(price.id) >= price.num;
    this.cost = isOwned ? price : other;
    writeAmounts(_labTip, isOwned ? '3_syncUnlock2' : '3_syncUnlock3', isOwned ? [price] : [price, other]);
    showOwnedCost(_imgCost, _labCost, this.cost);
  }

  _onBtnOkTouchEnd(): void {
    // The server takes whichever price the player has.
    if (!this.cost || itemInfoPrefab.checkCountShow([this.cost])) return;
    netSyncDataHelper.openSyncHeroLimit(() => {
      Invoke.Event.emit(EventKeyEnum.syncTarget_updateUI);
      this.node.destroy();
    });
  }
}
