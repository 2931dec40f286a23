/*
 * Lets the player choose a stake in steps of 50 coins and sends it for the player named in
 * setData. Opening computes the limit from coins, cap and earlier bets, the step counter turns
 * into an amount through bet, and the button sends that amount. The dialog closes after the answer
 * or as soon as betting is over.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { StepDialog } from '@/ui/screens/StepDialog';
import { eliteConfig } from '@/ui/widgets/eliteConfig';
import { pvpEliteHelper } from './pvpEliteHelper';

const PER_BET = 50;
/**
 * The match status in which bets are accepted; the live page tests against it as well.
 */
export const BETTING = 1;

/** Bets coins on one of the two who play. */
@component('pvpEliteInteractBet')
export class pvpEliteInteractBet extends StepDialog {
  private data: { gussUserId: number } | null = null;
  private maxBet = 0;

  setData(data: { gussUserId: number }): void {
    this.data = data;
    // Data that comes before start is just kept, and start draws it.
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    super.start();
    // Runs on each update push, chat included, which does no harm as it looks at nothing but the
    // status.
    Invoke.Event.on(EventKeyEnum.pvpEliteInteract_update, this.closeInTime, this);
    this.updateUI();
  }

  /** Else the dialog would outlast the match and be about somebody who plays no more. */
  private closeInTime(): void {
    if (pvpEliteHelper.getGussInfo()?.status !== BETTING) this.node.destroy();
  }

  protected updateUI(): void {
    const { _icon, _labName, _labCount, _labMax } = this.$ui;
    const { userA, userB } = pvpEliteHelper.getGussInfo() ?? {};
    const backed = [userA, userB].find((one) => one?.userId === this.data?.gussUserId);
    _labName.$Label.string = playerName(backed?.nickname);
    const picture = Invoke.Config.getRowAttr('item', 'id', eliteConfig('pveElite_scripItem')[0] ?? 0, 'img');
    if (picture) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIcon/${picture}`, _icon.$Sprite);
    const coins = pvpEliteHelper.getGussCoin();
    // A cap of 0 or none at all means no limit, hence || and not ??.
    const cap = eliteConfig('pveElite_bettingMax')[0] || Number.POSITIVE_INFINITY;
    // With 130 coins, a cap of 500 and 450 already bet, 50 remain. Never below 0, even if the cap
    // is exceeded.
    this.maxBet = Math.max(0, Math.min(coins, cap - pvpEliteHelper.getGussBetCoin()));
    _labCount.$Label.string = `${coins}`;
    _labMax.$Label.string = `/${this.maxBet}`;
    // Rounded up so that the remainder can be bet, too: 130 coins give 3 steps, worth 50, 100 and
    // 130.
    this.offer(Math.ceil(this.maxBet / PER_BET));
  }

  private get bet(): number {
    return Math.min(this.maxBet, this.buyCount * PER_BET);
  }

  protected showCount(): void {
    this.$ui._num.$Label.string = `${this.bet}`;
  }

  _onBtnBetTouchEnd(): void {
    const match = pvpEliteHelper.getGussInfo();
    if (!this.data || !match) return;
    if (match.status !== BETTING) TooltipText.i18nShow('5_pvpElite760');
    else if (this.bet === 0) TooltipText.i18nShow('3_common6');
    else pvpEliteHelper.guss({ ...this.data, bet: this.bet }, () => this.placed());
  }

  private placed(): void {
    // A status push may have closed the dialog before the answer came.
    if (!this.isValid) return;
    TooltipText.i18nShow('5_pvpEliteInteract9');
    this.node.destroy();
  }
}
