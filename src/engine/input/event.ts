import { fault } from '../core/fault';
import type { Node } from '../core/node';
import type { Vec2 } from '../core/values';

/** The names under which a node hears touches, from the touched node up to the root. */
export const TouchType = {
  Start: 'touch-start',
  Move: 'touch-move',
  /** Lifted on the node: a tap. */
  End: 'touch-end',
  /** Lifted elsewhere or taken away; see `simulated`. */
  Cancel: 'touch-cancel',
  /** Held for half a second; the release is then no tap. */
  Long: 'touch-long',
} as const;
export type TouchType = (typeof TouchType)[keyof typeof TouchType];

/** The same touches on their way from the root down, before any node below hears them. */
export const TouchCapture = {
  Start: 'touch-start:capture',
  Move: 'touch-move:capture',
  End: 'touch-end:capture',
  Cancel: 'touch-cancel:capture',
  Long: 'touch-long:capture',
} as const;

/** One finger or the mouse. Places are in layout units; `window…` ones in window pixels. Both have y up. */
export class TouchPoint {
  /** Pixels of the page to a layout unit, but never more than 1: fingers don't shrink with the layout. */
  static scale = 1;

  start: Vec2;
  previous: Vec2;
  windowStart: Vec2;
  windowPrevious: Vec2;
  previousTime: number;
  /** The node whose drag this touch has become. */
  owner: Node | null = null;

  constructor(
    public id: number,
    public location: Vec2,
    public windowLocation: Vec2 = location,
    public index = 0,
    /** When it came there, in seconds. Only to be compared with other times of touches: the engine's clock is another. */
    public time = 0,
  ) {
    this.start = this.previous = location;
    this.windowStart = this.windowPrevious = windowLocation;
    this.previousTime = time;
  }

  /** From its start, as far as the finger feels it: in layout units, on small screens in the page's pixels. */
  get way(): Vec2 {
    const { scale } = TouchPoint;
    return { x: (this.location.x - this.start.x) * scale, y: (this.location.y - this.start.y) * scale };
  }

  /** The length of its way. */
  get distance(): number {
    const { x, y } = this.way;
    return Math.hypot(x, y);
  }

  moveTo(location: Vec2, windowLocation: Vec2 = location, time = this.time): void {
    this.previous = this.location;
    this.windowPrevious = this.windowLocation;
    this.previousTime = this.time;
    this.location = location;
    this.windowLocation = windowLocation;
    this.time = time;
  }

  /** Makes the touch the node's own drag: for the others under it, it is no tap any more. */
  claim(node: Node): void {
    this.owner = node;
  }
}

/**
 * What touch listeners are given. Code may make one (`makeTouchEvent`), put marks on it and send it to any node,
 * as often as it likes. A module declares its marks by merging into this class.
 */
export class NodeTouchEvent {
  /** The event whose listener is running. */
  static running: NodeTouchEvent | null = null;
  /** The touch that this event is about. */
  touch: TouchPoint;
  /** Where the event was sent: the deepest node. */
  target: Node | null = null;
  /** The node whose listener is running. */
  currentTarget: Node | null = null;
  /** A cancel because the touch became a drag of another node; moves and a real cancel still follow. */
  simulated = false;
  /** Set by a listener of a touch's start: what lies beneath gets the touch too. */
  through = false;
  private stopped = false;
  private last: (() => void)[] = [];
  private typeAt: ((node: Node) => TouchType) | undefined;

  constructor(
    public type: TouchType,
    /** All fingers that are down. */
    readonly touches: readonly TouchPoint[],
    readonly bubbles: boolean,
  ) {
    this.touch = touches[0];
  }

  /** Whether another finger drags something. */
  get anotherDrags(): boolean {
    return this.touches.some((one) => one !== this.touch && one.owner !== null);
  }

  /** No further node hears of it. */
  stop(): void {
    this.stopped = true;
  }

  /** Runs once every listener has had its turn. */
  afterwards(callback: () => void): void {
    this.last.push(callback);
  }

  /** As what a node on the way hears of it: lifting a finger is a tap only where it still lies on the node. */
  typeFor(node: Node): TouchType {
    return this.typeAt?.(node) ?? this.type;
  }

  /**
   * Tells the nodes of a route, which begins with the target. `typeAt` gives nodes a type of their own.
   * Safe inside a listener of the same event.
   */
  send(route: readonly Node[], typeAt?: (node: Node) => TouchType): void {
    const { type, target, currentTarget, stopped, last, typeAt: typeBefore } = this;
    this.target = route[0];
    this.stopped = false;
    this.last = [];
    this.typeAt = typeAt;
    // A simulated cancel is the node's own matter.
    const first = this.simulated ? -1 : route.length - 1;
    for (let i = first; i >= 0 && !this.stopped; i--) this.tell(route[i], ':capture');
    const end = this.bubbles ? route.length : 1;
    for (let i = 0; i < end && !this.stopped; i++) this.tell(route[i], '');
    for (const callback of this.last) {
      try {
        callback();
      } catch (error) {
        fault(`the end of ${type}`, error);
      }
    }
    this.type = type;
    this.stopped = stopped;
    this.last = last;
    this.typeAt = typeBefore;
    this.currentTarget = currentTarget;
    if (currentTarget) this.target = target;
  }

  private tell(node: Node, phase: '' | ':capture'): void {
    this.type = this.typeFor(node);
    this.currentTarget = node;
    const outer = NodeTouchEvent.running;
    NodeTouchEvent.running = this;
    try {
      node.emit(this.type + phase, this);
    } finally {
      NodeTouchEvent.running = outer;
    }
  }
}

export function makeTouchEvent(type: TouchType, touches: readonly TouchPoint[], bubbles = true): NodeTouchEvent {
  return new NodeTouchEvent(type, touches, bubbles);
}

/** The node and its ancestors. */
export function routeOf(node: Node): Node[] {
  const route: Node[] = [];
  for (let step: Node | null = node; step; step = step.parent) route.push(step);
  return route;
}
