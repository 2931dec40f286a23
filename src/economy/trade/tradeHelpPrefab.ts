import { component, PAGES_CHANGED } from '@/engine';
import { DizaView } from '@/ui/DizaView';

const TEXTS = ['7_trade2', '7_trade3'] as const;

/** Explains the trade game: 1 and 2 show one page, anything else lets the player turn the pages. */
@component('tradeHelpPrefab')
export class tradeHelpPrefab extends DizaView<number> {
  start(): void {
    this.$ui._pageView.on(PAGES_CHANGED, this.showPage, this);
    super.start();
  }

  protected show(mode: number): void {
    const { _pageView, _btnLeft, _btnRight, _page_1, _page_2, _desc } = this.$ui;
    const text = TEXTS[mode - 1];
    _pageView.active = _btnLeft.active = _btnRight.active = text === undefined;
    _page_1.active = mode === 1;
    _page_2.active = mode === 2;
    if (text) _desc.$i18nLabel.init(text);
    else this.showPage();
  }

  private showPage(): void {
    const { _pageView, _desc } = this.$ui;
    if (_pageView.active) _desc.$i18nLabel.init(TEXTS[_pageView.$PageView.pageIndex] ?? TEXTS[0]);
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

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
