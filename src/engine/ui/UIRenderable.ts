import { Change } from '../core/changes';
import { Component } from '../core/component';
import { type Color, rgba } from '../core/values';

/** The base of everything that draws itself in the 2D layout; a node holds one. */
export abstract class UIRenderable extends Component {
  static readonly settings: readonly string[] = ['color'];

  private tint = rgba();

  attached(): void {
    this.node.look = this;
  }

  /** A copy; its alpha fades this look alone, not the children. */
  get color(): Color {
    return { ...this.tint };
  }
  set color({ r, g, b, a }: Color) {
    this.tint = { r, g, b, a };
    this.changed();
  }

  /** Has the renderer read this look again. */
  protected changed(): void {
    this.node.mark(Change.Look);
  }
}
