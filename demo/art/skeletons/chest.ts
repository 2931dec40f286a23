/*
 * Draws two kinds of chest from one shared body: a heap of coins that grows over five sizes, and a
 * task chest with a lid. In both, the slots carry no attachment of their own, so an animation has
 * to name each part it wants to show. A part is hidden simply by leaving it out, which is how the
 * coin rows and the open lid work.
 */
import type { AnimationFile, SlotKeys } from '@/engine/skeleton/data';
import { darken, lighten } from '../draw/color';
import { ellipse, line, shape } from '../draw/svg';
import type { DrawnSkeleton } from '.';
import { fade } from './effect';
import { sheet } from './sheet';

const STEEL = '#41596f';
const GOLD = '#ffc04a';
const SIZES = [1, 2, 3, 4, 5];
const LONG = 2;

/**
 * Even rows have five coins and odd rows four, moved to sit over the gaps: row 0 lies at -34, -17,
 * 0, 17, 34 and row 1 at -25, -8, 9, 26. Each row is 7 higher than the one below.
 */
const coins = (row: number): string =>
  [-34, -17, 0, 17, 34]
    .slice(row % 2)
    .map((x) => ellipse(x + (row % 2 ? -8 : 0), -46 - row * 7, 13, 7, row % 2 ? lighten(GOLD, 0.25) : GOLD))
    .join('');

const body =
  shape([-58, -44, 58, -44, 50, 6, -50, 6], darken(STEEL, 0.3)) +
  shape([-58, -44, 58, -44, 56, -32, -56, -32], lighten(STEEL, 0.25)) +
  shape([-10, -40, 10, -40, 8, -14, -8, -14], GOLD) +
  line([-50, 6, 50, 6], lighten(STEEL, 0.5), 3);

/** The fuller the chest, the larger it is and the brighter it shines. */
function waiting(size: number): AnimationFile {
  // Size 1 gives a scale of 0.79 and size 5 gives 1.07. The glow grows with it, from a peak alpha
  // of 0.2 to a full 1, so a size above 5 would leave the alpha range.
  const scale = 0.72 + size * 0.07;
  const slots: Record<string, SlotKeys> = {
    body: { attachment: [[0, 'body']] },
    glow: fade('glow', [0, size * 0.12], [LONG / 2, size * 0.2], [LONG, size * 0.12]),
  };
  // Size 1 shows no coins and size 5 shows rows 0 to 3, which must match the rows drawn in
  // chestSkeleton.
  for (let row = 0; row < size - 1; row++) slots[`coins${row}`] = { attachment: [[0, `coins${row}`]] };
  return {
    duration: LONG,
    bones: {
      chest: {
        scale: [
          [0, scale, scale],
          [LONG / 2, scale * 1.03, scale * 0.98],
          [LONG, scale, scale],
        ],
      },
    },
    slots,
  };
}

export function chestSkeleton(): DrawnSkeleton {
  const heaps = [0, 1, 2, 3];
  const { picture, ...parts } = sheet(
    [
      { name: 'body', svg: body },
      { name: 'glow', svg: [70, 52, 34].map((r) => ellipse(0, -30, r, r * 0.8, GOLD, 'opacity=".2"')).join('') },
      ...heaps.map((row) => ({ name: `coins${row}`, svg: coins(row) })),
    ],
    '',
    1,
  );
  const bones = [{ name: 'root' }, { name: 'chest', parent: 'root' }];
  // The order is glow, coins3 down to coins0, then body, so each lower row follows the one it
  // overlaps and the body comes last.
  const slots = ['glow', ...heaps.toReversed().map((row) => `coins${row}`), 'body'].map((name) => ({
    name,
    bone: 'chest',
  }));
  const animations = Object.fromEntries(SIZES.map((size) => [`wait${size}`, waiting(size)]));
  return { file: { ...parts, bones, slots, animations }, picture };
}

/** The chests of tasks: closed, waiting to be opened, opening, and open. */
export function taskChestSkeleton(): DrawnSkeleton {
  const { picture, ...parts } = sheet(
    [
      { name: 'body', svg: body },
      {
        name: 'lid',
        svg: shape([-60, -44, -48, -74, 48, -74, 60, -44], STEEL) + shape([-9, -56, 9, -56, 9, -38, -9, -38], GOLD),
      },
      { name: 'glow', svg: [64, 48, 30].map((r) => ellipse(0, -40, r, r * 0.8, GOLD, 'opacity=".25"')).join('') },
    ],
    '',
    1,
  );
  // The lid hangs on the chest bone, so it takes on the chest's scale and still can move alone.
  const bones = [{ name: 'root' }, { name: 'chest', parent: 'root' }, { name: 'lid', parent: 'chest' }];
  const slots = [
    { name: 'glow', bone: 'chest' },
    { name: 'body', bone: 'chest' },
    { name: 'lid', bone: 'lid' },
  ];
  const closed: Record<string, SlotKeys> = {
    body: { attachment: [[0, 'body']] },
    lid: { attachment: [[0, 'lid']] },
  };
  // With a lift of 0 the lid gets no keys at all and rests where it was drawn.
  const pose = (duration: number, slots: Record<string, SlotKeys>, size = 0.6, lift = 0): AnimationFile => ({
    duration,
    bones: {
      chest: { scale: [[0, size, size]] },
      ...(lift
        ? {
            lid: {
              translate: [
                [0, 0, 0],
                [duration, 0, lift],
              ],
            },
          }
        : {}),
    },
    slots,
  });
  // end1 starts with the scale of 0.66 and the glow of 0.3 that stand1 begins and ends with, so
  // opening follows waiting without a jump. end2 names only the body, so lid and glow are gone.
  const animations = {
    stand2: pose(1, closed),
    stand1: pose(LONG, { ...closed, glow: fade('glow', [0, 0.3], [LONG / 2, 1], [LONG, 0.3]) }, 0.66),
    end1: pose(0.5, { ...closed, glow: fade('glow', [0, 0.3], [0.5, 1]) }, 0.66, 26),
    end2: pose(1, { body: closed.body }),
  };
  return { file: { ...parts, bones, slots, animations }, picture };
}
