import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { Diza } from '@/ui/Diza';

/** The base of pop-ups that draw by themselves and show what came as rewards. */
export abstract class DrawPopup extends Diza {
  protected abstract updateUI(): void;

  start(): void {
    Invoke.Event.on(EventKeyEnum.BUILD_WISHLIST, this.redraw, this);
    this.redraw();
  }

  @isComponentValid()
  protected redraw(): void {
    this.updateUI();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
