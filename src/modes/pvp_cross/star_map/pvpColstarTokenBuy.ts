/*
 * Asks whether to buy one token of the given kind, at the price that getOffer names, and sends the
 * purchase on the right button; the left one just closes.
 */
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { writeAmounts } from '@/bag/writePrice';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { getOffer, type TokenKind } from './colstarTokens';
import { pvpColstarNet } from './pvpColstarNet';

const QUESTIONS: Readonly<Record<TokenKind, string>> = { 1: '5_colstar_46', 2: '5_colstar_72' };

/** Sells a token for the star-map war; each further one of the day may cost more. */
@component('pvpColstarTokenBuy')
export class pvpColstarTokenBuy extends PopupView<{ type: TokenKind }> {
  private left = 0;

  protected show({ type }: { type: TokenKind }): void {
    const { price, left } = getOffer(type);
    const { _labPrice, _labLeft } = this.$ui;
    // Stored before the check of the price, so the button has the right number even if no text
    // could be written.
    this.left = left;
    if (!price) return;
    writeAmounts(_labPrice, QUESTIONS[type], [price], 36);
    _labLeft.$i18nLabel.init('colstar_leftToday', [left]);
  }

  _onBtnRTouchEnd(): void {
    if (this.left <= 0) {
      TooltipText.i18nShow('colstar_buy_tips');
      return;
    }
    // The offer is read again, since it may have changed while the popup stood open.
    const { price } = getOffer(this.data!.type);
    if (price && itemInfoPrefab.checkCountShow([price])) return;
    pvpColstarNet.buyToken(this.data!.type, () => {
      // The player may close the popup while the request is under way; then neither the hint nor
      // the destroying happens.
      if (!this.node.isValid) return;
      TooltipText.i18nShow('5_colstar_48');
      this.node.destroy();
    });
  }

  _onBtnLTouchEnd(): void {
    this.node.destroy();
  }
}
