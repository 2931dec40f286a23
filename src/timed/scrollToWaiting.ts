import type { Claim } from '@/bag/ClaimRow';
import type { Node } from '@/engine';
import '@/ui/list/ScrollViewE';

/** Begins a list one row above the first that can be claimed, as a red dot may have led there; false if there is none. */
export function scrollToWaiting(list: Node, rows: readonly Pick<Claim, 'isAchieve'>[]): boolean {
  const waiting = rows.findIndex(({ isAchieve }) => isAchieve);
  if (waiting > 1) list.$ScrollViewE.scrollToIndex(waiting - 1);
  return waiting >= 0;
}
