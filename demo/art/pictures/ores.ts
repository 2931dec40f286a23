/*
 * Draws rocks, with or without ore in them, and the hook as small pictures. A name found in VEINS
 * tints the rock, puts a glow behind it and sets three shards on top, while an unknown name leaves
 * a plain stone. Random numbers shape outline and spots first and shift the shards last, so equal
 * sequences give the same rock whatever its vein.
 */
import { ACCENT, darken, lighten, mix, STEEL } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { between, type Random } from '../draw/random';
import { circle, ellipse, picture, polygon, ring, shape } from '../draw/svg';

/*
 * What hooks catch, and the hook.
 */

/** What sits in the rock; plain stones have nothing. */
const VEINS: Record<string, string> = {
  copper: '#d98a4e',
  silver: '#d5e2ec',
  gold: '#ffc94d',
  crystal: '#58d6f5',
};

const SIZE = 100;
const MIDDLE = SIZE / 2;
const ROCK = '#6b7686';

/** A shard of ore that stands out of the rock. */
function shard(x: number, y: number, size: number, color: string): string {
  // The tip stands size above y and the foot 0.7 of it below: 19 gives 19 and 13.3. A lighter left
  // and a darker right face then cover parts of the full outline.
  const [w, h] = [size * 0.55, size];
  return (
    shape(
      [x, y - h, x + w, y - h * 0.2, x + w * 0.6, y + h * 0.7, x - w * 0.6, y + h * 0.7, x - w, y - h * 0.2],
      color,
    ) +
    shape([x, y - h, x - w * 0.1, y + h * 0.7, x - w * 0.6, y + h * 0.7, x - w, y - h * 0.2], lighten(color, 0.55)) +
    shape([x + w, y - h * 0.2, x + w * 0.6, y + h * 0.7, x + w * 0.2, y + h * 0.7], darken(color, 0.35))
  );
}

export function ore(name: string, r: Random): string {
  if (name === 'hook') return hook();
  const vein = VEINS[name];
  const rock = vein ? mix(ROCK, vein, 0.16) : ROCK;
  const ink = new Ink();
  const outline = polygon(MIDDLE, MIDDLE, 44, 11).map((at) => at + between(-3.5, 3.5, r));
  let body = (vein ? circle(MIDDLE, MIDDLE, 50, ink.glow(vein, 0.5)) : '') + plate(outline, ink.tone(rock), 5);
  for (let i = 0; i < 5; i++) {
    const [x, y] = [between(26, 74, r), between(26, 74, r)];
    body += ellipse(x, y, between(4, 9, r), between(3, 6, r), darken(rock, 0.3), 'opacity=".6"');
  }
  if (vein) {
    for (const [x, y, size] of [
      [34, 42, 15],
      [66, 38, 12],
      [52, 62, 19],
    ] as const)
      body += shard(x + between(-4, 4, r), y + between(-4, 4, r), size, vein);
  }
  return picture(SIZE, SIZE, body, ink.defs);
}

/** It opens to the right, where it flies to. */
function hook(): string {
  // The claws mirror each other about y = 32, as 4 and 60 add up to 64, so their points change in
  // pairs. The body comes later and covers their roots.
  const ink = new Ink();
  const metal = ink.tone(lighten(STEEL, 0.25));
  return picture(
    64,
    64,
    plate([10, 27, 20, 20, 34, 4, 58, 10, 60, 18, 40, 16, 30, 28], metal, 2.4) +
      plate([10, 37, 20, 44, 34, 60, 58, 54, 60, 46, 40, 48, 30, 36], metal, 2.4) +
      plate([0, 26, 16, 22, 26, 32, 16, 42, 0, 38], ink.tone(darken(STEEL, 0.3)), 2.4) +
      circle(17, 32, 5, ACCENT) +
      ring(17, 32, 5, lighten(ACCENT, 0.6), 1.2),
    ink.defs,
  );
}
