import { type Arranger, settle } from '../core/arranging';
import { Change } from '../core/changes';
import { Component } from '../core/component';
import { NodeEvent } from '../core/node';
import { component } from '../core/registry';
import type { Rect, Vec2, Vec3 } from '../core/values';
import type { Layout } from './Layout';
import type { Mask } from './Mask';
import type { Widget } from './Widget';

declare module '../core/node' {
  interface Node {
    readonly $UITransform: UITransform;
  }
}

/** The size and anchor of a 2D node. Sizes that follow from a text or a layout are right whenever they are read. */
@component('UITransform')
export class UITransform extends Component {
  static readonly once = true;
  static readonly settings = ['width', 'height', 'anchorX', 'anchorY'];

  /** Kept here by these components themselves, so that changes reach them without a search. */
  layout: Layout | null = null;
  widget: Widget | null = null;
  mask: Mask | null = null;

  private w = 100;
  private h = 100;
  private ax = 0.5;
  private ay = 0.5;
  private awaited: Arranger[] | null = null;

  attached(): void {
    this.node.transform = this;
  }

  get width(): number {
    if (this.awaited !== null) this.settle();
    return this.w;
  }
  set width(width: number) {
    this.setSize(width, this.h);
  }

  get height(): number {
    if (this.awaited !== null) this.settle();
    return this.h;
  }
  set height(height: number) {
    this.setSize(this.w, height);
  }

  setSize(width: number, height: number): void {
    if (width === this.w && height === this.h) return;
    this.w = width;
    this.h = height;
    this.changed();
  }

  get anchorX(): number {
    return this.ax;
  }
  set anchorX(x: number) {
    this.setAnchor(x, this.ay);
  }

  get anchorY(): number {
    return this.ay;
  }
  set anchorY(y: number) {
    this.setAnchor(this.ax, y);
  }

  setAnchor(x: number, y: number): void {
    if (x === this.ax && y === this.ay) return;
    this.ax = x;
    this.ay = y;
    this.layout?.outdate();
    this.changed();
  }

  /** The node's rectangle in its own space; x and y are its lower left corner. */
  get rect(): Rect {
    const { width, height } = this;
    return { x: -this.ax * width, y: -this.ay * height, width, height };
  }

  /** The smallest upright rectangle around the node in world space. */
  get worldRect(): Rect {
    const { x, y, width, height } = this.rect;
    const corners = [
      { x, y },
      { x: x + width, y },
      { x, y: y + height },
      { x: x + width, y: y + height },
    ].map((corner) => this.node.toWorld(corner));
    const left = Math.min(...corners.map((corner) => corner.x));
    const bottom = Math.min(...corners.map((corner) => corner.y));
    return {
      x: left,
      y: bottom,
      width: Math.max(...corners.map((corner) => corner.x)) - left,
      height: Math.max(...corners.map((corner) => corner.y)) - bottom,
    };
  }

  /** Whether a world point lies on the node. None does while it is scaled to nothing. */
  contains(worldPoint: Vec2 | Vec3): boolean {
    const m = this.node.worldMatrix();
    if (m[0] * m[4] === m[1] * m[3]) return false;
    const point = this.node.toLocal(worldPoint);
    const { x, y, width, height } = this.rect;
    return point.x >= x && point.y >= y && point.x <= x + width && point.y <= y + height;
  }

  /** The size depends on an arrangement that is still to come. */
  awaits(arranger: Arranger): void {
    if (this.awaited === null) this.awaited = [arranger];
    else if (!this.awaited.includes(arranger)) this.awaited.push(arranger);
  }

  private settle(): void {
    const arrangers = this.awaited!;
    this.awaited = null;
    for (const arranger of arrangers) settle(arranger);
  }

  private changed(): void {
    const { node } = this;
    node.mark(Change.Size);
    node.look?.resized?.();
    this.layout?.outdate();
    this.widget?.outdate();
    node.parent?.transform?.layout?.outdate();
    for (const child of node.children) child.transform?.widget?.outdate();
    node.emit(NodeEvent.SizeChanged);
  }
}
