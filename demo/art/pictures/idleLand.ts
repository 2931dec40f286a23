/*
 * Draws one large map from its number and returns either the whole or a single square of it.
 * Patches, road, craters, ruins and pebbles are laid on top of each other in that order. A part
 * holds the full drawing too and merely shows a window of it.
 */
import { darken, lighten, mix } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { random } from '../draw/random';
import { circle, ellipse, line, picture, polygon, rect } from '../draw/svg';

const SIZE = { width: 3072, height: 2048 };
/** It can also be had in parts, row by row. */
const PART = 512;
const TONES = ['#3d6a5c', '#8a6a48', '#5a628c', '#7a4f4a'];

/** The land that the units of the adventure march over, seen from above: craters, an old road and ruins beside it. */
export function idleLand(name: string): string {
  // '3_part8' gives map 3 and part 8; '3' alone leaves part undefined.
  const [map = 1, part] = name.split('_part').map(Number);
  const { width, height } = SIZE;
  // The seed leaves out the part, so that neighbouring parts show the same land and meet at their
  // edges.
  const r = random(`idle land ${map}`);
  const tone = TONES[map % TONES.length];
  const ink = new Ink();
  let body = rect(0, 0, width, height, darken(tone, 0.42));
  for (let i = 0; i < 40; i++) {
    const [x, y, size] = [r() * width, r() * height, 160 + r() * 260];
    body += ellipse(x, y, size, size * 0.5, mix(darken(tone, 0.55), tone, r()), 'opacity=".18"');
  }
  const road = [-50, 1200, 620, 760, 1300, 640, 1900, 880, 2460, 1240, 3120, 1060];
  body += line(road, darken(tone, 0.62), 92, 'stroke-linejoin="round" opacity=".7"');
  body += line(road, lighten(tone, 0.2), 3, 'stroke-linejoin="round" stroke-dasharray="44 38" opacity=".5"');
  for (let i = 0; i < 110; i++) {
    const [x, y, size] = [r() * width, r() * height, 12 + r() * r() * 74];
    body += ellipse(x, y, size, size * 0.52, darken(tone, 0.62), 'opacity=".5"');
    body += ellipse(x - 2, y + size * 0.08, size * 0.84, size * 0.4, mix(darken(tone, 0.5), tone, 0.3), 'opacity=".7"');
  }
  for (let i = 0; i < 34; i++) {
    const [x, y, size] = [r() * width, r() * height, 16 + r() * 40];
    body += ellipse(x + size * 0.3, y + size * 0.35, size * 1.1, size * 0.4, '#000', 'opacity=".3"');
    body += plate(polygon(x, y, size, 5 + Math.floor(r() * 3), r() * 90), ink.tone(mix(tone, '#8794a0', 0.5)), 2);
  }
  for (let i = 0; i < 90; i++)
    body += circle(r() * width, r() * height, 1.5 + r() * 3, lighten(tone, 0.4), 'opacity=".5"');
  if (!part) return picture(width, height, body, ink.defs);
  // Parts count from 1 with six in a row: part 8 has index 7 and so begins at 512, 512.
  const [x, y] = [((part - 1) % (width / PART)) * PART, Math.floor((part - 1) / (width / PART)) * PART];
  return picture(PART, PART, body, ink.defs, `${x} ${y} ${PART} ${PART}`);
}
