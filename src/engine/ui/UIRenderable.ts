import { Change } from '../core/changes';
import { Component } from '../core/component';
import { type Color, rgba, sameColor } from '../core/values';
import type { Material } from './Material';
import { UITransform } from './UITransform';

/** The base of everything that draws itself in the 2D layout; a node holds one. */
export abstract class UIRenderable extends Component {
  static readonly settings: readonly string[] = ['color'];

  /** The colour itself, for the renderer: others take the copy. */
  readonly tint = rgba();

  private shader: Material | null = null;

  /** Hears of a new size or anchor of the node. */
  resized?(): void;

  attached(): void {
    if (!this.node.transform) this.node.attach(UITransform);
    this.node.look = this;
  }

  /** A copy; its alpha fades this look alone, not the children. */
  get color(): Color {
    return { ...this.tint };
  }
  set color(color: Color) {
    if (sameColor(color, this.tint)) return;
    const { r, g, b, a } = color;
    Object.assign(this.tint, { r, g, b, a });
    this.changed();
  }

  /** Colours the node's rectangle in a way of its own; belongs to this look alone. */
  get material(): Material | null {
    return this.shader;
  }
  set material(material: Material | null) {
    this.shader = material;
    if (material) material.onChange = () => this.changed();
    this.changed();
  }

  /** Has the renderer read this look again. */
  protected changed(): void {
    this.node?.mark(Change.Look);
  }
}
