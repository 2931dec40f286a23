/*
 * Lets the player pick a number of further challenges and buys them in one request. show() opens
 * the dialog only while purchases are left and otherwise tells that they are sold out. On opening,
 * updateUI() hands the highest number that can be paid to offer(); the chosen buyCount then goes
 * into the request.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component, rgba } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { StepDialog } from '@/ui/screens/StepDialog';
import { pvpQualifyingHelper, qualifyingConfig } from './pvpQualifyingHelper';

const PREFAB = 'mainScene/prefabs/pvpQualifying/pvpQualifyingBuy';
const ENOUGH = rgba(185, 223, 27);
const SHORT = rgba(255, 0, 0);

/** Sells further challenges, as many as the player's VIP level allows. */
@component('pvpQualifyingBuy')
export class pvpQualifyingBuy extends StepDialog {
  private readonly buy_num_cost: ItemAmount = qualifyingConfig('buy_num_cost')[0] ?? { id: 0, num: 0 };

  static show(): void {
    if (pvpQualifyingHelper.getLeaveBuyCount() > 0) openScreen(PREFAB, 'Canvas');
    else TooltipText.i18nShow('qualifying_soldOut');
  }

  start(): void {
    super.start();
    this.updateUI();
  }

  updateUI(): void {
    const { _labEnableBuyCount, _icon, _num } = this.$ui;
    const { id, num } = this.buy_num_cost;
    const left = pvpQualifyingHelper.getLeaveBuyCount();
    const most = pvpQualifyingHelper.getMaxEnableBuyCount();
    _labEnableBuyCount.$i18nLabel.init('5_pvpQualifying28', [Invoke.userData.getVip().vip, left, most]);
    const picture = Invoke.Config.getRowAttr('item', 'id', id, 'img');
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIconMin/${picture}`, _icon.$Sprite);
    const owned = Invoke.Bag.getPropertyCount(id);
    _num.$Label.string = String(owned);
    _num.$Label.color = owned < num ? SHORT : ENOUGH;
    // The cap is the smaller of what VIP still allows and what the owned items pay for: with 5
    // left, a price of 50 and 120 owned it is min(5, 2) = 2. A price of 0 can't be divided by, so
    // then the allowance alone counts.
    this.offer(Math.min(left, num ? Math.floor(owned / num) : left));
  }

  protected showCount(count: number): void {
    this.$ui._labMax.$Label.string = `/${this.buy_num_cost.num * count}`;
    this.$ui._labTitle.$i18nLabel.init('5_pvpQualifying27', [count]);
  }

  _onBtnBetTouchEnd(): void {
    if (this.buyCount === 0) {
      TooltipText.i18nShow('3_common6');
      return;
    }
    // The dialog may be gone before the answer comes, so the callback goes on only while it is
    // still valid.
    pvpQualifyingHelper.buyTicket(this.buyCount, () => {
      if (!this.isValid) return;
      TooltipText.i18nShow('5_pvpQualifying30');
      this.node.destroy();
    });
  }
}
