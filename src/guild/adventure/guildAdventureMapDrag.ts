import { clamp } from 'es-toolkit';
import { Component, component, type NodeTouchEvent, TouchType, type Vec2, view } from '@/engine';
import { guildAdventurePointHelp as points } from './guildAdventurePointHelp';

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildAdventureMapDrag: guildAdventureMapDrag;
  }
}

/** Seconds that a map glides on after it was let go. */
const GLIDE = 0.5;
const AXES = ['x', 'y'] as const;

/** Lets a finger drag a map that is larger than the window; a map that was dragged glides on for a moment. */
@component('guildAdventureMapDrag')
export class guildAdventureMapDrag extends Component {
  static readonly settings = ['width', 'height'];

  width = 0;
  height = 0;
  /** Hears where the map was touched without being dragged. */
  tapped?: (place: Vec2) => void;

  private anchor: Vec2 = { x: 0, y: 0 };
  private hasDragged = false;
  /** From the first drag on. */
  private glides = false;
  private last: Vec2 = { x: 0, y: 0 };
  /** Of the finger, in units per second. */
  private speed: Vec2 = { x: 0, y: 0 };
  private elapsed = 0;
  private remaining = 0;

  onLoad(): void {
    const { node } = this;
    node.on(TouchType.Start, this.touched, this);
    node.on(TouchType.Move, this.moved, this);
    node.on(TouchType.End, this.released, this);
    node.on(TouchType.Cancel, this.stopDrag, this);
  }

  private touched({ touch }: NodeTouchEvent): void {
    this.anchor = touch.location;
    this.hasDragged = false;
    this.startDrag();
  }

  private moved(event: NodeTouchEvent): void {
    const { location } = event.touch;
    points.normalMove(event, this.node, this, this.node.scaleX);
    if (points.isOutLimitDistance(location, this.anchor)) {
      this.hasDragged = true;
      this.anchor = location;
      this.activeDrag();
    }
    this.moveTo(this.node.position);
  }

  private released({ touch }: NodeTouchEvent): void {
    this.stopDrag();
    if (!this.hasDragged) this.tapped?.(touch.location);
  }

  /** Goes there, or as near as the map's edges allow. */
  moveTo({ x, y }: Vec2): void {
    const { node } = this;
    const most = { x: (this.width * node.scaleX - view.width) / 2, y: (this.height * node.scaleY - view.height) / 2 };
    node.setPosition(
      clamp(x, -Math.max(0, most.x), Math.max(0, most.x)),
      clamp(y, -Math.max(0, most.y), Math.max(0, most.y)),
    );
  }

  // ---- Gliding

  startDrag(): void {
    this.unschedule(this.glide);
    this.last = this.node.position;
    this.speed = { x: 0, y: 0 };
    this.schedule(this.sample, 0);
  }

  activeDrag(): void {
    this.glides = true;
  }

  stopDrag(): void {
    this.unschedule(this.sample);
    this.elapsed = 0;
    this.remaining = GLIDE;
    this.speed = { x: this.speed.x / 3, y: this.speed.y / 3 };
    if (this.glides && (this.speed.x || this.speed.y)) this.schedule(this.glide, 0);
  }

  private sample(seconds: number): void {
    const { position } = this.node;
    for (const axis of AXES) {
      const now = (position[axis] - this.last[axis]) / seconds;
      const turned = now * this.speed[axis] < 0;
      this.speed[axis] = turned ? now : (now + this.speed[axis]) / 2;
    }
    this.last = position;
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
