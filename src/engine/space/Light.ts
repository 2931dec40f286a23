import { component } from '../core/registry';
import { type Color, rgba, sameColor } from '../core/values';
import { SpaceComponent } from './SpaceComponent';

declare module '../core/node' {
  interface Node {
    readonly $DirectionalLight: DirectionalLight;
    readonly $AmbientLight: AmbientLight;
  }
}

/** What lights have in common. A 3D world without any is lit evenly from above. */
export abstract class Light extends SpaceComponent {
  static readonly settings: readonly string[] = ['color', 'intensity'];

  private tint = rgba();
  private strength = 1;

  /** A copy. */
  get color(): Color {
    return { ...this.tint };
  }
  set color(color: Color) {
    if (sameColor(color, this.tint)) return;
    this.tint = { ...color };
    this.changed();
  }

  get intensity(): number {
    return this.strength;
  }
  set intensity(intensity: number) {
    if (intensity === this.strength) return;
    this.strength = intensity;
    this.changed();
  }
}

/** Sunlight: parallel, along the node's own forward direction (its negative z axis). */
@component('DirectionalLight')
export class DirectionalLight extends Light {
  static readonly settings = [...Light.settings, 'castsShadows', 'reach'];

  private shadows = false;
  private radius = 10;

  /** Has the parts of models that cast shadows do so. */
  get castsShadows(): boolean {
    return this.shadows;
  }
  set castsShadows(on: boolean) {
    this.shadows = on;
    this.changed();
  }

  /** How far around the node there are shadows. */
  get reach(): number {
    return this.radius;
  }
  set reach(reach: number) {
    this.radius = reach;
    this.changed();
  }
}

/** Light from everywhere. */
@component('AmbientLight')
export class AmbientLight extends Light {}
