import { Component } from '../core/component';
import { type Node, NodeEvent } from '../core/node';
import { component } from '../core/registry';
import type { Vec2 } from '../core/values';
import { type NodeTouchEvent, routeOf, TouchCapture, type TouchPoint } from '../input/event';
import { DRAG_DISTANCE } from '../input/touches';
import { easings } from '../tween';
import { Glide } from './glide';

declare module '../core/node' {
  interface Node {
    readonly $ScrollView: ScrollView;
  }
}

/** What a scroll view tells the listeners of its node, with itself as the argument. */
export const ScrollEvent = {
  /** A finger has begun to drag. */
  Began: 'scroll-began',
  /** The content has moved. */
  Scrolling: 'scrolling',
  /** The finger that dragged is lifted. */
  Released: 'scroll-released',
  /** Has become so slow that it is about to end. */
  NearlyEnded: 'scroll-nearly-ended',
  Ended: 'scroll-ended',
  /** Dragged or thrown beyond an end: once for each drag. */
  BounceTop: 'bounce-top',
  BounceBottom: 'bounce-bottom',
  BounceLeft: 'bounce-left',
  BounceRight: 'bounce-right',
} as const;

/** Seconds of a drag's end that decide how fast the content flies on. */
const FLING_TIME = 0.1;
/** Fewer don't tell a speed. */
const MOMENT = 0.02;
const FASTEST = 6000;
const NEARLY_ENDED_SPEED = 60;
/** How far the content follows a finger that drags it beyond its end. */
const STRETCH = 0.4;

const within = (value: number, [low, high]: readonly [number, number]): number => Math.min(high, Math.max(low, value));

interface Span {
  /** The content's coordinate with its first edge (left, top) at the view's, and with its last one. */
  first: number;
  last: number;
  room: number;
  /** Where content rests that is smaller than the view. */
  fitting: number;
}

/**
 * Shows a part of `content` in `view` and lets a finger move it.
 *
 *     <node name="_list" width={300} height={400}>
 *       <ScrollView vertical view={ref('view')} content={ref('content')} />
 *       <node name="view" width={300} height={400}><Mask />
 *         <node name="content" anchorY={1} y={200} height={900}>…</node>
 *       </node>
 *     </node>
 *
 * Content that is smaller than the view rests where its anchor says: at the top for `anchorY` 1. Of nested scroll
 * views the innermost one moves that has more to show along the drag.
 */
@component('ScrollView')
export class ScrollView extends Component {
  static readonly once: boolean = true;
  static readonly settings: readonly string[] = ['horizontal', 'vertical', 'inertia', 'bounce', 'view', 'content'];

  horizontal = false;
  vertical = false;
  /** Flies on when let go. */
  inertia = true;
  /** Can be dragged beyond its ends and comes back. */
  bounce = true;
  /** The player has thrown the content, and it is still fast. */
  isFlying = false;
  private window: Node | null = null;
  private inner: Node | null = null;

  /** Which touches have begun here. */
  private readonly fingers = new WeakSet<TouchPoint>();
  /** The one that the content follows, or would. */
  private touch: TouchPoint | null = null;
  private isHeld = false;
  private isDragged = false;
  /** Something has begun that must still be told to end. */
  private isBusy = false;
  /** Where the finger was last seen, in the layout. */
  private finger: Vec2 = { x: 0, y: 0 };
  private trail: { time: number; point: Vec2 }[] = [];
  private bounced = new Set<string>();
  /** Moves the content by itself; false once it rests. */
  private motion: ((seconds: number) => boolean) | null = null;

  /** The scrolled node, a child of `view`. */
  get content(): Node | null {
    return this.inner;
  }
  set content(node: Node | null) {
    this.inner?.off(NodeEvent.SizeChanged, this.resized, this);
    this.inner = node;
    node?.on(NodeEvent.SizeChanged, this.resized, this);
  }

