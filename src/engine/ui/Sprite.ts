import type { SpriteFrame } from '../assets/SpriteFrame';
import { component } from '../core/registry';
import type { Vec2 } from '../core/values';
import { UIRenderable } from './UIRenderable';

declare module '../core/node' {
  interface Node {
    readonly $Sprite: Sprite;
  }
}

/** How the picture covers the node: stretched, with borders that keep their size, repeated, or a part of it. */
export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled';
export type FillType = 'horizontal' | 'vertical' | 'radial';
/** Widths of the four borders that a sliced picture doesn't stretch; a single number stands for all. */
export type Border = number | readonly [left: number, top: number, right: number, bottom: number];

/**
 * A picture.
 *
 *     <node name="_icon" width={80} height={80}>
 *       <Sprite spriteFrame={picture('public/icons/5')} />
 *     </node>
 */
@component('Sprite')
export class Sprite extends UIRenderable {
  static readonly settings: readonly string[] = [
    ...UIRenderable.settings,
    'sizeMode',
    'spriteFrame',
    'type',
    'border',
    'fillType',
    'fillStart',
    'fillRange',
    'fillCenter',
    'grayscale',
  ];

  private frame: SpriteFrame | null = null;
  private kind: SpriteType = 'simple';
  private ownSize = false;
  private edge: Border = 0;
  private fill: FillType = 'horizontal';
  private from = 0;
  private range = 1;
  private center: Vec2 = { x: 0.5, y: 0.5 };
  private gray = false;

  get spriteFrame(): SpriteFrame | null {
    return this.frame;
  }
  set spriteFrame(frame: SpriteFrame | null) {
    if (frame === this.frame) return;
    this.frame = frame;
    this.fitPicture();
    this.changed();
  }

  get type(): SpriteType {
    return this.kind;
  }
  set type(type: SpriteType) {
    this.kind = type;
    this.changed();
  }

  /** `picture` gives the node the size of each new picture; `custom` leaves the node's size alone. */
  get sizeMode(): 'custom' | 'picture' {
    return this.ownSize ? 'picture' : 'custom';
  }
  set sizeMode(mode: 'custom' | 'picture') {
    this.ownSize = mode === 'picture';
    this.fitPicture();
  }

  get border(): Border {
    return this.edge;
  }
  set border(border: Border) {
    this.edge = border;
    this.changed();
  }

  get fillType(): FillType {
    return this.fill;
  }
  set fillType(type: FillType) {
    this.fill = type;
    this.changed();
  }

  /** Where the visible part begins, 0 to 1: from the left, from the bottom, or as a part of a turn from the right. */
  get fillStart(): number {
    return this.from;
  }
  set fillStart(start: number) {
    if (start === this.from) return;
    this.from = start;
    this.changed();
  }

  /** How much is visible, -1 to 1; radially, positive is counter-clockwise. */
  get fillRange(): number {
    return this.range;
  }
  set fillRange(range: number) {
    if (range === this.range) return;
    this.range = range;
    this.changed();
  }

  /** The point about which a radial fill turns, in parts of the size from the lower left. */
  get fillCenter(): Vec2 {
    return this.center;
  }
  set fillCenter(center: Vec2) {
    this.center = center;
    this.changed();
  }

  get grayscale(): boolean {
    return this.gray;
  }
  set grayscale(on: boolean) {
    if (on === this.gray) return;
    this.gray = on;
    this.changed();
  }

  attached(): void {
    super.attached();
    this.fitPicture();
  }

  private fitPicture(): void {
    if (this.ownSize && this.frame && this.node) this.node.transform?.setSize(this.frame.width, this.frame.height);
  }
}
