import type { Node } from '../core/node';
import { type GltfAnimation, type GltfFile, readNumbers } from './gltf';
import { anglesOf } from './rotation';

const PATHS = ['translation', 'rotation', 'scale'] as const;
type Path = (typeof PATHS)[number];

/** The keys of one property of one part. */
interface Channel {
  /** The part's place among the file's nodes. */
  readonly part: number;
  readonly path: Path;
  readonly times: Float32Array;
  readonly values: Float32Array;
  readonly curve: 'LINEAR' | 'STEP' | 'CUBICSPLINE';
}

const value = new Float64Array(4);

/** A named movement of a model's parts. */
export class Clip {
  readonly name: string;
  /** Seconds. */
  readonly duration: number;
  private readonly channels: readonly Channel[];

  constructor(entry: GltfAnimation, file: GltfFile, buffers: readonly Uint8Array[]) {
    this.name = entry.name ?? '';
    this.channels = entry.channels.flatMap(({ sampler, target }) => {
      const path = PATHS.find((known) => known === target.path);
      if (target.node === undefined || !path) return [];
      const { input, output, interpolation = 'LINEAR' } = entry.samplers[sampler];
      const times = readNumbers(file, buffers, input);
      return { part: target.node, path, times, values: readNumbers(file, buffers, output), curve: interpolation };
    });
    this.duration = Math.max(0, ...this.channels.map(({ times }) => times[times.length - 1] ?? 0));
  }

  get parts(): readonly number[] {
    return this.channels.map((channel) => channel.part);
  }

  /** Puts the parts where they stand at that time. */
  pose(parts: readonly (Node | undefined)[], time: number): void {
    for (const channel of this.channels) {
      const node = parts[channel.part];
      if (!node || channel.times.length === 0) continue;
      sample(channel, time);
      const [x, y, z, w] = value;
      if (channel.path === 'translation') node.setPosition(x, y, z);
      else if (channel.path === 'scale') node.setScale(x, y, z);
      else node.rotation = anglesOf(x, y, z, w);
    }
  }
}

/** Leaves the channel's value at that time in `value`. */
function sample({ path, times, values, curve }: Channel, time: number): void {
  const width = path === 'rotation' ? 4 : 3;
  const last = times.length - 1;
  let key = 0;
  while (key < last && times[key + 1] <= time) key++;
  // Smooth keys are triples: the slope before, the value, the slope after.
  const isSmooth = curve === 'CUBICSPLINE';
  const stride = isSmooth ? width * 3 : width;
  const from = key * stride + (isSmooth ? width : 0);
  const span = key < last ? times[key + 1] - times[key] : 0;
  const t = span > 0 ? Math.max(0, (time - times[key]) / span) : 0;
  if (t === 0 || curve === 'STEP') {
    for (let i = 0; i < width; i++) value[i] = values[from + i];
    return;
  }
  const to = from + stride;
  if (isSmooth) {
    const t2 = t * t;
    const t3 = t2 * t;
    for (let i = 0; i < width; i++) {
      value[i] =
        (2 * t3 - 3 * t2 + 1) * values[from + i] +
        (t3 - 2 * t2 + t) * span * values[from + width + i] +
        (3 * t2 - 2 * t3) * values[to + i] +
        (t3 - t2) * span * values[to - width + i];
    }
  } else {
    const [before, after] = width === 4 ? turnWeights(values, from, to, t) : [1 - t, t];
    for (let i = 0; i < width; i++) value[i] = before * values[from + i] + after * values[to + i];
  }
  if (width === 4) {
    const length = Math.hypot(value[0], value[1], value[2], value[3]) || 1;
    for (let i = 0; i < 4; i++) value[i] /= length;
  }
}

/** How much two quaternions count on the way from one to the other, at an even speed. */
function turnWeights(values: Float32Array, from: number, to: number, t: number): [number, number] {
  let cos = 0;
  for (let i = 0; i < 4; i++) cos += values[from + i] * values[to + i];
  // The same turn has two quaternions: take the short way.
  const side = cos < 0 ? -1 : 1;
  const angle = Math.acos(Math.min(1, cos * side));
  if (angle < 0.01) return [1 - t, side * t];
  return [Math.sin((1 - t) * angle) / Math.sin(angle), (side * Math.sin(t * angle)) / Math.sin(angle)];
}
