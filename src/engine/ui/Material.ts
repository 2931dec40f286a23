import type { SpriteFrame } from '../assets/SpriteFrame';

/** A number, several numbers in a row (a vector or a list of vectors), or a picture. */
export type MaterialValue = number | readonly number[] | Float32Array | SpriteFrame | null;

/** A program for the graphics processor that colours each point of a node's rectangle. */
export interface Effect {
  readonly name: string;
  /**
   * GLSL (ES 3.0) that declares the uniforms below and defines `vec4 paint(vec2 uv)`, the premultiplied colour at a
   * place in the rectangle; (0, 0) is its upper left corner. `picture(uv)` reads the sprite's own picture.
   */
  readonly source: string;
  /** Every uniform with its first value. */
  readonly properties: Readonly<Record<string, MaterialValue>>;
}

/**
 * An effect with the values of one sprite or label.
 *
 *     const material = new Material(fade);
 *     node.$Sprite.material = material;
 *     material.set('radius', 0.4);
 */
export class Material {
  readonly values: Record<string, MaterialValue>;
  onChange: (() => void) | null = null;

  constructor(readonly effect: Effect) {
    this.values = { ...effect.properties };
  }

  set(property: string, value: MaterialValue): void {
    this.values[property] = value;
    this.onChange?.();
  }
}
