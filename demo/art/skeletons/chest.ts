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
  const scale = 0.72 + size * 0.07;
  const slots: Record<string, SlotKeys> = {
    body: { attachment: [[0, 'body']] },
    glow: fade('glow', [0, size * 0.12], [LONG / 2, size * 0.2], [LONG, size * 0.12]),
  };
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
  const slots = ['glow', ...heaps.toReversed().map((row) => `coins${row}`), 'body'].map((name) => ({
    name,
    bone: 'chest',
  }));
  const animations = Object.fromEntries(SIZES.map((size) => [`wait${size}`, waiting(size)]));
  return { file: { ...parts, bones, slots, animations }, picture };
}
