import { Screen, ScreenView } from './Screen';

/** The base of dialogs: a tap on their close button or beside the window closes them, as in the kit's `Dialog`. */
export class Popup extends Screen {
  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}

/** The same for dialogs that show one record. */
export abstract class PopupView<T = unknown, Info = unknown> extends ScreenView<T, Info> {
  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
