/*
 * Clones a material and extends the clone's fragment shader with an emissive colour that
 * strengthens toward the silhouette. `set` writes into the uniform object that the compiled shader
 * holds, so a new colour needs no new compilation.
 */
import { Color, type Material } from 'three';
import type { Color as Rgba } from '../../core/values';

/**
 * Facing the eye, the dot product is 1 and adds nothing; at 0.5 a quarter is added.
 */
const GLOW = `
  vec3 rimEye = isOrthographic ? vec3(0.0, 0.0, 1.0) : normalize(vViewPosition);
  totalEmissiveRadiance += rimLight * pow(1.0 - saturate(dot(rimEye, normal)), 2.0);`;

/** A copy of a material whose outline glows. */
export class RimLit {
  readonly material: Material;
  private readonly color = { value: new Color() };

  constructor(source: Material) {
    this.material = source.clone();
    this.material.onBeforeCompile = (shader) => {
      shader.uniforms.rimLight = this.color;
      shader.fragmentShader = shader.fragmentShader
        .replace('#include <common>', '#include <common>\nuniform vec3 rimLight;')
        .replace('#include <emissivemap_fragment>', `#include <emissivemap_fragment>${GLOW}`);
    };
    this.material.customProgramCacheKey = () => 'rim light';
  }

  set({ r, g, b }: Rgba): void {
    this.color.value.setRGB(r / 255, g / 255, b / 255, 'srgb');
  }
}
