import { component } from '@/engine';
import { PagedHelp } from '@/ui/screens/PagedHelp';

const TEXTS = ['7_trade2', '7_trade3'] as const;

/** Explains the trade game: 1 and 2 show one page, anything else lets the player turn the pages. */
@component('tradeHelpPrefab')
export class tradeHelpPrefab extends PagedHelp {
  private mode = 0;

  setData(mode: number): void {
    this.mode = mode;
  }

  start(): void {
    const { _pageView, _btnLeft, _btnRight, _page_1, _page_2 } = this.$ui;
    _page_1.active = this.mode === 1;
    _page_2.active = this.mode === 2;
    _pageView.active = _btnLeft.active = _btnRight.active = !_page_1.active && !_page_2.active;
    super.start();
  }

  protected textOf(page: number): string {
    return TEXTS[this.mode - 1] ?? TEXTS[page] ?? '';
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
