import { clamp } from 'es-toolkit';
import {
  Component,
  component,
  type Node,
  NodeEvent,
  type NodeTouchEvent,
  type TouchPoint,
  TouchType,
  type Vec2,
  view,
} from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { InSight } from './InSight';
import { type Fingers, getIsMultiTouch, isOutLimitDistance, normalMove, pGetDistance } from './touchPoints';

declare module '@/engine/core/node' {
  interface Node {
    readonly $MapDrag: MapDrag;
  }
}

/** Seconds that a map glides on after it was let go. */
const GLIDE = 0.5;
/** Seconds after which half of a finger's speed is forgotten. */
const HALF = 1 / 60;
/** Seconds after which a finger that is lifted has held the map still. */
const REST = 2 * HALF;
const AXES = ['x', 'y'] as const;

/**
 * Lets a finger drag a map that is larger than the window, and two fingers zoom it if `zooms` is set; a map that was
 * dragged glides on for a moment. The node's parent has its origin in the middle of the window.
 *
 *     <node name="_map" width={3000} height={1600} is={part(MapDrag, { zooms: true })}>…</node>
 *
 *     map.tapped = (place) => this.openPointAt(place);
 *     for (const point of points) map.inSight.add(point);   // off the screen they are inactive and cost nothing
 */
@component('MapDrag')
export class MapDrag extends Component {
  static readonly settings = ['width', 'height', 'zooms'];

  /** Of what can be dragged; the node's own unless something else is said. */
  width = 0;
  height = 0;
  zooms = false;
  maxScale = 1;
  /** Hears where the map was touched without being dragged. */
  tapped?: (place: Vec2) => void;
  /** Hears of every other size that fingers give the map. */
  zoomed?: (scale: number) => void;
  /** The many things that stand on the map, directly on the node or on a layer at its origin. */
  readonly inSight = new InSight();

  /** Which touches have begun on the map: a thumb that rests beside it has no part in it. */
  private readonly fingers = new WeakSet<TouchPoint>();
  private anchor: Vec2 = { x: 0, y: 0 };
  private hasDragged = false;
  /** From the first drag on. */
  private glides = false;
  private last: Vec2 = { x: 0, y: 0 };
  /** When it was there, by the clock of the touches. */
  private lastTime = 0;
  /** Of the finger, in units per second. */
  private speed: Vec2 = { x: 0, y: 0 };
  private elapsed = 0;
  private remaining = 0;

  onLoad(): void {
    const { node } = this;
    this.width ||= node.width;
    this.height ||= node.height;
    node.on(TouchType.Start, this.touched, this);
    node.on(TouchType.Move, this.moved, this);
    node.on(TouchType.End, this.released, this);
    node.on(TouchType.Cancel, this.stopDrag, this);
    node.parent?.on(NodeEvent.SizeChanged, this.cover, this);
    this.fit();
  }

  /** The smallest scale at which the map still covers the window. */
  get minScale(): number {
    return Math.min(this.maxScale, Math.max(view.width / this.width, view.height / this.height));
  }

  private touched(event: NodeTouchEvent): void {
    const { touch } = event;
    this.fingers.add(touch);
    this.anchor = touch.location;
    // A second finger makes no tap of what the first one does.
    this.hasDragged = getIsMultiTouch(this.onMap(event));
    this.startDrag(touch);
  }

  private onMap({ touch, touches }: NodeTouchEvent): Fingers {
    return { touch, touches: touches.filter((one) => this.fingers.has(one)) };
  }

  private moved(event: NodeTouchEvent): void {
    const fingers = this.onMap(event);
    if (this.zooms && getIsMultiTouch(fingers)) this.pinch(fingers);
    else this.pan(fingers);
    this.sample(event.touch);
  }

  private pan(fingers: Fingers): void {
    const { location } = fingers.touch;
    normalMove(fingers, this.node, this, this.node.scaleX);
    if (isOutLimitDistance(location, this.anchor)) {
      this.hasDragged = true;
      this.anchor = location;
      this.activeDrag();
    }
    this.fit();
  }

  private released(event: NodeTouchEvent): void {
    this.stopDrag(event);
    if (!this.hasDragged) this.tapped?.(event.touch.location);
  }

  /** Goes there, or as near as the map's edges allow. */
  moveTo(place: Vec2): void {
    const { x, y } = this.within(place);
    this.node.setPosition(x, y);
    this.showWindow();
  }

