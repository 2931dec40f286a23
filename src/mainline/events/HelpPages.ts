import type { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { PAGES_CHANGED } from '@/engine';
import { Diza } from '@/ui/Diza';

/** Explains a game page by page; the game hears when the player has read it. */
export abstract class HelpPages extends Diza {
  /** The beginning of the text keys; the page's number follows. */
  protected abstract readonly textKey: string;
  protected abstract readonly closed: EventKeyEnum;

  start(): void {
    this.$ui._pageView.on(PAGES_CHANGED, this.showText, this);
    this.showText();
  }

  private showText(): void {
    this.$ui._desc.$i18nLabel.init(`${this.textKey}${this.$ui._pageView.$PageView.pageIndex + 1}`);
  }

  private turn(by: 1 | -1): void {
    const { $PageView } = this.$ui._pageView;
    $PageView.turnTo($PageView.pageIndex + by);
  }

  _onBtnLeftTouchEnd(): void {
    this.turn(-1);
  }

  _onBtnRightTouchEnd(): void {
    this.turn(1);
  }

  _onMaskTouchEnd(): void {
    const { pageIndex, pageCount } = this.$ui._pageView.$PageView;
    if (pageIndex < pageCount - 1) {
      this.turn(1);
      return;
    }
    Invoke.Event.emit(this.closed);
    this.node.destroy();
  }
}
