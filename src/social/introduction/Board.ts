import { ScrollEvent } from '@/engine';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { DizaView } from '@/ui/screens/DizaView';
import type { BoardPage, Post } from './heroStrategyHelper';

/** A post as the board lists it: the first two are marked. */
export type Listed<T extends Post> = T & { hot?: boolean; new?: boolean };

/** The server hands out so many at a time. */
export const PAGE = 10;

/** The base of boards on which players post for each other about a unit; the list loads more at its end. */
export abstract class Board<T extends Post> extends DizaView<{ id: number }> {
  /** Whoever reads on a further page isn't sent back to the first. */
  protected readonly showsOnlyData = true;
  private posts: Listed<T>[] = [];
  private page = 1;
  private isComplete = false;
  private isLoading = false;
  /** Calls back after any answer. */
  protected abstract ask(page: BoardPage, answered: (code: number, posts?: readonly T[]) => void): void;

  start(): void {
    const { _scrollview, _tip } = this.$ui;
    _scrollview.on(ScrollEvent.BounceBottom, this.loadPage, this);
    _tip.active = false;
    super.start();
  }

  protected show(): void {
    this.list([]);
    this.reload();
  }

  protected reload(): void {
    this.posts = [];
    this.page = 1;
    this.isComplete = false;
    this.isLoading = false;
    this.loadPage();
  }

  private loadPage(): void {
    const { data: unit, page } = this;
    if (!unit || this.isComplete || this.isLoading) return;
    this.isLoading = true;
    askUntilKnown(this, (answered) =>
      this.ask({ heroId: unit.id, page }, (code, posts = []) => {
        this.isLoading = false;
        // The board may be closed by now, or show another unit.
        if (code === 200 && answered()) this.add(posts);
      }),
    );
  }

  private add(posts: readonly T[]): void {
    const isFirst = this.page === 1;
    const listed = posts.map((post, i): Listed<T> => ({ ...post, hot: isFirst && i === 0, new: isFirst && i === 1 }));
    this.isComplete = posts.length < PAGE;
    this.page++;
    this.list([...this.posts, ...listed]);
    this.$ui._tip.active = this.posts.length === 0;
    // Whoever has posted finds that there.
    if (isFirst) this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  private list(posts: Listed<T>[]): void {
    this.posts = posts;
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setScrollviewDatas(this.posts, this.data);
    $ScrollViewE.refresh();
  }
}
