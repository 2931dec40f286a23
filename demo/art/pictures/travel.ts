/*
 * Draws the pictures of the travel board as SVG strings, with one exported function that picks the
 * drawing from the name. Prefixes are tried first, then a table of exact names, and whatever is
 * left becomes an item icon. The number selects a variant where there is one. Some pictures use a
 * fixed seed and so look the same each time, while blessings and the fallback icons draw on the
 * generator the caller passes in.
 */
import { ACCENT, darken, lighten, QUALITY } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { type Random, random } from '../draw/random';
import { circle, ellipse, line, picture, polygon, rect, shape } from '../draw/svg';
import { signIcon } from '../icons/emblems';
import { itemIcon } from '../icons/item';
import { personBust } from './people';

/*
 * The board of the travels: its squares, what stands beside the way, and the dice.
 */

const GROUND = '#24503f';
const STONE = '#7d93a3';

/** What the lucky reels multiply by, in strokes on a field of 4 by 6. */
const DIGITS: Record<number, readonly number[]> = {
  2: [0, 1.2, 1, 0, 3, 0, 4, 1.4, 0, 6, 4, 6],
  3: [0, 0, 4, 0, 2, 2.4, 4, 3.6, 4, 5, 3, 6, 1, 6, 0, 5],
  5: [4, 0, 0, 0, 0, 2.6, 3, 2.6, 4, 3.6, 4, 5, 3, 6, 0, 6],
};

/** Repeats in both directions. */
function ground(): string {
  const [w, h] = [512, 288];
  const r = random('travel ground');
  let body = rect(0, 0, w, h, GROUND);
  // One diamond sits in the middle and one on each corner. The picture's edge cuts the corner ones
  // to quarters, which join into whole diamonds when tiles lie side by side.
  for (const [x, y] of [
    [0, 0],
    [w / 2, h / 2],
    [w, 0],
    [0, h],
    [w, h],
  ] as const)
    body += shape([x, y - 72, x + 128, y, x, y + 72, x - 128, y], darken(GROUND, 0.12));
  for (let i = 0; i < 60; i++) {
    // The margins keep each tuft inside the tile: it spreads 3 to either side and rises 7, so none
    // is cut off at a seam.
    const [x, y] = [12 + r() * (w - 24), 8 + r() * (h - 16)];
    body += line([x - 3, y, x, y - 7, x + 3, y], lighten(GROUND, 0.1 + r() * 0.15), 1.6);
  }
  return picture(w, h, body);
}

function square(color: string): string {
  const ink = new Ink();
  return picture(
    128,
    90,
    ellipse(64, 50, 62, 32, '#000', 'opacity=".25"') +
      shape([2, 36, 64, 71, 126, 36, 126, 46, 64, 82, 2, 46], darken(color, 0.55)) +
      plate([64, 2, 126, 36, 64, 71, 2, 36], ink.tone(color), 4),
    ink.defs,
  );
}

/**
 * Shares the 128 by 90 frame of `square`, with the diamond slightly inset, so it fits on top of a
 * square without any shift.
 */
const way = (): string =>
  picture(
    128,
    90,
    shape([64, 4, 122, 36, 64, 69, 6, 36], ACCENT, 'opacity=".35"') +
      line([64, 4, 122, 36, 64, 69, 6, 36, 64, 4], lighten(ACCENT, 0.4), 3),
  );

/** Trees, crystals, a lamp, ruins and a tower. */
function decoration(look: number): string {
  const ink = new Ink();
  const part = (points: number[], color: string, bevel = 3) => plate(points, ink.tone(color), bevel);
  const tree = (x: number, y: number, size: number) =>
    rect(x - 3 * size, y - 14 * size, 6 * size, 14 * size, '#6b4c36') +
    [0, 1, 2]
      .map((i) => {
        // The point given is the foot of the trunk. At size 1 the tiers are 26, 20 and 14 wide to
        // each side and start 12, 30 and 48 above it. Each is 34 tall but the next starts 18
        // higher, so they overlap by 16.
        const [half, low] = [(26 - i * 6) * size, y - (12 + i * 18) * size];
        return part([x - half, low, x, low - 34 * size, x + half, low], lighten('#2f8a5b', i * 0.12));
      })
      .join('');
  const crystal = (x: number, y: number, size: number) =>
    part(
      [
        x - 12 * size,
        y,
        x - 15 * size,
        y - 38 * size,
        x,
        y - 64 * size,
        x + 14 * size,
        y - 34 * size,
        x + 10 * size,
        y,
      ],
      '#6fb7e8',
    );
  const shadow = ellipse(100, 146, 78, 20, '#000', 'opacity=".25"');
  // Kept as functions so that just the chosen look is drawn and asks `ink` for tones. The index
  // wraps: look 7 gives entry 2, the lamp.
  const looks = [
    () => tree(62, 146, 1) + tree(138, 142, 1.15) + tree(98, 156, 1.3),
    () => crystal(66, 148, 1) + crystal(130, 146, 0.85) + crystal(98, 156, 1.4),
    () =>
      rect(96, 60, 8, 92, '#4b5d6b') +
      circle(100, 52, 34, '#ffd98a', 'opacity=".2"') +
      part([84, 60, 88, 36, 112, 36, 116, 60], '#ffd98a'),
    () =>
      part([34, 150, 34, 86, 56, 80, 56, 150], STONE) +
      part([82, 156, 82, 62, 106, 62, 106, 156], lighten(STONE, 0.1)) +
      part([132, 148, 132, 104, 156, 98, 156, 148], STONE) +
      part([72, 62, 116, 62, 122, 50, 66, 50], darken(STONE, 0.15)),
    () =>
      part([70, 154, 78, 60, 122, 60, 130, 154], '#a58b6a') +
      part([64, 62, 100, 18, 136, 62], '#c8573f') +
      rect(92, 84, 16, 24, '#ffe9a8') +
      rect(90, 124, 20, 30, '#4e3a2a'),
  ];
  return picture(200, 170, shadow + looks[look % looks.length](), ink.defs);
}

