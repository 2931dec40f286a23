import { component } from '@/engine';
import { Diza } from '@/ui/Diza';

/** For whom the game is made. */
@component('ageTipPrefab')
export class ageTipPrefab extends Diza {
  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
