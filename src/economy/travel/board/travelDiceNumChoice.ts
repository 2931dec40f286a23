/*
 * Keeps the number of the selected tab and sends it as a chosen move when the player confirms.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { travelData } from '../travelData';
import { Go, travelNet } from '../travelNet';

/** Lets the player choose how far the special die goes. */
@component('travelDiceNumChoice')
export class travelDiceNumChoice extends Popup {
  private _num = 1;

  start(): void {
    this.$ui._labTip.$i18nLabel.init(Invoke.Bag.GetNameById(travelData.specialDickId));
    // The tabs are named by their numbers, so tab '3' gives 3. The tab selected first matches the
    // initial _num.
    useTabs(this.$ui._tabs, '1', (name) => {
      this._num = Number(name);
    });
  }

  _onBtnOkTouchEnd(): void {
    // The popup goes in the request's callback, not at the tap.
    travelNet.go({ type: Go.chosen, num: this._num, isChange: 0 }, () => this.node.destroy());
  }
}
