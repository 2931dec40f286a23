import { timers } from '../core/component';
import { engine } from '../core/engine';
import type { Node } from '../core/node';
import type { Vec2 } from '../core/values';
import { makeTouchEvent, type NodeTouchEvent, routeOf, TouchPoint, TouchType } from './event';
import { touchedNodes } from './hit';
import { QuickTaps } from './QuickTaps';

/** The `distance` that a finger may stray before its touch counts as a drag. */
export const DRAG_DISTANCE = 8;
/** Seconds until a touch is a long one. */
const LONG_PRESS = 0.5;

/** A touch on the screen, from press to release. Its nodes are those of the press, wherever the finger goes. */
class Press extends TouchPoint {
  /** The touched node with its ancestors; a node that lets the touch through is followed by what lies beneath. */
  private readonly routes: Node[][] = [];
  private readonly cancelled = new Set<Node>();
  private strayed = false;
  private held = false;
  /** The player couldn't see yet what lies here. */
  private isBlind = false;
  private over = false;

  begin(): void {
    for (const node of touchedNodes(engine.scene, this.location)) {
      const known = this.routes.flat();
      if (known.includes(node)) break;
      const route = routeOf(node).filter((step) => !known.includes(step));
      this.routes.push(route);
      const event = this.event(TouchType.Start);
      event.send(route);
      if (!event.through) break;
    }
    const met = this.routes.map(([node]) => node);
    this.isBlind = !this.owner && met.length > 0 && !touchInput.quickTaps.begin(met, this.location, this.time);
    if (this.anyListens(TouchType.Long)) timers.schedule(null, this.hold, LONG_PRESS, 1);
  }

  move(): void {
    if (!this.strayed && this.distance > DRAG_DISTANCE) {
      this.strayed = true;
      timers.cancel(null, this.hold);
      // Where somebody follows the finger, it drags; the others would take its release for a tap.
      if (!this.owner && this.anyListens(TouchType.Move)) this.cancel((node) => !node.hasListener(TouchType.Move));
    }
    this.send(TouchType.Move);
  }

  end(type: typeof TouchType.End | typeof TouchType.Cancel): void {
    if (this.over) return;
    this.over = true;
    timers.cancel(null, this.hold);
    const isTap = type === TouchType.End && !this.held && (!this.isBlind || this.isDrag);
    this.send(type, (node) => (isTap && this.isOn(node) ? TouchType.End : TouchType.Cancel));
  }

  claim(node: Node): void {
    if (this.owner === node) return;
    super.claim(node);
    // Whoever has stopped a list, or dragged something, taps what he sees now.
    touchInput.quickTaps.forget();
    timers.cancel(null, this.hold);
    this.cancel((other) => other !== node);
  }

  /** What was to be tapped there is gone. */
  renew(node: Node): void {
    if (!this.over && !this.isDrag) this.cancel((touched) => routeOf(touched).includes(node));
  }

  spareGround(): void {
    this.cancel((node) => Boolean(node.$BlockInput));
  }

  private readonly hold = (): void => {
    this.held = true;
    this.send(TouchType.Long);
  };

  /** A finger that strays where nobody follows it still taps. */
  private get isDrag(): boolean {
    return this.strayed && (this.owner !== null || this.anyListens(TouchType.Move));
  }

  private isOn(node: Node): boolean {
    if (!node.activeInHierarchy || this.cancelled.has(node)) return false;
    // A node that shrinks under a resting finger is still tapped.
    return !this.strayed || !node.transform || node.transform.contains(this.location);
  }

  private cancel(which: (node: Node) => boolean): void {
    for (const node of this.routes.flat()) {
      if (this.cancelled.has(node) || !which(node)) continue;
      this.cancelled.add(node);
      if (!node.hasListener(TouchType.Cancel)) continue;
      const event = this.event(TouchType.Cancel, false);
      event.simulated = true;
      event.send([node]);
    }
  }

  private send(type: TouchType, typeAt?: (node: Node) => TouchType): void {
    for (const route of this.routes) this.event(type).send(route, typeAt);
  }

  private event(type: TouchType, bubbles = true): NodeTouchEvent {
    const event = makeTouchEvent(type, touchInput.active, bubbles);
    event.touch = this;
    return event;
  }

  private anyListens(type: TouchType): boolean {
    return this.routes.some((route) => route.some((node) => node.hasListener(type)));
  }
}

/**
 * Turns what fingers and mouse do into touch events of nodes. The page feeds it, always with the time of its event, which
 * may have waited for a slow frame; a test uses the `hand`.
 */
class TouchInput {
  readonly quickTaps = new QuickTaps();
  private readonly presses = new Map<number, Press>();

  get active(): readonly TouchPoint[] {
    return [...this.presses.values()];
  }

  press(id: number, location: Vec2, windowLocation?: Vec2, time = engine.time): void {
    this.cancel(id, time);
    const press = new Press(id, location, windowLocation, this.freeIndex(), time);
    this.presses.set(id, press);
    press.begin();
  }

  move(id: number, location: Vec2, windowLocation?: Vec2, time = engine.time): void {
    const press = this.presses.get(id);
    if (!press) return;
    press.moveTo(location, windowLocation, time);
    press.move();
  }

  release(id: number, location: Vec2, windowLocation?: Vec2, time = engine.time): void {
    const press = this.presses.get(id);
    if (!press) return;
    press.moveTo(location, windowLocation, time);
    press.end(TouchType.End);
    this.forget(press);
  }

  cancel(id: number, time = engine.time): void {
    const press = this.presses.get(id);
    if (!press) return;
    press.moveTo(press.location, press.windowLocation, time);
    press.end(TouchType.Cancel);
    this.forget(press);
  }

  cancelAll(time = engine.time): void {
    for (const id of [...this.presses.keys()]) this.cancel(id, time);
  }

  /** The node now stands for something else: a tap that has begun, or follows quickly, isn't meant for that. */
  renew(node: Node): void {
    this.quickTaps.renew(node);
    this.dropTaps(node);
  }

  /** The same for a button whose next tap takes away what this one has brought: the player sees that first. */
  holdBack(button: Node): void {
    this.quickTaps.holdBack(button);
    this.dropTaps(button);
  }

  /** The touch taps buttons, but not what lies around a dialog. */
  spareGround(id: number): void {
    this.presses.get(id)?.spareGround();
  }

  private dropTaps(node: Node): void {
    for (const press of this.presses.values()) press.renew(node);
  }

  /** A listener of its end may have begun the next touch already. */
  private forget(press: Press): void {
    if (this.presses.get(press.id) === press) this.presses.delete(press.id);
  }

  private freeIndex(): number {
    const taken = new Set(this.active.map((touch) => touch.index));
    let index = 0;
    while (taken.has(index)) index++;
    return index;
  }
}

export const touchInput = new TouchInput();
