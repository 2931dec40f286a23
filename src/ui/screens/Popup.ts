import { onMissed } from '@/net/missed';
import { Diza } from './Diza';
import { DizaView } from './DizaView';

/**
 * The base of dialogs: a tap on their close button or beside the window closes them, as in the kit's `Dialog`. Those that
 * draw themselves with `updateUI` are drawn anew when a lost connection may have taken an answer along.
 */
export class Popup extends Diza {
  override __preload(): void {
    super.__preload();
    const { updateUI } = this as { updateUI?: (...given: unknown[]) => void };
    if (updateUI?.length === 0) onMissed(this, updateUI);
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
