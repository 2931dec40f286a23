import { component, type Effect, Material } from '@/engine';
import { SpriteEffect } from './SpriteEffect';

declare module '@/engine/core/node' {
  interface Node {
    readonly $SpriteFeather: SpriteFeather;
  }
}

/** The edges that fade. */
export enum FeatherDirection {
  All,
  Left,
  Right,
  Top,
  Bottom,
}

const feather: Effect = {
  name: 'feather',
  properties: { radius: 0, feather: 0, direction: 0 },
  source: `
uniform float radius;
uniform float feather;
uniform float direction;
vec4 paint(vec2 uv) {
  vec4 inside = vec4(uv.x, 1.0 - uv.x, uv.y, 1.0 - uv.y);
  int edge = int(direction + 0.5);
  float depth = edge == 0 ? min(min(inside.x, inside.y), min(inside.z, inside.w)) : inside[edge - 1];
  return picture(uv) * smoothstep(radius, radius + max(feather, 0.0001), depth);
}`,
};

/** Lets the edges of its picture fade. */
@component('SpriteFeather')
export class SpriteFeather extends SpriteEffect {
  static readonly settings = ['featherMaterial', 'radius', 'feather', 'direction'];

  private _featherMaterial: Material | null = new Material(feather);
  private _radius = 0;
  private _feather = 0;
  private _direction = FeatherDirection.All;

  get featherMaterial(): Material | null {
    return this._featherMaterial;
  }
  set featherMaterial(material: Material | null) {
    this._featherMaterial = material;
    this.install();
  }

  /** How much of the picture is gone at the edge, as a part of its size. */
  get radius(): number {
    return this._radius;
  }
  set radius(radius: number) {
    this._radius = radius;
    this.push();
  }

  /** Over how much of the picture it fades from there. */
  get feather(): number {
    return this._feather;
  }
  set feather(feather: number) {
    this._feather = feather;
    this.push();
  }

  get direction(): FeatherDirection {
    return this._direction;
  }
  set direction(direction: FeatherDirection) {
    this._direction = direction;
    this.push();
  }

  protected get program(): Effect | null {
    return this._featherMaterial?.effect ?? null;
  }

  protected pushTo(material: Material): void {
    material.set('radius', this._radius);
    material.set('feather', this._feather);
    material.set('direction', this._direction);
  }
}
