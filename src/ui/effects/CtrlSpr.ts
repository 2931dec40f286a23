import { Component, component, type SpriteFrame } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    readonly $CtrlSpr: CtrlSpr;
  }
}

/**
 * Shows one of several pictures on the sprite beside it.
 *
 *     node.$CtrlSpr.index = rank - 1;
 */
@component('CtrlSpr')
export class CtrlSpr extends Component {
  static readonly once = true;
  static readonly settings = ['sprites', 'index'];

  private _sprites: readonly SpriteFrame[] = [];
  private _index = 0;

  get sprites(): readonly SpriteFrame[] {
    return this._sprites;
  }
  set sprites(sprites: readonly SpriteFrame[]) {
    this._sprites = sprites;
    this.resetSpr();
  }

  /** Never beyond the pictures that there are. */
  get index(): number {
    return Math.max(0, Math.min(this._index, this._sprites.length - 1));
  }
  set index(index: number) {
    // Limited only when it is read: prefabs may set it before the pictures.
    this._index = index;
    this.resetSpr();
  }

  start(): void {
    this.resetSpr();
  }

  resetSpr(): void {
    const frame = this._sprites[this.index];
    if (frame && this.node.$Sprite) this.node.$Sprite.spriteFrame = frame;
  }
}
