/*
 * Shows one letter of a row, lit or dark. The row sets the letter once and afterwards only
 * switches the light.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

export const PICTURES = '$bundleRes/public/img/mainLine/littleGamePrefab/';

/** A letter in a row of the code lock. */
@component('dpLineItemPrefab')
export class dpLineItemPrefab extends Diza {
  _labbel = '';

  initUI(letter: string, start: string): void {
    // Must be set first, since showLigntSp builds the name of the picture from it.
    this._labbel = letter;
    this.showLigntSp(letter === start);
  }

  showLigntSp(isLit: boolean): void {
    const { _sp, _light } = this.$ui;
    _light.active = isLit;
    Invoke.Loader.loadSpriteFrame(`${PICTURES}${this._labbel}_${isLit ? 2 : 3}`, _sp.$Sprite);
  }
}
