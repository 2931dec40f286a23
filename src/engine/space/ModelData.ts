/*
 * Turns a glTF file and its buffers into what the models made from it share: parts at rest, clips
 * and triangles. `read` fetches the JSON, then the buffers, and the constructor derives parts,
 * roots and clips at once. Triangles are read when first asked for and kept by mesh.
 */
import { Asset, type AssetFile } from '../assets/asset';
import { beside, files } from '../assets/files';
import { type Vec3, vec3 } from '../core/values';
import { Clip } from './clip';
import { type GltfFile, type GltfNode, readNumbers } from './gltf';
import { anglesOf, anglesOfAxes } from './rotation';

/** A part of a model at rest, in the space of its parent. */
export interface PartRest {
  readonly name: string;
  /** Places in the list of parts. */
  readonly children: readonly number[];
  readonly mesh: number | null;
  readonly position: Vec3;
  readonly rotation: Vec3;
  readonly scale: Vec3;
}

/** What all models made from one glTF file share. */
export class ModelData extends Asset {
  static readonly extension = 'gltf';

  readonly parts: readonly PartRest[];
  /** The parts without a parent. */
  readonly roots: readonly number[];
  private readonly clips = new Map<string, Clip>();
  private readonly meshes = new Map<number, Float32Array>();
  /** What the renderer has made from the file. */
  view: { destroy(): void } | null = null;

  constructor(
    readonly file: GltfFile,
    readonly buffers: readonly Uint8Array[] = [],
    /** What the file's addresses of pictures are relative to. */
    readonly url = '',
  ) {
    super();
    this.parts = (file.nodes ?? []).map(readPart);
    const inner = new Set(this.parts.flatMap((part) => part.children));
    // Without a scene that lists nodes, the roots are the parts that no other names as a child: if
    // part 0 has child 1 and part 2 stands alone, they are 0 and 2.
    this.roots = file.scenes?.[file.scene ?? 0]?.nodes ?? [...this.parts.keys()].filter((index) => !inner.has(index));
    for (const entry of file.animations ?? []) {
      const clip = new Clip(entry, file, buffers);
      // Of clips with the same name the last one stays.
      this.clips.set(clip.name, clip);
    }
  }

  static async read({ url, need }: AssetFile): Promise<ModelData> {
    const file = (await files.json(url, need)) as GltfFile;
    // The buffers keep the file's order, since buffer views refer to them by index. If one fails
    // to load, the whole read fails.
    const buffers = await Promise.all((file.buffers ?? []).map(({ uri = '' }) => files.bytes(beside(url, uri), need)));
    return new ModelData(file, buffers, url);
  }

  get clipNames(): string[] {
    return [...this.clips.keys()];
  }

  findClip(name: string): Clip | null {
    return this.clips.get(name) ?? null;
  }

  /** The corners of a mesh's triangles in the space of its part: x, y, z of each, nine numbers a triangle. */
  triangles(mesh: number): Float32Array {
    let found = this.meshes.get(mesh);
    if (!found) {
      found = this.readTriangles(mesh);
      this.meshes.set(mesh, found);
    }
    // Callers get the kept array itself, so writing to it would change the shape for all later
    // ones.
    return found;
  }

  dispose(): void {
    this.view?.destroy();
    this.view = null;
  }

  private readTriangles(mesh: number): Float32Array {
    const corners: number[] = [];
    for (const { attributes, indices, mode = 4 } of this.file.meshes?.[mesh]?.primitives ?? []) {
      // Points, lines, strips and fans add no corners, so rays pass through them.
      if (mode !== 4) continue;
      const points = readNumbers(this.file, this.buffers, attributes.POSITION);
      // Without indices the points are taken as they come: six points give 0 to 5, two triangles.
      const order =
        indices === undefined
          ? Array.from({ length: points.length / 3 }, (_, index) => index)
          : readNumbers(this.file, this.buffers, indices);
      for (const index of order) {
        corners.push(points[index * 3], points[index * 3 + 1], points[index * 3 + 2]);
      }
    }
    return new Float32Array(corners);
  }
}

function readPart(node: GltfNode): PartRest {
  const { name = '', children = [], mesh = null, matrix } = node;
  // A matrix takes precedence over separate translation, rotation and scale.
  if (matrix) return { name, children, mesh, ...readMatrix(matrix) };
  const [x, y, z] = node.translation ?? [0, 0, 0];
  const [sx, sy, sz] = node.scale ?? [1, 1, 1];
  const [qx, qy, qz, qw] = node.rotation ?? [0, 0, 0, 1];
  const rotation = anglesOf(qx, qy, qz, qw);
  return { name, children, mesh, position: vec3(x, y, z), rotation, scale: vec3(sx, sy, sz) };
}

/** Takes a matrix of four columns apart. */
function readMatrix(m: readonly number[]): Pick<PartRest, 'position' | 'rotation' | 'scale'> {
  const length = (at: number) => Math.hypot(m[at], m[at + 1], m[at + 2]);
  // A negative determinant means the axes are mirrored, which no rotation can express and lengths
  // don't show. The x scale takes the sign: columns (-2,0,0), (0,3,0), (0,0,4) give -24, so the
  // scale is (-2,3,4) and the axes are left unturned.
  const isMirrored =
    m[0] * (m[5] * m[10] - m[6] * m[9]) - m[4] * (m[1] * m[10] - m[2] * m[9]) + m[8] * (m[1] * m[6] - m[2] * m[5]) < 0;
  const scale = vec3(isMirrored ? -length(0) : length(0), length(4), length(8));
  // A column of length 0 would give NaN; `|| 0` makes it a zero axis.
  const axis = (at: number, size: number) => vec3(m[at] / size || 0, m[at + 1] / size || 0, m[at + 2] / size || 0);
  return {
    position: vec3(m[12], m[13], m[14]),
    rotation: anglesOfAxes(axis(0, scale.x), axis(4, scale.y), axis(8, scale.z)),
    scale,
  };
}
