import type { BLEND_MODES, Texture } from 'pixi.js';
import type { Pose, Slot } from '../skeleton/pose';
import { Skeleton } from '../skeleton/Skeleton';
import { GLOWS, type Indices, Ink, type Patch } from './batch';
import { paintWith } from './painters';
import { textureOf } from './textures';

const quads: Indices[] = [];

/** Indices for that many rectangles, always the same list. */
function quadIndices(count: number): Indices {
  const corners = [0, 1, 2, 0, 2, 3];
  quads[count] ??= new Uint16Array(count * 6).map((_, i) => Math.floor(i / 6) * 4 + corners[i % 6]);
  return quads[count];
}

/** What adds its light differs in the colours alone. */
const modeOf = ({ rest }: Slot): BLEND_MODES => (rest.blend === 'add' ? 'normal' : rest.blend);

const runs = new WeakMap<Pose, readonly Slot[][]>();

/** Neighbouring slots that blend alike are drawn together. They stay the same. */
function runsOf(pose: Pose): readonly Slot[][] {
  const known = runs.get(pose);
  if (known) return known;
  const found: Slot[][] = [];
  for (const slot of pose.slots) {
    const run = found.at(-1);
    if (run && modeOf(run[0]) === modeOf(slot)) run.push(slot);
    else found.push([slot]);
  }
  runs.set(pose, found);
  return found;
}

paintWith(Skeleton, (skeleton, view) => {
  const { pose } = skeleton;
  const texture = textureOf(skeleton.skeletonData?.frame ?? null);
  if (!texture || !pose) {
    view.take(0);
    return;
  }
  const groups = runsOf(pose);
  const patches = view.take(groups.length);
  view.tintWith(skeleton.tint);
  const ink = skeleton.grayscale ? Ink.Gray : 0;
  for (let i = 0; i < groups.length; i++) paintSlots(patches[i], texture, groups[i], ink);
});

function paintSlots(patch: Patch, texture: Texture, slots: Slot[], ink: number): void {
  const size = slots.length * 4;
  const isNew = patch.packAsQuad || patch.attributeSize !== size || !patch.colors;
  const positions = isNew ? new Float32Array(size * 2) : patch.positions;
  const uvs = isNew ? new Float32Array(size * 2) : patch.uvs;
  const colors = isNew ? new Float32Array(size * 4) : patch.colors!;
  for (let index = 0; index < slots.length; index++) {
    const { attachment, matrix: m, color, rest } = slots[index];
    const at = index * 8;
    if (!attachment) {
      // Four corners in one point show nothing.
      positions.fill(0, at, at + 8);
      continue;
    }
    positions[at] = m[4];
    positions[at + 1] = m[5];
    positions[at + 2] = m[0] + m[4];
    positions[at + 3] = m[1] + m[5];
    positions[at + 4] = m[0] + m[2] + m[4];
    positions[at + 5] = m[1] + m[3] + m[5];
    positions[at + 6] = m[2] + m[4];
    positions[at + 7] = m[3] + m[5];
    const { x, y, width, height } = attachment.region;
    uvs[at] = uvs[at + 6] = x / texture.width;
    uvs[at + 1] = uvs[at + 3] = y / texture.height;
    uvs[at + 2] = uvs[at + 4] = (x + width) / texture.width;
    uvs[at + 5] = uvs[at + 7] = (y + height) / texture.height;
    const alpha = (rest.blend === 'add' ? GLOWS : 1) * (color.a / 255);
    for (let corner = index * 16; corner < index * 16 + 16; corner += 4) {
      colors[corner] = color.r / 255;
      colors[corner + 1] = color.g / 255;
      colors[corner + 2] = color.b / 255;
      colors[corner + 3] = alpha;
    }
  }
  const mode = modeOf(slots[0]);
  if (mode !== patch.blendMode) patch.view.restructure();
  patch.blendMode = mode;
  patch.triangles(texture, positions, uvs, { indices: quadIndices(slots.length), colors, ink });
}
