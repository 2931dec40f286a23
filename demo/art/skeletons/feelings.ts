/*
 * Draws a speech bubble and five signs, and builds a short pop and a calm loop for each sign. All
 * animations share one bubble bone and two slots, and differ in the sign attachment they name and
 * in the scale keys. The list of signs drives everything: a further entry would bring its own
 * picture part and its own pair of animations.
 */
import type { AnimationFile } from '@/engine/skeleton/data';
import { circle, ellipse, line, polygon, shape } from '../draw/svg';
import type { DrawnSkeleton } from '.';
import { sheet } from './sheet';

const INK = '#16324a';
const RED = '#e2503c';

/** What a speaker feels: surprise, doubt, worry, anger, and nothing to say. */
const SIGNS = [
  shape([-6, -26, 6, -26, 3, 6, -3, 6], RED) + circle(0, 16, 5, RED),
  line([-11, -14, -8, -24, 4, -26, 11, -18, 8, -8, 0, -1, 0, 7], INK, 6, 'stroke-linejoin="round"') +
    circle(0, 17, 5, INK),
  [-12, 6].map((x) => shape([x, -22, x + 8, 2, x, 12, x - 8, 2], '#3f9fe0')).join(''),
  shape(polygon(0, -4, 24, 4, -45, 8), RED),
  [-16, 0, 16].map((x) => circle(x, -4, 5, INK)).join(''),
];

const bubble = ellipse(0, -4, 46, 36, '#f4f8fb') + shape([-22, 22, 2, 28, -30, 46], '#f4f8fb');

/**
 * Only the bubble bone is scaled; the sign hangs on the same bone and grows with it. The cast to
 * never turns off type checking of the slots, so a misspelt attachment or key is not reported
 * here.
 */
const moves = (
  sign: number,
  duration: number,
  scale: NonNullable<NonNullable<AnimationFile['bones']>[string]['scale']>,
) => ({
  duration,
  bones: { bubble: { scale } },
  slots: { bubble: { attachment: [[0, 'bubble']] }, sign: { attachment: [[0, `sign${sign}`]] } } as never,
});

/** Bubbles that pop up with "run1" to "run5" and stay for a moment with "stand1" to "stand5". */
export function feelingsSkeleton(): DrawnSkeleton {
  const signs = SIGNS.map((svg, i) => ({ name: `sign${i + 1}`, svg }));
  const { picture, ...parts } = sheet([{ name: 'bubble', svg: bubble }, ...signs], '', 1);
  // List positions start at 0 but names at 1, so the first sign is sign1 with run1 and stand1. A
  // run swells from 0.2 to 1.25 and settles at 1, where the stand starts and ends, so one can
  // follow the other without a jump.
  const animations = Object.fromEntries(
    SIGNS.flatMap((_, i) => [
      [
        `run${i + 1}`,
        moves(i + 1, 0.3, [
          [0, 0.2, 0.2, 'out'],
          [0.2, 1.25, 1.25, 'smooth'],
          [0.3, 1, 1],
        ]),
      ],
      [
        `stand${i + 1}`,
        moves(i + 1, 1.2, [
          [0, 1, 1, 'smooth'],
          [0.6, 1.06, 1.06, 'smooth'],
          [1.2, 1, 1],
        ]),
      ],
    ]),
  );
  const bones = [{ name: 'root' }, { name: 'bubble', parent: 'root' }];
  const slots = ['bubble', 'sign'].map((name) => ({ name, bone: 'bubble' }));
  return { file: { ...parts, bones, slots, animations }, picture };
}
