import type { Node } from '@/engine';
import './ScrollViewE';

/** Begins a list at its first red dot, which may have led there, unless that is in sight anyway; false if there is none. */
export function scrollToDot<Row>(list: Node, rows: readonly Row[], hasDot: (row: Row) => boolean): boolean {
  const { itemSpace, scrollView, view } = list.$ScrollViewE;
  const waiting = rows.findIndex(hasDot);
  const room = scrollView.horizontal ? view.width : view.height;
  if ((waiting + 0.5) * itemSpace > room) list.$ScrollViewE.scrollToIndex(waiting);
  return waiting >= 0;
}
