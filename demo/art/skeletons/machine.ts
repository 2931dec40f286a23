/*
 * Draws a capsule machine whose balls rock gently or wildly, and a coloured light behind it for
 * each of seven qualities. Body, dome and balls carry their attachments in the slots and so need
 * no keys. The lights have none and appear only in the quality animation that names them.
 */
import type { AnimationFile } from '@/engine/skeleton/data';
import { darken, lighten } from '../draw/color';
import { ellipse, line, shape } from '../draw/svg';
import type { DrawnSkeleton } from '.';
import { fade } from './effect';
import { sheet } from './sheet';

const STEEL = '#3c566d';
const GLASS = '#4fd4e8';
const CAPSULES = ['#ff8f5a', '#ffd25a', '#7f8cff', '#6fe0a0', '#ff6f9a'];
/** The light of each quality. */
const LIGHTS = ['#9fb4c4', '#6fe0a0', '#5ab0ff', '#b07aff', '#ffb04a', '#ff5a5a', '#fff0a0'];

const body =
  shape([-74, 0, 74, 0, 62, -72, -62, -72], darken(STEEL, 0.2)) +
  shape([-66, -72, 66, -72, 66, -84, -66, -84], lighten(STEEL, 0.3)) +
  ellipse(0, -36, 20, 20, darken(STEEL, 0.5)) +
  line([-10, -36, 10, -36], lighten(STEEL, 0.5), 5);
const dome = ellipse(0, -136, 70, 62, GLASS, 'opacity=".22"') + line([-46, -162, -30, -182], '#ffffff', 5);
/**
 * The five balls stand 22 apart from -44 to 44, and every second one lies 22 higher, so they look
 * piled up.
 */
const balls = CAPSULES.map((color, i) => ellipse(-44 + i * 22, -104 - (i % 2) * 22, 17, 17, color)).join('');

/**
 * Nine keys cut the time into eight equal steps. The first and last are 0 so that it can repeat
 * smoothly, and those between swing to either side: with 4 seconds and a turn of 2 it is 2 at 0.5,
 * -2 at 1, and so on to 2 at 3.5.
 */
const shake = (seconds: number, turn: number): AnimationFile => ({
  duration: seconds,
  bones: {
    balls: {
      rotate: Array.from({ length: 9 }, (_, i): [number, number] => [
        (seconds * i) / 8,
        i % 8 === 0 ? 0 : i % 2 ? turn : -turn,
      ]),
    },
  },
});

/** A machine full of capsules: it waits, runs, and then shines as bright as what it gives is good. */
export function machineSkeleton(): DrawnSkeleton {
  // The three ellipses lie over each other, so the light is densest in the middle, where three
  // layers of 0.2 cover about 0.49, and thins out in steps towards the rim.
  const glow = (color: string) => [130, 96, 62].map((r) => ellipse(0, -90, r, r, color, 'opacity=".2"')).join('');
  const { picture, ...parts } = sheet(
    [
      { name: 'body', svg: body },
      { name: 'dome', svg: dome },
      { name: 'balls', svg: balls },
      ...LIGHTS.map((color, i) => ({ name: `glow${i + 1}`, svg: glow(color) })),
    ],
    '',
    1.4,
  );
  const lights = LIGHTS.map((_, i) => `glow${i + 1}`);
  // The lights come before the machine's own parts, and the body follows balls and dome.
  const slots = [
    ...lights.map((name) => ({ name, bone: 'root' })),
    { name: 'balls', bone: 'balls', attachment: 'balls' },
    { name: 'dome', bone: 'root', attachment: 'dome' },
    { name: 'body', bone: 'root', attachment: 'body' },
  ];
  // Quality numbers start at 1, so quality1 lights glow1. Each of these keys only its own light,
  // which rises for 0.3 seconds and is dark again at 0.7; a new colour in the list brings its slot
  // and animation along.
  const animations = {
    stand: shake(4, 2),
    run: shake(0.9, 14),
    ...Object.fromEntries(
      lights.map((name, i) => [
        `quality${i + 1}`,
        { duration: 0.7, slots: { [name]: fade(name, [0, 0], [0.3, 1], [0.7, 0]) } } as AnimationFile,
      ]),
    ),
  };
  const bones = [{ name: 'root' }, { name: 'balls', parent: 'root' }];
  return { file: { ...parts, bones, slots, animations }, picture };
}
