/*
 * Makes the two skeletons for travelling: a walking figure, borrowed from the unit skeleton with
 * its animations renamed, and a die drawn here. The die tumbles in one common animation, and a
 * separate one for each face then shows the result.
 */
import type { AnimationFile, SlotKeys } from '@/engine/skeleton/data';
import { darken } from '../draw/color';
import { circle, ellipse, shape } from '../draw/svg';
import type { DrawnSkeleton } from '.';
import { sheet } from './sheet';
import { unitSkeleton } from './unit';

/** The figure that walks along the way; it looks the same from behind. */
export function tokenSkeleton(): DrawnSkeleton {
  const { file, picture } = unitSkeleton('traveller', 0.55);
  const { idle, run } = file.animations;
  return { file: { ...file, animations: { zcm_idle: idle, bcm_idle: idle, zcm_run: run, bcm_run: run } }, picture };
}

const IVORY = '#e4edf3';
/**
 * Cells of a 3 by 3 grid, counted row by row from 0; entry i belongs to face i + 1. Cell 5 is
 * column 2, row 1, so its pip lies at (29, 0).
 */
const PIPS: readonly (readonly number[])[] = [
  [4],
  [0, 8],
  [0, 4, 8],
  [0, 2, 6, 8],
  [0, 2, 4, 6, 8],
  [0, 2, 3, 5, 6, 8],
];

const face = (pips: readonly number[]): string =>
  ellipse(0, 64, 56, 8, '#000', 'opacity=".35"') +
  shape([-44, -58, 44, -58, 58, -44, 58, 44, 44, 58, -44, 58, -58, 44, -58, -44], darken(IVORY, 0.25)) +
  shape([-42, -52, 42, -52, 52, -42, 52, 40, 42, 50, -42, 50, -52, 40, -52, -42], IVORY) +
  pips.map((at) => circle(((at % 3) - 1) * 29, (Math.floor(at / 3) - 1) * 29, 10, '#0b1522')).join('');

/** A die that rolls, and then shows one of its faces. */
export function diceSkeleton(): DrawnSkeleton {
  const faces = PIPS.map((pips, i) => ({ name: `face${i + 1}`, svg: face(pips) }));
  const { picture, ...parts } = sheet(faces, '', 1);
  const ROLL = 0.7;
  // Shows each face for 0.7 / 6 seconds, so a roll always ends on face 6 until a `run` animation
  // sets the result.
  const rolling: SlotKeys = { attachment: faces.map(({ name }, i) => [(i * ROLL) / faces.length, name]) };
  const start: AnimationFile = {
    duration: ROLL,
    bones: {
      die: {
        rotate: [
          [0, -300, 'out'],
          [ROLL, 0],
        ],
        translate: [
          [0, 260, 180, 'out'],
          [ROLL * 0.6, 30, 60, 'in'],
          [ROLL, 0, 0],
        ],
      },
    },
    slots: { die: rolling },
  };
  // These have no bone keys, which fits the end of `start`: no shift and no turn.
  const shown = faces.map(({ name }, i): [string, AnimationFile] => [
    `run${i + 1}`,
    { duration: 1, slots: { die: { attachment: [[0, name]] } } },
  ]);
  return {
    file: {
      ...parts,
      bones: [{ name: 'root' }, { name: 'die', parent: 'root' }],
      slots: [{ name: 'die', bone: 'die' }],
      animations: { start, ...Object.fromEntries(shown) },
    },
    picture,
  };
}
