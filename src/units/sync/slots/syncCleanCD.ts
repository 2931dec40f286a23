/*
 * Shows the price of reopening a slot early beside a clock that counts down to its ordinary
 * reopening. Paying sends the request and then tells the slot panel to redraw; if the clock runs
 * out first, the popup closes without a request.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { writeAmounts } from '@/bag/writePrice';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { netSyncDataHelper } from '../netSyncDataHelper';
import { syncSetting } from '../syncTables';
import { clockUntil } from './clockUntil';

/** Offers to end the time for which a slot stays closed. */
@component('syncCleanCD')
export class syncCleanCD extends PopupView<{ pos: number }> {
  private get cost(): ItemAmount[] {
    // Just the first entry counts as the price. The display, the text and the check before paying
    // all use this getter, so they agree on it.
    return syncSetting('slot_removecost').slice(0, 1);
  }

  protected show({ pos }: { pos: number }): void {
    const { _imgCost, _labCost, _labTip, _labTime, _btnOk } = this.$ui;
    _btnOk.awaitsRest = true;
    for (const cost of this.cost) showOwnedCost(_imgCost, _labCost, cost);
    writeAmounts(_labTip, '3_syncCleanCD1', this.cost);
    const end = Invoke.syncData.getSyncHeroInfoByPos(pos)?.syncNextSetTime ?? 0;
    // Once the slot is open by itself there is nothing left to pay for.
    clockUntil(_labTime, end, () => this.node.destroy());
  }

  _onBtnOkTouchEnd(): void {
    if (!Invoke.Bag.isHaveNeed(this.cost)) {
      TooltipText.i18nShow('3_common6');
      return;
    }
    // The store has the new slot list by the time this runs, so the panel that hears the event
    // reads the reopened slot.
    netSyncDataHelper.cleanCD({ pos: this.data!.pos }, () => {
      Invoke.Event.emit(EventKeyEnum.syncTarget_updateUI);
      this.node.destroy();
    });
  }
}
