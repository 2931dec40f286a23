/*
 * Shows the new recruits as a list of cards and can tell its opener of the closing tap.
 */
import { component } from '@/engine';
import { ResultView } from '@/ui/screens/ResultView';
import './huntCallHeroPrefab';

/** Who has just been recruited. */
@component('huntCallGetHerosPrefab')
export class huntCallGetHerosPrefab extends ResultView<readonly number[]> {
  private clicked?: () => void;

  setClickCallback(clicked: () => void): void {
    this.clicked = clicked;
  }

  protected show(heroIds: readonly number[]): void {
    this.$ui._list.$ScrollViewE.setScrollviewDatas(heroIds.map((heroId) => ({ heroId })));
  }

  _onMaskTouchEnd(): void {
    // Runs before the base class handles the tap; without a callback only the latter happens.
    this.clicked?.();
    super._onMaskTouchEnd();
  }
}
