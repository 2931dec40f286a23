/*
 * Turns a flat list of named parts into the text of one glTF file, with its node tree, meshes,
 * materials and animations. Parts refer to their parents by name, and the names become indices
 * here. The meshes are built first and the animations after them, both through one helper that
 * packs numbers into shared lists and returns an index. The JSON is put together last, because the
 * length of the buffer is known only when no more numbers are to come.
 */
import { linear, type Solid, type Vec } from './solid';

/**
 * Names have to be unique within a list, since both children and the targets of clips are found by
 * name.
 */
export interface Part {
  name: string;
  /** The part that it hangs on; the first part has none. */
  parent?: string;
  at?: Vec;
  /** Degrees about x, y and z. */
  turn?: Vec;
  /**
   * One factor for all three axes, which also reaches the parts that hang on this one. A 0 counts
   * as not given.
   */
  scale?: number;
  body?: Solid;
  /** What shines in the model's own light. */
  lamps?: Solid;
  /** What shows its colours whatever the light: a sky. */
  sky?: Solid;
  /** What can be seen through, in a colour of its own. */
  ghost?: Solid;
}

/** Keys of a part, relative to its rest: degrees about the three axes, or a way. */
export interface Keys {
  turn?: readonly (readonly [time: number, x: number, y?: number, z?: number])[];
  move?: readonly (readonly [time: number, x: number, y: number, z: number])[];
}

export type Clip = Readonly<Record<string, Keys>>;

const FLOAT = 5126;
/**
 * These four are indices into the materials that gltf() writes, so both must keep the same order.
 */
const BODY = 0;
const LAMP = 1;
const SKY = 2;
const GHOST = 3;

/** x first, then y, then z. */
function quaternion([x, y, z]: Vec): number[] {
  // Turns degrees into half angles in radians. 90 degrees about x alone gives the sine and cosine
  // of 45, so [0.707, 0, 0, 0.707]; w comes last, as glTF wants it.
  const half = Math.PI / 360;
  const [sx, cx, sy, cy, sz, cz] = [x, y, z].flatMap((angle) => [Math.sin(angle * half), Math.cos(angle * half)]) as [
    number,
    number,
    number,
    number,
    number,
    number,
  ];
  return [
    sx * cy * cz - cx * sy * sz,
    cx * sy * cz + sx * cy * sz,
    cx * cy * sz - sx * sy * cz,
    cx * cy * cz + sx * sy * sz,
  ];
}

