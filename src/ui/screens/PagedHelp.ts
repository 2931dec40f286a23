import { PAGES_CHANGED } from '@/engine';
import { Diza } from './Diza';

/** The base of help with pictures to turn, each with a text below; the kit has the pictures as `Pages`. */
export abstract class PagedHelp extends Diza {
  /** The text key of a page, counted from 0. */
  protected abstract textOf(page: number): string;

  start(): void {
    this.$ui._pageView.on(PAGES_CHANGED, this.showText, this);
    this.showText();
  }

  protected showText(): void {
    this.$ui._desc.$i18nLabel.init(this.textOf(this.$ui._pageView.$PageView.pageIndex));
  }

  protected turn(by: 1 | -1): void {
    const { $PageView } = this.$ui._pageView;
    $PageView.turnTo($PageView.pageIndex + by);
  }

  _onBtnLeftTouchEnd(): void {
    this.turn(-1);
  }

  _onBtnRightTouchEnd(): void {
    this.turn(1);
  }
}