  /** The same with a movement, until a finger takes hold of the map. */
  glideTo(place: Vec2, seconds: number): void {
    const { x, y } = this.within(place);
    this.unschedule(this.glide);
    tween(this.node)
      .to(seconds, { x, y }, { easing: 'sineOut', onUpdate: () => this.showWindow() })
      .start();
  }

  /** The nearest place at which the map covers the window. */
  within({ x, y }: Vec2): Vec2 {
    const { scaleX: scale } = this.node;
    const most = { x: (this.width * scale - view.width) / 2, y: (this.height * scale - view.height) / 2 };
    return {
      x: clamp(x, -Math.max(0, most.x), Math.max(0, most.x)),
      y: clamp(y, -Math.max(0, most.y), Math.max(0, most.y)),
    };
  }

  private fit(): void {
    this.moveTo(this.node.position);
  }

  /** A map that was small enough for one window may be too small for the next. */
  private cover(): void {
    this.zoomTo(this.node.scaleX);
    this.zoomed?.(this.node.scaleX);
  }

  private showWindow(): void {
    const { x, y, scaleX: scale } = this.node;
    const [width, height] = [view.width / scale, view.height / scale];
    this.inSight.show({ x: -x / scale - width / 2, y: -y / scale - height / 2, width, height });
  }

  // ---- Zooming

  /** Changes the size about a place of the window, which is its middle unless something else is said. */
  zoomTo(scale: number, from: Vec2 = { x: 0, y: 0 }, to = from): void {
    const { node } = this;
    const next = clamp(scale, this.minScale, this.maxScale);
    const grown = next / node.scaleX;
    node.setScale(next, next, 1);
    this.moveTo({ x: to.x - (from.x - node.x) * grown, y: to.y - (from.y - node.y) * grown });
  }

  /** What lies between the fingers stays there. */
  private pinch({ touch, touches }: Fingers): void {
    const other = touches.find((one) => one !== touch)!;
    this.hasDragged = true;
    const [before, now] = [touch.previous, touch.location].map((at) => pGetDistance(at, other.location));
    if (!before || !now) return;
    const middle = (at: Vec2): Vec2 =>
      this.node.parent!.toLocal({ x: (at.x + other.location.x) / 2, y: (at.y + other.location.y) / 2 });
    this.zoomTo((this.node.scaleX * now) / before, middle(touch.previous), middle(touch.location));
    this.zoomed?.(this.node.scaleX);
  }

  // ---- Gliding

  startDrag({ time }: TouchPoint): void {
    stopTweens(this.node);
    this.unschedule(this.glide);
    this.last = this.node.position;
    this.lastTime = time;
    this.speed = { x: 0, y: 0 };
  }

  activeDrag(): void {
    this.glides = true;
  }

  stopDrag(event: NodeTouchEvent): void {
    // Lifting takes a moment in which the finger moves nothing.
    if (event.touch.time - this.lastTime > REST) this.sample(event.touch);
    // The other finger still holds it.
    if (getIsMultiTouch(this.onMap(event))) return;
    this.elapsed = 0;
    this.remaining = GLIDE;
    this.speed = { x: this.speed.x / 3, y: this.speed.y / 3 };
    if (this.glides && (this.speed.x || this.speed.y)) this.schedule(this.glide, 0);
  }

  private sample({ time }: TouchPoint): void {
    const seconds = time - this.lastTime;
    if (seconds <= 0) return;
    const { position } = this.node;
    const kept = 0.5 ** (seconds / HALF);
    for (const axis of AXES) {
      const now = (position[axis] - this.last[axis]) / seconds;
      const turned = now * this.speed[axis] < 0;
      this.speed[axis] = turned ? now : now + (this.speed[axis] - now) * kept;
    }
    this.last = position;
    this.lastTime = time;
  }

  private glide(seconds: number): void {
    this.elapsed += seconds;
    if (this.remaining <= 0) {
      this.unschedule(this.glide);
      return;
    }
    const { x, y } = this.node.position;
    this.moveTo({ x: x + this.speed.x * seconds, y: y + this.speed.y * seconds });
    const braked = 1 - (this.elapsed * seconds) / (2 * this.remaining ** 2);
    // It comes to rest, and never turns back.
    for (const axis of AXES) this.speed[axis] *= Math.max(0, braked);
    this.remaining -= seconds;
  }
}

/** Makes a node a map to drag; without a size it is as large as the node. */
export function AddMapDrag(node: Node, size: { width: number; height: number } = node): MapDrag {
  const { width, height } = size;
  return Object.assign(node.addComponent(MapDrag), { width, height });
}
