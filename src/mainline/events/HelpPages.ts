import type { PlainEvent } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { PagedHelp } from '@/ui/screens/PagedHelp';

/** Explains a game page by page; the game hears when the player has read it. */
export abstract class HelpPages extends PagedHelp {
  /** The beginning of the text keys; the page's number follows. */
  protected abstract readonly textKey: string;
  protected abstract readonly closed: PlainEvent;

  protected textOf(page: number): string {
    return `${this.textKey}${page + 1}`;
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
