import { type Color, Component, component, type Label } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    readonly $ColorAssembler2D: ColorAssembler2D;
  }
}

/**
 * Colours the corners of the label beside it: lower left, lower right, upper left, upper right. A corner without a
 * colour takes the label's own.
 */
@component('ColorAssembler2D')
export class ColorAssembler2D extends Component {
  static readonly once = true;
  static readonly settings = ['colors'];

  private list: readonly Color[] = [];

  get colors(): readonly Color[] {
    return this.list;
  }
  set colors(colors: readonly Color[]) {
    this.list = colors;
    this.paint();
  }

  onEnable(): void {
    this.paint();
  }

  onDisable(): void {
    this.paint();
  }

  private paint(): void {
    const label: Label | null = this.node.$Label;
    if (label) label.corners = this.isValid && this.enabled && this.list.length > 0 ? this.list : null;
  }
}
