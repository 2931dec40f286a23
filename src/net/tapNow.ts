import { type Node, NodeTouchEvent, type TouchPoint } from '@/engine';

/** One touch of a finger, and the button that heard it. */
export interface Tap {
  readonly touch: TouchPoint;
  readonly button: Node | null;
}

/** The tap that is being heard while this runs. */
export function tapNow(): Tap | undefined {
  const event = NodeTouchEvent.running;
  return event ? { touch: event.touch, button: event.currentTarget } : undefined;
}
