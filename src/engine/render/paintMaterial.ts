/*
 * Draws a node's rectangle with the shader program of a material instead of the usual patches. A
 * mesh is built once for a material, with its uniforms laid out from the effect's properties, and
 * is then filled at every paint with the node's corners, pictures, values and tint. Programs are
 * shared by all materials of one effect, while uniforms and geometry belong to the mesh.
 */
import { GlProgram, Mesh, MeshGeometry, Shader, Texture, UniformGroup } from 'pixi.js';
import { SpriteFrame } from '../assets/SpriteFrame';
import type { Effect, Material, MaterialValue } from '../ui/Material';
import { Sprite } from '../ui/Sprite';
import type { UIRenderable } from '../ui/UIRenderable';
import type { NodeView } from './NodeView';
import { textureOf } from './textures';

const VERTEX = `#version 300 es
in vec2 aPosition;
in vec2 aUV;
out vec2 vUV;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform mat3 uTransformMatrix;
void main(void) {
  vUV = aUV;
  mat3 matrix = uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix;
  gl_Position = vec4((matrix * vec3(aPosition, 1.0)).xy, 0.0, 1.0);
}`;

/**
 * The effect's source has to define vec4 paint(vec2) and declare the uniforms it uses. It may call
 * picture() to read the sprite's texture; the tint is multiplied in afterwards.
 */
const fragment = (source: string): string => `#version 300 es
in vec2 vUV;
out vec4 finalColor;
uniform vec4 uColor;
uniform sampler2D uPicture;
vec4 picture(vec2 uv) { return texture(uPicture, uv); }
${source}
void main(void) { finalColor = paint(vUV) * uColor; }`;

const programs = new Map<Effect, GlProgram>();
const kinds = { 1: 'f32', 2: 'vec2<f32>', 3: 'vec3<f32>', 4: 'vec4<f32>' } as const;

/**
 * Null counts as a picture, so a property without a value yet still gets a texture slot and not a
 * number.
 */
const isPicture = (value: MaterialValue): value is SpriteFrame | null => value === null || value instanceof SpriteFrame;

/** The node's rectangle, coloured by the material's own program. */
class MaterialMesh extends Mesh<MeshGeometry, Shader> {
  private readonly uniforms: UniformGroup;

  constructor(readonly of: Material) {
    const { effect } = of;
    const structure: Record<string, { value: number | Float32Array; type: 'f32'; size?: number }> = {};
    const resources: Record<string, unknown> = { uPicture: Texture.EMPTY.source };
    for (const [name, value] of Object.entries(effect.properties)) {
      if (isPicture(value)) {
        resources[name] = Texture.EMPTY.source;
        continue;
      }
      const length = typeof value === 'number' ? 1 : value.length;
      const type = kinds[length as keyof typeof kinds] ?? kinds[4];
      // Lengths without an entry are taken as arrays of vec4: 16 numbers, such as a 4 by 4 matrix,
      // become vec4 with size 4. The layout is fixed here, so later values have to keep the kind
      // and length of their property.
      structure[name] = {
        value: typeof value === 'number' ? value : new Float32Array(value),
        type: type as 'f32',
        ...(length > 4 && { size: length / 4 }),
      };
    }
    const uniforms = new UniformGroup(structure);
    let program = programs.get(effect);
    if (!program) {
      program = new GlProgram({ name: effect.name, vertex: VERTEX, fragment: fragment(effect.source) });
      programs.set(effect, program);
    }
    super({
      geometry: new MeshGeometry({
        positions: new Float32Array(8),
        uvs: new Float32Array([0, 0, 1, 0, 1, 1, 0, 1]),
        indices: new Uint32Array([0, 1, 2, 0, 2, 3]),
      }),
      shader: new Shader({ glProgram: program, resources: { ...resources, uniforms } }),
    });
    this.uniforms = uniforms;
  }

  /** The textures are others'. */
  override destroy(): void {
    // Read before the mesh is destroyed, as it drops its references to both. The program isn't
    // destroyed with the shader, because other meshes may use it.
    const { shader, geometry } = this;
    super.destroy();
    shader?.destroy();
    geometry.destroy(true);
  }

  show(look: UIRenderable): void {
    const { x, y, width, height } = look.node.transform!.rect;
    const top = y + height;
    // Upper left, upper right, lower right, lower left, the same order as the uvs. The y axis
    // points up here while v runs down, so the top edge gets v = 0.
    this.geometry.positions = new Float32Array([x, top, x + width, top, x + width, y, x, y]);
    const resources = this.shader!.resources as Record<string, unknown>;
    const frame = look instanceof Sprite ? look.spriteFrame : null;
    // A look that isn't a sprite, or whose texture isn't there, gets the empty one, so no picture
    // of an earlier paint remains.
    resources.uPicture = (textureOf(frame) ?? Texture.EMPTY).source;
    const values = this.uniforms.uniforms as Record<string, unknown>;
    for (const [name, value] of Object.entries(this.of.values)) {
      if (isPicture(value)) resources[name] = (textureOf(value) ?? Texture.EMPTY).source;
      else values[name] = typeof value === 'number' ? value : new Float32Array(value);
    }
    this.uniforms.update();
    const { r, g, b, a } = look.tint;
    this.tint = (r << 16) | (g << 8) | b;
    this.alpha = a / 255;
  }
}

/**
 * Keeps the mesh between paints as long as the material is the same object; another material may
 * have other uniforms and needs a new mesh.
 */
export function paintMaterial(look: UIRenderable, material: Material, view: NodeView): void {
  view.take(0);
  const mesh =
    view.inner instanceof MaterialMesh && view.inner.of === material ? view.inner : new MaterialMesh(material);
  mesh.show(look);
  view.setInner(mesh);
}
