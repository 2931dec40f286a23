import { Component } from '../core/component';
import { component } from '../core/registry';
import type { Sprite } from './Sprite';

declare module '../core/node' {
  interface Node {
    readonly $ProgressBar: ProgressBar;
  }
}

/**
 * Shows a share, 0 to 1, by the length of a sprite or by how much of it is filled.
 *
 *     <node name="_bar" width={300} height={12}>
 *       <ProgressBar barSprite={ref('fill', Sprite)} />
 *       <node name="fill" x={-150} anchorX={0} height={12}><Sprite … /></node>
 *     </node>
 */
@component('ProgressBar')
export class ProgressBar extends Component {
  static readonly once = true;
  static readonly settings = ['mode', 'totalLength', 'barSprite', 'progress'];

  private bar: Sprite | null = null;
  private kind: 'horizontal' | 'vertical' | 'filled' = 'horizontal';
  private full = 0;
  private share = 1;

  get barSprite(): Sprite | null {
    return this.bar;
  }
  set barSprite(sprite: Sprite | null) {
    this.bar = sprite;
    this.show();
  }

  /** What grows: the sprite's width, its height, or its fill range. */
  get mode(): 'horizontal' | 'vertical' | 'filled' {
    return this.kind;
  }
  set mode(mode: 'horizontal' | 'vertical' | 'filled') {
    this.kind = mode;
    this.show();
  }

  /** The sprite's length at progress 1; 0: the length of this node, or the whole picture where it is filled. */
  get totalLength(): number {
    return this.full;
  }
  set totalLength(length: number) {
    this.full = length;
    this.show();
  }

  get progress(): number {
    return this.share;
  }
  set progress(progress: number) {
    this.share = Number.isFinite(progress) ? Math.min(1, Math.max(0, progress)) : 0;
    this.show();
  }

  private show(): void {
    if (!this.bar?.isValid) return;
    if (this.kind === 'horizontal') this.bar.node.width = this.share * (this.full || this.node.width);
    else if (this.kind === 'vertical') this.bar.node.height = this.share * (this.full || this.node.height);
    else this.bar.fillRange = this.share * (this.full || 1);
  }
}
