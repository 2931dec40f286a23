/*
 * Two dialogs on top of `StepDialog`: one stakes a coin on a duellist, the other exchanges an item
 * of the bag for the second coin. Each works out how many steps the player can afford and passes
 * that to `offer`, and `showCount` turns the chosen steps into the amounts on screen. The bet
 * dialog draws nothing until `setData` has given it a player, while the other reads what it needs
 * from the configuration and the bag. Both close when their request is answered, the bet dialog
 * also when betting ends.
 */
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { exact } from '@/core/exact';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { playerName } from '@/player/playerName';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { StepDialog } from '@/ui/screens/StepDialog';
import '@/player/headPrefab';
import { duelConfig } from './DuelTimes';
import { BETTING, pvpDuelHelper } from './pvpDuelHelper';
import type { DuelPlayer } from './records';

/** Backs one of the two duellists with either coin. The last step stakes what is left. */
@component('pvpDuelInteractBet')
export class pvpDuelInteractBet extends StepDialog {
  private data: DuelPlayer | null = null;
  private odds = 0;
  private coin: 1 | 2 = 1;
  private perBet = 1;
  private maxBet = 0;

  /**
   * May come before or after `start`: before it the values are only stored for `start` to draw,
   * afterwards the dialog is redrawn at once.
   */
  setData(data: DuelPlayer, odds = 0, coin: 1 | 2 = 1): void {
    [this.data, this.odds, this.coin] = [data, odds, coin];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    super.start();
    Invoke.Event.on(EventKeyEnum.pvpDuelInteract_update, this.closeInTime, this);
    this.updateUI();
  }

  /** Else the dialog would outlast the match and be about somebody who plays no more. */
  private closeInTime(): void {
    if (pvpDuelHelper.getGussInfo()?.status !== BETTING) this.node.destroy();
  }

  protected updateUI(): void {
    if (!this.data) return;
    const { $ui, coin } = this;
    const id = coin === 1 ? pvpDuelHelper.getCoin1Id() : pvpDuelHelper.getCoin2Id();
    for (const icon of [$ui._icon, $ui._icon1, $ui._icon2]) showItemPicture(icon.$Sprite, id, true);
    $ui._headPrefab.$headPrefab.setData(this.data);
    $ui._labName.$Label.string = playerName(this.data.nickname);
    // Only the first coin has a configured step; the second is staked one by one.
    this.perBet = coin === 1 ? (duelConfig('guess_coin')[0] ?? 1) : 1;
    this.maxBet = coin === 1 ? pvpDuelHelper.getGussCoin1() : pvpDuelHelper.getGussCoin2();
    $ui._labCount.$Label.string = `${this.maxBet}`;
    // Rounding up gives a remainder its own step: 250 coins at 100 a step make 3 steps, where
    // rounding down would leave 50 that could not be staked.
    this.offer(Math.ceil(this.maxBet / this.perBet));
  }

  /**
   * The cap takes effect at the last step: 3 steps of 100 with 250 coins give min(250, 300) = 250.
   */
  private get bet(): number {
    return Math.min(this.maxBet, this.buyCount * this.perBet);
  }

  protected showCount(): void {
    this.$ui._num.$Label.string = `${this.bet}`;
    // Rounded down to whole coins, so a product of 22.5 reads 22.
    this.$ui._labGetCount.$Label.string = `${Math.floor(exact(this.bet * this.odds))}`;
  }

  _onBtnBetTouchEnd(): void {
    const info = pvpDuelHelper.getGussInfo();
    if (!this.data || !info) return;
    if (info.status !== BETTING) TooltipText.i18nShow('5_pvpDuel760');
    else if (this.bet === 0) TooltipText.i18nShow('3_common6');
    else {
      const { userId } = this.data;
      pvpDuelHelper.guss({ gussUserId: userId, bet: this.bet, gussType: this.coin }, () => this.placed());
    }
  }

  private placed(): void {
    // `closeInTime` may have destroyed the dialog before the reply came.
    if (!this.isValid) return;
    TooltipText.i18nShow('5_pvpDuel35');
    this.node.destroy();
  }
}

/** Sells the second coin for an item of the bag. */
@component('pvpDuelInteractBuyCoin1')
export class pvpDuelInteractBuyCoin1 extends StepDialog {
  private perPrice = 1;

  start(): void {
    super.start();
    this.updateUI();
  }

  protected updateUI(): void {
    const { $ui } = this;
    // Without a configuration the price is 1 of item 3 and the limit 0, which leaves no steps to
    // offer.
    const [pay = { id: 3, num: 1 }] = duelConfig<{ id: number; num: number }>('guess_gold_expend');
    const [limit = 0] = duelConfig('guess_gold_num');
    this.perPrice = pay.num;
    for (const icon of [$ui._icon, $ui._icon1]) showItemPicture(icon.$Sprite, pay.id, true);
    const id = pvpDuelHelper.getCoin2Id();
    $ui._itemIconPrefab.$itemIconPrefab.setData({ id });
    $ui._labName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    $ui._labName.$Label.color = hex(Invoke.Bag.GetColorValueById(id, true));
    const owned = Invoke.Bag.getPropertyCount(pay.id);
    $ui._labPayItemCount.$Label.string = `${owned}`;
    $ui._labCount.$Label.string = `${pay.num}`;
    $ui._labLimitBuy.$i18nLabel.init('duel_limit', [limit]);
    // The lower of the limit and what the bag can pay for: 25 owned at a price of 10 allow 2, even
    // under a limit of 5.
    this.offer(Math.min(limit, Math.floor(owned / pay.num)));
  }

  protected showCount(count: number): void {
    this.$ui._num.$Label.string = `${count}`;
    this.$ui._labTotalPrice.$Label.string = `${count * this.perPrice}`;
  }

  _onBtnBuyTouchEnd(): void {
    if (this.buyCount === 0) {
      TooltipText.i18nShow('3_common6');
      return;
    }
    pvpDuelHelper.buyCoin({ count: this.buyCount }, () => {
      if (!this.isValid) return;
      TooltipText.i18nShow('5_pvpDuel56');
      this.node.destroy();
    });
  }
}
