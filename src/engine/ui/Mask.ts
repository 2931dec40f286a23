import type { SpriteFrame } from '../assets/SpriteFrame';
import { Change } from '../core/changes';
import { Component } from '../core/component';
import { component } from '../core/registry';
import type { Vec2, Vec3 } from '../core/values';
import { Drawing } from './Drawing';
import { UITransform } from './UITransform';

declare module '../core/node' {
  interface Node {
    readonly $Mask: Mask;
  }
}

/** The node's rectangle, the opaque parts of a picture laid over it, or what `drawing` fills. */
export type MaskType = 'rect' | 'picture' | 'drawing';

/** Hides what its node and the nodes below it show outside of a shape. Touches don't reach what is hidden. */
@component('Mask')
export class Mask extends Component {
  static readonly once = true;
  static readonly settings = ['type', 'spriteFrame'];

  readonly drawing = new Drawing(() => this.changed());
  private kind: MaskType = 'rect';
  private frame: SpriteFrame | null = null;

  attached(): void {
    if (!this.node.transform) this.node.attach(UITransform);
    this.node.transform!.mask = this;
    this.changed();
  }

  get type(): MaskType {
    return this.kind;
  }
  set type(type: MaskType) {
    this.kind = type;
    this.changed();
  }

  get spriteFrame(): SpriteFrame | null {
    return this.frame;
  }
  set spriteFrame(frame: SpriteFrame | null) {
    this.frame = frame;
    this.changed();
  }

  /** Whether a world point lies in the visible shape; of a picture, its rectangle counts. */
  letsTouch(worldPoint: Vec2 | Vec3): boolean {
    if (this.kind === 'drawing') return this.drawing.contains(this.node.toLocal(worldPoint));
    return this.node.transform!.contains(worldPoint);
  }

  onEnable(): void {
    this.changed();
  }

  onDisable(): void {
    this.changed();
  }

  private changed(): void {
    this.node?.mark(Change.Mask);
  }
}
