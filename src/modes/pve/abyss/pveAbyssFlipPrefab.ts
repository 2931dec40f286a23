/*
 * Loads the waiting reward cards into a scroll list and turns them through one request path,
 * whether a card's event or the button asks. After a successful reply the rewards are shown, the
 * red dot is refreshed and the local cards are marked as received. The button's gray state follows
 * from those marks, so the list needn't be fetched again.
 */
import { getItems } from '@/bag/getItems';
import '@/battle/ui/results/annihilationCard1';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { type AbyssFlipCard, pveAbyssHelper } from './pveAbyssHelper';

/** What stands for all cards that wait. */
const ALL = 0;

/** The cards that battles of the abyss have left, to be turned one by one or all at once. */
@component('pveAbyssFlipPrefab')
export class pveAbyssFlipPrefab extends Popup {
  /**
   * Undefined until the first list arrives, and the button does nothing until then; an empty array
   * means that no cards are waiting.
   */
  private cards?: AbyssFlipCard[];

  start(): void {
    this.$ui._none.active = false;
    Invoke.Event.on(EventKeyEnum.ABYSS_END_OPENCARD, this.openCard, this);
    this.updateUI();
  }

  protected updateUI(): void {
    askUntilKnown(this, (answered) =>
      pveAbyssHelper.getCardList({}, ({ cardDataMap = {} }) => {
        if (answered()) this.showCards(Object.values(cardDataMap));
      }),
    );
  }

  private showCards(cards: AbyssFlipCard[]): void {
    this.cards = cards;
    this.$ui._none.active = cards.length === 0;
    this.$ui._cards.$ScrollViewE.setScrollviewDatas(cards, 'abyss');
    this.markButton();
  }

  private markButton(): void {
    GrayTool.grayNode(this.$ui._btnFlip, this.areTurned());
  }

  private areTurned(): boolean {
    // `every` is true for an empty list, so having no cards also grays the button and leads to the
    // tooltip.
    return this.cards?.every(({ bReceive }) => bReceive) ?? false;
  }

  _onBtnFlipTouchEnd(): void {
    if (!this.cards) return;
    if (this.areTurned()) TooltipText.i18nShow('7_abyss81');
    else this.openCard(ALL);
  }

  /**
   * Nothing is marked before the reply, so a request that fails leaves the cards as they were.
   */
  private openCard(battleIncId: string | typeof ALL): void {
    pveAbyssHelper.openCard({ battleIncId }, ({ rewardArr }) => {
      getItems.show({ getItemList: rewardArr });
      ReminderProxy.changeValue(Red.pveAbyssFlipRewardCount);
      this.turnCards(battleIncId);
    });
  }

  @isComponentValid()
  private turnCards(which: string | typeof ALL): void {
    const { $ScrollViewE: list } = this.$ui._cards;
    this.cards?.forEach((card, i) => {
      if (which !== ALL && which !== card.battleIncId) return;
      // The mark has to be set before `markButton` counts: with two of three cards turned, turning
      // the third grays the button. It is set even where the list has no node for the card.
      card.bReceive = true;
      list.getNodeItemByIndex(i)?.$annihilationCard1.openCardReward();
    });
    this.markButton();
  }
}
