/*
 * Moves one soft light from left to right in 0.7 seconds, fading it in and out on the way. The
 * same run serves every animation name, and it carries the usual cues for code that waits on them.
 */
import type { AnimationFile } from '@/engine/skeleton/data';
import { ellipse, glow } from '../draw/svg';
import type { DrawnSkeleton } from '.';
import { cues, fade, named } from './effect';
import { sheet } from './sheet';

/**
 * Has to stay above 0.45, the time of the last fixed fade key before the end.
 */
const LONG = 0.7;
const [LEFT, RIGHT] = [-150, 150];

/** A light that runs along a line of text whose amount has grown. */
export function lineShine(): DrawnSkeleton {
  const run: AnimationFile = {
    duration: LONG,
    bones: {
      light: {
        translate: [
          [0, LEFT, 0, 'out'],
          [LONG, RIGHT, 0],
        ],
      },
    },
    slots: { light: fade('light', [0, 0], [0.12, 1], [0.45, 0.9], [LONG, 0]) },
    events: cues(LONG),
  };
  // Both ellipses are filled by the gradient whose id is passed to the sheet below.
  const light = ellipse(0, 0, 130, 20, 'url(#glow)') + ellipse(0, 0, 90, 5, 'url(#glow)');
  const { picture, ...parts } = sheet([{ name: 'light', svg: light }], glow('glow', '#9ff4ff'), 1);
  const bones = [{ name: 'root' }, { name: 'light', parent: 'root' }];
  const slots = [{ name: 'light', bone: 'light', blend: 'add' as const }];
  return { file: { ...parts, bones, slots, animations: named(run, run) }, picture };
}
