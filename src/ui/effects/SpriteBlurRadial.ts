import { component, type Effect, type Material, type Vec2 } from '@/engine';
import { SpriteEffect } from './SpriteEffect';

declare module '@/engine/core/node' {
  interface Node {
    readonly $SpriteBlurRadial: SpriteBlurRadial;
  }
}

const radialBlur: Effect = {
  name: 'radialBlur',
  properties: { strength: 0, center: [0.5, 0.5] },
  source: `
uniform float strength;
uniform vec2 center;
const int STEPS = 24;
vec4 paint(vec2 uv) {
  vec4 sum = vec4(0.0);
  for (int i = 0; i < STEPS; i++) sum += picture(mix(uv, center, strength * float(i) / float(STEPS)));
  return sum / float(STEPS);
}`,
};

/** Smears its picture away from a centre. */
@component('SpriteBlurRadial')
export class SpriteBlurRadial extends SpriteEffect {
  static readonly settings = ['blurEffect', 'strength', 'center'];

  private _blurEffect: Effect | null = radialBlur;
  private _strength = 0;
  private _center: Vec2 = { x: 0.5, y: 0.5 };

  get blurEffect(): Effect | null {
    return this._blurEffect;
  }
  set blurEffect(effect: Effect | null) {
    this._blurEffect = effect;
    this.install();
  }

  /** How long the smear is, as a part of the way to the centre. */
  get strength(): number {
    return this._strength;
  }
  set strength(strength: number) {
    this._strength = strength;
    this.push();
  }

  /** In parts of the size from the upper left. */
  get center(): Vec2 {
    return this._center;
  }
  set center(center: Vec2) {
    this._center = center;
    this.push();
  }

  protected get program(): Effect | null {
    return this._blurEffect;
  }

  protected pushTo(material: Material): void {
    material.set('strength', this._strength);
    material.set('center', [this._center.x, this._center.y]);
  }
}
