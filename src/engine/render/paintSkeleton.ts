/*
 * Draws a skeleton as one patch for each figure of its pose, all from one texture. Without a pose
 * or texture it takes no patches.
 */
import type { Pose } from '../skeleton/pose';
import { Skeleton } from '../skeleton/Skeleton';
import { Ink } from './batch';
import { Figure } from './figure';
import { paintWith } from './painters';
import { textureOf } from './textures';

/**
 * Figures are built once for a pose and shared by skeletons showing it; weak keys let them go with
 * the pose.
 */
const figures = new WeakMap<Pose, readonly Figure[]>();

function figuresOf(pose: Pose): readonly Figure[] {
  let found = figures.get(pose);
  if (!found) {
    found = Figure.all(pose);
    figures.set(pose, found);
  }
  return found;
}

paintWith(Skeleton, (skeleton, view) => {
  const { pose } = skeleton;
  const texture = textureOf(skeleton.skeletonData?.frame ?? null);
  if (!texture || !pose) {
    view.take(0);
    return;
  }
  const parts = figuresOf(pose);
  const patches = view.take(parts.length);
  view.tintWith(skeleton.tint);
  const ink = skeleton.grayscale ? Ink.Gray : 0;
  for (let i = 0; i < parts.length; i++) patches[i].parts(texture, parts[i], ink);
});
