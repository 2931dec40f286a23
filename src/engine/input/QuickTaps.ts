import { timers } from '../core/component';
import type { Node } from '../core/node';
import type { Vec2 } from '../core/values';
import { routeOf, TouchPoint } from './event';

/** So many seconds lie between quick taps at most. */
const QUICK = 0.25;
/** So long it takes to see what has come under the finger: the third of three quick taps isn't meant for it either. */
const SEEN = 0.4;
/** So far apart quick taps may lie: in layout units, on small screens in the page's pixels. */
const NEAR = 24;

/**
 * Quick taps in one place, such as a double click, are meant for what lay there at the first of them. What has come
 * there since can be tapped once the player has seen it.
 */
export class QuickTaps {
  private last: { place: Vec2; time: number } | undefined;
  /** What the taps have met, with all that it lies in, and when it may have come. Keeps no closed screen in memory. */
  private met = new WeakMap<Node, number>();
  /** What takes no tap yet, however long the last one is ago. */
  private unseen = new WeakSet<Node>();

  /** Whether a tap that begins now is meant for the node. */
  areFor(node: Node, place: Vec2, time: number): boolean {
    const { last, met } = this;
    const way = last ? Math.hypot(place.x - last.place.x, place.y - last.place.y) * TouchPoint.scale : NEAR;
    const goOn = last && time - last.time < QUICK && way < NEAR;
    this.last = { place, time };
    const route = routeOf(node);
    // It may have come right after the tap before.
    for (const step of route) if (!met.has(step)) met.set(step, last?.time ?? time);
    if (route.some((step) => this.unseen.has(step) || (goOn && time - met.get(step)! < SEEN))) return false;
    // Whatever else was met may come back as something new: beneath rewards that close here lies the next pack.
    this.met = new WeakMap(route.map((step) => [step, Number.NEGATIVE_INFINITY]));
    return true;
  }

  /** The node and all that lies in it stand for something that the taps haven't met. */
  renew(node: Node): void {
    this.met.delete(node);
  }

  /** The same, but it is no tap's before it can have been seen. */
  holdBack(node: Node): void {
    this.renew(node);
    this.unseen.add(node);
    timers.schedule(node, () => this.unseen.delete(node), SEEN, 1);
  }

  /** The next tap is the first of its kind. */
  forget(): void {
    this.last = undefined;
    this.unseen = new WeakSet();
  }
}
