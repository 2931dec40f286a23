import { type Node, NodeEvent } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/**
 * The base of rows that are as high as their text. That is known only once the text has been laid out: `show` gives the row
 * the height that was kept for it, or calls `measureSoon`. The list's `cb` has to lay out its rows anew.
 */
export abstract class TextRow<T, Info extends { cb?(): void }> extends DizaView<T, Info> {
  protected abstract get text(): Node;
  protected abstract heightWith(text: number): number;
  /** Keeps the row's height for the list, which asks for it with the row's index. */
  protected abstract keep(height: number): void;

  start(): void {
    // Another language needs other room.
    this.text.on(NodeEvent.SizeChanged, this.measureSoon, this);
    super.start();
  }

  /** Not while the list is still making its rows. */
  protected measureSoon(): void {
    this.scheduleOnce(this.measure, 0);
  }

  private measure(): void {
    if (!this.data) return;
    const height = this.heightWith(this.text.height);
    this.keep(height);
    if (height === this.node.height) return;
    this.node.height = height;
    this.other?.cb?.();
  }
}
