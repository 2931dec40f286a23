import { DAY, TimeTool } from '@/core/TimeTool';
import { getActivityOpenDay } from '@/core/Util';
import type { Node } from '@/engine';
import { countdown, OPENS_IN } from '@/ui/widgets/countdown';

/** A battle in a chain: it waits for the one before it, and for its day. */
export interface ChainStage {
  order: number;
  /** The day of the activity on which it opens. */
  opentime: number;
}

/** Nothing for stages that can be fought; else the moment of their day, or 0 if only the stage before them is missing. */
export function lockOf(
  { order, opentime }: ChainStage,
  { won, first, startTime }: { won: readonly number[]; first: number; startTime: readonly number[] },
): number | undefined {
  const next = won.length > 0 ? Math.max(...won) + 1 : first;
  const today = getActivityOpenDay(startTime);
  const isReached = order <= next;
  if (isReached && (order < next || won.length === 0 || today >= opentime)) return undefined;
  return today < opentime ? TimeTool.getNextDayServerRefreshTime() + (opentime - today - 1) * DAY : 0;
}

/** Says what a locked stage waits for; `opened` runs when its day comes. */
export function showLock(label: Node, lock: number, opened: () => void): void {
  if (lock) countdown(label, lock, { keys: OPENS_IN, ended: opened });
  else countdown(label, 0, { over: '7_activity35' });
}
