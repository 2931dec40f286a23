import { outdate, settled } from '../core/arranging';
import { Component } from '../core/component';
import { component } from '../core/registry';
import { UITransform } from './UITransform';

declare module '../core/node' {
  interface Node {
    readonly $Widget: Widget;
  }
}

type Margin = number | null;

/**
 * Keeps a node at distances from the edges of its parent. Opposite edges together stretch it.
 *
 *     <Widget left={0} right={0} top={0} bottom={0} />   // fills the parent
 *     <Widget right={20} top={12} />                     // stays in the corner
 *
 * It acts when the parent's or the node's own size changes, so that tweens may move the node in between. The node's
 * scale does not count: a dialog that opens from small to large is where it belongs from the start.
 */
@component('Widget')
export class Widget extends Component {
  static readonly once = true;
  static readonly settings = ['left', 'right', 'top', 'bottom', 'centerX', 'centerY'];

  private margins: Record<'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY', Margin> = {
    left: null,
    right: null,
    top: null,
    bottom: null,
    centerX: null,
    centerY: null,
  };

  attached(): void {
    if (!this.node.transform) this.node.attach(UITransform);
    this.node.transform!.widget = this;
  }

  /** Distances from the parent's edges inwards; null leaves that edge alone. */
  get left(): Margin {
    return this.margins.left;
  }
  set left(margin: Margin) {
    this.set('left', margin);
  }
  get right(): Margin {
    return this.margins.right;
  }
  set right(margin: Margin) {
    this.set('right', margin);
  }
  get top(): Margin {
    return this.margins.top;
  }
  set top(margin: Margin) {
    this.set('top', margin);
  }
  get bottom(): Margin {
    return this.margins.bottom;
  }
  set bottom(margin: Margin) {
    this.set('bottom', margin);
  }

  /** Distances of the node's middle from that of the parent, to the right and up. */
  get centerX(): Margin {
    return this.margins.centerX;
  }
  set centerX(offset: Margin) {
    this.set('centerX', offset);
  }
  get centerY(): Margin {
    return this.margins.centerY;
  }
  set centerY(offset: Margin) {
    this.set('centerY', offset);
  }

  outdate(): void {
    if (this.enabled) outdate(this);
  }

  /** Aligns the node now. */
  arrange(): void {
    settled(this);
    const box = this.node.transform;
    const parent = this.node.parent?.transform;
    if (!box || !parent) return;
    const outer = parent.rect;
    const { left, right, top, bottom, centerX, centerY } = this.margins;
    const width = left !== null && right !== null ? Math.max(0, outer.width - left - right) : box.width;
    const height = top !== null && bottom !== null ? Math.max(0, outer.height - top - bottom) : box.height;
    box.setSize(width, height);
    const x = along(outer.x, outer.width, width, box.anchorX, left, right, centerX);
    const y = along(outer.y, outer.height, height, box.anchorY, bottom, top, centerY);
    this.node.setPosition(x ?? this.node.x, y ?? this.node.y);
  }

  private set(side: keyof Widget['margins'], margin: Margin): void {
    if (margin === this.margins[side]) return;
    this.margins[side] = margin;
    this.outdate();
  }
}

/** The anchor's place on one axis, or null if no margin fixes it. */
function along(
  start: number,
  room: number,
  size: number,
  anchor: number,
  low: Margin,
  high: Margin,
  center: Margin,
): number | null {
  if (low !== null) return start + low + size * anchor;
  if (high !== null) return start + room - high - size * (1 - anchor);
  return center === null ? null : start + room / 2 + center + size * (anchor - 0.5);
}