  /** The node through which the content is seen; the content's parent unless set. */
  get view(): Node | null {
    return this.window ?? this.inner?.parent ?? null;
  }
  set view(node: Node | null) {
    this.window = node;
  }

  /** How far the content is scrolled from its left and top edges. */
  get scrollOffset(): Vec2 {
    if (!this.inner) return { x: 0, y: 0 };
    return { x: this.across().first - this.inner.x, y: this.inner.y - this.down().first };
  }
  set scrollOffset(offset: Vec2) {
    this.scrollToOffset(offset);
  }

  get maxScrollOffset(): Vec2 {
    return { x: Math.max(0, this.across().room), y: Math.max(0, this.down().room) };
  }

  /** Scrolls as far as the content goes; `attenuated` slows down towards the end. */
  scrollToOffset(offset: Vec2, seconds = 0, attenuated = true): void {
    this.stopInertia();
    if (!this.inner) return;
    const most = this.maxScrollOffset;
    const across = this.across();
    const down = this.down();
    const to = {
      x: across.room > 0 ? across.first - Math.min(most.x, Math.max(0, offset.x)) : across.fitting,
      y: down.room > 0 ? down.first + Math.min(most.y, Math.max(0, offset.y)) : down.fitting,
    };
    if (seconds > 0) this.moveTo(to, seconds, attenuated);
    else this.place(to.x, to.y);
  }

  /** Leaves the content where it is. */
  stopInertia(): void {
    this.motion = null;
    this.isFlying = false;
    this.unschedule(this.tick);
  }

  /** Whether a drag in that direction would move this view. */
  follows(x: number, y: number): boolean {
    if (!this.isRunning || !this.inner) return false;
    if (this.horizontal && this.vertical) return true;
    return this.horizontal ? Math.abs(x) >= Math.abs(y) : this.vertical && Math.abs(y) > Math.abs(x);
  }

  /** Whether a drag in that direction would bring something into sight. */
  private hasMore(x: number, y: number): boolean {
    const { scrollOffset: at, maxScrollOffset: most } = this;
    const isWithin = (way: number, offset: number, end: number): boolean =>
      way < 0 ? offset < end - 1 : way > 0 && Math.min(offset, end) > 1;
    return (this.horizontal && isWithin(x, at.x, most.x)) || (this.vertical && isWithin(-y, at.y, most.y));
  }

  onEnable(): void {
    this.node.on(TouchCapture.Start, this.press, this);
    this.node.on(TouchCapture.Move, this.drag, this);
    this.node.on(TouchCapture.End, this.release, this);
    this.node.on(TouchCapture.Cancel, this.release, this);
    this.view?.on(NodeEvent.SizeChanged, this.resized, this);
  }

  onDisable(): void {
    this.view?.off(NodeEvent.SizeChanged, this.resized, this);
    this.node.off(TouchCapture.Start, this.press, this);
    this.node.off(TouchCapture.Move, this.drag, this);
    this.node.off(TouchCapture.End, this.release, this);
    this.node.off(TouchCapture.Cancel, this.release, this);
    const wasBusy = this.isBusy;
    this.touch = null;
    this.isHeld = this.isDragged = this.isBusy = false;
    this.stopInertia();
    if (wasBusy && this.isValid) this.scrollToOffset(this.scrollOffset);
  }

  onDestroy(): void {
    this.content = null;
  }

  /** Decides what happens after a drag; speeds are in units per second. */
  protected letGo(speed: Vec2): void {
    const x = new Glide(speed.x);
    const y = new Glide(speed.y);
    let isSlow = false;
    this.run((seconds) => {
      const node = this.inner!;
      this.place(
        x.step(node.x, ...this.ends(this.across()), this.bounce, seconds),
        y.step(node.y, ...this.ends(this.down()), this.bounce, seconds),
      );
      this.noteBounces();
      const isResting = x.isResting && y.isResting;
      this.isFlying = Math.hypot(x.speed, y.speed) >= NEARLY_ENDED_SPEED;
      if (!isSlow && !this.isFlying) {
        isSlow = true;
        this.tell(ScrollEvent.NearlyEnded);
      }
      return !isResting;
    });
  }

