import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';

/** Stands for what depends on the unit's race, -1, or for the unit itself, until the player has chosen one. */
@component('upStarGiftItem1')
export class upStarGiftItem1 extends DizaView<number> {
  /** What a tap says. */
  hint = '8_upStarGift_2';

  protected show(kind: number): void {
    this.$ui._item1.active = kind === -1;
    this.$ui._item2.active = kind !== -1;
  }

  _onTouchEnd(): void {
    TooltipText.i18nShow(this.hint);
  }
}
