import { component, type Effect, Label, Material, type SpriteFrame } from '@/engine';
import { SpriteEffect } from './SpriteEffect';

declare module '@/engine/core/node' {
  interface Node {
    readonly $SpriteFlip: SpriteFlip;
  }
}

/** The near edge keeps its size and the far one gets smaller, so that nothing leaves the node's rectangle. */
const flip: Effect = {
  name: 'flip',
  properties: { rotationY: 0, frontTexture: null },
  source: `
uniform float rotationY;
uniform sampler2D frontTexture;
const float EYE = 2.5;
vec4 paint(vec2 uv) {
  vec2 seen = uv - 0.5;
  float turned = sin(radians(rotationY));
  float facing = cos(radians(rotationY));
  if (abs(facing) < 0.001) return vec4(0.0);
  float nearest = 0.5 * abs(turned);
  float x = seen.x * (EYE + nearest) / (facing * EYE - seen.x * turned);
  vec2 at = vec2(x, seen.y * (EYE + nearest + x * turned) / EYE) + 0.5;
  bool isOutside = at != clamp(at, 0.0, 1.0);
  return isOutside ? vec4(0.0) : texture(frontTexture, at);
}`,
};

/**
 * A picture that turns about its vertical axis like a card; from behind it is seen mirrored.
 *
 *     Invoke.Loader.loadSpriteFrameForSpriteFlip(path, this.$ui._card.$SpriteFlip);
 *     tween(this.$ui._card.$SpriteFlip).set({ rotationY: -75 }).to(0.2, { rotationY: 0 }).start();
 */
@component('SpriteFlip')
export class SpriteFlip extends SpriteEffect {
  static readonly settings = ['flipMaterial', 'rotationY', 'texture'];

  protected readonly lookClass = Label;
  private _flipMaterial: Material | null = new Material(flip);
  private _rotationY = 0;
  private _texture: SpriteFrame | null = null;

  get flipMaterial(): Material | null {
    return this._flipMaterial;
  }
  set flipMaterial(material: Material | null) {
    this._flipMaterial = material;
    this.install();
  }

  /** Degrees; 0 shows the face. */
  get rotationY(): number {
    return this._rotationY;
  }
  set rotationY(degrees: number) {
    this._rotationY = degrees;
    this.push();
  }

  /** The face. */
  get texture(): SpriteFrame | null {
    return this._texture;
  }
  set texture(texture: SpriteFrame | null) {
    this._texture = texture;
    this.push();
  }

  /** The picture, not the text, has the node's size; texts are measured before the start. */
  __preload(): void {
    const look = this.node.look ?? this.node.addComponent(this.lookClass);
    if (look instanceof Label) look.overflow = 'clamp';
  }

  protected get program(): Effect | null {
    return this._flipMaterial?.effect ?? null;
  }

  protected pushTo(material: Material): void {
    const angle = Math.abs(this._rotationY) % 360;
    material.set('rotationY', this._rotationY < 0 ? 360 - angle : angle);
    if (this._texture) material.set('frontTexture', this._texture);
  }
}
