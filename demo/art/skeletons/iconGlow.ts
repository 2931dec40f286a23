/*
 * Draws a glowing gold frame with two cut corners and two lights that circle around it in 2.4
 * seconds. The halo stays on the root and only breathes in brightness, while each light has its
 * own bone to carry it. Every animation name gets this same movement, whether it asks for an
 * endless or a single one.
 */
import type { AnimationFile } from '@/engine/skeleton/data';
import { lighten } from '../draw/color';
import { ellipse, line } from '../draw/svg';
import type { DrawnSkeleton } from '.';
import { fade, named } from './effect';
import { sheet } from './sheet';

const GOLD = '#ffc04a';
const EDGE = 88;
const CUT = 20;
const LONG = 2.4;
/**
 * Six points, as two opposite corners are cut by 20: one runs from (-88, -68) to (-68, -88), the
 * other from (88, 68) to (68, 88). The outline is open here; whoever draws it adds the first two
 * points again to close it.
 */
const frame = [-EDGE + CUT, -EDGE, EDGE, -EDGE, EDGE, EDGE - CUT, EDGE - CUT, EDGE, -EDGE, EDGE, -EDGE, -EDGE + CUT];

/** Two lights wander around the frame of an icon that glows, without an end. */
function wander(): AnimationFile {
  // Each side takes 0.6 seconds. With a turn of 1 the light starts at (-88, 88), with -1 at (88,
  // -88), and as both signs flip the two lights stay opposite each other. The last key repeats the
  // first, so the round closes.
  const way = (turn: 1 | -1): [number, number, number][] => [
    [0, -EDGE * turn, EDGE * turn],
    [LONG / 4, EDGE * turn, EDGE * turn],
    [LONG / 2, EDGE * turn, -EDGE * turn],
    [(LONG * 3) / 4, -EDGE * turn, -EDGE * turn],
    [LONG, -EDGE * turn, EDGE * turn],
  ];
  return {
    duration: LONG,
    bones: { light0: { translate: way(1) }, light1: { translate: way(-1) } },
    slots: {
      halo: fade('halo', [0, 0.35], [LONG / 2, 0.8], [LONG, 0.35]),
      light0: { attachment: [[0, 'light']] },
      light1: { attachment: [[0, 'light']] },
    },
  };
}

export function iconGlow(): DrawnSkeleton {
  // The ellipse keeps room for the width of the lines.
  const halo = [14, 10, 6].map((width) => line([...frame, frame[0], frame[1]], GOLD, width, 'opacity=".25"')).join('');
  const light = [13, 9, 5].map((r) => ellipse(0, 0, r, r, lighten(GOLD, 0.5), 'opacity=".35"')).join('');
  // The widest line reaches 7 beyond the edge at 88, to 95, and the unfilled ellipse of radius 96
  // just covers that.
  const { picture, ...parts } = sheet(
    [
      {
        name: 'halo',
        svg:
          ellipse(0, 0, EDGE + 8, EDGE + 8, 'none') +
          halo +
          line([...frame, frame[0], frame[1]], lighten(GOLD, 0.6), 2),
      },
      { name: 'light', svg: light },
    ],
    '',
    1,
  );
  const lights = ['light0', 'light1'];
  const bones = [{ name: 'root' }, ...lights.map((name) => ({ name, parent: 'root' }))];
  const slots = [
    { name: 'halo', bone: 'root', blend: 'add' as const },
    ...lights.map((name) => ({ name, bone: name, blend: 'add' as const })),
  ];
  return { file: { ...parts, bones, slots, animations: named(wander(), wander()) }, picture };
}
