import type { Claim } from '@/bag/ClaimRow';
import type { Node } from '@/engine';
import '@/ui/list/ScrollViewE';

/** Begins a list one row above the first that can be claimed, as a red dot may have led there; false if there is none. */
export function scrollToWaiting(list: Node, rows: readonly Pick<Claim, 'isAchieve'>[]): boolean {
  const waiting = rows.findIndex(({ isAchieve }) => isAchieve);
  if (waiting > 1) list.$ScrollViewE.scrollToIndex(waiting - 1);
  return waiting >= 0;
}

/** Begins a list of tabs at the first red dot if those that are in sight have none: it may be what led there. */
export function scrollToDot<Tab>(list: Node, tabs: readonly Tab[], hasDot: (tab: Tab) => boolean): void {
  const { itemSpace, view } = list.$ScrollViewE;
  const waiting = tabs.findIndex(hasDot);
  if ((waiting + 0.5) * itemSpace > view.height) list.$ScrollViewE.scrollToIndex(waiting);
}
