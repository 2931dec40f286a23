import { Component, component, type Vec2 } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    readonly $GraphicsMask: GraphicsMask;
  }
}

/** Cuts the mask beside it to a polygon, given by its corners in the node's space. */
@component('GraphicsMask')
export class GraphicsMask extends Component {
  static readonly once = true;
  static readonly settings = ['v2Arr'];

  private _v2Arr: readonly Vec2[] = [];

  get v2Arr(): readonly Vec2[] {
    return this._v2Arr;
  }
  set v2Arr(corners: readonly Vec2[]) {
    this._v2Arr = corners;
    this._updateMask();
  }

  start(): void {
    this._updateMask();
  }

  private _updateMask(): void {
    const { $Mask } = this.node;
    const [first, ...others] = this._v2Arr;
    if (!$Mask || others.length < 2) return;
    $Mask.type = 'drawing';
    const drawing = $Mask.drawing.clear().move(first.x, first.y);
    for (const { x, y } of others) drawing.line(x, y);
    drawing.close().fill();
  }
}
