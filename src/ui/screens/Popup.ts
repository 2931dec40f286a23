import { closeUnanswered, onMissed } from '@/net/missed';
import { Diza } from './Diza';
import { DizaView } from './DizaView';

/**
 * The base of dialogs: a tap on their close button or beside the window closes them, as in the kit's `Dialog`. When an
 * answer got lost, those that have an `updateUI` are drawn anew. The others close: what they offer may have been done.
 */
export class Popup extends Diza {
  /** Set where the answer closes the dialog: if something was done, it also closes when the answer got lost. */
  protected readonly closesWhenDone: boolean = false;
  protected updateUI?(): void;

  override __preload(): void {
    super.__preload();
    if (this.closesWhenDone || !this.updateUI) closeUnanswered(this);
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
  /** As in `Popup`. */
  protected readonly closesWhenDone: boolean = false;

  start(): void {
    if (this.closesWhenDone || this.showsOnlyData) closeUnanswered(this);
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
