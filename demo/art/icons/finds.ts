/*
 * Draws single finds as SVG markup in a field of 100 by 100, each a pure function of the ink and a
 * colour. Pieces are joined from back to front, and the shades made with `ink` need its `defs` in
 * the finished picture. `objects.ts` imports these drawings to put them in its table, so only the
 * type is taken from there: importing a value as well would make the two files load in a circle.
 */
import { COAL, darken, IRON, lighten } from '../draw/color';
import { plate } from '../draw/plate';
import { circle, group, line, polygon, rect, ring, shape } from '../draw/svg';
import type { Thing } from './objects';

/*
 * What expeditions and studies bring home.
 */

export const bell: Thing = (ink, color) =>
  ring(50, 12, 6, IRON, 4) +
  circle(50, 82, 9, COAL) +
  plate([42, 18, 58, 18, 68, 30, 72, 56, 86, 78, 14, 78, 28, 56, 32, 30], ink.tone(color), 3.6) +
  line([24, 66, 76, 66], darken(color, 0.4), 3) +
  line([40, 30, 36, 58], '#fff', 4, 'opacity=".5"');

/**
 * Drawn upright about 0, 0, so that the turn is about its own middle before it moves to 52, 50.
 */
export const sword: Thing = (ink, color) =>
  group(
    plate([0, -50, 8, -38, 6, 18, -6, 18, -8, -38], ink.tone('#d5dee6'), 3) +
      line([0, -38, 0, 14], darken(IRON, 0.3), 1.6) +
      plate([-22, 16, 22, 16, 16, 25, -16, 25], ink.tone(color), 2.4) +
      plate([-4, 25, 4, 25, 4, 42, -4, 42], ink.tone(COAL), 1.6) +
      circle(0, 45, 6, lighten(color, 0.3)),
    'translate(52 50) rotate(38)',
  );

export const compass: Thing = (ink, color) =>
  ring(50, 10, 6, IRON, 4) +
  plate(polygon(50, 54, 40, 16), ink.tone(color), 4) +
  circle(50, 54, 29, '#10202e') +
  ring(50, 54, 25, IRON, 1.6) +
  group(
    shape([0, -23, 7, 0, -7, 0], '#ee5656') + shape([0, 23, 7, 0, -7, 0], '#eaf6ff'),
    'translate(50 54) rotate(28)',
  ) +
  circle(50, 54, 3.6, IRON);

/**
 * The posts come after the glow, which would otherwise wash over them.
 */
export const lamp: Thing = (ink, color) =>
  `<path d="M32 30Q50 -10 68 30" fill="none" stroke="${IRON}" stroke-width="4"/>` +
  plate([38, 20, 62, 20, 74, 36, 26, 36], ink.tone(color), 2.6) +
  rect(31, 36, 38, 38, '#fff1c9', 'opacity=".35"') +
  circle(50, 55, 30, ink.glow('#ffd36b', 0.95)) +
  shape([50, 40, 59, 58, 50, 70, 41, 58], '#fff1c9') +
  line([32, 36, 32, 74], IRON, 3) +
  line([68, 36, 68, 74], IRON, 3) +
  plate([28, 74, 72, 74, 80, 90, 20, 90], ink.tone(color), 3);

export const banner: Thing = (ink, color) =>
  plate([18, 8, 25, 8, 25, 94, 18, 94], ink.tone(IRON), 2) +
  circle(21.5, 8, 5, lighten(color, 0.5)) +
  plate([25, 14, 86, 18, 73, 37, 86, 58, 25, 60], ink.tone(color), 3) +
  shape(polygon(46, 38, 13, 5, -90, 5), '#fff', 'opacity=".9"');

/**
 * The pages reach x 30 and y 36, the cover only 25 and 34, so a strip of paper shows at the right
 * and below.
 */
export const book: Thing = (ink, color) =>
  group(
    plate([-28, -36, 30, -36, 30, 36, -28, 36], ink.tone('#d9e2ea'), 2) +
      plate([-32, -38, 25, -38, 25, 34, -32, 34], ink.tone(color), 3) +
      plate([-32, -38, -22, -38, -22, 34, -32, 34], ink.tone(darken(color, 0.4)), 2) +
      line([-12, -22, 16, -22], '#fff', 3, 'opacity=".75"') +
      line([-12, -12, 8, -12], '#fff', 3, 'opacity=".75"') +
      circle(2, 12, 9, lighten(color, 0.6)),
    'translate(50 52) rotate(9)',
  );
