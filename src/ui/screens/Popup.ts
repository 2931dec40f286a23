import { closeUnanswered, onMissed } from '@/net/missed';
import { Diza } from './Diza';
import { DizaView } from './DizaView';

/**
 * The base of dialogs: a tap on their close button or beside the window closes them, as in the kit's `Dialog`. When an
 * answer got lost, those that have an `updateUI` are drawn anew. The others close: what they offer may have been done.
 */
export class Popup extends Diza {
  protected updateUI?(): void;

  override __preload(): void {
    super.__preload();
    if (this.updateUI) onMissed(this, this.updateUI);
    else closeUnanswered(this);
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}

/** The same for dialogs that show one record. */
export abstract class PopupView<T = unknown, Info = unknown> extends DizaView<T, Info> {
  start(): void {
    if (this.showsOnlyData) closeUnanswered(this);
    else onMissed(this, this.updateUI);
    super.start();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
