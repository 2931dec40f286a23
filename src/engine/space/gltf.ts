/** The parts of a glTF 2.0 file that the engine itself reads; the renderer takes the rest. */
export interface GltfFile {
  scene?: number;
  scenes?: { nodes?: number[] }[];
  nodes?: GltfNode[];
  meshes?: { primitives: GltfPrimitive[] }[];
  skins?: { joints: number[]; inverseBindMatrices?: number }[];
  animations?: GltfAnimation[];
  accessors?: GltfAccessor[];
  bufferViews?: { buffer: number; byteOffset?: number; byteStride?: number }[];
  buffers?: { uri?: string }[];
}

export interface GltfNode {
  name?: string;
  children?: number[];
  mesh?: number;
  skin?: number;
  translation?: number[];
  /** A quaternion: x, y, z, w. */
  rotation?: number[];
  scale?: number[];
  matrix?: number[];
}

export interface GltfPrimitive {
  attributes: Record<string, number>;
  indices?: number;
  /** 4, the default, is triangles. */
  mode?: number;
}

export interface GltfAnimation {
  name?: string;
  channels: { sampler: number; target: { node?: number; path: string } }[];
  samplers: { input: number; output: number; interpolation?: 'LINEAR' | 'STEP' | 'CUBICSPLINE' }[];
}

interface GltfAccessor {
  bufferView?: number;
  byteOffset?: number;
  componentType: number;
  normalized?: boolean;
  count: number;
  type: string;
}

const WIDTHS: Record<string, number> = { SCALAR: 1, VEC2: 2, VEC3: 3, VEC4: 4, MAT2: 4, MAT3: 9, MAT4: 16 };

/** How numbers of each component type are read, their size in bytes, and what a normalized one is divided by. */
const TYPES: Record<number, [read: (data: DataView, at: number) => number, bytes: number, full: number]> = {
  5120: [(data, at) => data.getInt8(at), 1, 127],
  5121: [(data, at) => data.getUint8(at), 1, 255],
  5122: [(data, at) => data.getInt16(at, true), 2, 32767],
  5123: [(data, at) => data.getUint16(at, true), 2, 65535],
  5125: [(data, at) => data.getUint32(at, true), 4, 1],
  5126: [(data, at) => data.getFloat32(at, true), 4, 1],
};

/** The numbers of an accessor in a row. */
export function readNumbers(file: GltfFile, buffers: readonly Uint8Array[], index: number): Float32Array {
  const accessor = file.accessors?.[index];
  if (!accessor) throw new Error(`there is no accessor ${index}`);
  const width = WIDTHS[accessor.type];
  const out = new Float32Array(accessor.count * width);
  const view = file.bufferViews?.[accessor.bufferView ?? -1];
  if (!view) return out;
  const buffer = buffers[view.buffer];
  const data = new DataView(buffer.buffer, buffer.byteOffset, buffer.byteLength);
  const [read, bytes, full] = TYPES[accessor.componentType];
  const start = (view.byteOffset ?? 0) + (accessor.byteOffset ?? 0);
  const stride = view.byteStride ?? width * bytes;
  const divisor = accessor.normalized ? full : 1;
  for (let item = 0; item < accessor.count; item++) {
    for (let i = 0; i < width; i++) out[item * width + i] = read(data, start + item * stride + i * bytes) / divisor;
  }
  return out;
}
