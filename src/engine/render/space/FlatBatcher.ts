import {
  type BatchableMeshElement,
  type BatchableQuadElement,
  Batcher,
  Buffer,
  BufferUsage,
  colorBitGl,
  compileHighShaderGlProgram,
  Geometry,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
  UniformGroup,
} from 'pixi.js';
import type { Matrix } from '../../core/matrix';
import { Ink, inkBit, type Patch, shade } from '../batch';

/** Place, place in the picture, colour, and the picture's number with the ink. */
const VERTEX = 7;

const cameraBit = {
  name: 'camera-bit',
  vertex: {
    header: 'in float aDepth; uniform mat4 uCamera;',
    end: 'gl_Position = uCamera * vec4(aPosition, aDepth, 1.0);',
  },
};

class FlatGeometry extends Geometry {
  constructor() {
    const usage = BufferUsage.VERTEX | BufferUsage.COPY_DST;
    const buffer = new Buffer({ data: new Float32Array(1), usage, shrinkToFit: false });
    const stride = VERTEX * 4;
    super({
      attributes: {
        aPosition: { buffer, stride, format: 'float32x2', offset: 0 },
        aDepth: { buffer, stride, format: 'float32', offset: 8 },
        aUV: { buffer, stride, format: 'float32x2', offset: 12 },
        aColor: { buffer, stride, format: 'unorm8x4', offset: 20 },
        aTextureIdAndRound: { buffer, stride, format: 'uint16x2', offset: 24 },
      },
      indexBuffer: new Buffer({
        data: new Uint16Array(1),
        usage: BufferUsage.INDEX | BufferUsage.COPY_DST,
        shrinkToFit: false,
      }),
    });
  }
}

/** The 3D world as the present camera sees it. */
export const cameraUniforms = new UniformGroup({ uCamera: { value: new Float32Array(16), type: 'mat4x4<f32>' } });

let sharedShader: Shader | null = null;

function shaderFor(maxTextures: number): Shader {
  sharedShader ??= new Shader({
    glProgram: compileHighShaderGlProgram({
      name: 'flats',
      bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, inkBit, cameraBit],
    }),
    resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures), cameraUniforms },
  });
  return sharedShader;
}

/** Writes patches that stand in a 3D world into a vertex buffer. */
export class FlatBatcher extends Batcher {
  name = 'flats';
  geometry = new FlatGeometry();
  shader: Shader;
  protected vertexSize = VERTEX;

  constructor(maxTextures: number) {
    super({ maxTextures });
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
    const place = view.node.worldMatrix();
    const { x0, y0, x1, y1, x2, y2, x3, y3 } = texture.uvs;
    const color = view.paint;
    const mark = markOf(textureId, ink);
    pack(floats, words, at, place, left, top, x0, y0, color, mark);
    pack(floats, words, at + VERTEX, place, right, top, x1, y1, color, mark);
    pack(floats, words, at + 2 * VERTEX, place, right, bottom, x2, y2, color, mark);
    pack(floats, words, at + 3 * VERTEX, place, left, bottom, x3, y3, color, mark);
  }

  packAttributes(
    element: BatchableMeshElement,
    floats: Float32Array,
    words: Uint32Array,
    start: number,
    textureId: number,
  ): void {
    const { view, texture, positions, uvs, colors, figure, attributeSize, ink } = element as unknown as Patch;
    const place = view.node.worldMatrix();
    // In variables, or each vertex would read them anew.
    const { 0: xx, 1: xy, 2: xz, 3: yx, 4: yy, 5: yz, 9: x0, 10: y0, 11: z0 } = place;
    const color = view.paint;
    const mark = markOf(textureId, ink);
    if (figure) {
      figure.stand(floats, start, VERTEX, place);
      figure.dress(texture, floats, words, start + 3, VERTEX, color, mark);
      return;
    }
    for (let i = 0, at = start; i < attributeSize; i++, at += VERTEX) {
      const x = positions[i * 2];
      const y = positions[i * 2 + 1];
      floats[at] = xx * x + yx * y + x0;
      floats[at + 1] = xy * x + yy * y + y0;
      floats[at + 2] = xz * x + yz * y + z0;
      floats[at + 3] = uvs[i * 2];
      floats[at + 4] = uvs[i * 2 + 1];
      words[at + 5] = colors ? shade(color, colors, i * 4) : color;
      words[at + 6] = mark;
    }
  }
}

/** Whole pixels mean nothing in perspective. */
const markOf = (textureId: number, ink: number): number => (textureId << 16) | (ink & ~Ink.Sharp);

function pack(
  floats: Float32Array,
  words: Uint32Array,
  at: number,
  place: Readonly<Matrix>,
  x: number,
  y: number,
  u: number,
  v: number,
  color: number,
  mark: number,
): void {
  floats[at] = place[0] * x + place[3] * y + place[9];
  floats[at + 1] = place[1] * x + place[4] * y + place[10];
  floats[at + 2] = place[2] * x + place[5] * y + place[11];
  floats[at + 3] = u;
  floats[at + 4] = v;
  words[at + 5] = color;
  words[at + 6] = mark;
}
