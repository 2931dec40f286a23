import {
  type BatchableElement,
  type BatchableMeshElement,
  type BatchableQuadElement,
  Batcher,
  type BatcherOptions,
  BatchGeometry,
  type BLEND_MODES,
  colorBitGl,
  compileHighShaderGlProgram,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
  Texture,
} from 'pixi.js';
import type { Figure } from './figure';
import type { NodeView } from './NodeView';

/** What sets a patch apart without a draw call of its own; the values may be added. */
export const Ink = {
  /** Its corners lie on whole pixels, so that text stays sharp. */
  Sharp: 1,
  Gray: 2,
} as const;

export type Indices = Uint16Array;

const QUAD: Indices = new Uint16Array([0, 1, 2, 0, 2, 3]);
const NOWHERE = new Float32Array();
const quads: Indices[] = [];

/** Indices for that many rectangles, always the same list. */
export function quadIndices(count: number): Indices {
  quads[count] ??= new Uint16Array(count * 6).map((_, i) => Math.floor(i / 6) * 4 + QUAD[i % 6]);
  return quads[count];
}

/**
 * A textured piece of a node's look, in the node's space: an upright rectangle, or triangles. Patches of many nodes are
 * drawn at once as long as they blend alike, whatever their pictures.
 */
export class Patch {
  readonly batcherName = 'nodes';
  readonly topology = 'triangle-list';
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  packAsQuad = true;
  attributeSize = 4;
  indexSize = 6;
  texture: Texture = Texture.EMPTY;
  blendMode: BLEND_MODES = 'normal';
  ink = 0;

  left = 0;
  bottom = 0;
  right = 0;
  top = 0;

  positions: Float32Array = NOWHERE;
  uvs: Float32Array = NOWHERE;
  indices: Indices = QUAD;
  /** Red, green, blue and alpha of each vertex, 0 to 1, on top of the node's colour. */
  colors: Float32Array | null = null;
  /** In place of all this: it knows how it stands. */
  figure: Figure | null = null;

  /** The batcher keeps its own notes here. */
  _textureId = 0;
  _indexStart = 0;
  _batcher: BatchableElement['_batcher'] = null!;
  _batch: BatchableElement['_batch'] = null!;
  private start = 0;

  get _attributeStart(): number {
    return this.start;
  }
  set _attributeStart(start: number) {
    this.start = start;
    this.figure?.forget();
  }

  constructor(readonly view: NodeView) {}

  rectangle(texture: Texture, left: number, bottom: number, right: number, top: number, ink = 0): void {
    if (!this.packAsQuad) this.view.restructure();
    this.blend('normal');
    this.packAsQuad = true;
    this.figure = null;
    this.attributeSize = 4;
    this.indexSize = 6;
    this.texture = texture;
    this.left = left;
    this.bottom = bottom;
    this.right = right;
    this.top = top;
    this.ink = ink;
  }

  /** The arrays are used as they are; only a new list of indices makes the batches be built anew. */
  triangles(
    texture: Texture,
    positions: Float32Array,
    uvs: Float32Array,
    { indices = QUAD, colors = null, ink = 0 }: { indices?: Indices; colors?: Float32Array | null; ink?: number } = {},
  ): void {
    const size = positions.length / 2;
    if (this.packAsQuad || indices !== this.indices || size !== this.attributeSize) this.view.restructure();
    this.blend('normal');
    this.packAsQuad = false;
    this.attributeSize = size;
    this.indexSize = indices.length;
    this.texture = texture;
    this.positions = positions;
    this.uvs = uvs;
    this.indices = indices;
    this.colors = colors;
    this.figure = null;
    this.ink = ink;
  }

  /** Always the same one for the same pictures. */
  parts(texture: Texture, figure: Figure, ink = 0): void {
    if (figure !== this.figure) {
      const { length } = figure.slots;
      this.triangles(texture, NOWHERE, NOWHERE, { indices: quadIndices(length) });
      this.attributeSize = length * 4;
      this.figure = figure;
      figure.forget();
    }
    this.blend(figure.mode);
    this.texture = texture;
    this.ink = ink;
  }

  private blend(mode: BLEND_MODES): void {
    if (mode !== this.blendMode) this.view.restructure();
    this.blendMode = mode;
  }

  /** Lets go of the picture, whose file would stay in memory for as long as the patch waits for its next use. */
  forget(): void {
    this.texture = Texture.EMPTY;
    this.positions = this.uvs = NOWHERE;
    this.colors = null;
    this.figure = null;
  }
}

export const inkBit = {
  name: 'ink-bit',
  vertex: {
    header: 'out float vGray;',
    main: `
      float ink = aTextureIdAndRound.x;
      vGray = mod(floor(ink / 2.0), 2.0);
      if (ink >= 4.0) vColor.a = 0.0;
    `,
  },
  fragment: {
    header: 'in float vGray;',
    main: 'outColor.rgb = mix(outColor.rgb, vec3(dot(outColor.rgb, vec3(0.299, 0.587, 0.114))), vGray);',
  },
};

