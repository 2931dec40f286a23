import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { Popup } from '@/ui/screens/Popup';

/** The base of pop-ups that draw by themselves and show what came as rewards. */
export abstract class DrawPopup extends Popup {
  protected abstract updateUI(): void;

  start(): void {
    Invoke.Event.on(EventKeyEnum.BUILD_WISHLIST, this.redraw, this);
    this.redraw();
  }

  @isComponentValid()
  protected redraw(): void {
    this.updateUI();
  }
}
