import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

/** Pages that explain something with pictures, opened by a step of a guide. */
@component('guideHelpPrefab')
export class guideHelpPrefab extends Diza {
  /** Null until it is given; that of 0 has nothing but empty pages. */
  private helpId: number | null = null;
  /** In milliseconds. */
  private delay = 0;

  setData(helpId: number, delay: number): void {
    this.helpId = helpId;
    this.delay = delay;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.$ui._bg.active = false;
    this.updateUI();
  }

  updateUI(): void {
    if (this.helpId !== null) this.scheduleOnce(this.show, this.delay / 1000);
  }

  private show(): void {
    const { _bg, _pageView } = this.$ui;
    _bg.active = true;
    this.turn(0);
    if (!this.helpId) return;
    const [page] = _pageView.$PageView.pages;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/guideHelpPrefab/${this.helpId}`, page?.$Sprite);
  }

  private turn(by: number): void {
    const { _pageView, _btnLeft, _btnRight } = this.$ui;
    const pages = _pageView.$PageView;
    const last = pages.pageCount - 1;
    const index = Math.max(0, Math.min(last, pages.pageIndex + by));
    if (index !== pages.pageIndex) pages.turnTo(index);
    _btnLeft.active = index > 0;
    _btnRight.active = index < last;
  }

  _onBtnLeftTouchEnd(): void {
    this.turn(-1);
  }

  _onBtnRightTouchEnd(): void {
    this.turn(1);
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
