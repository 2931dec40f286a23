import { component } from '@/engine';
import { onceADay } from '@/player/onceADay';
import '@/player/userData';
import { Popup } from '@/ui/screens/Popup';

/** Whether the player asked not to be asked again today. */
export const remindedToday = (unitId: number) => onceADay(`atlasTips_${unitId}`);

/** Asks before data are given to a unit that they no longer strengthen. */
@component('handbookTipsPrefab')
export class handbookTipsPrefab extends Popup {
  private spend: (() => void) | null = null;
  private unitId = 0;

  setData(spend: () => void, unitId: number): void {
    [this.spend, this.unitId] = [spend, unitId];
  }

  private close(): void {
    if (this.$ui._toggle.$Toggle.isChecked) remindedToday(this.unitId).done();
    this.node.destroy();
  }

  _onBtnOkTouchEnd(): void {
    this.spend?.();
    this.close();
  }

  _onBtnCancelTouchEnd(): void {
    this.close();
  }
}
