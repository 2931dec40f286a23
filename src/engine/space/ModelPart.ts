import { hold } from '../assets/asset';
import { component } from '../core/registry';
import { type Color, rgba, sameColor } from '../core/values';
import type { ModelData } from './ModelData';
import { SpaceComponent } from './SpaceComponent';

declare module '../core/node' {
  interface Node {
    readonly $ModelPart: ModelPart;
  }
}

/**
 * One piece of a model, on a node of its own that may be moved, hidden, copied or taken elsewhere.
 *
 *     for (const part of node.getComponentsInChildren(ModelPart)) part.rimLight = hex('#00f5ff');
 */
@component('ModelPart')
export class ModelPart extends SpaceComponent {
  static readonly once = true;
  static readonly settings = ['modelData', 'index', 'castsShadow', 'receivesShadow', 'rimLight'];

  /** The piece's place in its file. */
  index = -1;
  private data: ModelData | null = null;
  /** The colour itself, for the renderer: others take the copy. */
  readonly rim = rgba(0, 0, 0);
  private casts = false;
  private receives = true;

  attached(): void {
    this.node.begins3D();
    super.attached();
  }

  /** The file that the piece is from. */
  get modelData(): ModelData | null {
    return this.data;
  }
  set modelData(data: ModelData | null) {
    hold(this, data);
    this.data = data;
    this.changed();
  }

  /** The piece's shape; null for one that only holds others. */
  get mesh(): number | null {
    return this.data?.parts[this.index]?.mesh ?? null;
  }

  get castsShadow(): boolean {
    return this.casts;
  }
  set castsShadow(on: boolean) {
    if (on === this.casts) return;
    this.casts = on;
    this.changed();
  }

  get receivesShadow(): boolean {
    return this.receives;
  }
  set receivesShadow(on: boolean) {
    if (on === this.receives) return;
    this.receives = on;
    this.changed();
  }

  /** A glow along the outline; black for none. A copy. */
  get rimLight(): Color {
    return { ...this.rim };
  }
  set rimLight(color: Color) {
    if (sameColor(color, this.rim)) return;
    const { r, g, b, a } = color;
    Object.assign(this.rim, { r, g, b, a });
    this.changed();
  }
}