/** A glTF 2.0 file with its numbers inside it. */
export function gltf(parts: readonly Part[], clips: Readonly<Record<string, Clip>>, light: string): string {
  const chunks: Float32Array[] = [];
  const bufferViews: object[] = [];
  const accessors: object[] = [];
  let size = 0;

  // Stores the numbers as 32-bit floats and returns the index of their accessor. An offset is the
  // sum of the chunks before it, so the chunks must later be joined in the order in which they
  // were added.
  const accessor = (numbers: readonly number[], width: number, hasRange = false): number => {
    const chunk = new Float32Array(numbers);
    chunks.push(chunk);
    bufferViews.push({ buffer: 0, byteOffset: size, byteLength: chunk.byteLength });
    size += chunk.byteLength;
    // Finds the limits of each component from the rounded floats, not from the input, so that they
    // match what is stored. glTF demands them for positions and for key times.
    const range = (pick: (...values: number[]) => number, start: number) => {
      const out = new Array<number>(width).fill(start);
      chunk.forEach((value, i) => {
        out[i % width] = pick(out[i % width], value);
      });
      return out;
    };
    const type = ['', 'SCALAR', '', 'VEC3', 'VEC4'][width];
    const limits = hasRange ? { min: range(Math.min, Number.MAX_VALUE), max: range(Math.max, -Number.MAX_VALUE) } : {};
    return (
      accessors.push({
        bufferView: bufferViews.length - 1,
        componentType: FLOAT,
        count: chunk.length / width,
        type,
        ...limits,
      }) - 1
    );
  };

  // Gives a list of one or none, so that a part without geometry gets no mesh. There are no
  // indices: every three positions make a triangle. Lamps and ghosts carry no vertex colours,
  // which leaves their look to the material.
  const primitive = (solid: Solid | undefined, material: number) =>
    solid && !solid.isEmpty
      ? [
          {
            attributes: {
              POSITION: accessor(solid.positions, 3, true),
              NORMAL: accessor(solid.normals, 3),
              ...(material !== LAMP && material !== GHOST && { COLOR_0: accessor(solid.colors, 3) }),
            },
            material,
          },
        ]
      : [];

  const meshes: object[] = [];
  const place = new Map(parts.map((part, index) => [part.name, index]));
  const nodes = parts.map(({ name, at, turn, scale, body, lamps, sky, ghost }) => {
    const primitives = [
      ...primitive(body, BODY),
      ...primitive(lamps, LAMP),
      ...primitive(sky, SKY),
      ...primitive(ghost, GHOST),
    ];
    // glTF links from parent to child, the other way round from Part. A part whose parent is not
    // in the list becomes neither a child nor a root, and so stays out of the scene.
    const children = parts.flatMap((part, index) => (part.parent === name ? [index] : []));
    return {
      name,
      ...(at && { translation: at }),
      ...(turn && { rotation: quaternion(turn) }),
      ...(scale && { scale: [scale, scale, scale] }),
      ...(primitives.length > 0 && { mesh: meshes.push({ primitives }) - 1 }),
      ...(children.length > 0 && { children }),
    };
  });

  const animations = Object.entries(clips).map(([name, clip]) => {
    const samplers: object[] = [];
    const channels: object[] = [];
    for (const [part, { turn, move }] of Object.entries(clip)) {
      const node = place.get(part);
      // Clips may name parts that this model lacks; those keys are passed over.
      if (node === undefined) continue;
      // An animated value replaces that of the node, so the rest has to be added to each key: an
      // elbow that rests at -48 degrees and has a key of 20 goes to -28.
      const { at = [0, 0, 0], turn: rest = [0, 0, 0] } = parts[node];
      const channel = (path: string, times: readonly number[], values: readonly number[], width: number) => {
        const sampler = samplers.push({ input: accessor(times, 1, true), output: accessor(values, width) }) - 1;
        channels.push({ sampler, target: { node, path } });
      };
      if (turn) {
        const values = turn.flatMap(([, x, y = 0, z = 0]) => quaternion([rest[0] + x, rest[1] + y, rest[2] + z]));
        channel(
          'rotation',
          turn.map(([time]) => time),
          values,
          4,
        );
      }
      if (move) {
        const values = move.flatMap(([, x, y, z]) => [at[0] + x, at[1] + y, at[2] + z]);
        channel(
          'translation',
          move.map(([time]) => time),
          values,
          3,
        );
      }
    }
    return { name, samplers, channels };
  });

  const bytes = Buffer.concat(chunks.map((chunk) => Buffer.from(chunk.buffer)));
  return JSON.stringify({
    asset: { version: '2.0' },
    scene: 0,
    scenes: [{ nodes: parts.flatMap((part, index) => (part.parent ? [] : [index])) }],
    nodes,
    meshes,
    materials: [
      { pbrMetallicRoughness: { metallicFactor: 0.1, roughnessFactor: 0.7 } },
      { pbrMetallicRoughness: { baseColorFactor: [0, 0, 0, 1] }, emissiveFactor: linear(light) },
      { pbrMetallicRoughness: { metallicFactor: 0, roughnessFactor: 1 }, extensions: { KHR_materials_unlit: {} } },
      {
        pbrMetallicRoughness: { baseColorFactor: [0.08, 0.3, 0.5, 0.3], metallicFactor: 0, roughnessFactor: 1 },
        alphaMode: 'BLEND',
      },
    ],
    extensionsUsed: ['KHR_materials_unlit'],
    ...(animations.length > 0 && { animations }),
    accessors,
    bufferViews,
    buffers: [{ byteLength: size, uri: `data:application/octet-stream;base64,${bytes.toString('base64')}` }],
  });
}
