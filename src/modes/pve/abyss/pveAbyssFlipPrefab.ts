import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { annihilationCard1 } from '@/battle/ui/results/annihilationCard1';
import { isComponentValid } from '@/core/GameDecorator';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { type AbyssFlipCard, pveAbyssHelper } from './pveAbyssHelper';

/** The cards that battles of the abyss have left: all are turned at once. */
@component('pveAbyssFlipPrefab')
export class pveAbyssFlipPrefab extends Popup {
  private cards?: AbyssFlipCard[];

  start(): void {
    this.$ui._none.active = false;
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
    return this.cards?.every(({ bReceive }) => bReceive) ?? false;
  }

  _onBtnFlipTouchEnd(): void {
    if (!this.cards) return;
    if (this.areTurned()) TooltipText.i18nShow('7_abyss81');
    else pveAbyssHelper.openCard({ battleIncId: 0 }, ({ rewardArr }) => this.turn(rewardArr));
  }

  private turn(getItemList: ItemAmount[]): void {
    getItems.show({ getItemList });
    ReminderProxy.changeValue(Red.pveAbyssFlipRewardCount);
    this.turnCards();
  }

  @isComponentValid()
  private turnCards(): void {
    for (const cell of this.$ui._cards.$ScrollViewE.getCellMap().values()) {
      cell.getComponentInChildren(annihilationCard1)?.openCardReward();
    }
    for (const card of this.cards ?? []) card.bReceive = true;
    this.markButton();
  }
}
