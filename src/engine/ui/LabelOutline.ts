/*
 * Holds the colour and width of a letter outline and marks the node's look as changed after each
 * write and whenever the component is enabled or disabled; it draws nothing itself.
 */
import { Change } from '../core/changes';
import { Component } from '../core/component';
import { component } from '../core/registry';
import { type Color, rgba } from '../core/values';
import type { Outline } from './text/block';

declare module '../core/node' {
  interface Node {
    readonly $LabelOutline: LabelOutline;
  }
}

/** Draws a line around the letters of the label beside it. */
@component('LabelOutline')
export class LabelOutline extends Component implements Outline {
  static readonly once = true;
  static readonly settings = ['color', 'width'];

  private shade: Color = rgba(0, 0, 0);
  private thickness = 2;

  get color(): Color {
    // A copy, so writing to a field of the result changes nothing here; assign a whole colour
    // instead.
    return { ...this.shade };
  }
  set color(color: Color) {
    this.shade = { ...color };
    this.changed();
  }

  get width(): number {
    return this.thickness;
  }
  set width(width: number) {
    this.thickness = width;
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
