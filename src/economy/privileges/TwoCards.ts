import { Invoke } from '@/core/services';
import { TOGGLED } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

/** The base of panels that show one of two cards, each a prefab of its own. */
export abstract class TwoCards extends Diza {
  protected abstract readonly cards: readonly [string, string];
  private selected = 0;

  start(): void {
    this.fitScreenDigging(this.node);
    for (const [i, card] of this.cards.entries()) {
      this.scheduleOnce(() => Invoke.Loader.loadPrefab(card, this.$ui[`_card${i + 1}`]), 0.05 * (i + 1));
      this.$ui[`_toggle${i + 1}`].on(TOGGLED, () => this.selectGiftId(i + 1));
    }
    if (!this.selected) this.selectGiftId(1);
  }

  /** 1 or 2; the recharge screen's way to one of them. */
  selectGiftId(card: number): void {
    if ((card !== 1 && card !== 2) || card === this.selected) return;
    this.selected = card;
    this.$ui[`_toggle${card}`].$Toggle.isChecked = true;
    this.$ui._card1.active = card === 1;
    this.$ui._card2.active = card === 2;
  }

  /** Containers of activities tell their panels which one it is; these are always the same. */
  setActivityId(): void {}
}
