import { component } from '@/engine';
import { giveRebirth, returnsOf } from '../altar/rebirth';
import { showRebirthPrice } from '../altar/showRebirthPrice';
import type { HeroRecord } from '../data/HeroRecord';
import { ResetPreview } from './ResetPreview';

/** Takes a unit back to level 1, for free a few times. */
@component('asRePreviewPrefab')
export class asRePreviewPrefab extends ResetPreview {
  protected show(unit: HeroRecord): void {
    this.showChange({ level: 1 });
    this.showReturns(returnsOf(unit));
    showRebirthPrice(this.$ui, unit, this.used);
  }

  _onQureTouchEnd(): void {
    if (this.unit) giveRebirth(this.unit, this.used, () => this.isValid && this.node.destroy());
  }
}
