import { onMissed } from '@/net/missed';
import { Diza } from './Diza';
import { DizaView } from './DizaView';

/**
 * The base of dialogs: a tap on their close button or beside the window closes them, as in the kit's `Dialog`. Those that
 * have an `updateUI` are drawn anew when an answer got lost.
 */
export class Popup extends Diza {
  protected updateUI?(): void;

  override __preload(): void {
    super.__preload();
    if (this.updateUI) onMissed(this, this.updateUI);
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}

/** The same for dialogs that show one record; those that players type into say `showsOnlyData`, and are not drawn anew. */
export abstract class PopupView<T = unknown, Info = unknown> extends DizaView<T, Info> {
  start(): void {
    if (!this.showsOnlyData) onMissed(this, this.updateUI);
    super.start();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
