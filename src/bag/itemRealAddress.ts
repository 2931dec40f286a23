import { ask } from '@/net/ask';
import './BagManager';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TASDKManager } from '@/player/analytics/TASDKManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { type Delivery, faultOf } from './delivery';

const STAYS = 'itemReal_stays';
i18nMgr.addOwnTexts({
  [STAYS]: ['暂时无法寄送，物品已为你保留', 'Nothing can be sent at the moment. The item stays with you.'],
});

/** Asks where to post an item to. What the player types goes to the delivery service and nowhere else. */
@component('itemRealAddress')
export class itemRealAddress extends PopupView<number> {
  protected show(): void {}

  _onBtnOkTouchEnd(): void {
    const id = this.data;
    if (!this.isStarted || !id) return;
    const delivery = this.read();
    const fault = faultOf(delivery);
    if (fault) {
      TooltipText.i18nShow(fault);
      return;
    }
    const item_name = Invoke.i18n._getLabel(Invoke.Bag.GetNameById(id));
    if (!TASDKManager.Ta_track_item_address({ item_id: id, item_name, ...delivery })) {
      TooltipText.i18nShow(STAYS);
      return;
    }
    ask('game.bagHandler.use', { useList: [{ id, num: 1 }] }, () => {
      TooltipText.i18nShow('5_itemReal_10');
      if (this.isValid) this.node.destroy();
    });
  }

  private read(): Delivery {
    const [name, phone, address] = ['_editBoxName', '_editBoxPhone', '_editBoxAddress'].map((box) =>
      this.$ui[box].$EditBox.string.trim(),
    );
    return { name, phone, address };
  }
}
