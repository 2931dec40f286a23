/*
 * Lists the gifts for first payments part by part and offers what fits: a button to claim, a
 * button to go and pay, or a note about the next part. A change of the player's data redraws it,
 * so a claim only shows its rewards and leaves the list to that event.
 */
import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { rechargePrefab } from '@/economy/recharge/rechargePrefab';
import { RechargeTab } from '@/economy/recharge/rechargeTabs';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { firstPayHelper, isFirstPayOpen } from './firstPayHelper';
import type { FirstPayGift } from './firstPayItem';
import './firstPayItem';

/** The gifts for a player's first payments. */
@component('firstPay')
export class firstPay extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateUI, this);
    this.updateUI();
  }

  updateUI(): void {
    // Each drop group is a row of its own. Parts are claimed in order, so a count is enough: with
    // 1 claimed, day 0 is marked and day 1 is not.
    const gifts = Invoke.Config.getRowInfos('fristRecharge').flatMap(({ id, pay, drop }) =>
      drop.map(
        (group, day): FirstPayGift => ({
          type: day < firstPayHelper.getClaimed(id),
          text: day === 0 ? ['firstPay_paid', pay / 100] : ['firstPay_day', day + 1],
          drop: group,
        }),
      ),
    );
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(gifts);
    const isDue = firstPayHelper.isExistEnableReceive();
    const isPaid = firstPayHelper.isAllPaid();
    this.$ui._btnReceive.active = isDue;
    // At most one of the three shows; with everything paid and claimed, none does.
    this.$ui._btnGo.active = !isDue && !isPaid;
    this.$ui._labNext.active = !isDue && isPaid && isFirstPayOpen();
  }

  /** All that can be claimed, one after the other. */
  _onBtnReceiveTouchEnd(): void {
    // One tap claims from one gift, the first that is due; the button stays while another is left.
    const due = Invoke.Config.getRowInfos('fristRecharge').find(({ id }) => firstPayHelper.isEnableReceive(id));
    if (due) firstPayHelper.receiveFristCharge(due.id, (getItemList) => getItems.show({ getItemList }));
  }

  _onBtnGoTouchEnd(): void {
    rechargePrefab.show(RechargeTab.gifts);
  }

  _onBtnCloseTouchEnd(): void {
    const button = Diza.getOpenDlgBtn('firstPay');
    // Without a button to shrink into, the panel goes at once.
    if (button) this.playCloseAnim(this.$ui._box, { nodeDest: button, destAnimScale: 1.2 });
    else this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this._onBtnCloseTouchEnd();
  }
}
