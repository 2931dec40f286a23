import type { BLEND_MODES } from 'pixi.js';
import type { Pose, Slot } from '../skeleton/pose';
import { Skeleton } from '../skeleton/Skeleton';
import { Ink } from './batch';
import { paintWith } from './painters';
import { textureOf } from './textures';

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
  for (let i = 0; i < groups.length; i++) patches[i].figure(texture, groups[i], modeOf(groups[i][0]), ink);
});
