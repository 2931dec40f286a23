import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

/** A button with the chart of which race has the better of which. */
@component('battleRestraint')
export class battleRestraint extends Diza {
  start(): void {
    this.$ui._mask.active = false;
  }

  _onBtnRestraintTouchEnd(): void {
    this.toggle();
  }

  _onMaskTouchEnd(): void {
    this.toggle();
  }

  private toggle(): void {
    const { _mask } = this.$ui;
    _mask.active = !_mask.active;
  }
}
