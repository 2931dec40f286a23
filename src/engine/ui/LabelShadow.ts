/*
 * Keeps the colour, offset and blur of a letter shadow; each setter stores its value and then
 * marks the node's look as changed, as do enabling and disabling.
 */
import { Change } from '../core/changes';
import { Component } from '../core/component';
import { component } from '../core/registry';
import { type Color, rgba } from '../core/values';
import type { Shadow } from './text/block';

declare module '../core/node' {
  interface Node {
    readonly $LabelShadow: LabelShadow;
  }
}

/** Draws a shadow behind the letters of the label beside it. */
@component('LabelShadow')
export class LabelShadow extends Component implements Shadow {
  static readonly once = true;
  static readonly settings = ['color', 'x', 'y', 'blur'];

  private shade: Color = rgba(0, 0, 0);
  private right = 2;
  /**
   * Up is positive, so the first values 2 and -2 put the shadow to the lower right of the letters.
   */
  private up = -2;
  private softness = 2;

  get color(): Color {
    return { ...this.shade };
  }
  set color(color: Color) {
    // Copied, so a caller that later changes its own object doesn't alter the shadow without a
    // mark.
    this.shade = { ...color };
    this.changed();
  }

  /** How far it lies to the right and, with `y`, up. */
  get x(): number {
    return this.right;
  }
  set x(x: number) {
    this.right = x;
    this.changed();
  }

  get y(): number {
    return this.up;
  }
  set y(y: number) {
    this.up = y;
    this.changed();
  }

  get blur(): number {
    return this.softness;
  }
  set blur(blur: number) {
    this.softness = blur;
    this.changed();
  }

  onEnable(): void {
    this.changed();
  }

  onDisable(): void {
    this.changed();
  }

  private changed(): void {
    this.node.mark(Change.Look);
  }
}