/** Pictures in one batch. The shader chooses among them at every pixel, which costs more than some draws more. */
const MOST_PICTURES = 8;

let sharedShader: Shader | null = null;

function shaderFor(maxTextures: number): Shader {
  sharedShader ??= new Shader({
    glProgram: compileHighShaderGlProgram({
      name: 'nodes',
      bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, inkBit],
    }),
    resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
  });
  return sharedShader;
}

/** Writes patches into vertex buffers. */
export class PatchBatcher extends Batcher {
  static readonly extension = { type: [ExtensionType.Batcher], name: 'nodes' } as const;
  name = 'nodes';
  geometry = new BatchGeometry();
  shader: Shader;
  protected vertexSize = 6;

  constructor(options: BatcherOptions) {
    const maxTextures = Math.min(MOST_PICTURES, options.maxTextures);
    super({ ...options, maxTextures });
    this.shader = shaderFor(maxTextures);
  }

  packQuadAttributes(
    element: BatchableQuadElement,
    floats: Float32Array,
    words: Uint32Array,
    at: number,
    textureId: number,
  ): void {
    const { view, texture, left, bottom, right, top, ink } = element as unknown as Patch;
    const { a, b, c, d, tx, ty } = view.groupTransform;
    const { uvs } = texture;
    const color = view.paint;
    const mark = (textureId << 16) | ink;

    floats[at] = a * left + c * top + tx;
    floats[at + 1] = b * left + d * top + ty;
    floats[at + 2] = uvs.x0;
    floats[at + 3] = uvs.y0;
    words[at + 4] = color;
    words[at + 5] = mark;

    floats[at + 6] = a * right + c * top + tx;
    floats[at + 7] = b * right + d * top + ty;
    floats[at + 8] = uvs.x1;
    floats[at + 9] = uvs.y1;
    words[at + 10] = color;
    words[at + 11] = mark;

    floats[at + 12] = a * right + c * bottom + tx;
    floats[at + 13] = b * right + d * bottom + ty;
    floats[at + 14] = uvs.x2;
    floats[at + 15] = uvs.y2;
    words[at + 16] = color;
    words[at + 17] = mark;

    floats[at + 18] = a * left + c * bottom + tx;
    floats[at + 19] = b * left + d * bottom + ty;
    floats[at + 20] = uvs.x3;
    floats[at + 21] = uvs.y3;
    words[at + 22] = color;
    words[at + 23] = mark;
  }

  /** Only the corners of a rectangle that is there already; all else about it stays. */
  moveQuad(patch: Patch): void {
    const { left, bottom, right, top, _attributeStart: at } = patch;
    const { a, b, c, d, tx, ty } = patch.view.groupTransform;
    const floats = this.attributeBuffer.float32View;
    floats[at] = a * left + c * top + tx;
    floats[at + 1] = b * left + d * top + ty;
    floats[at + 6] = a * right + c * top + tx;
    floats[at + 7] = b * right + d * top + ty;
    floats[at + 12] = a * right + c * bottom + tx;
    floats[at + 13] = b * right + d * bottom + ty;
    floats[at + 18] = a * left + c * bottom + tx;
    floats[at + 19] = b * left + d * bottom + ty;
    this.dirty = true;
  }

  packAttributes(
    element: BatchableMeshElement,
    floats: Float32Array,
    words: Uint32Array,
    start: number,
    textureId: number,
  ): void {
    const { view, texture, positions, uvs, colors, figure, attributeSize, ink } = element as unknown as Patch;
    const { a, b, c, d, tx, ty } = view.groupTransform;
    const color = view.paint;
    const mark = (textureId << 16) | ink;
    if (figure) {
      figure.place(floats, start, 6, a, c, tx);
      figure.place(floats, start + 1, 6, b, d, ty);
      figure.dress(texture, floats, words, start + 2, 6, color, mark);
      return;
    }
    for (let i = 0, at = start; i < attributeSize; i++, at += 6) {
      const x = positions[i * 2];
      const y = positions[i * 2 + 1];
      floats[at] = a * x + c * y + tx;
      floats[at + 1] = b * x + d * y + ty;
      floats[at + 2] = uvs[i * 2];
      floats[at + 3] = uvs[i * 2 + 1];
      words[at + 4] = colors ? shade(color, colors, i * 4) : color;
      words[at + 5] = mark;
    }
  }
}

/** Multiplies the channels of a colour. */
export function shade(color: number, colors: Float32Array, at: number): number {
  const r = (color & 255) * colors[at];
  const g = ((color >> 8) & 255) * colors[at + 1];
  const b = ((color >> 16) & 255) * colors[at + 2];
  const a = (color >>> 24) * colors[at + 3];
  return r | (g << 8) | (b << 16) | (a << 24);
}

extensions.add(PatchBatcher);
