import { component, type Effect, type Material } from '@/engine';
import { SpriteEffect } from './SpriteEffect';

declare module '@/engine/core/node' {
  interface Node {
    readonly $SpriteFog: SpriteFog;
  }
}

/** A hole in the fog, in the node's space. */
export interface FogPoint {
  x: number;
  y: number;
  radius: number;
  /** The width of its soft rim. */
  feather: number;
}

const MOST_POINTS = 100;

const fog: Effect = {
  name: 'fog',
  properties: { width: 0, height: 0, points: new Float32Array(MOST_POINTS * 4) },
  source: `
uniform float width;
uniform float height;
uniform vec4 points[${MOST_POINTS}];
vec4 paint(vec2 uv) {
  vec2 at = uv * vec2(width, height);
  float cover = 1.0;
  for (int i = 0; i < ${MOST_POINTS} && points[i].z > 0.0 && cover > 0.0; i++) {
    vec4 hole = points[i];
    cover *= smoothstep(hole.z - max(hole.w, 1.0), hole.z, distance(at, hole.xy));
  }
  return picture(uv) * cover;
}`,
};

/**
 * Covers a map with its picture and opens holes in it.
 *
 *     this.$ui._fog.$SpriteFog.setPoints([{ x: 0, y: 0, radius: 150, feather: 40 }]);
 */
@component('SpriteFog')
export class SpriteFog extends SpriteEffect {
  static readonly settings = ['fogEffect'];

  private _fogEffect: Effect | null = fog;
  private points = new Float32Array(MOST_POINTS * 4);

  get fogEffect(): Effect | null {
    return this._fogEffect;
  }
  set fogEffect(effect: Effect | null) {
    this._fogEffect = effect;
    this.install();
  }

  /** Opens these holes and no others; at most a hundred. */
  setPoints(points: readonly FogPoint[]): void {
    const { width, height, anchorX, anchorY } = this.node;
    this.points = new Float32Array(MOST_POINTS * 4);
    const holes = points.filter(({ radius }) => radius > 0).slice(0, MOST_POINTS);
    for (const [index, { x, y, radius, feather }] of holes.entries()) {
      this.points.set([width * anchorX + x, height - (height * anchorY + y), radius, feather], index * 4);
    }
    this.push();
  }

  clear(): void {
    this.setPoints([]);
  }

  protected get program(): Effect | null {
    return this._fogEffect;
  }

  protected pushTo(material: Material): void {
    material.set('width', this.node.width);
    material.set('height', this.node.height);
    material.set('points', this.points);
  }
}
