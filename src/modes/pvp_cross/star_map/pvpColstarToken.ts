/*
 * Draws both kinds of token from the TOKENS table, so that the nodes are found by the kind's
 * number, such as "_labToken1". Pictures and amounts are set at the start, and a timer then
 * redraws the countdowns and the add buttons once a second. The same timer gives pvpColstarData
 * its chance to check for new tokens. Buying leads to a separate popup, which gets only the kind.
 */
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { TOKEN_KINDS, TOKENS, type TokenKind } from './colstarTokens';
import { pvpColstarData } from './pvpColstarData';
import type { pvpColstarTokenBuy } from './pvpColstarTokenBuy';

const BUY = 'mainScene/prefabs/pvpColstar/pvpColstarToken/pvpColstarTokenBuy';

/** The tokens that the player has for the star-map war, and when the next ones come. The kit has it as `StarTokens`. */
@component('pvpColstarToken')
export class pvpColstarToken extends Diza {
  start(): void {
    for (const kind of TOKEN_KINDS) showItemPicture(this.$ui[`_imgToken${kind}`].$Sprite, TOKENS[kind].getId(), true);
    this.updateUI();
    // The first countdown is already drawn by updateUI, so the timer doesn't leave the labels
    // empty for a second.
    this.schedule(this.showRefills, 1);
  }

  private updateUI(): void {
    for (const kind of TOKEN_KINDS) {
      this.$ui[`_labToken${kind}`].$Label.string = `${Invoke.Bag.getPropertyCount(TOKENS[kind].getId())}`;
    }
    this.showRefills();
  }

  private showRefills(): void {
    for (const kind of TOKEN_KINDS) this.showRefill(kind);
    // Runs once after both kinds are drawn, not once for each kind.
    pvpColstarData.checkFlushToken();
  }

  private showRefill(kind: TokenKind): void {
    const { getId, getCap, getLeaveTime } = TOKENS[kind];
    const [refill, add] = [this.$ui[`_labRefill${kind}`], this.$ui[`_btnAdd${kind}`]];
    // More tokens than the cap count as full too: 6 of 5 hides the countdown and disables the add
    // button, just like 5 of 5.
    const isFull = Invoke.Bag.getPropertyCount(getId()) >= getCap();
    refill.active = !isFull;
    if (!isFull) refill.$i18nLabel.init('5_colstar_12', [TimeTool.getStrHHmmss(getLeaveTime())]);
    // The timer comes here each second for each kind. The button is touched only when its state
    // has to change, for example when the last token fills the cap.
    if (add.$Button.interactable === !isFull) return;
    GrayTool.enableButton(add, !isFull);
  }

  private buy(type: TokenKind): void {
    // Outside the activity time the popup doesn't open, and the player gets a hint instead.
    if (pvpColstarData.isAcitivyTime()) openScreen<pvpColstarTokenBuy>(BUY, 'Canvas', { type });
    else TooltipText.i18nShow('colstar_open_time');
  }

  _onBtnAdd1TouchEnd(): void {
    this.buy(1);
  }

  _onBtnAdd2TouchEnd(): void {
    this.buy(2);
  }

  _onImgToken1TouchEnd(): void {
    itemInfoPrefab.show({ id: TOKENS[1].getId(), idAlias: '' });
  }

  _onImgToken2TouchEnd(): void {
    itemInfoPrefab.show({ id: TOKENS[2].getId(), idAlias: '' });
  }
}
