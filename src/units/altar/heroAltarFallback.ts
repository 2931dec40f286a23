import { component } from '@/engine';
import { isResetStar, resetStar } from '@/units/hub/resets';
import { AltarTab } from './AltarTab';

/** Takes a unit back to the star that it began with; a preview says what that returns. */
@component('heroAltarFallback')
export class heroAltarFallback extends AltarTab {
  protected readonly filter = { star: 6, level: 0, num: 1, suits: isResetStar };

  _onQureTouchEnd(): void {
    if (this.unit) resetStar(this.unit);
  }
}
