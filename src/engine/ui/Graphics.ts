import { component } from '../core/registry';
import { Drawing } from './Drawing';
import { UIRenderable } from './UIRenderable';

declare module '../core/node' {
  interface Node {
    readonly $Graphics: Graphics;
  }
}

/**
 * Shows lines and areas drawn by code.
 *
 *     const { drawing } = node.$Graphics;
 *     drawing.clear().move(0, 0).line(100, 40).stroke();
 */
@component('Graphics')
export class Graphics extends UIRenderable {
  readonly drawing = new Drawing(() => this.changed());
}