/**
 * The visible faces are fixed at one, two and one pips, whatever was thrown; the color is all that
 * varies.
 */
function die(color: string): string {
  const ink = new Ink();
  return picture(
    100,
    100,
    ellipse(50, 92, 34, 5, '#000', 'opacity=".3"') +
      plate([50, 10, 88, 32, 50, 54, 12, 32], ink.tone(lighten(color, 0.2)), 4) +
      plate([12, 32, 50, 54, 50, 94, 12, 72], ink.tone(darken(color, 0.12)), 4) +
      plate([50, 54, 88, 32, 88, 72, 50, 94], ink.tone(darken(color, 0.3)), 4) +
      ellipse(50, 32, 8, 5, '#0b1522') +
      circle(24, 52, 4.5, '#0b1522') +
      circle(38, 74, 4.5, '#0b1522') +
      circle(69, 62, 5, '#0b1522'),
    ink.defs,
  );
}

const pit = (): string =>
  picture(
    100,
    100,
    ellipse(50, 62, 46, 26, STONE) +
      ellipse(50, 60, 36, 19, '#0b1522') +
      ellipse(50, 66, 26, 11, '#ffc94d', 'opacity=".7"') +
      shape(polygon(50, 34, 18, 4, -90, 7), '#ffe9a8'),
  );

function multiplier(times: number): string {
  // Even entries are x and odd ones y, in units of 10 pixels with the top at y 20. With `x` 12,
  // the pair 2.4, 5 lands at 36, 70.
  const stroke = (points: readonly number[], x: number) =>
    line(
      points.map((at, i) => (i % 2 ? 20 + at * 10 : x + at * 10)),
      '#ffe27a',
      9,
      'stroke-linejoin="round" stroke-linecap="round"',
    );
  return picture(
    100,
    100,
    stroke([0, 2.6, 2.4, 5], 12) + stroke([0, 5, 2.4, 2.6], 12) + stroke(DIGITS[times] ?? [], 48),
  );
}

const EVENTS: Record<number, string> = { 4: 'gift', 5: 'chest', 6: 'card', 8: 'star', 9: 'vial' };

export function travelPicture(name: string, number: number, r: Random): string {
  if (name.startsWith('die_')) return die(name === 'die_gold' ? '#ffc94d' : '#d9e6f0');
  if (name.startsWith('decor_')) return decoration(number);
  if (name.startsWith('lucky_x')) return multiplier(number);
  // A name ending in `fork` takes precedence over the number; otherwise 0 gives the sand color and
  // any other number the blue one.
  if (name.startsWith('block_')) return square(name.endsWith('fork') ? '#c99a4a' : number ? '#6a86b8' : '#b9a98a');
  // Number 2 gives `rise` with `QUALITY[5]`. A number outside 1 to 3 passes the full name on as
  // the sign.
  if (name.startsWith('bless_')) return signIcon(['bolt', 'rise', 'wings'][number - 1] ?? name, QUALITY[number + 3], r);
  // Seeded by the name instead of `r`, so an event's icon does not depend on what was drawn before
  // it. Numbers missing from `EVENTS`, such as 7, pass the full name on.
  if (name.startsWith('event_')) return itemIcon(EVENTS[number] ?? name, random(name));
  // The values are functions, so looking up one name does not draw the others.
  const others: Record<string, () => string> = {
    ground,
    way,
    pit,
    box: () => itemIcon('chest', random('travel box')),
    stranger: () => personBust(random('travel stranger')),
  };
  return others[name]?.() ?? itemIcon(name, r);
}
