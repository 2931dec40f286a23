import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ofPlayer } from '@/net/loginData';
import { type Annihilation, scoreName } from './annihilation';
import { FlipCard } from './FlipCard';

declare module '@/engine/core/node' {
  interface Node {
    readonly $annihilationCard: annihilationCard;
  }
}

/** One of the cards after an annihilation battle. Whichever is turned first shows the first reward. */
@component('annihilationCard')
@ofPlayer
export class annihilationCard extends FlipCard {
  /** What is still to be turned up, shared by all cards. */
  private static settlementInfo: Annihilation | null = null;
  private static openCount = 0;
  private isReady = false;

  /** The cards take the rewards out of it. */
  static setSettlementInfo(settlement: Annihilation): void {
    annihilationCard.settlementInfo = settlement;
    annihilationCard.openCount = 0;
  }

  static getOpenCount(): number {
    return annihilationCard.openCount;
  }

  start(): void {
    this.initUI();
    Invoke.Event.on(Event.annihilationWin_openCards, this.openCard, this);
    Invoke.Event.on(Event.annihilationWin_openOtherCards, this.openOther, this);
  }

  initUI(): void {
    const { settlementInfo } = annihilationCard;
    if (this.isReady || !settlementInfo) return;
    this.isReady = true;
    this.$ui._imgOtherReward.active = false;
    this.showBack(scoreName(settlementInfo.score));
  }

  _onBtnClickTouchEnd(): void {
    this.openCard();
  }

  /** Once all that was won has been seen, the others turn by themselves. */
  private openCard(): void {
    if (this.isOpen) return;
    const reward = annihilationCard.settlementInfo?.rewards.shift();
    if (!reward) {
      this.scheduleOnce(() => Invoke.Event.emit(Event.annihilationWin_openOtherCards), 0.2);
      return;
    }
    Invoke.Event.emit(Event.annihilationWin_openCardsSucc);
    this.open(reward);
  }

  private openOther(): void {
    const reward = this.isOpen ? undefined : annihilationCard.settlementInfo?.fakeRewards?.shift();
    if (reward) this.open(reward, true);
  }

  private open(reward: Annihilation['rewards'][number], isOther = false): void {
    this.isOpen = true;
    annihilationCard.openCount++;
    this.setReward(reward);
    this.setAction(isOther);
  }
}
