import { type Node, NodeTouchEvent, type TouchPoint, TouchType } from '@/engine';

/** One lift of a finger, and the button that heard it. */
export interface Tap {
  readonly touch: TouchPoint;
  readonly button: Node | null;
}

/** The tap that is being heard while this runs. */
export function tapNow(): Tap | undefined {
  const event = NodeTouchEvent.running;
  return event?.type === TouchType.End ? { touch: event.touch, button: event.currentTarget } : undefined;
}