  protected moveTo(to: Vec2, seconds: number, attenuated = true): void {
    const from = this.inner!.position;
    const ease = attenuated ? easings.quartOut : easings.linear;
    let time = 0;
    this.run((step) => {
      time += step;
      const share = ease(Math.min(1, time / seconds));
      this.place(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
      return time < seconds;
    });
  }

  protected tell(event: string): void {
    this.node.emit(event, this);
  }

  // ---- Touches

  private press({ touch }: NodeTouchEvent): void {
    this.fingers.add(touch);
    // Other code may pass this touch on a second time.
    if (touch === this.touch || !this.view) return;
    // Who touches a moving list doesn't mean what lies under the finger.
    if (this.isFlying || this.isDragging) touch.claim(this.node);
    if (!this.isDragging) this.follow(touch);
  }

  private get isDragging(): boolean {
    return this.isHeld && this.isDragged;
  }

  private follow(touch: TouchPoint): void {
    this.touch = touch;
    this.isHeld = true;
    this.isDragged = false;
    this.bounced.clear();
    this.finger = touch.previous;
    this.trail = [{ time: touch.previousTime, point: this.finger }];
    this.stopInertia();
  }

  private drag(event: NodeTouchEvent): void {
    const { touch } = event;
    const isOther = touch !== this.touch;
    if (!this.view || (isOther ? this.isDragging : !this.isHeld)) return;
    if (!this.isDragging) {
      if (!this.begins(event)) return;
      // Of several fingers the first one that moves is followed.
      if (isOther) this.follow(touch);
      this.isDragged = this.isBusy = true;
      this.claim(event);
      this.tell(ScrollEvent.Began);
    }
    const way = this.way(this.finger, touch.location);
    this.finger = touch.location;
    this.trail.push({ time: touch.time, point: this.finger });
    this.pull(way.x, way.y);
  }

  /** What other fingers rest on moves away beneath them: they tap it no more. */
  private claim({ touches }: NodeTouchEvent): void {
    for (const touch of touches) if (!touch.owner && this.fingers.has(touch)) touch.claim(this.node);
  }

  private begins({ touch, touches, target }: NodeTouchEvent): boolean {
    const { x, y } = touch.way;
    if (touch.distance <= DRAG_DISTANCE || !this.follows(x, y)) return false;
    // What another finger has taken from here must stay where it is.
    const isTaken = (one: TouchPoint) => one !== touch && one.owner && one.owner !== this.node && this.fingers.has(one);
    if (touches.some(isTaken)) return false;
    const { owner } = touch;
    // What a nested list drags already it may send here as well.
    if (owner) return owner === this.node || (target === this.node && routeOf(owner).includes(this.node));
    for (let node = target; node && node !== this.node; node = node.parent) {
      const inner = node.getComponent(ScrollView);
      if (inner?.follows(x, y) && inner.hasMore(x, y)) return false;
    }
    return true;
  }

  private release({ touch }: NodeTouchEvent): void {
    if (!this.isHeld || touch !== this.touch) return;
    this.isHeld = false;
    if (!this.isBusy) return;
    this.tell(ScrollEvent.Released);
    this.noteBounces();
    // A listener may have sent the content somewhere.
    if (!this.motion && this.inner) this.letGo(this.flingSpeed(touch));
  }

  private flingSpeed({ time }: TouchPoint): Vec2 {
    const { trail } = this;
    let first = trail.findIndex((entry) => time - entry.time <= FLING_TIME);
    // A slow frame may tell only the last moment of a drag: then the way there counts, too.
    if (first > 0 && time - trail[first].time < MOMENT) first--;
    const seconds = first < 0 ? 0 : time - trail[first].time;
    if (seconds <= 0 || !this.isDragged || !this.inertia) return { x: 0, y: 0 };
    const way = this.way(trail[first].point, this.finger);
    const speed = (distance: number) => Math.min(FASTEST, Math.max(-FASTEST, distance / seconds));
    return { x: this.horizontal ? speed(way.x) : 0, y: this.vertical ? speed(way.y) : 0 };
  }

  /** The finger's way in the view's own units. The view may move too, so both ends are looked at now. */
  private way(from: Vec2, to: Vec2): Vec2 {
    const start = this.view!.toLocal(from);
    const end = this.view!.toLocal(to);
    return { x: end.x - start.x, y: end.y - start.y };
  }

  // ---- Movement

  private pull(dx: number, dy: number): void {
    const { x, y } = this.inner!;
    this.place(
      this.horizontal ? this.stretched(x, dx, this.across()) : x,
      this.vertical ? this.stretched(y, dy, this.down()) : y,
    );
  }

  private stretched(from: number, by: number, span: Span): number {
    const [low, high] = this.ends(span);
    const to = from + by;
    const end = Math.min(high, Math.max(low, to));
    if (to === end || !this.bounce) return end;
    return from < low || from > high ? from + by * STRETCH : end + (to - end) * STRETCH;
  }

  private noteBounces(): void {
    const { x, y } = this.inner!;
    const across = this.ends(this.across());
    const down = this.ends(this.down());
    if (x > across[1]) this.tellBounce(ScrollEvent.BounceLeft);
    if (x < across[0]) this.tellBounce(ScrollEvent.BounceRight);
    if (y < down[0]) this.tellBounce(ScrollEvent.BounceTop);
    if (y > down[1]) this.tellBounce(ScrollEvent.BounceBottom);
  }

  private tellBounce(event: string): void {
    if (this.bounced.has(event)) return;
    this.bounced.add(event);
    this.tell(event);
  }

  /** The sizes of content and view may change in several steps: they are looked at once these are done. */
  private resized(): void {
    if (!this.isHeld && !this.motion) this.scheduleOnce(this.settle);
  }

  private readonly settle = (): void => {
    if (this.isHeld || this.motion || !this.inner) return;
    const { x, y } = this.inner;
    this.place(within(x, this.ends(this.across())), within(y, this.ends(this.down())));
  };

  private place(x: number, y: number): void {
    const node = this.inner!;
    if (x === node.x && y === node.y) return;
    node.setPosition(x, y);
    this.tell(ScrollEvent.Scrolling);
  }

  private ends({ first, last, room, fitting }: Span): [low: number, high: number] {
    if (room <= 0) return [fitting, fitting];
    return first < last ? [first, last] : [last, first];
  }

  private across(): Span {
    const view = this.view!.transform!.rect;
    const content = this.inner!.transform!.rect;
    const scale = this.inner!.scaleX;
    const first = view.x - content.x * scale;
    const last = view.x + view.width - (content.x + content.width) * scale;
    return { first, last, room: first - last, fitting: first + (last - first) * this.inner!.anchorX };
  }

  private down(): Span {
    const view = this.view!.transform!.rect;
    const content = this.inner!.transform!.rect;
    const scale = this.inner!.scaleY;
    const first = view.y + view.height - (content.y + content.height) * scale;
    const last = view.y - content.y * scale;
    return { first, last, room: last - first, fitting: last + (first - last) * this.inner!.anchorY };
  }

  private run(motion: (seconds: number) => boolean): void {
    this.motion = motion;
    this.isBusy = true;
    this.schedule(this.tick);
    // What is at rest already ends at once.
    this.tick(0);
  }

  private readonly tick = (seconds: number): void => {
    const motion = this.motion;
    if (!motion || motion(seconds) || this.motion !== motion) return;
    this.stopInertia();
    this.isBusy = false;
    this.tell(ScrollEvent.Ended);
  };
}
