import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/userData';
import { Popup } from '@/ui/screens/Popup';

/** Where the device keeps when the player has asked not to be asked again, until the next day begins. */
export const remindedKey = (unitId: number): string =>
  `user_${Invoke.userData.getUserInfo().userId}_atlasTips_${unitId}`;

/** Asks before data are given to a unit that they no longer strengthen. */
@component('handbookTipsPrefab')
export class handbookTipsPrefab extends Popup {
  private spend: (() => void) | null = null;
  private unitId = 0;

  setData(spend: () => void, unitId: number): void {
    Object.assign(this, { spend, unitId });
  }

  private close(): void {
    if (this.$ui._toggle.$Toggle.isChecked) StorageEx.set(remindedKey(this.unitId), Invoke.userData.getServerTime());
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
