import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from './Diza';

/**
 * The base of pop-ups that grow out of the middle and shrink back; `_main` is the part that does.
 *
 *     class guildTip extends AlertBase {
 *       start() { this.onStart(() => this.updateUI()); }
 *       _onBtnOkTouchEnd() { this.onClose(); }
 *     }
 *
 * A tap on `_mask` or `_close` closes them.
 */
@component('AlertBase')
export class AlertBase extends Diza {
  onStart(cb?: () => void): void {
    this.playOpenAnim(this.$ui._main, { cb });
  }

  onClose(): void {
    const close = (): void => this.node.destroy();
    const { _main } = this.$ui;
    if (_main) tween(_main).to(0.2, { scale: 0.2 }, 'sineIn').call(close).start();
    else close();
  }

  _onMaskTouchEnd(): void {
    this.onClose();
  }

  _onCloseTouchEnd(): void {
    this.onClose();
  }
}
