import type { WebGLRenderer as FlatRenderer } from 'pixi.js';
import type { WebGLRenderer as SpaceRenderer } from 'three';

/**
 * Lets two renderers share a graphics context. Each believes to know its state, and has to look again only after the
 * other one's turn: that costs more than many a picture.
 */
export class Turns {
  private last: FlatRenderer | SpaceRenderer | null = null;

  /** Whoever is about to draw or to fetch textures says so. */
  take(renderer: FlatRenderer | SpaceRenderer): void {
    if (renderer === this.last) return;
    this.last = renderer;
    renderer.resetState();
  }

  /** Something else has changed the state. */
  forget(): void {
    this.last = null;
  }
}
