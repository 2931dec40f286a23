import type { WebGLRenderer as FlatRenderer, TextureSource } from 'pixi.js';
import {
  type BlendingDstFactor,
  type BlendingSrcFactor,
  CustomBlending,
  DoubleSide,
  DstColorFactor,
  ExternalTexture,
  OneFactor,
  OneMinusSrcAlphaFactor,
  OneMinusSrcColorFactor,
  ShaderMaterial,
  Vector4,
} from 'three';
import { Ink } from '../batch';

const VERTEX = `
attribute vec4 shade;
varying vec2 vUv;
varying vec4 vColor;
uniform vec4 paint;
void main() {
  vUv = uv;
  vec4 color = paint * vec4(shade.rgb, abs(shade.a));
  // With a negative alpha it brightens what lies behind.
  vColor = vec4(color.rgb * color.a, shade.a < 0.0 ? 0.0 : color.a);
  gl_Position = projectionMatrix * modelViewMatrix * vec4(position, 1.0);
}`;

const FRAGMENT = `
uniform sampler2D picture;
uniform float gray;
varying vec2 vUv;
varying vec4 vColor;
void main() {
  vec4 color = texture2D(picture, vUv) * vColor;
  gl_FragColor = vec4(mix(color.rgb, vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), gray), color.a);
}`;

type Blend = [from: BlendingSrcFactor, to: BlendingDstFactor];
const BLENDS: Record<string, Blend> = {
  normal: [OneFactor, OneMinusSrcAlphaFactor],
  multiply: [DstColorFactor, OneMinusSrcAlphaFactor],
  screen: [OneFactor, OneMinusSrcColorFactor],
};

/**
 * Shows a picture of the 2D renderer, from the same graphics memory, in a 3D world. Flat things are painted one over
 * the other like paper figures, whatever their depth.
 */
export class FlatMaterial extends ShaderMaterial {
  constructor(
    readonly source: TextureSource,
    blend: string,
  ) {
    const [blendSrc, blendDst] = BLENDS[blend] ?? BLENDS.normal;
    super({
      vertexShader: VERTEX,
      fragmentShader: FRAGMENT,
      uniforms: {
        picture: { value: new ExternalTexture() },
        paint: { value: new Vector4() },
        gray: { value: 0 },
      },
      transparent: true,
      depthTest: false,
      depthWrite: false,
      side: DoubleSide,
      blending: CustomBlending,
      blendSrc,
      blendDst,
    });
    Object.assign(this.defaultAttributeValues, { shade: [1, 1, 1, 1] });
  }

  /** The 2D renderer may have thrown the texture out since the last picture. */
  keep(flat: FlatRenderer): void {
    this.uniforms.picture.value.sourceTexture = flat.texture.getGlSource(this.source).texture;
  }

  /** For the mesh that is drawn next. */
  use(color: number, opacity: number, ink: number): void {
    const { paint, gray } = this.uniforms;
    paint.value.set(color & 255, (color >> 8) & 255, (color >> 16) & 255, (color >>> 24) * opacity);
    paint.value.divideScalar(255);
    gray.value = ink & Ink.Gray ? 1 : 0;
    this.uniformsNeedUpdate = true;
  }
}

const materials = new WeakMap<TextureSource, Map<string, FlatMaterial>>();

/** Everything with the same picture and blending shares a material. */
export function flatMaterial(source: TextureSource, blend: string): FlatMaterial {
  let own = materials.get(source);
  if (!own) {
    own = new Map();
    materials.set(source, own);
  }
  let material = own.get(blend);
  if (!material) {
    material = new FlatMaterial(source, blend);
    own.set(blend, material);
  }
  return material;
}
